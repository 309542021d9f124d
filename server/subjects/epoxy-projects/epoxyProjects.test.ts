/*
 * Runs the epoxy project calls against a platform started before each test, and checks both the
 * answers and the records left in its store. Calls are made in the name of a user picked by phone
 * number, and a refusal shows as code 400 where success gives 200. Some tests rely on projects
 * that the platform starts with and look them up by name, so renaming those breaks the tests. The
 * days left are tested directly, without a call.
 */
import { beforeEach, expect, test } from 'vitest'
import type { EpoxyPrjDetail, EpoxyPrjListItem, EpoxyPrjStored } from '@/features/epoxy-projects/records'
import type { PageResult } from '@/core/records'
import { daysFromNow } from '../../core/dates'
import type { Path } from '../../core/subject'
import { startPlatform } from '../../testClient'
import { daysLeft } from './projectList'

/**
 * These numbers choose who makes a call. What each of them may do comes from the platform's
 * starting data, so the expected codes below depend on it.
 */
const manager = '13800000001'
const constructionManager = '13800000002'
const worker = '13800000003'
const newcomer = '13800000005'

let platform: ReturnType<typeof startPlatform>

beforeEach(() => {
  // The tests remove projects and change statuses in the store, so each one needs its own start.
  platform = startPlatform()
})

const call = <Data>(phone: string, path: Path, body: object) => platform.callAs<Data>(phone, path, body)
/**
 * The exclamation mark checks nothing at run time: with an unknown name the test fails where it
 * takes the id out of the result.
 */
const projectNamed = (prjName: string) => platform.store.epoxyProjects.find({ prjName })!

interface Found {
  prjCount: number
  buildCount: number
  underConCount: number
  achieveCount: number
  prjInfoSqlSugarPagedList: PageResult<EpoxyPrjListItem>
}
/**
 * With 99 to a page the small test data fits on one page; a query can still bring its own
 * pageSize, as it is spread last.
 */
const list = async (phone: string, query: object) =>
  (await call<Found>(phone, 'POST PROC api/qel_Epoxy_PrjInfo/page', { pageSize: 99, ...query })).data
/**
 * Names are sorted before they are compared, so these checks say nothing about the order of the
 * list.
 */
const names = (found: Found) => found.prjInfoSqlSugarPagedList.items.map(({ prjName }) => prjName).toSorted()

test('a new project belongs to who set it up, and keeps all that the form sent', async () => {
  // The prjStatus of 0 here and of 5 in the later update must both be ignored: the project is
  // expected to stand at '1' each time.
  const sent = {
    prjName: '新造集装箱船主机环氧浇注',
    prjStatus: 0,
    constructionType: 2,
    guaranteePeriod: 0,
    ownerLists: [
      { type: 1, linkmanId: '7', customerName: '毕晓燕', mobilePhone: '13800007038', corpName: '东礁' },
    ],
    entruLists: [],
    worksLists: [{ type: 3, linkmanId: '8', customerName: '程立新', mobilePhone: '', corpName: '海岳' }],
  }
  expect(await call(worker, 'POST PROC api/qel_Epoxy_PrjInfo/add', sent)).toMatchObject({ code: 200 })

  const { id } = projectNamed(sent.prjName)
  const { data } = await call<EpoxyPrjDetail>(worker, 'POST PROC api/qel_Epoxy_PrjInfo/prjInfo', { id })
  expect(data).toMatchObject({ prjStatus: '1', managerName: '王建国', isMakeOver: 1, guaranteePeriod: 0 })
  expect(data.prjCode).toMatch(/^HY\d{10}$/)

  // A form that is saved as it was loaded changes nothing, whoever's names it uses for the people.
  const stored = await call<EpoxyPrjStored>(worker, 'GET PROC api/qel_Epoxy_PrjInfo/detail', { id })
  // The stored form comes back with its contacts under other list names, so they are renamed
  // before they are sent again. These contacts carry customerId and crmCorpName where the first
  // request had linkmanId and corpName.
  const { newOwnerLists: ownerLists, newWorksLists: worksLists } = stored.data
  expect(ownerLists).toMatchObject([{ customerId: '7', customerName: '毕晓燕', crmCorpName: '东礁' }])
  const changed = { id, prjName: '集装箱船主机环氧浇注', prjStatus: 5, ownerLists, worksLists }
  // The same body is refused from somebody who does not manage this project and then accepted from
  // its creator.
  expect(await call(manager, 'POST PROC api/qel_Epoxy_PrjInfo/update', changed)).toMatchObject({ code: 400 })
  await call(worker, 'POST PROC api/qel_Epoxy_PrjInfo/update', changed)
  const after = await call<EpoxyPrjDetail>(worker, 'POST PROC api/qel_Epoxy_PrjInfo/prjInfo', { id })
  // The update leaves out constructionType, which readForm then passes on as undefined. Finding 2
  // here shows that such a field keeps its stored value.
  expect(after.data).toMatchObject({ prjName: '集装箱船主机环氧浇注', prjStatus: '1', constructionType: 2 })
  // One contact, not two: saving a list replaces the earlier people and does not add to them.
  expect(after.data.ownerLists).toHaveLength(1)
  expect(after.data.worksLists).toMatchObject([{ customerName: '程立新' }])
})

test('lists find projects by what the user is to them, status, years and kind; counts ignore the status', async () => {
  const { store } = platform
  // Clears the projects the platform starts with, so the expected names and counts rest on the
  // five added below.
  for (const { id } of store.epoxyProjects.list()) store.epoxyProjects.remove(id)
  const [managerId, workerId] = [manager, worker].map((phone) => store.users.find({ phone })!.id)
  const { corpId } = store.users.get(managerId!)
  const add = (prjName: string, member: string, identity: '1' | '3', fields: object) => {
    const { id } = store.epoxyProjects.add({ prjName, worksAreaId: corpId, ...fields })
    store.teamMembers.add({ prjInfoId: id, userId: member, identity })
    return id
  }
  add('甲', managerId!, '1', { prjStatus: '1', createTime: '2024-02-01 08:00:00', constructionType: 1 })
  add('乙', managerId!, '3', { prjStatus: '2', createTime: '2025-02-01 08:00:00', constructionType: 2 })
  add('丙', managerId!, '1', { prjStatus: '5', createTime: '2025-12-31 23:00:00', constructionType: 2 })
  // The manager is no member of 丁, yet finds it: its configuration has prjOpenStatus 1 and its
  // worksAreaId is the manager's company. 戊 has the same company but no configuration, and stays
  // out of every list here. The times of 丙 and 丁 lie on either side of a new year to test the year
  // limits.
  const open = add('丁', workerId!, '1', { prjStatus: '3', createTime: '2026-01-01 00:10:00' })
  store.epoxyConfigurations.add({ prjId: open, prjOpenStatus: 1 })
  add('戊', workerId!, '1', { prjStatus: '2' })

  // Each case pairs a query with the names it should find, written as one string. It is split into
  // characters, so a project name here has to be a single character.
  const cases: [object, string][] = [
    [{}, '甲乙丙丁'],
    [
      { prjStatus: 99, termination: null, constructionType: null, stateTime: '', prjOwnership: 999 },
      '甲乙丙丁',
    ],
    [{ prjOwnership: 1 }, '甲丙'],
    [{ prjOwnership: 2 }, '丁'],
    [{ prjOwnership: 3 }, '乙'],
    [{ prjStatus: 5, termination: 1 }, '丙'],
    [{ termination: 0 }, '甲乙丁'],
    [{ constructionType: 2 }, '乙丙'],
    [{ stateTime: '2025', endTime: '2025' }, '乙丙'],
    [{ endTime: '2024' }, '甲'],
    [{ searchValue: '丁' }, '丁'],
  ]
  for (const [query, expected] of cases)
    expect(names(await list(manager, query)), JSON.stringify(query)).toEqual([...expected].toSorted())
  // Four projects are visible, one each at '1', '2', '3' and '5'. The last is part of prjCount
  // alone, and asking for status 2 narrows the page to one without touching the counts.
  expect(await list(manager, { prjStatus: 2 })).toMatchObject({
    prjCount: 4,
    buildCount: 1,
    underConCount: 1,
    achieveCount: 1,
    prjInfoSqlSugarPagedList: { total: 1 },
  })
  expect(names(await list(newcomer, {}))).toEqual([])
})

test.each([
  ['a day is left', '2', 1, 1],
  ['it is due today', '2', 0, 0],
  ['it is overdue', '4', -3, -3],
  ['it is finished', '3', -3, 0],
])('when %s, a project says so', (_, prjStatus, due, expected) => {
  // A stopped project at '4' still runs up overdue days, while one at '3' gives 0 even three days
  // late.
  expect(daysLeft({ prjStatus, planDeliverTime: daysFromNow(due) })).toBe(expected)
})

test('managers move a project through its statuses, and say why it stops', async () => {
  const { id: prjId } = projectNamed('1.1万方LNG加注船罐体环氧液灌')
  const move = async (phone: string, prjStatus: number, suspendRemark = '') =>
    (
      await call(phone, 'POST PROC api/qel_Epoxy_PrjInfo/updatePrjStatus', {
        prjId,
        prjStatus,
        suspendRemark,
      })
    ).code

  // The rows run in order on one project, each starting from the status the last accepted row
  // left. Moving or adding a row therefore changes what the later ones test. A reason of one space
  // counts as none, and the reason '缺料' is accepted from '2' but not from '5'.
  const steps: [phone: string, prjStatus: number, reason: string, code: number][] = [
    [constructionManager, 2, '', 400],
    [manager, 3, '', 400],
    [manager, 2, '', 200],
    [manager, -1, '', 400],
    [manager, 4, ' ', 400],
    [manager, 4, '缺料', 200],
    [manager, 5, '船东弃船', 200],
    [manager, 4, '缺料', 400],
    [manager, 2, '', 200],
    [manager, 3, '', 200],
  ]
  for (const [phone, prjStatus, reason, code] of steps)
    expect(await move(phone, prjStatus, reason), `${prjStatus} ${reason}`).toBe(code)
  // The reasons given for the earlier stops must be gone once the project has moved on.
  expect(platform.store.epoxyProjects.get(prjId)).toMatchObject({
    prjStatus: '3',
    suspendRemark: '',
    actFinishTime: expect.stringMatching(/^\d{4}/),
  })
})

test('a project that is removed leaves nothing that looks for it', async () => {
  const { store } = platform
  const { id: prjId } = projectNamed('1.1万方LNG加注船罐体环氧液灌')
  // The ids are noted before the removal, as they could not be looked up through the project
  // afterwards. The check that there are some keeps the later one from passing on an empty list.
  const plans = store.epoxyPlans.list({ prjId }).map(({ id }) => id)
  expect(plans).not.toEqual([])
  const body = { prjId, prjStatus: -1 }
  expect(await call(manager, 'POST PROC api/qel_Epoxy_PrjInfo/updatePrjStatus', body)).toMatchObject({
    code: 200,
  })

  expect(store.epoxyPlanPersons.list(({ planId }) => plans.includes(planId))).toEqual([])
  expect(store.teamMembers.list({ prjInfoId: prjId })).toEqual([])
  // A work order list of another subject must still answer, which a leftover reference to the
  // removed project could prevent.
  const orders = await call('13800000004', 'POST api/WorkOrder/GetPrjWorkOrderList', { workType: 0 })
  expect(orders).toMatchObject({ code: 200 })
  expect(names(await list(manager, {}))).not.toContain('1.1万方LNG加注船罐体环氧液灌')
})

test('a project has one configuration, which only its managers change', async () => {
  const { id: prjId } = projectNamed('风电安装船锚绞机环氧浇注')
  const change = { prjId, isUnfold: 1, prjOpenStatus: 2, isAfterSale: 0, isClockingRange: 1 }
  expect(await call(worker, 'POST PROC api/qel_Epoxy_PrjConfig/add', change)).toMatchObject({ code: 400 })
  expect(await call(manager, 'POST PROC api/qel_Epoxy_PrjConfig/add', change)).toMatchObject({ code: 200 })
  // The list must hold exactly one configuration, though that one may have further fields, such as
  // its id.
  expect(platform.store.epoxyConfigurations.list({ prjId })).toEqual([expect.objectContaining(change)])
})
