/*
 * Checks the staff board: the hours and marks on its cards, who may read it, and which projects a
 * card may open. Each test starts its own platform through startBoard and adjusts the rows it
 * needs. The clock stands still at 15:00 on 23 December 2026, because open shifts, "today" and
 * "this month" all depend on the present time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { StaffBoard } from '@/features/statistics/records'
import { startPlatform } from '../../testClient'

// Only Date is replaced. Real timers keep running, so calls that wait for one can still finish.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-12-23T15:00:00'), toFake: ['Date'] }))
afterEach(() => void vi.useRealTimers())

const [manager, worker] = ['13800000001', '13800000003']

function startBoard() {
  const platform = startPlatform()
  const { callAs, store } = platform
  const { corpId } = store.companies.find({ corpName: '蓝海工业服务有限公司' })!
  const board = (fields: object = {}, phone = manager) =>
    callAs<StaffBoard>(phone, 'POST api/PrjBoard/GetPrjBoard', { corpId, pageNo: 1, pageSize: 30, ...fields })
  return { ...platform, board, corpId }
}

test('a card tells the hours of one person on one project, this month and today, up to now', async () => {
  const { board, store } = startBoard()
  const [project, epoxyProject] = [
    store.projects.list({ prjStatus: '1' })[0]!,
    store.epoxyProjects.list({ prjStatus: '2' })[0]!,
  ]
  const { id: userId } = store.users.find({ phone: worker })!
  // All earlier clock rows go, ordinary and epoxy, so that the worker is the only person who can
  // be at work and sum1 must be 1.
  store.clockPairs.list().forEach(({ id }) => store.clockPairs.remove(id))
  store.epoxyClockLogs.list().forEach(({ id }) => store.epoxyClockLogs.remove(id))
  store.teamMembers.add({ prjInfoId: project.prjInfoId, userId })
  const clock = (startTime: string, endTime: string) =>
    store.clockPairs.add({ prjInfoId: project.prjInfoId, userId, startTime, endTime })
  // In December these count 0.5 hours after midnight, 8 hours, 5 hours across the night, and 2
  // hours from 13:00 to the fixed 15:00: 15.5 together. Today has 4 hours of the night plus the 2
  // open ones, which makes 6.
  clock('2026-11-30 22:00:00', '2026-12-01 00:30:00')
  clock('2026-12-01 08:00:00', '2026-12-01 16:00:00')
  clock('2026-12-22 23:00:00', '2026-12-23 04:00:00')
  clock('2026-12-23 13:00:00', '')

  const plan = store.epoxyPlans.add({ prjId: epoxyProject.id })
  const { id: planPersonId } = store.epoxyPlanPersons.add({ planId: plan.id, userId })
  // Cards are made from team members, for epoxy projects too. Being in the plan alone would give
  // the hours but no card.
  store.teamMembers.add({ prjInfoId: epoxyProject.id, userId })
  // Type 1 starts and type 2 ends the work: two hours yesterday, so they count for the month but
  // not for today, and nothing is left open.
  for (const [operateType, operateTime] of [
    [1, '2026-12-22 08:00:00'],
    [2, '2026-12-22 10:00:00'],
  ] as const)
    store.epoxyClockLogs.add({ planPersonId, operateType, operateTime })

  const { sum1, items } = (await board()).data
  expect(sum1).toBe(1)
  // The card with an open shift must be the first one, as those at work are listed before the
  // others.
  expect(items[0]).toMatchObject({
    userName: '王建国',
    prjInfoId: project.prjInfoId,
    clockStatus: 1,
    daysManHour: 6,
    monthManHour: 15.5,
  })
  expect(items.find((card) => card.userId === userId && card.prjInfoId === epoxyProject.id)).toMatchObject({
    prjType: 2,
    clockStatus: 0,
    daysManHour: 0,
    monthManHour: 2,
  })
})

test('only administrators see the people of a company, and who is a guest there', async () => {
  const { board, callAs, corpId, store } = startBoard()
  expect(await board({}, worker)).toMatchObject({ code: 400 })
  expect(await board({ corpId: '' })).toMatchObject({ code: 400 })

  const second = store.companies.find({ corpName: '东港船舶工程有限公司' })!
  const admin = (phone: string) =>
    callAs(phone, 'POST USER authApi/CorpUser/GetUserAdminAuthCorpList', { pageNo: 1, pageSize: 50 })
  expect((await admin(manager)).data).toEqual([store.companies.get(corpId), second])
  expect((await admin(worker)).data).toEqual([])

  // Its own project with a guest, and its own member as a guest elsewhere.
  const { prjInfoId } = store.projects.find({ serviceId: second.corpId, prjStatus: '1' })!
  // The worker does not belong to the second company, so joining its project makes him a guest
  // there.
  store.teamMembers.add({ prjInfoId, userId: store.users.find({ phone: worker })!.id })
  const { items } = (await board({ corpId: second.corpId })).data
  // Picks a person's card on the second company's project or, with ownProject false, on some other
  // project. The marks are first "guest person", then "guest project".
  const marksOf = (name: string, ownProject: boolean) => {
    const card = items.find((row) => row.userName === name && (row.prjInfoId === prjInfoId) === ownProject)
    return [card?.isOutsideCompanyUser, card?.isOutsideCompanyProject]
  }
  expect(marksOf('王建国', true)).toEqual([1, 0])
  expect(marksOf('陈志远', false)).toEqual([0, 1])
  // Someone who is not on the company's staff appears only on the company's own projects. His work
  // elsewhere gives no card, hence two undefined marks.
  expect(marksOf('王建国', false)).toEqual([undefined, undefined])
})

test('a card opens only a project that the user may see', async () => {
  const { callAs, store } = startBoard()
  const project = store.projects.add({
    prjName: '保密项目',
    createBy: store.users.find({ phone: manager })!.id,
  })
  const mayOpen = async (prjType: number, phone: string) =>
    (await callAs(phone, 'POST api/PrjBoard/GetIsSkip', { prjId: project.prjInfoId, prjType })).data
  expect(await mayOpen(1, manager)).toBe(true)
  expect(await mayOpen(1, worker)).toBe(false)
  // The type decides which table is searched, so the id of an ordinary project is not found among
  // the epoxy ones, not even for its creator.
  expect(await mayOpen(2, manager)).toBe(false)
})
