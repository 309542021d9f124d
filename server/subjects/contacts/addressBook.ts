import { byPinyin } from '@/core/initials'
import { getFirstLetter } from '@/core/pinyin'
import type { PageResult } from '@/core/records'
import { blankContact } from '@/features/contacts/contactRecord'
import type { CrmCustomer, CrmCustomerEntry } from '@/features/contacts/records'
import { hasText } from '../../core/search'
import type { Contact } from './tables'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { paged, Refusal } from '../../core/subject'
import type { PageQuery } from '../../core/subject'

/** A contact, or a colleague, whom the address book shows in the same way. */
export type Person = Omit<Contact, 'ownerId' | 'ownerCorpId'>

/** The people of a company share their contacts. */
const isShared = ({ ownerId, ownerCorpId }: Contact, user: User) =>
  ownerId === user.id || (!!user.corpId && ownerCorpId === user.corpId)

export const contactsOf = (store: Store, user: User) =>
  store.contacts.list((contact) => isShared(contact, user))

/** The contacts whose account manager the user is. */
export const clientsOf = (store: Store, user: User) =>
  contactsOf(store, user).filter(({ contactBy }) => contactBy === user.id)

export function contactOf(store: Store, user: User, id: string) {
  const contact = store.contacts.get(id)
  if (!isShared(contact, user)) throw new Refusal('该联系人不在您的通讯录中')
  return contact
}

export const workmatesOf = (store: Store, user: User): Person[] =>
  store.memberships
    .list(({ corpId, userId }) => corpId === user.corpId && userId !== user.id)
    .map(({ corpId, userId }) => {
      const { id, name, phone } = store.users.get(userId)
      const { corpName } = store.companies.get(corpId)
      const record = toRecord({
        customerName: name,
        mobilePhone: phone,
        crmCorpId: corpId,
        crmCorpName: corpName,
      })
      return { ...record, id, contactBy: '' }
    })

/** Takes what belongs to a contact's record and nothing else. */
export const toRecord = (fields: Partial<CrmCustomer>) =>
  Object.fromEntries(
    Object.entries(blankContact).map(([name, blank]) => [name, fields[name as keyof CrmCustomer] ?? blank]),
  ) as Omit<CrmCustomer, 'id'>

/** The asked page of the people who match the search, in the order of the alphabet. */
export function listPeople<Row>(
  people: Person[],
  query: PageQuery,
  toRow: (person: Person) => Row,
): PageResult<Row> {
  const found = people.filter(({ customerName, mobilePhone, crmCorpName }) =>
    hasText([customerName, mobilePhone, crmCorpName], query.searchValue),
  )
  const page = paged(sorted(found), query)
  return { ...page, items: page.items.map(({ person }) => toRow(person)) }
}

/** A name is read once: reading takes longer than all the rest of a list call. */
const initials = new Map<string, string>()

function initialOf(name: string) {
  const initial = initials.get(name) ?? getFirstLetter(name)
  initials.set(name, initial)
  return initial
}

/** To sort the records themselves would take much longer: each look at one is watched. */
const sorted = (people: Person[]) =>
  people
    .map((person) => {
      const { customerName } = person
      return { person, customerName, initial: initialOf(customerName) }
    })
    .toSorted(byPinyin)

export function accountsOf(store: Store, { mobilePhone }: Person) {
  const account = store.users.find({ phone: mobilePhone })
  return {
    head: account?.head ?? '',
    userId: account?.id ?? '',
    isZinnetRegister: toFlag(account),
    isCorvelRegister: toFlag(store.corvelAccounts.find({ phone: mobilePhone })),
  }
}

export const toFlag = (value: unknown): 0 | 1 => (value ? 1 : 0)

export function toEntry(store: Store, user: User, person: Person): CrmCustomerEntry {
  const { id, customerName, mobilePhone, crmCorpId, crmCorpName, contactBy } = person
  const accounts = accountsOf(store, person)
  return {
    id,
    customerName,
    mobilePhone,
    crmCorpId,
    crmCorpName,
    ...accounts,
    companyUserId: accounts.userId,
    isRegister: accounts.isZinnetRegister,
    isConnection: toFlag(contactBy === user.id),
  }
}
