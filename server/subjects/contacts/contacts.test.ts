/*
 * Tests the calls for contacts, groups, colleagues and the company registry by sending requests as
 * one of three users and reading the answers. The helpers build on one another: call sends a
 * request, codeOf and read take one part of the answer, and list takes the rows of a page. A few
 * tests reach into platform.store, to set up projects or to see rows that no answer shows.
 */
import { beforeEach, expect, test } from 'vitest'
import { getFirstLetter } from '@/core/pinyin'
import type { PageResult } from '@/core/records'
import type {
  CrmClient,
  CrmCustomer,
  CrmCustomerDetail,
  CrmCustomerEntry,
  CrmCustomerGroup,
  GroupCandidate,
  GroupMember,
  GroupSummary,
  TianyanchaCompany,
} from '@/features/contacts/records'
import { startPlatform } from '../../testClient'

/**
 * Users are named by the phone they are called with. The manager and the colleague belong to one
 * company, the stranger does not.
 */
const phones = { manager: '13800000001', colleague: '13800000002', stranger: '13800000005' }
type Who = keyof typeof phones

let platform: ReturnType<typeof startPlatform>

// The helpers read the variable when they are called, so they use the platform started for the
// running test.
beforeEach(() => {
  platform = startPlatform()
})

const call = <Data>(who: Who, path: string, fields: object = {}) =>
  platform.callAs<Data>(phones[who], `POST api/${path}`, fields)
const codeOf = async (who: Who, path: string, fields: object) => (await call(who, path, fields)).code
const read = async <Data>(who: Who, path: string, fields: object = {}) =>
  (await call<Data>(who, path, fields)).data
/**
 * The large page size puts the rows on one page; fields come later in the spread and can set
 * another size.
 */
const list = async <Row = CrmCustomerEntry>(who: Who, path: string, fields: object = {}) =>
  (await read<PageResult<Row>>(who, path, { pageSize: 999, ...fields })).items

const save = (who: Who, fields: Partial<CrmCustomer>) =>
  read<CrmCustomer & CrmCustomerEntry>(who, 'AddressBook/AddOrUpdateCrmCustomer', fields)
const detail = (who: Who, id: string) =>
  read<CrmCustomerDetail>(who, 'AddressBook/NewCrmCustomerDetail', { id })
/**
 * The call that adds a group gives no id back, so the group is searched for by name. The first
 * match is taken, so the name must not be part of an earlier group's name.
 */
const createGroup = async (who: Who, groupName: string) => {
  await call(who, 'AddressBook/AddCrmCustomerGroup', { id: '', groupName })
  const [group] = await read<{ id: string }[]>(who, 'AddressBook/MyCrmCustomerGroup', {
    searchValue: groupName,
  })
  return group!.id
}

test('a saved contact keeps its texts, and nothing that the form does not own', async () => {
  const fields = {
    customerName: '周敏',
    mobilePhone: '0513-86650024',
    crmCorpId: '3',
    crmCorpName: '东礁船厂',
  }
  // An empty id means a new contact. The account manager and the owner are slipped in as extra
  // fields, and the later detail shows that no account manager was stored.
  const added = await save('manager', { ...fields, id: '', contactBy: '2', ownerId: '2' } as object)
  expect(added).toMatchObject({ ...fields, isConnection: 0, isRegister: 0 })

  // The id in added makes this a change. The new phone is that of a user, which turns isRegister
  // from 0 to 1.
  const renamed = await save('manager', { ...added, customerName: '周敏敏', mobilePhone: phones.stranger })
  expect(renamed).toMatchObject({ id: added.id, isRegister: 1 })
  expect(await detail('manager', added.id)).toMatchObject({
    customerName: '周敏敏',
    crmCorpID: '3',
    contactBy: null,
    contactByName: null,
    isZinnetRegister: 1,
  })
  // With no name there is nothing to save, and the call is refused.
  expect(await call('manager', 'AddressBook/AddOrUpdateCrmCustomer', { id: '' })).toMatchObject({ code: 400 })
})

test('a company shares its contacts; who added one may delete it', async () => {
  const { id } = await save('manager', { customerName: '周敏' })
  const path = 'Equipment/IDeleteCrmCustomer'

  // A list leaves out what the user may not see, whereas asking for the contact by its id is
  // refused.
  expect(await list('stranger', 'AddressBook/NewCrmCustomerList')).toEqual([])
  expect(await codeOf('stranger', 'AddressBook/NewCrmCustomerDetail', { id })).toBe(400)
  expect(await codeOf('stranger', 'AddressBook/AddOrUpdateCrmCustomer', { id, customerName: '周' })).toBe(400)
  expect((await detail('colleague', id)).customerName).toBe('周敏')
  // The colleague can read the contact but did not add it, so the deletion fails and the contact
  // is still there for the manager to delete.
  expect(await codeOf('colleague', path, { id })).toBe(400)
  expect(await codeOf('manager', path, { id })).toBe(200)
  expect(await codeOf('colleague', 'AddressBook/NewCrmCustomerDetail', { id })).toBe(400)
})

test('a contact has one account manager, who alone ends the connection', async () => {
  const { id: customerId } = await save('manager', { customerName: '周敏', mobilePhone: '13900000001' })
  const dock = (who: Who) => call(who, 'AddressBookGroup/AddCrmCustomerConnection', { customerId })
  const clients = async (who: Who) => {
    const rows = await list<CrmClient>(who, 'AddressBookGroup/MyCrmCustomerList')
    return rows.find(({ id }) => id === customerId)
  }

  expect(await dock('stranger')).toMatchObject({ code: 400 })
  expect(await dock('colleague')).toMatchObject({ code: 200 })
  // Having added the contact gives no precedence: the colleague came first, and the message names
  // him.
  expect(await dock('manager')).toMatchObject({ code: 400, message: '该用户已被林海峰对接' })
  const { connectionId, contactBy, contactByName } = await detail('manager', customerId)
  expect([contactBy, contactByName]).toEqual([
    platform.store.users.find({ phone: phones.colleague })!.id,
    '林海峰',
  ])
  // The same contact is among the colleague's clients and missing from the manager's, although
  // both see it in the address book.
  expect(await clients('colleague')).toMatchObject({ phone: '13900000001', connectionId })
  expect(await clients('manager')).toBeUndefined()

  const undock = (who: Who) => codeOf(who, 'AddressBookGroup/CancelCrmCustomerConnection', { connectionId })
  // The three calls run in this order. The manager is not the one connected, the colleague is, and
  // the second try of the colleague finds the connection already ended.
  expect([await undock('manager'), await undock('colleague'), await undock('colleague')]).toEqual([
    400, 200, 400,
  ])
  // Once the connection has ended, the contact is free for another account manager.
  expect(await dock('manager')).toMatchObject({ code: 200 })
})

test('groups belong to their user and follow what is chosen, removed and deleted', async () => {
  const [first, second] = [await createGroup('manager', '重点'), await createGroup('manager', '华东')]
  const theirs = await createGroup('colleague', '他人')
  const { id: customerId } = await save('manager', { customerName: '周敏' })
  const { id: otherId } = await save('manager', { customerName: '吴刚' })
  const choose = (groupIds: string[]) =>
    codeOf('manager', 'AddressBookGroup/AddCrmCustomerToMultipleGroup', { customerId, groupIds })
  const chosen = async (who: Who = 'manager') =>
    (await detail(who, customerId)).groupMsgs?.map(({ groupName }) => groupName)
  const members = (groupId: string) =>
    list<GroupMember>('manager', 'AddressBookGroup/NewCrmCustomerListByGroup', { groupId })

  // The colleague files the same contact in a group of his own, which the manager's choices below
  // must leave alone.
  await call('colleague', 'AddressBookGroup/AddCrmCustomerToGroup', {
    groupId: theirs,
    customerIds: [customerId],
  })
  await choose([first])
  // The first group is chosen again along with the second and must appear once.
  await choose([first, second])
  expect(await chosen()).toEqual(['重点', '华东'])
  // Another user's group among the chosen ones refuses the call.
  expect(await choose([theirs])).toBe(400)
  await choose([])
  // The empty choice cleared the manager's groups and left the colleague's.
  expect([await chosen(), await chosen('colleague')]).toEqual([[], ['他人']])

  await choose([second])
  // One of the two contacts is already in the group, so adding both must leave two members and not
  // three.
  const added = { groupId: second, customerIds: [customerId, otherId] }
  expect(await codeOf('colleague', 'AddressBookGroup/AddCrmCustomerToGroup', added)).toBe(400)
  await call('manager', 'AddressBookGroup/AddCrmCustomerToGroup', added)
  // Members come in the order of the alphabet, Wu before Zhou, and not in the order they were
  // added.
  expect((await members(second)).map(({ customerName }) => customerName)).toEqual(['吴刚', '周敏'])
  const candidates = await list<GroupCandidate>('manager', 'AddressBookGroup/AddNewCrmCustomerListToGroup', {
    groupId: second,
  })
  expect(candidates.filter(({ isExist }) => isExist).map(({ id }) => id)).toEqual([otherId, customerId])

  // The first member is 吴刚, so 周敏 is the one left in the summary below.
  const record = { crmCustomerGroupRecordId: (await members(second))[0]!.crmCustomerGroupRecordId }
  expect(await codeOf('colleague', 'AddressBookGroup/DeleteCrmCustomerGroup', record)).toBe(400)
  await call('manager', 'AddressBookGroup/DeleteCrmCustomerGroup', record)
  const groups = await read<GroupSummary[]>('manager', 'AddressBookGroup/MyGroupMaster')
  expect(groups).toContainEqual({ groupId: second, groupName: '华东', count: 1, userNames: ['周敏'] })
  // The group of colleagues leads the summary although nobody created it.
  expect(groups[0]).toMatchObject({ groupId: 'workmate', userNames: ['林海峰', '王建国', '赵小磊'] })

  expect(await codeOf('colleague', 'AddressBookGroup/dissolutionCrmCustomerGroup', { groupId: second })).toBe(
    400,
  )
  await call('manager', 'AddressBookGroup/dissolutionCrmCustomerGroup', { groupId: second })
  expect(await chosen()).toEqual([])
  await call('manager', 'Equipment/IDeleteCrmCustomer', { id: customerId })
  // The store is asked directly because the colleague's group still held the contact, and a detail
  // would show one user's groups at most.
  expect(platform.store.groupRecords.list({ contactId: customerId })).toEqual([])
})

// The first row finds people by their company, since none of the names holds the search text. The
// third shows that capitals make no difference, and the last that the group of colleagues can be
// picked from like a stored one.
test.each([
  { type: '0', groupId: '', searchValue: '泵站', names: ['龚德福', '顾春梅', '吕志刚', '倪建平', '秦岭'] },
  { type: '1', groupId: '', names: ['安文斌', '丁宏伟', '倪建平', '沈慧', '唐宁'] },
  { type: '2', groupId: '1', searchValue: 'HENRIK', names: ['Henrik Larsen'] },
  { type: '2', groupId: 'workmate', names: ['林海峰', '王建国', '赵小磊'] },
])('to pick from, by $type $groupId $searchValue: $names', async ({ names, ...query }) => {
  const people = await list('manager', 'AddressBookGroup/ExternalCallCrm', query)
  expect(people.map(({ customerName }) => customerName)).toEqual(names)
})

test('a project team is chosen among the colleagues, too', async () => {
  const path = 'AddressBook/MyCrmCustomerGroup'
  const groups = await read<CrmCustomerGroup[]>('manager', path, { isDispatch: false })
  expect(groups.map(({ groupName }) => groupName)).toEqual(['船厂客户', '泵站客户'])
  // The colleagues come in front, and the rest of the list stays as it was.
  expect(await read('manager', path, { isDispatch: true })).toEqual([
    { id: 'workmate', groupName: '我的同事' },
    ...groups,
  ])
})

test('a detail counts the projects of a contact’s company, or those of a colleague', async () => {
  const addProject = (prjStatus: string) => {
    // A copy of a stored project brings along the fields this test does not care about.
    const [project] = platform.store.projects.list()
    return platform.store.projects.add({ ...project!, serviceOwner: '新港泵站', prjStatus })
  }
  // Status 0 gives one planned project, the two of status 1 are under construction, and 5 and 9
  // together make two delivered. Status 3 adds to none of the three counts. The first project is
  // kept for the team below.
  const [planned] = ['0', '1', '1', '3', '5', '9'].map(addProject)
  const { id } = await save('manager', { customerName: '周敏', crmCorpName: '新港泵站' })
  expect(await detail('manager', id)).toMatchObject({
    projectApprovalCount: 1,
    underConstructionCount: 2,
    deliveredCount: 2,
  })

  const { id: userId } = platform.store.users.find({ phone: phones.colleague })!
  const count = async () =>
    (await read<CrmCustomerDetail>('manager', 'AddressBook/MyWorkmateDetail', { id: userId }))
      .projectApprovalCount
  // The colleague may already share projects with the manager, so the test looks at the
  // difference.
  const before = await count()
  platform.store.teamMembers.add({ prjInfoId: planned!.prjInfoId, userId, identity: '3' })
  expect(await count()).toBe(before + 1)
})

test('the pages of the list follow the alphabet', async () => {
  const names: string[] = []
  // Names are gathered over the pages until none follows, so a break in the order between two
  // pages would show as well.
  for (let pageNo = 1, more = true; more; pageNo++) {
    const query = { pageNo, pageSize: 10 }
    const page = await read<PageResult<CrmCustomerEntry>>('manager', 'AddressBook/NewCrmCustomerList', query)
    names.push(...page.items.map(({ customerName }) => customerName))
    more = page.hasNextPage
  }
  const letters = names.map(getFirstLetter)
  // A plain sort puts "#" before the letters while the list puts it last, so it is checked apart.
  // This holds as long as one name falls under "#".
  expect(letters.at(-1)).toBe('#')
  expect(letters.slice(0, -1)).toEqual(letters.slice(0, -1).toSorted())
})

test('the registry finds more than the platform holds', async () => {
  // Both calls get the same search, so the longer answer must contain the shorter one.
  const [held, all] = await Promise.all(['GetList', 'GetListForTianYanCha'].map(findShipCompanies))
  expect(held).toContain('东礁船厂有限公司')
  expect(held).not.toContain('沧澜船务工程有限公司')
  expect(all).toEqual(expect.arrayContaining([...held!, '沧澜船务工程有限公司']))
})

/**
 * Gives the names on the first page of 20, which is as far as the comparison reaches.
 */
async function findShipCompanies(path: string) {
  const { data } = await platform.callAs<PageResult<TianyanchaCompany>>(
    phones.manager,
    `POST USER authApi/TianyanchaCompany/${path}`,
    { searchValue: '船', pageNo: 1, pageSize: 20 },
  )
  return data.items.map(({ companyName }) => companyName)
}
