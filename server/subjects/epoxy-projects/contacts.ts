import type { EpoxyContactEntry, EpoxyParty } from '@/features/epoxy-projects/records'
import { RecordTable } from '../../core/recordTable'
import type { Store } from '../../core/store'
import type { Calls } from '../../core/subject'
import { managedEpoxyProject } from '../projects/rights'

/** A person to talk to at one of the parties of an epoxy project. */
export interface EpoxyContact extends EpoxyContactEntry {
  id: string
  prjId: string
  contactType: EpoxyParty
}

export const epoxyContactTable = () =>
  new RecordTable<EpoxyContact>('id', () => ({
    prjId: '',
    contactType: 1,
    customerId: '',
    userId: '',
    customerName: '',
    mobilePhone: '',
    crmCorpName: '',
  }))

/** A contact as it is sent: some pages name its entry in the address book and its company in their own way. */
export type SentContact = Partial<EpoxyContactEntry> & { linkmanId?: string; corpName?: string }

export const epoxyContacts: Calls = ({ on, store }) => {
  on<{ qel_Epoxy_PrjContactsBases: (SentContact & Pick<EpoxyContact, 'prjId' | 'contactType'>)[] }>(
    'POST PROC api/qel_Epoxy_PrjContacts/add',
    ({ body, user }) => {
      const contacts = body.qel_Epoxy_PrjContactsBases
      for (const { prjId } of contacts) managedEpoxyProject(store, user, prjId)
      for (const { prjId, contactType, ...contact } of contacts)
        addContact(store, prjId, contactType, contact)
    },
  )
}

const addContact = (
  store: Store,
  prjId: string,
  contactType: EpoxyParty,
  { linkmanId, corpName, ...contact }: SentContact,
) =>
  store.epoxyContacts.add({
    ...contact,
    customerId: contact.customerId ?? linkmanId,
    crmCorpName: contact.crmCorpName ?? corpName,
    prjId,
    contactType,
  })

/** The people whom a project names at one of the parties. */
export const contactsOf = (store: Store, prjId: string, contactType: EpoxyParty) =>
  store.epoxyContacts.list({ prjId, contactType })

/** Puts others in the place of those people. */
export function setContacts(store: Store, prjId: string, party: EpoxyParty, contacts?: SentContact[]) {
  if (!contacts) return
  for (const { id } of contactsOf(store, prjId, party)) store.epoxyContacts.remove(id)
  for (const contact of contacts) addContact(store, prjId, party, contact)
}
