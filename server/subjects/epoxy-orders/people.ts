/*
 * Manages who carries out a dispatch order, and takes the answers of those who were asked.
 * Managers add, promote and remove people, while a worker answers only the own assignment.
 * Whatever may change who the main operator is, or what that person has answered, ends in
 * acceptWithMain, which moves the order on. The calls keep an order that has people with one main
 * operator.
 */
import type { PageResult } from '@/core/records'
import type { EpoxyPlanPerson, EpoxyPlanPersonItem } from '@/features/epoxy-orders/records'
import { isOut } from '@/features/epoxy-orders/work-day/workDayRules'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { managedEpoxyPlan, ownAssignment, seenEpoxyPlan } from './access'
import { acceptWithMain, assignmentState, finished } from './states'

type NewPerson = Pick<EpoxyPlanPerson, 'planId' | 'userId'> & Partial<Pick<EpoxyPlanPerson, 'isMain'>>

/** Who carries out an order. */
export const people: Calls = ({ on, store, tell }) => {
  on<PageQuery & { planId: string }>(
    'POST PROC api/qel_Epoxy_PlanPerson/page',
    ({ body, user }): PageResult<EpoxyPlanPersonItem> => {
      // Loaded whole, because the status shown for a person is worked out from the assignment and
      // the order together.
      const plan = seenEpoxyPlan(store, user, body.planId)
      const found = store.epoxyPlanPersons.list({ planId: plan.id })
      return paged(
        found.map((person) => ({ ...personOf(store, person), status: assignmentState(person, plan) })),
        body,
      )
    },
  )

  on<{ planPersonBase: NewPerson[] }>('POST PROC api/qel_Epoxy_PlanPerson/add', ({ body, user }) => {
    // Checks the whole list before the loop below writes, so one person from outside the team
    // refuses all of them.
    const added = body.planPersonBase.map(({ planId, userId, isMain }) => {
      const { id, prjId } = managedEpoxyPlan(store, user, planId)
      if (!store.teamMembers.find({ prjInfoId: prjId, userId })) throw new Refusal('只能选择项目成员')
      return { planId: id, userId: store.users.get(userId).id, isMain }
    })
    for (const { planId, userId, isMain } of added) {
      const known = store.epoxyPlanPersons.find({ planId, userId })
      const person = known ?? store.epoxyPlanPersons.add({ planId, userId })
      // Who was added before and is not out keeps the given answer and gets no second message. Who
      // is out is asked again on the same assignment.
      if (!known || isOut(person.status)) {
        person.status = '0'
        tell('epoxyOrderGiven', person)
      }
      // Without a main operator an order would never move.
      const main = store.epoxyPlanPersons.find({ planId, isMain: true })
      // Must follow the reset to '0' above, since makeMain refuses whoever is out.
      if (isMain || !main || isOut(main.status)) makeMain(store, person)
    }
  })

  on<{ id: string; isMain?: boolean }>('POST PROC api/qel_Epoxy_PlanPerson/update', ({ body, user }) => {
    const person = store.epoxyPlanPersons.get(body.id)
    managedEpoxyPlan(store, user, person.planId)
    // False does nothing: a main operator is replaced only by naming another.
    if (body.isMain) makeMain(store, person)
  })

  on<{ id: string }>('POST PROC api/qel_Epoxy_PlanPerson/delete', ({ body, user }) => {
    const person = store.epoxyPlanPersons.get(body.id)
    const { id, planId, isMain, clockInStatus } = person
    managedEpoxyPlan(store, user, planId)
    if (isMain) throw new Refusal('主操执行人员不能删除')
    // Both 1 and 2 count, so one sign-in is enough to keep the assignment, even after the
    // sign-out.
    if (clockInStatus) throw new Refusal('该执行人员已有打卡记录，不能删除')
    tell('epoxyOrderWithdrawn', person)
    store.epoxyPlanPersons.remove(id)
  })

  on<{ id: string; status: number }>('POST PROC api/qel_Epoxy_PlanPerson/updateStatus', ({ body, user }) => {
    const person = ownAssignment(store, user, body.id)
    const { id, planId, status } = person
    // The app may send a number, while the status is kept as text.
    const answer = String(body.status)
    if (!['1', '2'].includes(answer)) throw new Refusal('请选择接单或拒绝')
    if (status !== '0') throw new Refusal('您已答复该派工单')
    if (store.epoxyPlans.get(planId).planStatus === finished) throw new Refusal('派工单已报验完成')
    // Stored before acceptWithMain runs, which has to find the new answer.
    store.epoxyPlanPersons.change(id, { status: answer })
    acceptWithMain(store, planId)
    if (answer === '2') tell('epoxyOrderRefused', person)
  })
}

function makeMain(store: Store, { id, planId, status }: EpoxyPlanPerson) {
  if (isOut(status)) throw new Refusal('已拒单或已关闭的人员不能设为主操')
  // Sets the flag on everybody in the order, so the former main operator loses it in the same
  // pass.
  for (const person of store.epoxyPlanPersons.list({ planId })) person.isMain = person.id === id
  acceptWithMain(store, planId)
}

function personOf(store: Store, { id, userId, isMain }: EpoxyPlanPerson) {
  const { name, head, phone, corpId } = store.users.get(userId)
  const corpName = store.companies.find({ corpId })?.corpName ?? ''
  return { id, userId, isMain, name, headImg: head, phone, corpName }
}
