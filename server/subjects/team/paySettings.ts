/*
 * Collects changes of pay as drafts under one code and applies them together. A manager first gets
 * a code, then saves a draft for each member under it, and at last confirms the code, which runs
 * changePay for each draft. Until then, no role changes.
 */
import { randomUUID } from 'node:crypto'
import type { PayTerms } from '@/features/team/records'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import { checkRole, managers } from '../projects/rights'
import { changePay, checkAmounts, termsOf } from './payTerms'

interface PayChange extends PayTerms {
  /**
   * Ties together the drafts that are confirmed at once.
   */
  configCode: string
  prjInfoId: string
  personConfigId: string
}

/** Managers change the pay of several members, and tell them all at once. */
export const paySettings: Calls = ({ on, store, tell }) => {
  on<{ prjInfoId: string }>('GET api/PersonConfig/GetConfigCode', ({ body, user }) => {
    checkRole(store, user, body.prjInfoId, managers)
    return randomUUID()
  })

  on<PayChange>('POST api/PersonConfig/AddOrUpdatePersonConfig', ({ body, user }) => {
    const { configCode, prjInfoId, personConfigId: teamId } = body
    checkRole(store, user, prjInfoId, managers)
    if (!store.teamMembers.find({ teamId, prjInfoId })) throw new Refusal('该人员已不在项目团队中')
    checkAmounts(body)
    const earlier = store.payDrafts.find({ configCode, teamId })
    // Keeps one draft for each member under a code: saving again replaces the earlier one.
    if (earlier) store.payDrafts.remove(earlier.id)
    store.payDrafts.add({ ...body, teamId })
  })

  on<{ configCode: string; prjInfoId: string }>('POST api/PersonConfig/ConfirmData', ({ body, user }) => {
    const { configCode, prjInfoId } = body
    checkRole(store, user, prjInfoId, managers)
    for (const { id, teamId, ...terms } of store.payDrafts.list({ configCode })) {
      store.payDrafts.remove(id)
      // Who has left the team since the draft was saved is skipped; their draft is gone all the
      // same.
      const role = store.teamMembers.find({ teamId, prjInfoId })
      if (role) changePay({ store, tell }, user, role, termsOf(terms))
    }
  })
}
