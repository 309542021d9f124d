/*
 * Keeps the customers whom a worker can ask to sign for a report, and moves each through its
 * states. A signer starts at 3 and can be asked, goes to 1 while the question is open, and ends at
 * 2 for signed or 4 for refused. A new report takes those at 4 back to 3. Signers belong to a
 * worker's assignment to an order, not to the order itself, so two workers on one order keep
 * separate lists.
 */
import type { PageResult } from '@/core/records'
import type { EpoxyPlanPerson } from '@/features/epoxy-orders/records'
import type { ReceiptContact } from '@/features/epoxy-records/records'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery, Platform } from '../../core/subject'
import { ownAssignment, seenAssignment } from '../epoxy-orders/access'
import { storeMarks } from './marks'

interface Receipt {
  planPersonId: string
  confirmPhone: string
}

interface NewContact {
  userId?: string
  customerName: string
  mobilePhone: string
}

/** The customers who sign for the report of an order. */
export const receipts: Calls = ({ on, store }) => {
  on<PageQuery & { planPersonId: string }>(
    'POST api/qel_Epoxy_ProcessInfo/getEpoxyConfirmContacts',
    ({ body, user }): PageResult<ReceiptContact> => {
      const found = signersOf(store, seenAssignment(store, user, body.planPersonId)).filter(
        ({ name, phone, companyName }) => hasText([name, phone, companyName], body.searchValue),
      )
      // A contact gets 0 when a user with the same phone number exists, and 1 otherwise.
      return paged(
        found.map((contact) => ({
          ...contact,
          isRegistration: store.users.find({ phone: contact.phone }) ? 0 : 1,
        })),
        body,
      )
    },
  )

  on<{ planId: string; addSignForContactsInputs: NewContact[] }>(
    'POST api/qel_Epoxy_PrjInfo/addSignForContacts',
    ({ body, user }) => {
      const { id } = ownAssignment(store, user, body.planId)
      for (const contact of body.addSignForContactsInputs) {
        if (!contact.mobilePhone) throw new Refusal(`${contact.customerName}没有手机号，不能签收`)
        addSigner(store, id, contact)
      }
    },
  )

  on<{ initiateReceipt: Receipt[] }>('POST api/qel_Epoxy_ProcessInfo/initiateReceipt', ({ body, user }) => {
    if (!body.initiateReceipt?.length) throw new Refusal('请选择签收联系人')
    for (const { planPersonId, confirmPhone } of body.initiateReceipt) {
      const person = ownAssignment(store, user, planPersonId)
      if (!store.epoxyPlans.get(person.planId).reportStatus) throw new Refusal('请先生成环氧施工报告')
      // Only state 3 will do, so a customer who has been asked, has signed or has refused cannot
      // be asked again for the same report.
      const signer = signersOf(store, person).find(
        ({ phone, status }) => phone === confirmPhone && status === 3,
      )
      if (!signer) throw new Refusal('该联系人不能发起签收')
      signer.status = 1
    }
  })
}

/** Whom a worker can ask to sign: the contacts of the order, and those whom the worker has added. */
export function signersOf(store: Store, { id: planPersonId, planId }: EpoxyPlanPerson) {
  // The contacts of the order are taken over at each call, so those it gains later turn up too.
  // Phones already listed are skipped, which makes repeated calls harmless.
  for (const contact of store.epoxyPlans.get(planId).contactsCustomerList)
    if (contact.mobilePhone) addSigner(store, planPersonId, contact)
  return store.epoxyReceipts.list({ planPersonId })
}

function addSigner(
  store: Store,
  planPersonId: string,
  { customerName: name, mobilePhone: phone, userId: userID }: NewContact,
) {
  // Within one assignment the phone number identifies a signer. A second contact with that number
  // is dropped, and the first keeps its name and state.
  if (store.epoxyReceipts.find({ planPersonId, phone })) return
  const companyName = store.contacts.find({ mobilePhone: phone })?.crmCorpName
  store.epoxyReceipts.add({ planPersonId, name, phone, userID, companyName })
}

/** Who has refused a report can be asked to sign for the next one. */
export function askAgain(store: Store, planId: string) {
  for (const { id: planPersonId } of store.epoxyPlanPersons.list({ planId }))
    for (const signer of store.epoxyReceipts.list({ planPersonId, status: 4 })) signer.status = 3
}

/** The reports that wait for a customer's answer. */
export const askedEpoxyReports = ({ store, tell }: Platform) =>
  store.epoxyReceipts.list({ status: 1 }).flatMap((signer) => {
    const asker = store.epoxyPlanPersons.find({ id: signer.planPersonId })
    const report = asker && store.epoxyAttachments.find({ commonId: asker.planId, commonType: 6 })
    if (!report) return []
    return {
      id: `epoxy-${signer.managerId}`,
      signer: signer.name,
      document: report.fileName,
      // A refusal sets 4, which stays until askAgain runs for a new report.
      settle(isSigned: boolean) {
        signer.status = isSigned ? 2 : 4
        tell('epoxySignatureAnswered', signer)
        tell('epoxyReportAnswered', signer)
        storeMarks(store, asker.planId)
      },
    }
  })
