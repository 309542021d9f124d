/*
 * Lists the customer's contacts for a project and asks chosen ones to confirm a document. Both
 * calls first check that the user manages the project, then take the people from contactsOf, which
 * joins the project's contacts with user accounts and earlier answers. Asking goes through
 * setConfirmation, which stores the status that the list shows afterwards.
 */
import type { PageResult } from '@/core/records'
import type { ConfirmContact, ReportType } from '@/features/delivery/records'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { managedProject, siteManagers } from '../projects/rights'
import type { Project } from '../projects/tables'
import { reportOf } from './reports'

/** Who of the customer confirms the documents of a project. */
export const confirmations: Calls = ({ on, store }) => {
  on<PageQuery & { prjInfoId: string; fileType: ReportType }>(
    'POST api/Project/GetProjectConfirmContacts',
    ({ body, user }): PageResult<ConfirmContact> => {
      const project = managedProject(store, user, body.prjInfoId, siteManagers)
      // The search runs before the paging, so the pages are cut from the matches.
      const found = contactsOf(store, project, body.fileType).filter(({ name, phone, companyName }) =>
        hasText([name, phone, companyName], body.searchValue),
      )
      return paged(found, body)
    },
  )

  on<{ prjInfoId: string; fileType: ReportType; beConfirmBy?: string }>(
    'POST api/Project/ApplyDelivery',
    ({ body, user }) => {
      const { fileType } = body
      const project = managedProject(store, user, body.prjInfoId, siteManagers)
      if (!reportOf(store, project.prjInfoId, fileType)) throw new Refusal('请先生成报告')
      // Splitting an empty string gives one empty id, which the filter drops: 'a,,b' leaves two
      // ids and '' leaves none, which is refused next.
      const userIds = (body.beConfirmBy ?? '').split(',').filter(Boolean)
      if (!userIds.length) throw new Refusal('请选择签收联系人')
      const known = new Set(contactsOf(store, project, fileType).map(({ userID }) => userID))
      // The whole list is checked before anything is stored, so one foreign id refuses the request
      // and nobody is asked. A contact without an account has no id to match here.
      if (!userIds.every((id) => known.has(id))) throw new Refusal('签收联系人不属于该项目')
      for (const userId of userIds) setConfirmation(store, project.prjInfoId, fileType, userId, 0)
    },
  )
}

/** The people whom the project names, of the owner and of the buyer. */
function contactsOf(store: Store, project: Project, fileType: ReportType): ConfirmContact[] {
  const { prjInfoId, listContacts, listConsignor, serviceOwner } = project
  // Keyed by phone, so who is named on both lists appears once. The later entry wins, which is the
  // one from listConsignor.
  const people = new Map([...listContacts, ...listConsignor].map((person) => [person.phone, person]))
  return [...people.values()].map(({ customerId, name, phone }) => {
    const userID = store.users.find({ phone })?.id
    // Answers are kept for a file type: who was asked for the receipt still shows 4, not asked,
    // for another report.
    const asked = store.confirmations.find({ prjInfoId, fileType, userId: userID })
    const companyName = store.contacts.find({ id: customerId })?.crmCorpName ?? serviceOwner
    return { userID, name, phone, companyName, status: asked?.status ?? 4 }
  })
}

export function setConfirmation(
  store: Store,
  prjInfoId: string,
  fileType: ReportType,
  userId: string,
  status: ConfirmContact['status'],
) {
  // One record for a project, file type and person. Asking again after a refusal sets the status
  // from 2 back to 0 instead of adding a second question.
  const asked = store.confirmations.find({ prjInfoId, fileType, userId })
  if (asked) asked.status = status
  else store.confirmations.add({ prjInfoId, fileType, userId, status })
}
