import { beforeAll, expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { PrjListItem, PrjListQuery } from '@/features/projects/records'
import { daysFromNow } from '../../core/dates'
import type { Project } from './tables'
import { startPlatform } from '../../testClient'

const { call, signIn, store } = startPlatform()
const [manager, worker, newcomer] = ['13800000001', '13800000003', '13800000005']
const tokens = new Map<string, string>()
const userWith = (phone: string) => store.users.find({ phone })!

beforeAll(async () => {
  for (const phone of [manager, worker, newcomer]) tokens.set(phone, (await signIn(phone)).accessToken)
  for (const { prjInfoId } of store.projects.list()) store.projects.remove(prjInfoId)
})

async function namesFor(phone: string, query: Partial<PrjListQuery>) {
  const token = tokens.get(phone)
  const { data } = await call<PageResult<PrjListItem>>('POST api/Project/PrjList', query, token)
  return data.items.map(({ prjName }) => prjName).toSorted()
}

/** What a user finds for each ownership. */
const seenBy = (phone: string) =>
  Promise.all([1, 2, 3, 999].map((prjOwnership) => namesFor(phone, { prjOwnership })))

/** A project that its company sees. */
function addProject(prjName: string, fields: Partial<Project> = {}, team: Record<string, string> = {}) {
  const { prjInfoId } = store.projects.add({
    prjCode: '',
    prjName,
    prjType: '1',
    prjStatus: '1',
    serviceOwner: '',
    serviceBuyer: '',
    buyerBillno: '',
    service: '',
    serviceId: userWith(manager).corpId,
    createTime: daysFromNow(0),
    actBeginTime: '',
    actFinishTime: '',
    actDeliverTime: '',
    planDeliverTime: daysFromNow(0),
    prjOpen: 1,
    invoiceStatus: '0',
    settlesStatus: '0',
    hasAfterSale: false,
    ...fields,
  })
  for (const [phone, identity] of Object.entries(team))
    store.teamMembers.add({ prjInfoId, userId: userWith(phone).id, identity })
}

test('who sees a project', async () => {
  addProject('共管', { prjOpen: 2 }, { [manager]: '1', [worker]: '3' })
  addProject('公开')
  addProject('外企', { serviceId: '2' }, { [worker]: '3' })
  addProject('他人', { prjOpen: 2 })
  addProject('无企业', { serviceId: '' })

  expect(await seenBy(manager)).toEqual([['共管'], [], ['公开'], ['公开', '共管']])
  expect(await seenBy(worker)).toEqual([[], ['共管', '外企'], ['公开'], ['公开', '共管', '外企']])
  expect(await seenBy(newcomer)).toEqual([[], [], [], []])
})

test('what the list is narrowed by', async () => {
  const overdue = { planDeliverTime: daysFromNow(-1) }
  addProject('筛甲', {
    prjStatus: '0',
    prjType: '2',
    createTime: '2025-02-28 23:59:59',
    serviceOwner: 'ABB船厂',
  })
  addProject('筛乙', { createTime: '2025-03-05 00:00:00', actBeginTime: '2025-03-09 08:00:00', ...overdue })
  addProject('筛丙', { prjStatus: '9', invoiceStatus: '2', createTime: '2025-03-10 08:00:00', ...overdue })
  addProject('筛丁', { prjType: '12', settlesStatus: '1', hasAfterSale: true }, { [worker]: '1' })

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
  expect(await namesFor(manager, { searchValue: 'abb' })).toEqual(['筛甲'])
  expect(await namesFor(manager, { searchValue: '王建国' })).toEqual(['筛丁'])
})
