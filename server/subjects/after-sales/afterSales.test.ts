/*
 * Tests the after-sales calls on a fresh platform for each test: warranty and visits, the rights
 * to them, the search for delivered projects, and the invoices and receipts that move a project's
 * state. Some tests change records in the store directly to get a known starting point, then go
 * through the calls and compare the replies.
 */
import { expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type {
  AfterSaleDetail,
  AfterSaleProject,
  InvoiceRecord,
  InvoicingProject,
} from '@/features/after-sales/records'
import { dateFromNow, daysFromNow } from '../../core/dates'
import { startPlatform } from '../../testClient'

const service = 'POST api/SaleAfterManagement'

/**
 * Makes a platform and binds its calls to one user, by default the first trial account.
 */
function start(phone = '13800000001') {
  const platform = startPlatform()
  const call = <Data>(name: string, fields: object) =>
    platform.callAs<Data>(phone, `${service}/${name}`, fields)
  const list = async (fields: object) =>
    (await call<PageResult<AfterSaleProject>>('SaleAfterReturnedMoney', fields)).data.items
  return { ...platform, call, list }
}

test('a warranty runs from the delivery, and the earliest open visit is the next one', async () => {
  const { call, list, store } = start()
  const project = store.projects.find({ prjStatus: '3' })!
  const { prjInfoId } = project
  // Delivered three days ago with 365 days of warranty, the project is covered for 362 more days,
  // as expected below.
  project.actDeliverTime = daysFromNow(-3)
  const setUp = {
    prjInfoId,
    warrantyPeriod: 365,
    returnDates: [dateFromNow(40), dateFromNow(9), dateFromNow(20)],
  }

  // The second call is a repeat after a lost reply.
  for (const attempt of [1, 2])
    expect([attempt, (await call('UpdateGuaranteePeriodAtSaleAfter', setUp)).code]).toEqual([attempt, 200])
  // Reads the row again at each use, so that it shows the state after the calls made so far.
  const next = async () => (await list({ prjOwnership: 1 })).find(({ id }) => id === prjInfoId)
  expect(await next()).toMatchObject({
    isAfterSale: 0,
    warrantyPeriod: 365,
    warrantyTime: `${dateFromNow(362)} 00:00:00`,
    nextSaleAfter: dateFromNow(9),
    remainDays: 9,
  })

  const { data } = await call<AfterSaleDetail>('SaleAfterPjDetail', { prjInfoId })
  const visits = data.callbackDetailList!
  // Three visits in order of day, though the days were sent unsorted and twice.
  expect(visits.map(({ returnDate }) => returnDate)).toEqual([
    dateFromNow(9),
    dateFromNow(20),
    dateFromNow(40),
  ])
  const [first, second] = visits.map(({ dateId }) => dateId)
  const report = { dateId: first, returnPeople: '林海峰', returnContent: '正常' }
  expect((await call('SaleAfterPjDetailUpdate', report)).code).toBe(200)
  // The reply may have been lost; somebody else's report doesn't replace it unseen.
  expect((await call('SaleAfterPjDetailUpdate', report)).code).toBe(200)
  const another = { ...report, returnContent: '漏水' }
  expect((await call('SaleAfterPjDetailUpdate', another)).code).toBe(400)
  // With a day, the other report does replace the first one, and the visit moves to today.
  expect((await call('SaleAfterPjDetailUpdate', { ...another, returnDate: dateFromNow(0) })).code).toBe(200)
  // A visit that was made can't be cancelled, and a cancelled one below can't be reported. With
  // the first made and the second cancelled, the third, in 40 days, is next.
  expect((await call('UpdateIsAfterSaleByDateId', { dateId: first })).code).toBe(400)
  expect((await call('UpdateIsAfterSaleByDateId', { dateId: second })).code).toBe(200)
  expect((await call('SaleAfterPjDetailUpdate', { ...report, dateId: second })).code).toBe(400)
  expect(await next()).toMatchObject({ nextSaleAfter: dateFromNow(40) })
})

test('whoever sees a project makes its visits; the rest is up to who manages it', async () => {
  const stranger = '13800000004'
  const { call, store } = start(stranger)
  const { id: userId } = store.users.find({ phone: stranger })!
  const { dateId, prjInfoId } = store.returnVisits.find({ status: 0 })!
  // Out of the project's team, the user's access depends on prjOpen alone.
  for (const { teamId } of store.teamMembers.list({ prjInfoId, userId })) store.teamMembers.remove(teamId)
  const { conId } = store.projectConfigurations.find({ prjInfoId })!
  // The fields are complete and valid, so a refusal comes from the missing right and not from the
  // values.
  const calls = {
    UpdateGuaranteePeriodAtSaleAfter: { prjInfoId, warrantyPeriod: 9, returnDates: [dateFromNow(1)] },
    InvoiceCallbackAdd: { prjInfoId, type: 0, code: '1', time: dateFromNow(0), isFull: 1, money: 1 },
    SaleAfterPjDetailUpdate: { dateId, returnPeople: '赵小磊', returnContent: '正常' },
  }
  // The codes stand in the order of the calls above. With prjOpen 2 all three are refused; with 1
  // the user sees the project and may report the visit, but still can't set up a warranty or add
  // an invoice.
  for (const [prjOpen, codes] of [
    [2, [400, 400, 400]],
    [1, [400, 400, 200]],
  ] as const) {
    store.projectConfigurations.change(conId, { prjOpen })
    const replies = Object.entries(calls).map(([name, fields]) => call(name, fields))
    expect((await Promise.all(replies)).map(({ code }) => code)).toEqual(codes)
  }
})

test('delivered projects are found by kind and owner, in the order asked for', async () => {
  const { list, store } = start()
  const delivered = store.projects.list(({ actDeliverTime }) => !!actDeliverTime)
  // Guards against a comparison of lists too short to show an order.
  expect(delivered.length).toBeGreaterThan(3)
  // The page size of 99 is there to get all projects on one page.
  const times = async (sortord: number) =>
    (await list({ prjOwnership: 0, sortord, pageSize: 99 })).map(({ actDeliverTime }) => actDeliverTime)
  const oldestFirst = delivered.map(({ actDeliverTime }) => actDeliverTime).toSorted()
  // Sort code 5 is the delivery time, oldest first, and 6 is the same time, newest first.
  expect(await times(5)).toEqual(oldestFirst)
  expect(await times(6)).toEqual(oldestFirst.toReversed())

  const names = async (fields: object) => (await list(fields)).map(({ prjName }) => prjName).toSorted()
  const [fan, ship] = delivered
  // All get a type that none of the kinds asked for includes, then two get types that can be
  // found: kind 3 stands for type 2, and kind 5 for type 10.
  for (const project of delivered) project.prjType = '1'
  Object.assign(fan!, { prjType: '2' })
  Object.assign(ship!, { prjType: '10' })
  expect(await names({ prjOwnership: 1, prjType: '3' })).toEqual([fan!.prjName])
  expect(await names({ prjOwnership: 1, prjType: '3,5' })).toEqual([fan!.prjName, ship!.prjName].toSorted())
})

test('an invoice moves the state of its project, which the list tells in codes of its own', async () => {
  const { call, store } = start()
  const project = store.projects.find({ prjStatus: '3' })!
  const { prjInfoId } = project
  // Code 2 means nothing invoiced and nothing paid, whatever the seed made of this project.
  Object.assign(project, { fullInvoiceStatus: 2, fullReturnStatus: 2 })
  // The values go as texts, as a form sends them.
  const add = (fields: object) =>
    call('InvoiceCallbackAdd', { prjInfoId, time: dateFromNow(0), money: '10.5', ...fields })
  const row = async () => {
    const { data } = await call<PageResult<InvoicingProject>>('SaleAfterCallback', { prjOwnership: 1 })
    const { fullInvoiceStatus, fullReturnStatus } = data.items.find(({ id }) => id === prjInfoId)!
    return [fullInvoiceStatus, fullReturnStatus]
  }

  expect(await row()).toEqual([null, null])
  await add({ type: '0', code: 'F1', isFull: '0' })
  await add({ type: '1', code: '', returnedWay: '2', isFull: '1' })
  // The list has 0 for a part and 1 for all, while the project's record has them the other way
  // round, as the next line shows.
  expect(await row()).toEqual([0, 1])
  expect([project.fullInvoiceStatus, project.fullReturnStatus]).toEqual([1, 0])
  // A part that comes in after the full payment leaves the project paid.
  await add({ type: '1', code: '', returnedWay: '2', isFull: '0' })
  expect(await row()).toEqual([0, 1])

  const { data } = await call<PageResult<InvoiceRecord>>('SaleAfterInvoice', { prjInfoId })
  // The texts of the form were stored as numbers.
  expect(data.items[0]).toMatchObject({ invoiceCode: 'F1', prjMoney: 10.5, isFullInvoice: 0 })
})
