import { blankContact } from '@/features/contacts/contactRecord'
import type { CrmCustomer, CrmCustomerGroup, TianyanchaCompany } from '@/features/contacts/records'
import { RecordTable } from '../../core/recordTable'
import { Table } from '../../core/table'

export const tables = () => ({
  contacts: new RecordTable<Contact>('id', () => ({
    ...blankContact,
    ownerId: '',
    ownerCorpId: '',
    contactBy: '',
  })),
  contactGroups: new Table<ContactGroup>(),
  groupRecords: new Table<GroupRecord>(),
  registryCompanies: new Table<RegistryCompany>(),
  corvelAccounts: new Table<CorvelAccount, 'phone'>('phone'),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

export interface Contact extends CrmCustomer {
  /** Who added the contact. */
  ownerId: string
  /** The company for which the owner did so; its people share the contact. */
  ownerCorpId: string
  /** The account manager, who docked the contact; empty while nobody has. */
  contactBy: string
}

export interface ContactGroup extends CrmCustomerGroup {
  userId: string
}

/** A contact's membership in a group. */
export interface GroupRecord {
  id: string
  groupId: string
  contactId: string
}

export interface RegistryCompany extends TianyanchaCompany {
  /** The platform holds the company itself; the others are found in the outside registry alone. */
  isHeld: boolean
}

/** An account of the sibling app Corvel. */
export interface CorvelAccount {
  phone: string
  lastLoginTime: string
  visitTimes: number
}
