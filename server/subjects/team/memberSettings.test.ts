/*
 * Checks the team calls against one platform that all tests here share, so what one test changes
 * is there for the next. The refused calls come first and must leave the roles as they were. Then
 * a worker gets a second role with pay, and last the project changes hands.
 */
import { expect, test } from 'vitest'
import type { Path } from '../../core/subject'
import { startPlatform } from '../../testClient'

const prjInfoId = '9'
const creator = '1'
const siteManager = '2'
const worker = '3'
const recruit = '4'
const platform = startPlatform()
const phones = ['13800000001', '13800000002', '13800000003'] as const

/**
 * Roles come in the order of the table, so a role added later stands behind the earlier ones.
 */
const rolesOf = (userId: string) =>
  platform.store.teamMembers.list({ prjInfoId, userId }).map(({ identity }) => identity)
/**
 * Gives the id of the person's first role, which is what the calls expect as managerId.
 */
const idOf = (userId: string) => platform.store.teamMembers.find({ prjInfoId, userId })!.teamId

// Each case holds its title, the call, its fields and the caller as an index into phones. The
// fields are functions, so that idOf looks up the ids when the case runs.
test.each<[string, Path, () => object, 0 | 1 | 2]>([
  [
    'a worker hands the project over',
    'POST api/Project/ProjectAssignmemt',
    () => ({ assignmemtUserId: worker }),
    2,
  ],
  [
    'somebody outside the team gets it',
    'POST api/Project/ProjectAssignmemt',
    () => ({ assignmemtUserId: '5' }),
    0,
  ],
  [
    'who has set it up is deleted',
    'POST api/Project/PrjManagerDelete',
    () => ({ managerId: idOf(creator) }),
    0,
  ],
  [
    'who was recruited is deleted',
    'POST api/Project/PrjManagerDelete',
    () => ({ managerId: idOf(recruit) }),
    0,
  ],
  [
    'the only manager gives the role up',
    'POST api/Project/UpdateWorkOderOrProportion',
    () => ({ managerId: idOf(creator), identityId: '2' }),
    0,
  ],
  [
    'roles come with a share above 100',
    'POST api/Project/UpdateWorkOderOrProportion',
    () => ({ managerId: idOf(worker), identityId: '2', workMangeRate: 101 }),
    0,
  ],
  [
    'roles come with a negative price',
    'POST api/Project/UpdateWorkOderOrProportion',
    () => ({ managerId: idOf(worker), identityId: '2|3', calcMoneyType: 4, hourPrice: -50 }),
    0,
  ],
  ['a share is negative', 'POST api/Project/UpdateConstructionGroupRate', () => ({ rate: -5 }), 0],
])('refused: %s', async (_, path, fields, caller) => {
  // Compares the roles before and after, since a refusal that came too late could already have
  // added or removed some.
  const before = [creator, siteManager, worker, recruit].map(rolesOf)
  expect(await platform.callAs(phones[caller], path, { prjInfoId, ...fields() })).toMatchObject({ code: 400 })
  expect([creator, siteManager, worker, recruit].map(rolesOf)).toEqual(before)
})

test('roles and pay are set together, and the member has to agree to what is new', async () => {
  const fields = {
    prjInfoId,
    managerId: idOf(worker),
    identityId: '2|3',
    workMangeRate: 0,
    calcMoneyType: 4,
    hourPrice: 50,
  }
  await platform.callAs(phones[0], 'POST api/Project/UpdateWorkOderOrProportion', fields)
  // The worker held "3" already, so "2" follows it. A share of 0 still counts as pay that is set:
  // calcType becomes 1 and the member is asked to agree.
  expect(platform.store.teamMembers.list({ prjInfoId, userId: worker })).toMatchObject([
    { identity: '3', calcType: 4, hourPrice: 50, shareStatus: 1 },
    { identity: '2', calcType: 1, shareRadio: 0, shareStatus: 1 },
  ])
  const { data } = await platform.callAs(phones[0], 'POST api/Project/GetConstructionPersionRate', {
    prjInfoId,
    userId: worker,
  })
  expect(data).toMatchObject({ constructionManageRate: 0, calcMoneyType: 4, hourPrice: 50 })
})

// Runs last, because it takes the role "1" from the caller whom the test before needs as a
// manager.
test('who got the project from its creator stays in the team as its only manager', async () => {
  const handedOver = { prjInfoId, assignmemtUserId: siteManager }
  await platform.callAs(phones[0], 'POST api/Project/ProjectAssignmemt', handedOver)
  const removal = { managerId: idOf(siteManager) }
  expect(await platform.callAs(phones[1], 'POST api/Project/PrjManagerDelete', removal)).toMatchObject({
    code: 400,
  })
  expect(rolesOf(siteManager)).toContain('1')
})
