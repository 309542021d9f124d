import type { EpoxyContactEntry, EpoxyParty } from '@/features/epoxy-projects/records'
import { RecordTable } from '../../core/recordTable'
import type { Store } from '../../core/store'
import type { Calls } from '../../core/subject'
import { managedEpoxyProject } from '../projects/rights'

/** A customer's contact in an epoxy project. */
export interface EpoxyContact extends EpoxyContactEntry {
  id: string
  prjId: string
  contactType: EpoxyParty
  /** What the contact belongs to: 1 a project, 2 a dispatch order. */
  commonType: number
  commonId: string
  corpName: string
  corpId: string
}

export const epoxyContactTable = () =>
  new RecordTable<EpoxyContact>('id', () => ({
    prjId: '',
    contactType: 1,
    commonType: 1,
    commonId: '',
    customerId: '',
    userId: '',
    customerName: '',
    mobilePhone: '',
    crmCorpName: '',
    corpName: '',
    corpId: '',
  }))

export const epoxyContacts: Calls = ({ on, store }) => {
  on<{ qel_Epoxy_PrjContactsBases: EpoxyContact[] }>(
    'POST PROC api/qel_Epoxy_PrjContacts/add',
    ({ body, user }) => {
      const contacts = body.qel_Epoxy_PrjContactsBases
      for (const { prjId } of contacts) managedEpoxyProject(store, user, prjId)
      for (const contact of contacts) store.epoxyContacts.add(contact)
    },
  )
}

/** A contact as the forms send it: a new project names some fields in its own way. */
export type SentContact = Partial<EpoxyContactEntry> & { linkmanId?: string; corpName?: string }

/** The people whom a project names at one of the parties. */
export const contactsOf = (store: Store, prjId: string, contactType: EpoxyParty) =>
  store.epoxyContacts.list({ commonType: 1, commonId: prjId, contactType })

/** Puts others in the place of those people. */
export function setContacts(
  store: Store,
  prjId: string,
  contactType: EpoxyParty,
  contacts: SentContact[] | undefined,
) {
  if (!contacts) return
  for (const { id } of contactsOf(store, prjId, contactType)) store.epoxyContacts.remove(id)
  for (const { customerName, mobilePhone, userId, ...contact } of contacts) {
    const company = contact.crmCorpName ?? contact.corpName
    store.epoxyContacts.add({
      customerId: contact.customerId ?? contact.linkmanId,
      customerName,
      mobilePhone,
      userId,
      crmCorpName: company,
      corpName: company,
      prjId,
      commonId: prjId,
      commonType: 1,
      contactType,
    })
  }
}
