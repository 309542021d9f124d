/*
 * Tests delivery through the platform's calls and the customers' page, and reads the store to see
 * what was left behind. The first test takes a receipt from signature to question, the second
 * makes a report from a group's measurements, and the third answers a receipt twice. Refusals come
 * before the successful call in the first two, so the steps depend on their order.
 */
import { expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { ConfirmContact, ExaminingReport } from '@/features/delivery/records'
import { startPlatform } from '../../testClient'

const [manager, constructionManager, worker] = ['13800000001', '13800000002', '13800000003']

function startProject() {
  const platform = startPlatform()
  const { store } = platform
  const { prjInfoId } = store.projects.find({ prjName: '临港燃机冷却水管道更换' })!
  return {
    ...platform,
    prjInfoId,
    // Sets the signature straight in the store; without it, creating a receipt ends in P0042.
    sign: (phone: string) => (store.users.find({ phone })!.sign = '/sign.png'),
  }
}

test('the receipt needs a signature, and is sent to registered contacts of the project alone', async () => {
  const { callAs, sign, app, prjInfoId } = startProject()
  const create = (phone: string) =>
    callAs(phone, 'POST api/Equipment/CreateProjectReceiptReport', { prjInfoId })
  // File type 4 is the receipt; another number asks for another report of the same project.
  const apply = (beConfirmBy: string, fileType = 4) =>
    callAs(manager, 'POST api/Project/ApplyDelivery', { prjInfoId, fileType, beConfirmBy })
  const contacts = async (fileType = 4) => {
    const query = { prjInfoId, fileType, pageNo: 1, pageSize: 10 }
    const path = 'POST api/Project/GetProjectConfirmContacts'
    return (await callAs<PageResult<ConfirmContact>>(manager, path, query)).data.items!
  }

  const [registered, other] = await contacts()
  // The delivery seed gives an account to a project's first contact. The other has none, which
  // arrives as null.
  expect([registered!.userID, other!.userID]).toEqual([expect.any(String), null])
  // The contact is a valid one, but there is no receipt to confirm yet.
  expect(await apply(registered!.userID!)).toMatchObject({ code: 400 })

  expect(await create(manager)).toMatchObject({ code: 500, errorCode: 'P0042' })
  sign(manager)
  // The worker signs as well, so that the refusal below can't be put down to a missing signature.
  sign(worker)
  expect(await create(worker)).toMatchObject({ code: 400 })
  expect(await create(manager)).toMatchObject({ code: 200 })

  const { data: report } = await callAs<ExaminingReport>(manager, 'POST api/Project/GetExaminingReport', {
    fileType: 4,
    gatherId: prjInfoId,
  })
  expect(report.attName).toBe('临港燃机冷却水管道更换签收单')
  const file = await app.request(report.attPath!)
  expect((await file.text()).slice(0, 5)).toBe('%PDF-')

  // Nobody, an id that is no contact, and a valid contact next to such an id: the last must be
  // refused as a whole.
  for (const strangers of ['', '1', `${registered!.userID},1`])
    expect(await apply(strangers)).toMatchObject({ code: 400 })
  // Still 4, so the mixed list hasn't asked its valid contact either.
  expect((await contacts())[0]).toMatchObject({ status: 4 })
  expect(await apply(registered!.userID!)).toMatchObject({ code: 200 })
  expect((await contacts())[0]).toMatchObject({ status: 0 })
  // Being asked for the receipt leaves file type 7 unasked.
  expect((await contacts(7))[0]).toMatchObject({ status: 4 })
})

test('the report of a group is one of its project, and made by who manages the work', async () => {
  const { callAs, prjInfoId, store } = startProject()
  const { planId } = store.plans.find({ prjInfoId })!
  const { gathereId: gatherId } = store.gatherGroups.add({ planId, gathereName: '水压试验' })
  const create = (phone: string) =>
    callAs(phone, 'POST api/Project/CreateDetectionDataRecording', { gatherId })
  // The call reads gatherId as the id of a project, so prjInfoId goes there although the group has
  // an id of its own.
  const report = async () =>
    (
      await callAs<ExaminingReport>(manager, 'POST api/Project/GetExaminingReport', {
        fileType: 7,
        gatherId: prjInfoId,
      })
    ).data

  // The group has no parts yet, so there would be nothing in the report.
  expect(await create(manager)).toMatchObject({ code: 400, message: '请到工单执行填写检测数据' })
  store.gatherParts.add({ planId, gathereId: gatherId, partName: '试验压力', remarks: '稳压30分钟' })
  expect(await create(worker)).toMatchObject({ code: 400 })
  // With a part in place the worker is refused for lack of rights, and that leaves no report
  // behind.
  expect(await report()).toBeNull()
  expect(await create(constructionManager)).toMatchObject({ code: 200 })
  expect(await report()).toMatchObject({ attName: '水压试验数据报告' })

  const { data } = await callAs<PageResult<object>>(manager, 'POST api/Project/PrjGatherPartDetailList', {
    gathereId: gatherId,
  })
  // What was stored as remarks comes back from this call as elseContent.
  expect(data.items).toMatchObject([{ partName: '试验压力', elseContent: '稳压30分钟' }])
})

test.each([
  { answer: 'confirm', status: 1, prjStatus: '5' },
  { answer: 'refuse', status: 2, prjStatus: '4' },
] as const)('a project that waits for its customer goes on as they $answer, once', async (expected) => {
  const { store, app, callAs } = startPlatform()
  const { prjInfoId } = store.projects.find({ prjStatus: '3' })!
  const { id } = store.confirmations.find({ prjInfoId })!
  // A second person is asked for the same receipt, to show that one answer closes it for both.
  const { id: other } = store.confirmations.add({ prjInfoId, fileType: 4, userId: '1', status: 0 })
  const reply = (answer: string) =>
    app.request('/outside/receipts', { method: 'POST', body: new URLSearchParams({ id, answer }) })
  expect(await (await app.request('/outside/receipts')).text()).toContain(`value="${id}"`)

  await reply(expected.answer)
  // The later answer is a refusal in both runs. After 'confirm' it shows that status 1 and project
  // status '5' hold against it.
  await reply('refuse')
  expect(store.confirmations.get(id).status).toBe(expected.status)
  expect(store.projects.get(prjInfoId).prjStatus).toBe(expected.prjStatus)

  const signed = store.projectAttachments.list({ prjInfoId, isSigned: 1 })
  expect(signed).toHaveLength(expected.status === 1 ? 1 : 0)
  // A signed receipt can't be deleted, not even by the manager. After a refusal the list is empty
  // and the loop does nothing.
  for (const { attId } of signed)
    expect(await callAs(manager, 'POST api/Project/PrjDocumentDetailDelete', { attId })).toMatchObject({
      code: 400,
    })
  // The first is gone because it was answered, the other because its project no longer has status
  // '3'.
  const asked = await (await app.request('/outside/receipts')).text()
  for (const answered of [id, other]) expect(asked).not.toContain(`value="${answered}"`)
})
