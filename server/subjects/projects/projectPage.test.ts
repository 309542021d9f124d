/*
 * Tests how a project moves between statuses and who may change what belongs to it, through calls
 * to a started platform. The tests share one store and mostly work on project 9, so what one of
 * them changes is still there for the next. Those that depend on a certain status set it
 * themselves. Users are told apart by their phones.
 */
import { expect, test } from 'vitest'
import type { Path } from '../../core/subject'
import { startPlatform } from '../../testClient'
import { takePhoto } from './samples'

const { callAs, store } = startPlatform()
const prjInfoId = '9'
const [manager, constructionManager, worker, stranger] = [
  '13800000001',
  '13800000002',
  '13800000003',
  '13800000005',
]

/**
 * Gives back the whole reply, so a test can tell a refusal with code 400 from an accepted call
 * that answers false.
 */
const bringTo = (prjStatus: string, phone: string, remark?: string) =>
  callAs(phone, 'POST api/Project/PrjStatusUpdate', { prjInfoId, prjStatus, remark })

test('a stopped project keeps where it was, and cannot be finished over open orders', async () => {
  await bringTo('8', constructionManager, '等待备件')
  await bringTo('6', manager, '合同终止')
  // This is the stored record itself, so the checks further down see later changes without
  // fetching it again.
  const project = store.projects.get(prjInfoId)
  // The project went from 1 to 8 and then to 6; previousState still says 1, not 8, while the
  // remark is that of the last stop.
  expect(project).toMatchObject({ prjStatus: '6', previousState: '1', suspendRemark: '合同终止' })

  // Kept from before the restart, to show that taking the project up again does not set a new
  // beginning.
  const { actBeginTime } = project
  await bringTo('1', manager)
  expect(project).toMatchObject({ prjStatus: '1', actBeginTime, actFinishTime: '' })
  // Open work orders are no error: the call succeeds with false and the status stays.
  expect(await bringTo('2', manager)).toMatchObject({ code: 200, data: false })
  expect(project.prjStatus).toBe('1')

  // Brings every work order of the project's plans to status 4, after which finishing is possible.
  for (const { planId } of store.plans.list({ prjInfoId }))
    for (const { id } of store.workOrders.list({ planId })) store.workOrders.change(id, { workStatus: '4' })
  // With the orders out of the way, the 400 can only come from the worker's role.
  expect((await bringTo('2', worker)).code).toBe(400)
  expect(await bringTo('2', constructionManager)).toMatchObject({ data: true })
  expect(project.actFinishTime).not.toBe('')
})

test('only its managers change what a project keeps', async () => {
  const reqId = store.projectRequirements.find({ prjInfoId })!.id
  const { materialPlanId } = store.projectMaterials.find({ prjInfoId })!
  const imagePath = store.photos.find({ prjInfoId })!.path
  // The order matters: the count of the plan entry is changed before the entry is deleted.
  const calls: [Path, object][] = [
    ['POST api/Project/PrjStatusUpdate', { prjInfoId, prjStatus: '9' }],
    ['POST api/Project/PrjConfigurationUpdate', { prjInfoId, prjOpen: 2 }],
    ['POST api/Project/SignedStatusUpdate', { prjInforId: prjInfoId, signedStatus: 0 }],
    ['POST api/Project/PrjRequirementsAdd', { prjInfoId, reqContent: '清场' }],
    ['POST api/Project/PrjRequirementsDelete', { reqId }],
    ['POST api/Project/PrjMateriaAdd', { prjInfoId, materialId: '6', count: 1 }],
    ['POST api/Project/PrjMateriaCountUpdate', { materialPlanId, count: 5 }],
    ['POST api/Project/PrjMateriaDelete', { materialPlanId }],
    ['POST api/Project/CreatePrjCover', { prjInfoId, imagePath }],
  ]
  for (const [path, body] of calls) {
    // The worker tries first, while the records are still there; after the manager's turn the
    // deleted ones would be gone. The path is the message of a failed check.
    expect((await callAs(worker, path, body)).code, path).toBe(400)
    expect((await callAs(manager, path, body)).code, path).toBe(200)
  }
})

test('a project has one configuration, however often one is added', async () => {
  // Added directly to the store, so it has neither a configuration nor a team, and the manager has
  // to be entered by hand.
  const project = store.projects.add({ prjName: '新项目' })
  store.teamMembers.add({
    prjInfoId: project.prjInfoId,
    userId: store.users.find({ phone: '13800000001' })!.id,
    identity: '1',
  })
  const add = (fields: object) =>
    callAs(manager, 'POST api/Project/PrjConfigurationAdd', { prjInfoId: project.prjInfoId, ...fields })
  // Both calls are sent at once. One record with both values must result, so the second call may
  // neither add its own nor clear what the first one set.
  await Promise.all([add({ prjOpen: 1 }), add({ isUnfold: 1 })])
  expect(store.projectConfigurations.list({ prjInfoId: project.prjInfoId })).toEqual([
    expect.objectContaining({ prjOpen: 1, isUnfold: 1 }),
  ])
})

test('a cover is a photo of the project', async () => {
  const user = store.users.find({ phone: '13800000001' })!
  // One candidate is a photo of another project, the other belongs to this project but is a video;
  // neither may become the cover.
  const foreign = takePhoto(store, user, { prjInfoId: '8', createTime: '2026-03-05 08:00:00' })
  const video = store.photos.add({ prjInfoId, path: '/platform/files/1.MP4' })
  for (const { path } of [foreign, video]) {
    const { code } = await callAs(manager, 'POST api/Project/CreatePrjCover', { prjInfoId, imagePath: path })
    expect(code, path).toBe(400)
  }
})

test.each([
  { from: '9', to: '8' },
  { from: '0', to: '1' },
  { from: '5', to: '6' },
  { from: '1', to: '3' },
  { from: '1', to: '5' },
])('a project in status $from is not brought to $to', async ({ from, to }) => {
  // Set directly in the store, so each row starts from its own status, whatever the rows before it
  // left behind.
  store.projects.change(prjInfoId, { prjStatus: from })
  expect(await bringTo(to, manager)).toMatchObject({ code: 400 })
  expect(store.projects.get(prjInfoId).prjStatus).toBe(from)
})

test('what belongs to others stays as it is', async () => {
  const { modelId, modelName } = store.equipmentModels.find({ eqName: '排水泵' })!
  const { imgId: imageId } = store.photos.find({ prjInfoId })!
  // Counted beforehand, as the store may already hold marks; only the difference matters.
  const marks = store.photoMarks.list().length
  const calls: [Path, object][] = [
    ['POST api/Equipment/UpdateEquipment', { modelId, modelName: 'X', eqName: 'X' }],
    ['POST api/Equipment/DeleteDevice', { modelId }],
    ['POST api/Project/Add_Image_Comment', { imageId, opType: 1 }],
  ]
  // The stranger neither added this model nor may see the project of the photo, so all three calls
  // are refused.
  for (const [path, body] of calls) expect((await callAs(stranger, path, body)).code, path).toBe(400)
  expect(store.equipmentModels.get(modelId).modelName).toBe(modelName)
  expect(store.photoMarks.list()).toHaveLength(marks)
})

test('a project that the customer has signed for is taken up again from its progress', async () => {
  // The way back from 5 to 1 is open, although the table above refuses the way from 1 to 5.
  store.projects.change(prjInfoId, { prjStatus: '5' })
  expect(await bringTo('1', manager)).toMatchObject({ data: true })
})
