/*
 * Keeps a user's own groups of contacts: lists them, fills them, empties them and dissolves them.
 * A membership is a row in groupRecords that joins a group id to a contact id, and its own id is
 * made of the two. Calls that change a group or its rows pass through ownGroup first, which
 * refuses a group of another user. Reads go through membersOf, which also answers for the group of
 * colleagues, a constant whose people come from the company's memberships.
 */
import type {
  CrmCustomerGroup,
  GroupCandidate,
  GroupMember,
  GroupMsg,
  GroupSummary,
} from '@/features/contacts/records'
import { contactOf, contactsOf, listPeople, toEntry, toFlag, workmatesOf } from './addressBook'
import type { Person } from './addressBook'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { Refusal } from '../../core/subject'
import type { PageQuery, Calls } from '../../core/subject'

/** Stands in lists of groups for the people of the user's company. */
const workmates: GroupMsg = { groupId: 'workmate', groupName: '我的同事' }

interface GroupPage extends PageQuery {
  groupId: string
}

interface GroupQuery {
  searchValue?: string
  /** The people are wanted for a project team, which takes colleagues, too. */
  isDispatch?: boolean
}

export const contactGroups: Calls = ({ on, store }) => {
  // The group of colleagues is put in before the search, so a search text can drop it like any
  // other group.
  on<GroupQuery>('POST api/AddressBook/MyCrmCustomerGroup', ({ body, user }): CrmCustomerGroup[] =>
    [...(body.isDispatch ? [workmates] : []), ...groupsOf(store, user)]
      .filter(({ groupName }) => hasText([groupName], body.searchValue))
      .map(({ groupId, groupName }) => ({ id: groupId, groupName })),
  )

  on<GroupQuery>('POST api/AddressBookGroup/MyGroupMaster', ({ body, user }): GroupSummary[] =>
    [workmates, ...groupsOf(store, user)]
      .filter(({ groupName }) => hasText([groupName], body.searchValue))
      .map((group) => {
        // The count is taken from the people membersOf returns and not from the rows, so it agrees
        // with the names shown beside it.
        const userNames = membersOf(store, user, group.groupId).map(({ customerName }) => customerName)
        return { ...group, count: userNames.length, userNames }
      }),
  )

  on<{ groupName: string }>('POST api/AddressBook/AddCrmCustomerGroup', ({ body, user }) => {
    // A name of nothing but spaces becomes empty here and is refused like a missing one.
    const groupName = body.groupName?.trim()
    if (!groupName) throw new Refusal('请输入分组名称')
    store.contactGroups.add({ groupName, userId: user.id })
  })

  on<{ groupId: string }>('POST api/AddressBookGroup/dissolutionCrmCustomerGroup', ({ body, user }) => {
    const groupId = ownGroup(store, user, body.groupId)
    // The rows know their group by id alone and would stay behind if just the group were removed.
    for (const { id } of store.groupRecords.list({ groupId })) store.groupRecords.remove(id)
    store.contactGroups.remove(groupId)
  })

  on<GroupPage>('POST api/AddressBookGroup/NewCrmCustomerListByGroup', ({ body, user }) =>
    listPeople(membersOf(store, user, body.groupId), body, (member): GroupMember => ({
      ...toEntry(store, user, member),
      crmCustomerGroupRecordId: recordId(body.groupId, member.id),
    })),
  )

  on<PageQuery>('POST api/AddressBookGroup/MyWorkMateList', ({ body, user }) =>
    listPeople(workmatesOf(store, user), body, (workmate) => toEntry(store, user, workmate)),
  )

  on<GroupPage>('POST api/AddressBookGroup/AddNewCrmCustomerListToGroup', ({ body, user }) => {
    // A set of ids made once spares a search through the members for each contact on the page.
    const members = new Set(membersOf(store, user, body.groupId).map(({ id }) => id))
    return listPeople(contactsOf(store, user), body, (contact): GroupCandidate => ({
      ...toEntry(store, user, contact),
      isExist: toFlag(members.has(contact.id)),
    }))
  })

  on<{ groupId: string; customerIds: string[] }>(
    'POST api/AddressBookGroup/AddCrmCustomerToGroup',
    ({ body, user }) => {
      const groupId = ownGroup(store, user, body.groupId)
      // The whole list is checked before the first join, so one contact out of the user's reach
      // refuses the call and leaves the group as it was.
      const added = body.customerIds.map((id) => contactOf(store, user, id))
      for (const { id } of added) join(store, groupId, id)
    },
  )

  on<{ customerId: string; groupIds: string[] }>(
    'POST api/AddressBookGroup/AddCrmCustomerToMultipleGroup',
    ({ body, user }) => {
      const { id } = contactOf(store, user, body.customerId)
      // Ownership of the chosen groups is checked before anything is removed; a refusal after the
      // next step would cost the contact its old groups.
      const chosen = body.groupIds.map((groupId) => ownGroup(store, user, groupId))
      // The choice replaces the old one: a contact in A for which B and C are chosen leaves A and
      // joins B and C. An empty choice takes it out of the user's groups, while groups of other
      // users keep it.
      for (const { groupId } of groupsWith(store, user, id)) store.groupRecords.remove(recordId(groupId, id))
      for (const groupId of chosen) join(store, groupId, id)
    },
  )

  on<{ crmCustomerGroupRecordId: string }>(
    'POST api/AddressBookGroup/DeleteCrmCustomerGroup',
    ({ body, user }) => {
      const { id, groupId } = store.groupRecords.get(body.crmCustomerGroupRecordId)
      // Called for its refusal alone: the body names a row, and the row's group tells whose it is.
      ownGroup(store, user, groupId)
      store.groupRecords.remove(id)
    },
  )
}

const groupsOf = (store: Store, user: User): GroupMsg[] =>
  store.contactGroups.list({ userId: user.id }).map(({ id, groupName }) => ({ groupId: id, groupName }))

/** Gives the id of a group that must be the user's. */
function ownGroup(store: Store, user: User, groupId: string) {
  const { id, userId } = store.contactGroups.get(groupId)
  if (userId !== user.id) throw new Refusal('这不是您的分组')
  return id
}

export function membersOf(store: Store, user: User, groupId: string): Person[] {
  // This must come before ownGroup, which looks for a stored group with an owner.
  if (groupId === workmates.groupId) return workmatesOf(store, user)
  const records = store.groupRecords.list({ groupId: ownGroup(store, user, groupId) })
  const members = new Set(records.map(({ contactId }) => contactId))
  // Starting from the contacts the user can see leaves out rows whose contact is no longer among
  // them.
  return contactsOf(store, user).filter(({ id }) => members.has(id))
}

/** The user's groups in which a contact is. */
export const groupsWith = (store: Store, user: User, contactId: string) => {
  const records = store.groupRecords.list({ contactId })
  return groupsOf(store, user).filter((group) => records.some(({ groupId }) => groupId === group.groupId))
}

/** A contact is in a group once, so the two name the membership. */
const recordId = (groupId: string, contactId: string) => `${groupId}-${contactId}`

/**
 * Group 4 and contact 7 give the id "4-7", so joining a second time writes to the same id and
 * makes no second membership.
 */
export const join = (store: Store, groupId: string, contactId: string) =>
  store.groupRecords.put({ id: recordId(groupId, contactId), groupId, contactId })

/**
 * Unlike groupsWith, this looks at the groups of other users as well, as the deletion of a shared
 * contact needs.
 */
export function leaveAllGroups(store: Store, contactId: string) {
  for (const { id } of store.groupRecords.list({ contactId })) store.groupRecords.remove(id)
}
