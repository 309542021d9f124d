/*
 * Tests how hours, agreed pay and membership turn into labour costs and pay, for ordinary and for
 * epoxy projects. start builds a project of either kind and returns helpers that hide how its
 * hours are stored, so the same cases run on both. Some cases compare single kinds of pay, others
 * play a course of steps in which terms change and people leave or return. The date is frozen and
 * moved by hand, because the moment of an agreement decides which hours it covers.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import type { CostPage, PrjSettleFigures, PrjShareCalc } from '@/features/costs/records'
import type { PayTerms, TeamGroup } from '@/features/team/records'
import { timeText } from '../../core/dates'
import type { Path } from '../../core/subject'
import { startPlatform } from '../../testClient'
import type { TeamRole } from '../team/tables'

const [manager, worker, colleague] = ['13800000001', '13800000003', '13800000004']
let platform: ReturnType<typeof startPlatform>

beforeEach(() => {
  // Only Date is replaced, so promises and timers go on as usual and the calls can be awaited.
  vi.useFakeTimers({ now: new Date('2026-03-05T15:00:00'), toFake: ['Date'] })
  // The courses move the clock on by several hours. If the life is counted in milliseconds, this
  // is a whole day and outlasts them.
  platform = startPlatform({ accessTokenLife: 86_400_000 })
})
afterEach(() => void vi.useRealTimers())

const idOf = (phone: string) => platform.store.users.find({ phone })!.id
const call = <Data>(path: string, fields: object, phone = manager) =>
  platform.callAs<Data>(phone, path as Path, fields)

/** A project of which 10,000 yuan are invoiced; its workers share 40 per cent of the profit. */
const kinds = {
  // An ordinary project stores a stretch of work as one row with start and end.
  ordinary() {
    const { store } = platform
    const { prjInfoId } = store.projects.add({ prjStatus: '1', createBy: idOf(manager) })
    const { planId } = store.plans.add({ prjInfoId, planName: '吊装' })
    const clock = (userId: string, startTime: string, endTime: string) =>
      store.clockPairs.add({ prjInfoId, planId, userId, startTime, endTime })
    return { prjInfoId, clock }
  },
  // An epoxy project needs three rows for a stretch: a person on the plan, and two logs that refer
  // to it, type 1 for the start and type 2 for the end. The helper takes the same arguments as the
  // ordinary one.
  epoxy() {
    const { store } = platform
    const { id: prjInfoId } = store.epoxyProjects.add({ prjStatus: '2', createBy: idOf(manager) })
    const { id: planId } = store.epoxyPlans.add({ prjId: prjInfoId })
    const clock = (userId: string, startTime: string, endTime: string) => {
      const { id: planPersonId } = store.epoxyPlanPersons.add({ planId, userId, status: '1' })
      store.epoxyClockLogs.add({ planPersonId, operateType: 1, operateTime: startTime })
      store.epoxyClockLogs.add({ planPersonId, operateType: 2, operateTime: endTime })
    }
    return { prjInfoId, clock }
  },
}

function start(kind: keyof typeof kinds) {
  const { store } = platform
  const { prjInfoId, clock } = kinds[kind]()
  store.invoices.add({ prjInfoId, prjMoney: 10_000 })
  store.teamGroups.add({ prjInfoId, identity: '3', commonDecimal: 40 })
  // Members join with shareStatus 2, under which new terms have to wait for agreement. The role is
  // spread last, so a test can pass 0 for somebody who has not agreed to any terms yet.
  const join = (phone: string, role: Partial<TeamRole>) =>
    store.teamMembers.add({ prjInfoId, userId: idOf(phone), shareStatus: 2, ...role })
  // The manager joins without terms of pay and so adds nothing to the expected costs.
  join(manager, { identity: '1' })
  return {
    prjInfoId,
    join,
    // New terms take two calls with the same configCode, one to enter them and one to confirm
    // them. The membership is looked up each time, so the worker must be in the team at that
    // moment.
    async setPay(terms: Partial<PayTerms>) {
      const { teamId: personConfigId } = store.teamMembers.find({ prjInfoId, userId: idOf(worker) })!
      const config = { prjInfoId, configCode: 'changes' }
      await call('POST api/PersonConfig/AddOrUpdatePersonConfig', { ...config, personConfigId, ...terms })
      await call('POST api/PersonConfig/ConfirmData', config)
    },
    agree: () => call('POST api/PersonConfig/AffirmPersonConfig', { prjInfoId }, worker),
    /** Times of the day, such as "08:00". */
    clock: (phone: string, from: string, to: string, day = '2026-03-05') =>
      clock(idOf(phone), `${day} ${from}:00`, `${day} ${to}:00`),
    // Asks for the figures, the shares and the list of labour costs, and compares the cost in two
    // of them on each reading. That equality holds because these projects have no costs but
    // labour.
    async read() {
      const figures = await call<PrjSettleFigures>('POST PROC api/qel_Cost_ElseCost/prjInvoiceInfoList', {
        id: prjInfoId,
      })
      const { result: shares } = await call<PrjShareCalc>('POST PROC api/PrjShareCore/GetCalcAllPrjShare', {
        prjInfoId,
      })
      const costs = await call<CostPage>('POST PROC api/qel_Cost_ArtificialCost/page', {
        prjInfoId,
        costType: 1,
      })
      const cost = figures.result.costPractical
      // The list adds up to what the overview says.
      expect(costs.data.moneyCount).toBe(cost)
      return {
        cost,
        pay: shares.workData!.map(({ moeny }) => moeny),
        shares,
        lines: costs.data.arCost!.items,
      }
    },
  }
}

// Next to a colleague with as many hours, whose wages are 500 yuan.
const ways: [string, Partial<TeamRole>, number, { cost: number; pay: number }][] = [
  // 10 × 48.35 are booked; a fifth of the 9016.50 that are left.
  [
    'shares the profit',
    { calcType: 1, clockCost: 48.35, clockUnitPrice: 90 },
    10,
    { cost: 983.5, pay: 1803.3 },
  ],
  ['has a fixed price', { calcType: 2, fixedPrice: 300 }, 10, { cost: 800, pay: 300 }],
  [
    'gets more by the profit than by a fixed price',
    { calcType: 3, fixedPrice: 300, clockCost: 48 },
    10,
    { cost: 800, pay: 1840 },
  ],
  ['gets more by a fixed price', { calcType: 3, fixedPrice: 5000 }, 10, { cost: 5500, pay: 5000 }],
  ['is paid by the hour', { calcType: 4, hourPrice: 60.55 }, 10, { cost: 1105.5, pay: 605.5 }],
  [
    'gets more by the profit than by the hour',
    { calcType: 5, hourPrice: 30, clockCost: 48 },
    10,
    { cost: 800, pay: 1840 },
  ],
  ['has a fixed price, but never came', { calcType: 2, fixedPrice: 300 }, 0, { cost: 500, pay: 0 }],
  [
    'supervises for a fixed price',
    { identity: '4', calcType: 2, fixedPrice: 2000 },
    0,
    { cost: 2500, pay: 0 },
  ],
  [
    'supervises for 8 per cent of what is invoiced',
    { identity: '4', calcType: 1, shareRadio: 8 },
    0,
    { cost: 1300, pay: 0 },
  ],
]

/**
 * A number is a stretch of work, an object holds new terms from the manager, and the texts are
 * things that happen to the worker.
 */
type Step = number | Partial<PayTerms> | 'agrees' | 'leaves' | 'comes back'
/**
 * As an example, take the late agreement: one hour at 100, then 130 and 150 are offered, another
 * hour still counts at 100, and after the agreement one counts at 150. That makes 350.
 */
const hourly = (hourPrice: number): Step => ({ calcType: 4, hourPrice })
/**
 * A fixed price also covers the hours before it. In the course with 50, 900 and 80 the first two
 * hours are not paid on top, so 900 and one hour at 80 make 980.
 */
const fixed = (fixedPrice: number): Step => ({ calcType: 2, fixedPrice })

// The numbers are hours of work.
const courses: [string, Step[], number][] = [
  ['is paid only after an absence', [2, 'leaves', 'comes back', hourly(100), 'agrees', 1], 300],
  ['reads the pay once it was corrected', [3, hourly(10), hourly(100), 'agrees'], 300],
  ['reads an hourly price in place of a fixed one', [2, fixed(2000), hourly(100), 'agrees', 1], 300],
  ['leaves before agreeing', [hourly(50), 2, 'leaves', 'comes back', hourly(60), 'agrees'], 120],
  [
    'agrees late to the second of two changes',
    [hourly(100), 'agrees', 1, hourly(130), hourly(150), 1, 'agrees', 1],
    350,
  ],
  [
    'is away while a change waits',
    [hourly(100), 'agrees', 2, hourly(130), 'leaves', 'comes back', 1, 'agrees', 1],
    430,
  ],
  ['leaves while a change waits', [hourly(100), 'agrees', 2, fixed(2000), 'leaves'], 200],
  ['has a fixed price over an absence', [fixed(900), 'agrees', 2, 'leaves', 'comes back', 1], 900],
  [
    'has a fixed price between two hourly ones',
    [hourly(50), 'agrees', 2, fixed(900), 'agrees', 3, hourly(80), 'agrees', 1],
    980,
  ],
  ['never worked for the fixed price', [fixed(900), 'agrees', hourly(50), 'agrees', 2], 100],
]

describe.each(['ordinary', 'epoxy'] as const)('in an %s project', (kind) => {
  // The worker starts without agreed terms, so the first ones also hold for hours that were
  // clocked before them. With nobody else at work, the cost and the pay are the same number.
  test.each(courses)('somebody who %s', async (_, steps, expected) => {
    const { prjInfoId, join, clock, setPay, agree, read } = start(kind)
    join(worker, { shareStatus: 0 })
    const role = { prjInfoId, userId: idOf(worker) }
    const pass = (hours: number) => vi.setSystemTime(Date.now() + hours * 3_600_000)
    // Cuts the hours and minutes out of the time text, in the form that clock expects.
    const now = () => timeText().slice(11, 16)
    const events = {
      agrees: agree,
      // The teamId is looked up when the step runs, not beforehand, so that it belongs to the
      // membership of that moment.
      leaves: () =>
        call('POST api/v2/ProjectTeam/DeleteUser', { id: platform.store.teamMembers.find(role)!.teamId }),
      'comes back': () =>
        call('POST api/v2/ProjectTeam/AddListUser', { prjInfoId, identity: '3', personList: [role] }),
    }
    for (const step of steps) {
      // A minute passes before each step, so that no two steps happen at the same time and their
      // order is clear. Starting at 15:00, the longest course takes six hours and nine minutes and
      // stays within the day that clock assumes.
      pass(1 / 60)
      const from = now()
      if (typeof step === 'number') {
        pass(step)
        clock(worker, from, now())
      } else await (typeof step === 'string' ? events[step]() : setPay(step))
    }
    expect(await read()).toMatchObject({ cost: expected, pay: [expected] })
  })

  test.each(ways)('somebody who %s', async (_, role, hours, expected) => {
    const { join, clock, read } = start(kind)
    // The colleague comes first, so their pay stands at index 0 and that of the tested person at
    // index 1.
    join(colleague, { calcType: 4, hourPrice: 50 })
    clock(colleague, '04:00', '14:00')
    join(worker, role)
    // The number only tells whether the person came. Whoever did works from 04:00 to 14:00, which
    // are the ten hours in the table.
    if (hours) clock(worker, '04:00', '14:00')
    const { cost, pay } = await read()
    // Supervisors are not among the workers' shares, so a missing entry counts as 0.
    expect({ cost, pay: pay[1] ?? 0 }).toEqual(expected)
  })

  test('who leaves the team keeps what they have earned, is signed out, and goes on when they come back', async () => {
    const { prjInfoId, join, clock, read } = start(kind)
    const { store } = platform
    join(colleague, { calcType: 1 })
    clock(colleague, '08:00', '10:00')
    const { teamId } = join(worker, { calcType: 4, hourPrice: 50 })
    clock(worker, '08:00', '14:00')
    const before = await read()
    // After 300 for the worker, 9700 are left. The workers' 40 per cent is 3880, or 485 for each
    // of 8 hours, so two hours bring the colleague 970.
    expect(before).toMatchObject({ cost: 300, pay: [970, 300] })

    await call('POST api/v2/ProjectTeam/DeleteUser', { id: teamId })
    const after = await read()
    // The amounts stay the same, but the one who left now comes first. The colleague has no line,
    // since their cost is 0.
    expect(after).toMatchObject({ cost: 300, pay: [300, 970], lines: [{ costName: '王建国（已离队）' }] })

    const person = { prjInfoId, identity: '3', personList: [{ userId: idOf(worker) }] }
    await call('POST api/v2/ProjectTeam/AddListUser', person)
    // The old terms come back with the person, so the seventh hour is paid at 50 as well and joins
    // the same line.
    expect(store.teamMembers.find({ prjInfoId, userId: idOf(worker) })).toMatchObject({ hourPrice: 50 })
    clock(worker, '14:00', '15:00')
    expect(await read()).toMatchObject({ cost: 350, lines: [{ costName: '王建国', remark: '7工时 × 50元' }] })
  })
})

test('changed pay holds for the hours after the worker has agreed to it, the first for all', async () => {
  const { prjInfoId, join, clock, setPay, agree, read } = start('ordinary')
  join(worker, { shareStatus: 0 })
  clock(worker, '08:00', '12:00')
  await setPay({ calcType: 4, hourPrice: 50 })
  // The first terms count before they are agreed to, and also for the four hours that were already
  // clocked.
  expect((await read()).cost).toBe(200)
  await agree()
  await setPay({ calcType: 4, hourPrice: 80 })
  expect((await read()).cost).toBe(200)
  const { data } = await call<TeamGroup[]>('POST api/v2/ProjectTeam/GetTeamList', { prjInfoId })
  // The team list shows the offered 80, although the costs still go by 50. A shareStatus of 1
  // marks that the answer is awaited.
  expect(data[0]!.perSonList).toMatchObject([{ hourPrice: 80, shareStatus: 1 }])
  const { noticeContent } = platform.store.messages.list({ userId: idOf(worker) }).at(-1)!
  expect(noticeContent).toContain('请确认')

  await agree()
  // The clock stands at 15:00 throughout this test, so these hours lie after the agreement. Two at
  // 80 and the earlier four at 50 make 360.
  clock(worker, '16:00', '18:00')
  expect(await read()).toMatchObject({ cost: 360, pay: [360] })
  // A fixed price is for the whole project.
  await setPay({ calcType: 2, fixedPrice: 900 })
  await agree()
  expect(await read()).toMatchObject({ cost: 900, pay: [900] })
})

// Unlike a worker, who keeps what was earned, a supervisor who is removed leaves no cost behind.
// The offer of 4000 that was still waiting has no effect either.
test('what a supervisor gets changes once it is agreed to, and goes with the role', async () => {
  const { join, setPay, agree, read } = start('ordinary')
  const { teamId } = join(worker, { identity: '4', calcType: 2, fixedPrice: 2000 })
  await setPay({ calcType: 2, fixedPrice: 3000 })
  expect((await read()).cost).toBe(2000)
  await agree()
  expect((await read()).cost).toBe(3000)
  await setPay({ calcType: 2, fixedPrice: 4000 })
  await call('POST api/v2/ProjectTeam/DeleteUser', { id: teamId })
  expect((await read()).cost).toBe(0)
})

test('the days of a worker add up to the cent', async () => {
  const { join, clock, read } = start('ordinary')
  join(worker, { calcType: 4, hourPrice: 4.25 })
  // A day has 8.9 hours, worth 37.825. Rounding day by day would give nine times 37.83, or 340.47,
  // while the whole 340.425 rounds to 340.43.
  for (let day = 1; day <= 9; day++) clock(worker, '08:00', '16:54', `2026-02-0${day}`)
  // 80.1 hours
  expect((await read()).cost).toBe(340.43)
})
