/*
 * Serves the address book: lists and details of contacts and colleagues, saving and deleting, the
 * connection to an account manager, and the people to pick from. What a user may see is settled in
 * addressBook, through contactOf for one contact and contactsOf for a list, and the handlers add
 * the stricter rules on top. A connection has no row of its own; it is the contactBy field of the
 * contact, empty while nobody holds it.
 */
import type { CrmClient, CrmCustomer, CrmCustomerDetail } from '@/features/contacts/records'
import {
  accountsOf,
  clientsOf,
  contactOf,
  contactsOf,
  listPeople,
  toEntry,
  toRecord,
  workmatesOf,
} from './addressBook'
import type { Person } from './addressBook'
import { groupsWith, leaveAllGroups, membersOf } from './contactGroups'
import { projectsOf } from '../projects/rights'
import type { Project } from '../projects/tables'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { Refusal } from '../../core/subject'
import type { PageQuery, Calls } from '../../core/subject'

interface PickerQuery extends PageQuery {
  /** "0" all, "1" the user's clients, "2" one group. */
  type: string
  groupId: string
  /** The people are for the team of a project, in which colleagues work, too. */
  isDispatch?: boolean
}

export const contacts: Calls = ({ on, store }) => {
  on<PageQuery>('POST api/AddressBook/NewCrmCustomerList', ({ body, user }) =>
    listPeople(contactsOf(store, user), body, (contact) => toEntry(store, user, contact)),
  )

  // Contacts without a number are left out, so the list can be shorter than the address book.
  on('POST api/AddressBook/NewCrmCustomerMobileList', ({ user }) =>
    contactsOf(store, user)
      .map(({ mobilePhone }) => mobilePhone)
      .filter(Boolean),
  )

  on<{ id: string }>('POST api/AddressBook/NewCrmCustomerDetail', ({ body, user }): CrmCustomerDetail => {
    const contact = contactOf(store, user, body.id)
    // Projects are tied to a contact by the name of its company, and just those the user has a
    // right to see are counted.
    const ordered = projectsOf(store, user).filter(({ serviceOwner }) => serviceOwner === contact.crmCorpName)
    return { ...toDetail(store, contact, ordered), groupMsgs: groupsWith(store, user, contact.id) }
  })

  on<{ id: string }>('POST api/AddressBook/MyWorkmateDetail', ({ body, user }): CrmCustomerDetail => {
    // The id may arrive as a number, and a strict comparison with the stored text would then find
    // nobody.
    const workmate = workmatesOf(store, user).find(({ id }) => id === String(body.id))
    if (!workmate) throw new Refusal('该用户不是您的同事')
    const teams = store.teamMembers.list({ userId: workmate.id }).map(({ prjInfoId }) => prjInfoId)
    // Projects of the colleague that the user cannot see are not counted.
    const shared = projectsOf(store, user).filter(({ prjInfoId }) => teams.includes(prjInfoId))
    return { ...toDetail(store, workmate, shared), groupMsgs: [] }
  })

  on<CrmCustomer>('POST api/AddressBook/AddOrUpdateCrmCustomer', ({ body, user }) => {
    // Fields missing from the body become blank, so a change has to send the whole record: one
    // without a phone clears the stored phone.
    const record = toRecord(body)
    if (!record.customerName) throw new Refusal('请输入姓名')
    // For a known id contactOf refuses before anything is written. A new contact takes its owner
    // and company from the user and starts without an account manager.
    const saved = body.id
      ? store.contacts.change(contactOf(store, user, body.id).id, record)
      : store.contacts.add({ ...record, ownerId: user.id, ownerCorpId: user.corpId, contactBy: '' })
    return { ...record, ...toEntry(store, user, saved) }
  })

  on<{ id: string }>('POST api/Equipment/IDeleteCrmCustomer', ({ body, user }) => {
    const { id, ownerId } = contactOf(store, user, body.id)
    if (ownerId !== user.id)
      throw new Refusal(`该联系人由${store.users.get(ownerId).name}添加，您没有删除权限`)
    // Sharing lets others file this contact in their groups, so the rows go for those users too,
    // before the contact they point to.
    leaveAllGroups(store, id)
    store.contacts.remove(id)
  })

  on<{ customerId: string }>('POST api/AddressBookGroup/AddCrmCustomerConnection', ({ body, user }) => {
    const contact = contactOf(store, user, body.customerId)
    // A second try by the present account manager is refused as well.
    if (contact.contactBy) throw new Refusal(`该用户已被${store.users.get(contact.contactBy).name}对接`)
    contact.contactBy = user.id
  })

  // A contact has one account manager, so its own id names the connection, too.
  on<{ connectionId: string }>('POST api/AddressBookGroup/CancelCrmCustomerConnection', ({ body, user }) => {
    const contact = store.contacts.get(body.connectionId)
    // Ending a connection empties the field, so repeating the call ends here.
    if (contact.contactBy !== user.id) throw new Refusal('只有客户经理本人可以取消对接')
    contact.contactBy = ''
  })

  on<PageQuery>('POST api/AddressBookGroup/MyCrmCustomerList', ({ body, user }) =>
    listPeople(clientsOf(store, user), body, (client): CrmClient => {
      const { id, customerName, crmCorpName, mobilePhone } = client
      const { head } = accountsOf(store, client)
      return { id, head, customerName, phone: mobilePhone, crmCorpName, connectionId: id }
    }),
  )

  on<PickerQuery>('POST api/AddressBookGroup/ExternalCallCrm', ({ body, user }) =>
    listPeople(peopleToPick(store, user, body), body, (person) => toEntry(store, user, person)),
  )
}

/**
 * A type other than "1" or "2" gives the whole address book, and isDispatch matters in that case
 * alone.
 */
function peopleToPick(store: Store, user: User, { type, groupId, isDispatch }: PickerQuery): Person[] {
  if (type === '1') return clientsOf(store, user)
  if (type === '2') return membersOf(store, user, groupId)
  const known = contactsOf(store, user)
  if (!isDispatch) return known
  const workmates = workmatesOf(store, user)
  const numbers = workmates.map(({ mobilePhone }) => mobilePhone)
  // Someone who is both a colleague and a contact with the same number is shown once, as the
  // colleague.
  return [...workmates, ...known.filter(({ mobilePhone }) => !numbers.includes(mobilePhone))]
}

/**
 * Shapes a contact or a colleague alike; the caller decides which projects count. With contactBy
 * empty, as it is for colleagues, no user is looked up, and contactByName and connectionId are
 * empty too.
 */
function toDetail(store: Store, person: Person, projects: Project[]) {
  const { id, contactBy } = person
  const { crmCorpId, ...record } = toRecord(person)
  const { head, isZinnetRegister, isCorvelRegister } = accountsOf(store, person)
  // Projects in a state not named below are in none of the counts.
  const countIn = (...states: string[]) =>
    projects.filter(({ prjStatus }) => states.includes(prjStatus)).length
  return {
    ...record,
    id,
    crmCorpID: crmCorpId,
    head,
    isZinnetRegister,
    isCorvelRegister,
    contactBy,
    contactByName: contactBy && store.users.get(contactBy).name,
    connectionId: contactBy && id,
    projectApprovalCount: countIn('0'),
    underConstructionCount: countIn('1'),
    // Signed for, and closed after that.
    deliveredCount: countIn('5', '9'),
  }
}
