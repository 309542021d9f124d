/*
 * Tests which projects the list call finds for whom, how its filters narrow them, and which roles
 * may manage a project. All seeded projects are removed first, so the expected lists hold just
 * what the tests add. Projects of one test remain for the next, which is why the filter test gives
 * its own a common first character and searches for it.
 */
import { beforeAll, expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { PrjListItem, PrjListQuery } from '@/features/projects/records'
import type { Identity } from '@/features/team/records'
import { daysFromNow } from '../../core/dates'
import type { Path } from '../../core/subject'
import type { Project } from './tables'
import { startPlatform } from '../../testClient'
import { joinTeam } from '../team/members'

const { callAs, store } = startPlatform()
const [manager, worker, newcomer] = ['13800000001', '13800000003', '13800000005']
const userWith = (phone: string) => store.users.find({ phone })!

beforeAll(() => {
  for (const { prjInfoId } of store.projects.list()) store.projects.remove(prjInfoId)
})

/**
 * Names come back sorted, so the tests compare what is found and not its order.
 */
async function namesFor(phone: string, query: Partial<PrjListQuery>) {
  const { data } = await callAs<PageResult<PrjListItem>>(phone, 'POST api/Project/PrjList', query)
  return data.items.map(({ prjName }) => prjName).toSorted()
}

/** What a user finds for each ownership. */
const seenBy = (phone: string) =>
  Promise.all([1, 2, 3, 999].map((prjOwnership) => namesFor(phone, { prjOwnership })))

/** A project that its company sees, and the roles of its team by their phones. */
function addProject(prjName: string, fields: Partial<Project> = {}, team: Record<string, Identity> = {}) {
  // The given fields come last and replace the defaults. Delivery is due today by default, so a
  // project is overdue only where a test says so.
  const { prjInfoId } = store.projects.add({
    prjName,
    prjType: '1',
    prjStatus: '1',
    serviceId: userWith(manager).corpId,
    planDeliverTime: daysFromNow(0),
    ...fields,
  })
  store.projectConfigurations.add({ prjInfoId, prjOpen: 1 })
  for (const [phone, identity] of Object.entries(team))
    store.teamMembers.add({ prjInfoId, userId: userWith(phone).id, identity })
  return prjInfoId
}

/**
 * With prjOpen 2 a project is no longer shown to its company, only to its team.
 */
const close = (prjInfoId: string) =>
  store.projectConfigurations.change(store.projectConfigurations.find({ prjInfoId })!.conId, { prjOpen: 2 })

test('who sees a project', async () => {
  // Each project stands for one case: managed and closed, open to the company, of another company
  // but with the worker in its team, closed without a team, and without any company. The last two
  // must turn up for none of the three users.
  close(addProject('共管', {}, { [manager]: '1', [worker]: '3' }))
  addProject('公开')
  addProject('外企', { serviceId: '2' }, { [worker]: '3' })
  close(addProject('他人'))
  addProject('无企业', { serviceId: '' })

  // The four lists belong to ownership 1, 2, 3 and 999: managed, taken part in with another role,
  // seen through the company, and all of these together.
  expect(await seenBy(manager)).toEqual([['共管'], [], ['公开'], ['公开', '共管']])
  expect(await seenBy(worker)).toEqual([[], ['共管', '外企'], ['公开'], ['公开', '共管', '外企']])
  expect(await seenBy(newcomer)).toEqual([[], [], [], []])
  // Every plain object inherits a 'constructor', so an unknown ownership of that name must still
  // find nothing.
  expect(await namesFor(newcomer, { prjOwnership: 'constructor' as never })).toEqual([])
})

test('what the list is narrowed by', async () => {
  // Due yesterday. 筛乙 and 筛丙 both get this, but 筛丙 has status 9, and the filter for elseStatus 2
  // is expected to find 筛乙 alone.
  const overdue = { planDeliverTime: daysFromNow(-1) }
  // Created in the last second of a day, while 筛乙 is created in the first second of one, so the
  // cases show that a range includes both its end days in full.
  addProject('筛甲', {
    prjStatus: '0',
    prjType: '2',
    createTime: '2025-02-28 23:59:59',
    serviceOwner: 'ABB船厂',
  })
  addProject('筛乙', { createTime: '2025-03-05 00:00:00', actBeginTime: '2025-03-09 08:00:00', ...overdue })
  addProject('筛丙', { prjStatus: '9', fullInvoiceStatus: 0, createTime: '2025-03-10 08:00:00', ...overdue })
  addProject('筛丁', { prjType: '12', fullReturnStatus: 1, isAfterSale: 0 }, { [worker]: '1' })

  // Each character on the right stands for one project: '乙丙' means 筛乙 and 筛丙, and an empty string
  // means none. The first case shows that 999, empty lists and empty dates do not narrow anything.
  // Dates come with and without leading zeros, so comparing them as plain text would go wrong.
  const cases: [Partial<PrjListQuery>, string][] = [
    [{ prjStatus: '999', prjType: [], elseStatus: [], searchBeginTime: '', searchEndTime: '' }, '甲乙丙丁'],
    [{ prjStatus: '0' }, '甲'],
    [{ prjType: ['2', '12'] }, '甲丁'],
    [{ invoiceStatus: ['1', '2'] }, '丙'],
    [{ settlesStatus: ['1'] }, '丁'],
    [{ elseStatus: ['1'] }, '丁'],
    [{ elseStatus: ['1', '2'] }, '乙丁'],
    [{ searchBeginTime: '2025-3-5', searchEndTime: '2025-3-10' }, '乙丙'],
    [{ searchBeginTime: '2025-02-28', searchEndTime: '2025-3-5' }, '甲乙'],
    [{ searchBeginTime: '2025-2-28', searchEndTime: '2025-2-28' }, '甲'],
    [{ beginActBeginTime: '2025-3-1' }, '乙'],
    [{ endActBeginTime: '2025-03-09' }, '乙'],
    [{ endActBeginTime: '2025-3-8' }, ''],
  ]
  for (const [query, expected] of cases) {
    const names = await namesFor(manager, { searchValue: '筛', ...query })
    expect(names, JSON.stringify(query)).toEqual([...expected].map((name) => `筛${name}`).toSorted())
  }
  // The search ignores case and reaches the owner's name, and below also the name of the manager,
  // which only 筛丁 has.
  expect(await namesFor(manager, { searchValue: 'abb' })).toEqual(['筛甲'])
  expect(await namesFor(manager, { searchValue: '王建国' })).toEqual(['筛丁'])
})

test('roles decide who manages a project of either kind, and who sets its clock-in places', async () => {
  const createBy = userWith(worker).id
  // The worker created this project but has role 3 in its team. That adds 999 to the worker's
  // roles, yet does not make the worker a manager.
  const prjInfoId = addProject('普通', { createBy }, { [manager]: '1', [worker]: '3' })
  const { id } = store.epoxyProjects.add({ createBy })
  joinTeam(store, id, userWith(manager).id, '1')

  // Puts the three users' answers in one array, in the order manager, worker, newcomer: the data
  // of an accepted call, otherwise its code. So null below means accepted without data, and 400
  // refused.
  const answers = (path: Path, body: object) =>
    Promise.all(
      [manager, worker, newcomer].map(async (phone) => {
        const { code, data } = await callAs(phone, path, body)
        return code === 200 ? data : code
      }),
    )
  const place = { longitude: 122.3, latitude: 29.9, rangeName: '沈家门渔港', range: 2 }
  expect(await answers('POST api/Project/GetUserPrjRole', { prjInfoId })).toEqual([['1'], ['3', '999'], []])
  expect(await answers('POST api/Project/JudgeIsManager', { prjInfoId })).toEqual([true, false, false])
  expect(await answers('POST PROC api/qel_Epoxy_PrjInfo/judgeIsManager', { id })).toEqual([
    true,
    false,
    false,
  ])
  expect(await answers('POST api/Project/PrjClockingRangeAdd', { prjInfoId, ...place })).toEqual([
    null,
    400,
    400,
  ])
  expect(await answers('POST PROC api/qel_Epoxy_PrjClockRange/add', { prjId: id, ...place })).toEqual([
    null,
    400,
    400,
  ])
})
