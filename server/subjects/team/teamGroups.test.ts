/*
 * Tests the team calls through callAs: who may add and remove people, how drafted pay stays hidden
 * until it is confirmed, what colleagues without a role may see, and what leaving does to work
 * orders. Each test starts its own platform, and most then change the store directly to set their
 * scene. Several checks read records that were fetched earlier, so they rely on the store altering
 * its records in place.
 */
import { expect, test } from 'vitest'
import type { TeamGroup } from '@/features/team/records'
import { startPlatform } from '../../testClient'

const prjInfoId = '9'
const [manager, siteManager, worker, stranger] = ['13800000001', '13800000002', '13800000003', '13800000005']

test.each([
  // The project's manager, the one of the work, a worker, and somebody who has no part in it.
  [manager, [200, 200]],
  [siteManager, [400, 200]],
  [worker, [400, 400]],
  [stranger, [400, 400]],
])('%s may add supervisors and workers, and take them out: %o', async (phone, expected) => {
  const { store, callAs } = startPlatform()
  // One role per group goes straight into the store, so that the removals have a target even where
  // adding is refused.
  const roles = (['4', '3'] as const).map((identity) =>
    store.teamMembers.add({ prjInfoId, identity, userId: '4' }),
  )
  // Promise.all keeps the order of the bodies, so the first code belongs to the supervisors and
  // the second to the workers.
  const codes = async (path: string, bodies: object[]) => {
    const replies = bodies.map((body) => callAs(phone, `POST api/v2/ProjectTeam/${path}`, body))
    return (await Promise.all(replies)).map(({ code }) => code)
  }
  expect(
    await codes(
      'AddListUser',
      ['4', '3'].map((identity) => ({ prjInfoId, identity, personList: [{ userId: '5' }] })),
    ),
  ).toEqual(expected)
  // The group is that of the person, whatever the call says.
  expect(
    await codes(
      'DeleteUser',
      roles.map(({ teamId }) => ({ id: teamId, identity: '3' })),
    ),
  ).toEqual(expected)
})

test('new pay is nobody else’s business until it is sent', async () => {
  const { store, callAs } = startPlatform()
  const role = store.teamMembers.find({ prjInfoId, identity: '2' })!
  const { data: configCode } = await callAs<string>(manager, 'GET api/PersonConfig/GetConfigCode', {
    prjInfoId,
  })
  const terms = { prjInfoId, configCode, personConfigId: role.teamId, calcType: 1, shareRadio: 12 }
  const set = (fields: object, phone = manager) =>
    callAs(phone, 'POST api/PersonConfig/AddOrUpdatePersonConfig', { ...terms, ...fields })
  // The manager of the work may not set this pay, and a negative share is not accepted even from
  // the project's manager.
  expect((await set({}, siteManager)).code).toBe(400)
  expect((await set({ shareRadio: -5 })).code).toBe(400)
  expect((await set({})).code).toBe(200)

  const shownWith = async (code?: string) => {
    const query = { prjInfoId, configCode: code }
    const { data } = await callAs<TeamGroup[]>(manager, 'POST api/v2/ProjectTeam/GetTeamList', query)
    const { residue, perSonList } = data.find(({ identity }) => identity === 2)!
    return [residue, perSonList[0]!.shareRadio]
  }
  // The draft already exists here. Without its code the share of 8 leaves 7; with the code 12
  // replaces 8, so 4 less remain, which is 3.
  expect(await shownWith()).toEqual([7, 8])
  expect(await shownWith(configCode)).toEqual([3, 12])

  await callAs(manager, 'POST api/PersonConfig/ConfirmData', { prjInfoId, configCode })
  expect(await shownWith()).toEqual([3, 12])
  expect(role.shareStatus).toBe(1)
  // This is the wording setPay builds: “改为” instead of “设置为” because the role had a shareStatus
  // other than 0 before.
  expect(store.payLog.list({ userId: role.userId }).at(-1)!.remark).toBe(
    '施工管理计薪方式改为“利润共享，共享比例 12%”',
  )
})

test('colleagues see the team of a project that is open to the company, but nobody’s amounts', async () => {
  const { store, callAs } = startPlatform()
  // With no role left in the project the worker counts as a mere colleague, which makes
  // GetTeamList blank the amounts.
  for (const { teamId } of store.teamMembers.list({ prjInfoId, userId: '3' }))
    store.teamMembers.remove(teamId)
  const read = () => callAs<TeamGroup[]>(worker, 'POST api/v2/ProjectTeam/GetTeamList', { prjInfoId })
  const configuration = store.projectConfigurations.find({ prjInfoId })!
  configuration.prjOpen = 1
  const { data: groups } = await read()
  expect(groups).toHaveLength(4)
  const members = groups.flatMap(({ perSonList }) => perSonList)
  // The way of being paid must survive the blanking. This also makes sure that the loop below has
  // members to check.
  expect(members.some(({ calcType }) => calcType)).toBe(true)
  for (const { shareRadio, fixedPrice, hourPrice, clockUnitPrice, clockCost } of members)
    expect([shareRadio, fixedPrice, hourPrice, clockUnitPrice, clockCost]).toEqual([0, 0, 0, 0, 0])
  // The calls for one person's pay stay closed to colleagues even while the project is open.
  for (const path of ['GetPerSonConfigData', 'GetPerSonfigStatus'] as const) {
    const person = { prjInfoId, userId: members[0]!.userId, identity: 1 }
    expect(await callAs(worker, `POST api/PersonConfig/${path}`, person)).toMatchObject({ code: 400 })
  }
  configuration.prjOpen = 2
  expect(await read()).toMatchObject({ code: 400 })
})

test('who leaves the team while at work is signed out, and gets the open orders again with the role', async () => {
  const { store, callAs } = startPlatform()
  const { teamId, userId } = store.teamMembers.find({ prjInfoId, identity: '3', userId: '3' })!
  // An order in state '0' is added to show that leaving and coming back both pass it by.
  const { planId: refusedId } = store.plans.add({ prjInfoId })
  store.workOrders.add({ planId: refusedId, userId, workStatus: '0' })
  // The array holds on to the same records, so states() shows what later calls did to them.
  const orders = store.workOrders
    .list({ userId })
    .filter(({ planId }) => store.plans.get(planId).prjInfoId === prjInfoId)
  const states = () => orders.map(({ workStatus, clockStatus }) => [workStatus, clockStatus].join())
  expect(states()).toEqual(['4,2', '4,2', '3,1', '2,0', '1,0', '0,0'])

  await callAs(manager, 'POST api/v2/ProjectTeam/DeleteUser', { id: teamId })
  // Orders in states 3, 2 and 1 go to 5, and the clock that stood at 1 is set to 2. States 4 and 0
  // stay.
  expect(states()).toEqual(['4,2', '4,2', '5,2', '5,0', '5,0', '0,0'])
  const signIn = { workId: orders[2]!.id, status: 1 }
  expect((await callAs(worker, 'POST api/WorkOrder/Clocking', signIn)).code).toBe(400)
  const goOn = { workOrdeId: orders[0]!.id, status: 3 }
  expect((await callAs(manager, 'POST api/WorkOrder/WorkOrderStatusUpdate', goOn)).message).toBe(
    '该人员已离开项目团队',
  )
  // Having left doesn't bar the worker from reading the plan of an order in state 4.
  const { planId } = orders[0]!
  expect((await callAs(worker, 'POST api/ConstructionPlan/PlanRequireList', { planId })).code).toBe(200)

  const people = { prjInfoId, identity: '3', personList: [{ userId }] }
  await callAs(manager, 'POST api/v2/ProjectTeam/AddListUser', people)
  // Just the orders in state 5 come back: the one that had been signed out returns to 3, the
  // others to 1, even the one that stood at 2 before.
  expect(states()).toEqual(['4,2', '4,2', '3,2', '1,0', '1,0', '0,0'])
})
