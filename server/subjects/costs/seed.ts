/*
 * Fills the store with sample costs for one project and with budgets for two. The constants hold
 * the rows, seed turns them into labour, material and other costs, planned as well as spent, and
 * seedBudget adds a budget with its lines. The projects are looked up by name, so they have to be
 * in the store before this runs.
 */
import type { CostType } from '@/features/costs/records'
import { materialSum } from '@/features/costs/materialSum'
import { daysFromNow } from '../../core/dates'
import type { Store } from '../../core/store'
import type { Project } from '../projects/tables'

const labour = [
  ['钳工', 18_000, '2人，15个工作日'],
  ['焊工', 9600, '叶轮堆焊'],
  ['起重工', 4200.5, ''],
] as const

/** Price, quantity and unit as planned, and the quantity that it took. */
const materials = [
  ['推力轴承', '29434E', 3860, 2, '套', 2],
  ['机械密封', 'φ120 碳化硅', 2450, 2, '套', 3],
  ['锂基润滑脂', '2号 15kg', 420, 3, '桶', 2],
] as const

/** What was planned, and what was spent on which day. */
const others = [
  [
    '运输费',
    6000,
    [
      [-22, 3200],
      [-4, 2650.8],
    ],
  ],
  [
    '住宿费',
    7500,
    [
      [-15, 3120],
      [-8, 2980],
    ],
  ],
  ['检测费', 3000, [[-12, 2800]]],
  ['保险费', 1200, []],
] as const

/** The project that is under way has costs of each kind. */
export function seed(store: Store) {
  const { prjInfoId } = store.projects.find({ prjName: '普陀东礁船厂3号坞排水泵大修' })!
  // Cost type 2 is what is expected and 1 what was really spent, the same 1 that earningsIn gives
  // to earnings.
  const [predicted, actual]: CostType[] = [2, 1]

  // Labour gets predicted rows alone: ledgerOf takes what the workers have cost from earningsIn.
  for (const [costName, money, remark] of labour)
    store.labourCosts.add({ prjInfoId, costType: predicted, costName, money, remark })

  // Two rows a material, at the same price but with their own quantity: for the seal, materialSum
  // gets 2450 with 2 as planned and 2450 with 3 as used.
  for (const [materialName, materialSpec, materialPrice, planned, measuringUnit, used] of materials)
    for (const [costType, estimatedDosage] of [
      [predicted, planned],
      [actual, used],
    ] as const)
      store.materialCosts.add({
        prjInfoId,
        costType,
        materialType: 2,
        materialName,
        materialSpec,
        materialPrice,
        estimatedDosage,
        measuringUnit,
        materialPriceSum: materialSum(materialPrice, estimatedDosage),
      })

  // One planned row, then a row for each day of spending: transport has 6000 planned against 3200
  // + 2650.8 = 5850.8 spent. Insurance has an empty list, so it stays a plan without spending.
  for (const [costName, planned, spent] of others) {
    const cost = { prjInfoId, costName }
    store.otherCosts.add({ ...cost, costType: predicted, money: planned, costTime: daysFromNow(-30) })
    for (const [day, money] of spent)
      store.otherCosts.add({ ...cost, costType: actual, money, costTime: daysFromNow(day) })
  }

  for (const prjName of ['普陀东礁船厂3号坞排水泵大修', '崇明船坞1号坞门防锈涂装'])
    seedBudget(store, store.projects.find({ prjName })!)
}

/**
 * The margin is 60 percent of the contract, rounded to a whole number: 100,001 would give 60,001.
 */
function seedBudget(store: Store, { prjInfoId: prjId, planMoney: contractMoney, serviceId }: Project) {
  const { budgetId } = store.budgets.add({
    prjId,
    companyUserId: serviceId,
    contractMoney,
    serveMoney: 6000,
    predictBusinessCost: 12_000,
    predictMaterialsCost: 38_800,
    predictOtherCost: 11_700,
    predictGrossMargin: Math.round(contractMoney * 0.6),
    describeContent: '材料按询价单，人工按工期测算。',
  })
  store.budgetLines.add({ budgetId, moneyType: 1, moneyDescribe: '施工班组', costMoney: 12.5 })
  store.budgetLines.add({ budgetId, moneyType: 2, moneyDescribe: '外聘起重工', costMoney: 4200 })
}
