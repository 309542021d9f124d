/*
 * Tests the costs and the settlement figures of one small project through the calls of the
 * platform. Before each test a new platform gets a project and three members: a manager with a
 * tenth of the profit, a worker paid by the hour and a worker with a fixed price or a share. The
 * first test follows the money from hours and invoices to the shares, the second tries who may
 * change costs, and when.
 */
import { beforeEach, expect, test } from 'vitest'
import type { CostPage, PrjSettleFigures, PrjShareCalc } from '@/features/costs/records'
import type { Path } from '../../core/subject'
import { startPlatform } from '../../testClient'
import type { TeamRole } from '../team/tables'

let platform: ReturnType<typeof startPlatform>
const [manager, worker] = ['13800000001', '13800000003']
let prjInfoId: string

// The hook uses join and userId, which are declared further down. This works because it runs only
// after the whole module has been evaluated.
beforeEach(() => {
  platform = startPlatform()
  prjInfoId = platform.store.projects.add({
    prjName: '试验项目',
    prjStatus: '1',
    planMoney: 11_300,
  }).prjInfoId
  join(manager, { identity: '1', calcType: 1, shareRadio: 10 })
  join(worker, { identity: '3', calcType: 4, hourPrice: 50 })
  join('13800000004', { identity: '3', calcType: 3, fixedPrice: 300 })
})

const userId = (phone: string) => platform.store.users.find({ phone })!.id
const join = (phone: string, role: Partial<TeamRole>) =>
  platform.store.teamMembers.add({ ...role, prjInfoId, userId: userId(phone) })
/**
 * The end hour is not padded with a zero, so hours must lie between 2 and 15 to give a proper time
 * of the same day: 2 gives 10:00.
 */
const clock = (phone: string, hours: number) =>
  platform.store.clockPairs.add({
    prjInfoId,
    userId: userId(phone),
    startTime: '2026-03-05 08:00:00',
    endTime: `2026-03-05 ${8 + hours}:00:00`,
  })

const call = async <Data>(path: string, fields: object, phone = manager) =>
  platform.callAs<Data>(phone, `POST PROC api/${path}` as Path, fields)

const material = () => ({
  prjInfoId,
  costType: 1,
  materialType: 1,
  materialName: '黄砂',
  materialSpec: '中粗',
  materialPrice: 1200.5,
  estimatedDosage: 2,
  measuringUnit: '吨',
  materialPriceSum: '1.00',
})

test('the profit is what invoices leave after costs and wages, and is shared as agreed', async () => {
  clock('13800000003', 6)
  clock('13800000004', 2)
  platform.store.invoices.add({ prjInfoId, prjMoney: 10_000 })
  platform.store.teamGroups.add({ prjInfoId, identity: '3', calcType: 1, commonDecimal: 40 })
  await call('qel_Cost_MaterialsCost/add', material())

  const { result } = await call<PrjSettleFigures>('qel_Cost_ElseCost/prjInvoiceInfoList', { id: prjInfoId })
  // Six hours at 50, a fixed price of 300, and the sand, whatever sum the form sent.
  expect(result).toMatchObject({ invoicePredict: 10_000, costPractical: 3001, profitPractical: 6999 })

  // The workers' 40 per cent of 6999 is 2799.60, which makes 349.95 for each of the 8 hours and
  // 699.90 for two of them.
  const shares = await call<PrjShareCalc>('PrjShareCore/GetCalcAllPrjShare', { prjInfoId })
  expect(shares.result).toMatchObject({
    prjManageData: [{ radio: 0.1, moeny: 699.9 }],
    workData: [
      { radio: 0.75, workTime: 6, moeny: 300 },
      // A quarter of the workers' 40 per cent is more than the fixed price.
      { radio: 0.25, workTime: 2, moeny: 699.9 },
    ],
    workAllMoney: 999.9,
  })
})

test('costs change only by who manages the project, and until it is settled', async () => {
  expect((await call('qel_Cost_MaterialsCost/add', material(), worker)).code).toBe(400)
  const { data: id } = await call<string>('qel_Cost_MaterialsCost/add', material())
  // An update is checked together with the stored fields, so an emptied name is refused, while the
  // next call may send the new amount alone.
  expect((await call('qel_Cost_MaterialsCost/update', { id, materialName: '' })).code).toBe(400)
  expect((await call('qel_Cost_MaterialsCost/update', { id, estimatedDosage: 3 })).code).toBe(200)

  platform.store.projects.change(prjInfoId, { prjStatus: '9' })
  expect((await call('PrjShareCore/GetProjectSettlementStatus', { prjInfoId })).data).toBe(false)
  for (const action of ['add', 'update', 'delete'])
    expect(await call(`qel_Cost_MaterialsCost/${action}`, { ...material(), id })).toMatchObject({
      code: 400,
      message: '项目已结算，费用不能再修改',
    })
  // Reading still works after the settlement. The sum is 1200.5 × 3, and the single row shows that
  // the refused calls changed nothing.
  const { data } = await call<CostPage>('qel_Cost_MaterialsCost/page', { prjInfoId, costType: 1 })
  expect(data).toMatchObject({ moneyCount: 3601.5, maCost: { total: 1 } })
})
