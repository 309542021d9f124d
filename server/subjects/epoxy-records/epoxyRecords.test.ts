/*
 * Tests the record calls through the platform's own paths: the marks that saved data leave on an
 * order, who may change the data, the report with its receipt, and the project cover. A test
 * begins with startOrder, sends calls as one of the trial accounts, and then reads the result from
 * a reply or straight from the store. Steps within a test build on each other, so their order
 * matters.
 */
import { expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { EpoxyContactEntry } from '@/features/epoxy-projects/records'
import type {
  ProcessInfo,
  ProcessValue,
  ReceiptContact,
  ShipHardness,
} from '@/features/epoxy-records/records'
import type { Path } from '../../core/subject'
import { startPlatform } from '../../testClient'
import { trialAccounts } from '../account/people'

const [manager, , worker, secondWorker] = trialAccounts

/** A new order of a project, which the worker has accepted and nobody has recorded anything for. */
function startOrder({ constructionType = 2, planStatus = '5', status = '1' } = {}) {
  // Defaults suit a worker who may record: accepted, on an order that isn't resting. The tests
  // override just the state they are about.
  const { store, callAs, app } = startPlatform()
  const project = store.epoxyProjects.find({
    constructionType,
    prjStatus: constructionType === 1 ? '1' : '2',
  })!
  const { id: planId } = store.epoxyPlans.add({ prjId: project.id, planStatus })
  const { id: userId } = store.users.find({ phone: worker.phone })!
  // The person row ties the worker to the order; workedPlan looks for it by order and user.
  const person = store.epoxyPlanPersons.add({ planId, userId, status, isMain: true })
  return {
    store,
    app,
    prjId: project.id,
    planId,
    planPersonId: person.id,
    // A function, so that each check reads the order as the latest call left it.
    plan: () => store.epoxyPlans.get(planId),
    send: <Data>(path: Path, fields: object, { phone }: { phone: string } = worker) =>
      callAs<Data>(phone, path, fields),
  }
}
type Order = ReturnType<typeof startOrder>

/**
 * A page size of 999 is meant to bring all items in one page. gatherType 1 is the checklist and 3
 * the data of the process, as storeMarks reads them.
 */
async function itemsOf({ send, planId }: Order, gatherType: number) {
  const path = 'POST PROC api/qel_Epoxy_ProcessInfo/page'
  const { result } = await send<PageResult<ProcessInfo>>(path, { planId, pageSize: 999, gatherType })
  return result.items
}

/**
 * Saves all given items in one call, with a value worked out from each item.
 */
const save = ({ send }: Order, items: ProcessInfo[], valueOf: (item: ProcessInfo) => ProcessValue) =>
  send('POST PROC api/qel_Epoxy_ProcessInfo/update', {
    processInfoS: items.map((item) => ({ id: item.id, stepContent: valueOf(item) })),
  })

test('an order may leave once all is checked, and is partly checked before', async () => {
  const order = startOrder({ planStatus: '2' })
  const items = await itemsOf(order, 1)
  // An item counts as ticked when its content equals its dataType as text. Leaving out the first
  // gives some but not all ticked, hence 2; the second save ticks the rest, hence 3.
  await save(order, items.slice(1), ({ dataType }) => String(dataType))
  expect(order.plan().beginExamineStatus).toBe(2)
  await save(order, items, ({ dataType }) => String(dataType))
  expect(order.plan().beginExamineStatus).toBe(3)
})

test('the data of the process are complete with all that is required; several choices stay a list', async () => {
  const order = startOrder()
  // One value for each data type, by its number; a type that isn't listed is saved as null.
  const values: Record<number, ProcessValue> = {
    1: 'EP-1',
    2: 18.5,
    3: 30,
    5: '1',
    6: ['1', '3'],
    8: '2026-12-01',
  }
  const items = await itemsOf(order, 3)
  // Everything is filled in except type 8, whose '' counts as empty, so buildStatus stays 0.
  await save(order, items, ({ dataType }) => (dataType === 8 ? '' : (values[dataType] ?? null)))
  expect(order.plan().buildStatus).toBe(0)
  // Types without a value are still null here, yet the order counts as complete: only required
  // items hold it back.
  await save(order, items, ({ dataType }) => values[dataType] ?? null)
  expect(order.plan().buildStatus).toBe(1)
  const stored = await itemsOf(order, 3)
  // The list must come back as a list, not joined into a text.
  expect(stored.find(({ dataType }) => dataType === 6)!.stepContent).toEqual(['1', '3'])
})

// Each row gives the state of the order or of its worker, who sends the change, and the code
// expected. Person states '2' and '5' shut the worker out, order states '7' and '8' stop workers,
// and a manager passes in spite of '7'.
test.each([
  ['somebody else', {}, secondWorker, 400],
  ['its worker while it is paused', { planStatus: '8' }, worker, 400],
  ['its worker once it has passed', { planStatus: '7' }, worker, 400],
  ['who has refused it', { status: '2' }, worker, 400],
  ['who has left the team', { status: '5' }, worker, 400],
  ['its worker', {}, worker, 200],
  ['its manager once it has passed', { planStatus: '7' }, manager, 200],
])('the data of an order, changed by %s', async (_, state, user, code) => {
  const order = startOrder(state)
  // The item is fetched as the worker in each case; the user of the row sends just the change
  // under test.
  const [item] = await itemsOf(order, 3)
  const change = { processInfoS: [{ id: item!.id, stepContent: 'EP-2' }] }
  expect((await order.send('POST PROC api/qel_Epoxy_ProcessInfo/update', change, user)).code).toBe(code)
})

test('the hardness is known with the least value and a reading; a reading can be cleared again', async () => {
  const order = startOrder()
  const load = async () =>
    (
      await order.send<ShipHardness>('POST PROC api/qel_Epoxy_Plan/hardnessShipDataList', {
        planId: order.planId,
      })
    ).result
  const { id, shipDataDetails } = await load()
  const row = shipDataDetails[0]!.shipDataDetail[0]!
  // Writes the first row of the first group, always with the same name, so that only the reading
  // differs.
  const write = (dataValue: number | null) =>
    order.send('POST PROC api/qel_Epoxy_Plan/updateHardnessShipDetails', {
      data: [{ id: row.id, dataName: '首点', dataValue }],
    })
  await write(42.5)
  // A reading of 42.5 without a least value isn't enough; the mark turns to 1 once the least value
  // is saved too.
  expect(order.plan().hardnessStatus).toBe(0)
  await order.send('POST PROC api/qel_Epoxy_Plan/updateHardnessShipData', { id, minHardnessValue: '2' })
  expect(order.plan().hardnessStatus).toBe(1)
  await write(null)
  expect(order.plan().hardnessStatus).toBe(0)
  // Clearing empties the reading but keeps the row and its name.
  expect((await load()).shipDataDetails[0]!.shipDataDetail[0]).toMatchObject({
    dataName: '首点',
    dataValue: null,
  })
})

test('the customer signs for the report of a finished order, or refuses it and is asked with the next one', async () => {
  const { send, planId, planPersonId, prjId, store, plan, app } = startOrder({ planStatus: '7' })
  const createReport = () =>
    send(`GET PROC api/qel_Epoxy_ProcessInfo/createEpoxyReport/${prjId}/${planId}`, {})
  // The worker has no signature yet, and the app tells this case by its error code.
  expect(await createReport()).toMatchObject({ errorCode: 'noSign001' })

  const [contact, added] = [
    { customerName: '周船东', mobilePhone: '13700000001' },
    { customerName: '何验船师', mobilePhone: '13700000002' },
  ]
  // One customer is already on the order and the other is added by the call, which also repeats
  // the first. The states below list each of them once.
  store.epoxyPlans.change(planId, { contactsCustomerList: [contact] as EpoxyContactEntry[] })
  // Here planId carries the id of the worker's person row, not that of the order.
  await send('POST api/qel_Epoxy_PrjInfo/addSignForContacts', {
    planId: planPersonId,
    addSignForContactsInputs: [added, contact],
  })
  const states = async () => {
    const path = 'POST api/qel_Epoxy_ProcessInfo/getEpoxyConfirmContacts'
    const { result } = await send<PageResult<ReceiptContact>>(path, { planPersonId })
    return result.items.map(({ name, status }) => [name, status])
  }
  const ask = async () =>
    (
      await send('POST api/qel_Epoxy_ProcessInfo/initiateReceipt', {
        initiateReceipt: [{ planPersonId, confirmPhone: contact.mobilePhone }],
      })
    ).code
  // Plays the customer: opens the outside page, finds the id that goes with the contact's report
  // and posts the answer with it.
  async function settle(answer: string) {
    const page = await (await app.request('/outside/receipts')).text()
    // The lazy match takes the nearest value after the report's title, and the s flag lets it run
    // across lines.
    const id = /周船东　环氧施工报告-.*?value="(.+?)"/s.exec(page)![1]!
    return app.request('/outside/receipts', { method: 'POST', body: new URLSearchParams({ id, answer }) })
  }
  const [asked, other] = [contact.customerName, added.customerName]
  // There is no report to sign for yet, so asking fails and both customers stay at 3.
  expect(await ask()).toBe(400)
  expect(await states()).toEqual([
    [other, 3],
    [asked, 3],
  ])

  // With a signature in place the same call can create the report.
  store.users.find({ phone: worker.phone })!.sign = '/sign.png'
  await createReport()
  // The calls run one after the other; the second fails because the first request is still
  // unanswered.
  expect([await ask(), await ask()]).toEqual([200, 400])
  await settle('refuse')
  expect(await states()).toContainEqual([asked, 4])
  const { userId } = store.epoxyPlanPersons.get(planPersonId)
  // The worker is told of the refusal, with a link that opens the order by the person row's id.
  expect(store.messages.list({ userId, noticeTitle: '客户拒绝签收' })).toMatchObject([
    { page: { url: '/pages/industrial/work/epoxyWork', query: { planId: planPersonId } } },
  ])
  // After a refusal the same report can't be sent again. reportStatus stays 1, since the report
  // exists but no receipt has status 2.
  expect([await ask(), plan().reportStatus]).toEqual([400, 1])

  await createReport()
  // The new report takes the place of the old one instead of standing beside it.
  expect(store.epoxyAttachments.list({ commonId: planId, commonType: 6 })).toHaveLength(1)
  expect(await ask()).toBe(200)
  await settle('confirm')
  expect(await states()).toContainEqual([asked, 2])
  expect(plan().reportStatus).toBe(2)
  // Once signed for, the report is fixed.
  expect((await createReport()).message).toBe('客户已签收，不能重新生成报告')
})

test('only a manager chooses the cover, and only among the photos of that project', async () => {
  const { send, store, prjId } = startOrder()
  // The worker tries the project's own photo, so that the refusal can come only from his rights;
  // the manager then tries a foreign one, so that it can come only from the photo.
  const own = store.epoxyPhotos.list({ prjId }).at(-1)!
  const foreign = store.epoxyPhotos.list().find((photo) => photo.prjId !== prjId)!
  const choose = async (fileId: string, user: { phone: string }) =>
    (await send('POST PROC api/qel_Epoxy_PrjImgs/addCover', { prjInfoId: prjId, fileId }, user)).code
  expect(await choose(own.id, worker)).toBe(400)
  expect(await choose(foreign.id, manager)).toBe(400)
  expect(await choose(own.id, manager)).toBe(200)
  expect(store.epoxyProjects.get(prjId).coverImg).toBe(own.filePath)
})
