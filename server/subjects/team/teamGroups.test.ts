import { expect, test } from 'vitest'
import type { TeamGroup } from '@/features/team/records'
import { startPlatform } from '../../testClient'

const prjInfoId = '9'

test.each([
  // The project's manager, the one of the work, a worker, and somebody who has no part in it.
  ['13800000001', [200, 200]],
  ['13800000002', [400, 200]],
  ['13800000003', [400, 400]],
  ['13800000005', [400, 400]],
])('%s may add supervisors and workers, and take them out: %o', async (phone, expected) => {
  const { store, call, signIn } = startPlatform()
  const { accessToken } = await signIn(phone)
  const roles = (['4', '3'] as const).map((identity) =>
    store.teamMembers.add({ prjInfoId, identity, userId: '4' }),
  )
  const codes = async (path: string, bodies: object[]) => {
    const replies = bodies.map((body) => call(`POST api/v2/ProjectTeam/${path}`, body, accessToken))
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
  const { store, call, signIn } = startPlatform()
  const [manager, siteManager] = await Promise.all(
    ['13800000001', '13800000002'].map(async (phone) => (await signIn(phone)).accessToken),
  )
  const role = store.teamMembers.find({ prjInfoId, identity: '2' })!
  const { data: configCode } = await call<string>(
    'GET api/PersonConfig/GetConfigCode',
    { prjInfoId },
    manager,
  )
  const terms = { prjInfoId, configCode, personConfigId: role.teamId, calcType: 1, shareRadio: 12 }
  const set = (fields: object, token = manager) =>
    call('POST api/PersonConfig/AddOrUpdatePersonConfig', { ...terms, ...fields }, token)
  expect((await set({}, siteManager)).code).toBe(400)
  expect((await set({ shareRadio: -5 })).code).toBe(400)
  expect((await set({})).code).toBe(200)

  const shownWith = async (code?: string) => {
    const query = { prjInfoId, configCode: code }
    const { data } = await call<TeamGroup[]>('POST api/v2/ProjectTeam/GetTeamList', query, manager)
    const { residue, perSonList } = data.find(({ identity }) => identity === 2)!
    return [residue, perSonList[0]!.shareRadio]
  }
  expect(await shownWith()).toEqual([7, 8])
  expect(await shownWith(configCode)).toEqual([3, 12])

  await call('POST api/PersonConfig/ConfirmData', { prjInfoId, configCode }, manager)
  expect(await shownWith()).toEqual([3, 12])
  expect(role.shareStatus).toBe(1)
  expect(store.payLog.list({ userId: role.userId }).at(-1)!.remark).toBe(
    '施工管理计薪方式改为“利润共享，共享比例 12%”',
  )
})

test('colleagues see the team of a project that is open to the company, but nobody’s amounts', async () => {
  const { store, call, signIn } = startPlatform()
  const { accessToken } = await signIn('13800000003')
  for (const { teamId } of store.teamMembers.list({ prjInfoId, userId: '3' }))
    store.teamMembers.remove(teamId)
  const read = () => call<TeamGroup[]>('POST api/v2/ProjectTeam/GetTeamList', { prjInfoId }, accessToken)
  const configuration = store.projectConfigurations.find({ prjInfoId })!
  configuration.prjOpen = 1
  const { data: groups } = await read()
  expect(groups).toHaveLength(4)
  const members = groups.flatMap(({ perSonList }) => perSonList)
  expect(members.some(({ calcType }) => calcType)).toBe(true)
  for (const { shareRadio, fixedPrice, hourPrice, clockUnitPrice, clockCost } of members)
    expect([shareRadio, fixedPrice, hourPrice, clockUnitPrice, clockCost]).toEqual([0, 0, 0, 0, 0])
  for (const path of ['GetPerSonConfigData', 'GetPerSonfigStatus'] as const) {
    const person = { prjInfoId, userId: members[0]!.userId, identity: 1 }
    expect(await call(`POST api/PersonConfig/${path}`, person, accessToken)).toMatchObject({ code: 400 })
  }
  configuration.prjOpen = 2
  expect(await read()).toMatchObject({ code: 400 })
})
