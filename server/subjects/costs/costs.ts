/*
 * Registers the same six calls for labour, material and other costs, which differ in their table,
 * required fields and amount. Reading needs the role of a manager in the project, and writing goes
 * through checkCostsAreOpen. Labour costs of type 1 are a mixture: the listing adds what people
 * have earned according to the ledger to the rows that were entered by hand.
 */
import type { CostType, LabourCost, MaterialCost, OtherCost } from '@/features/costs/records'
import { materialSum } from '@/features/costs/materialSum'
import { sumMoney } from '@/core/money'
import type { RecordTable } from '../../core/recordTable'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { checkRole, managers } from '../projects/rights'
import { hoursOf } from '../work-orders/work'
import { nameOf } from '../team/members'
import { earningsIn, sumOf } from './ledger'
import type { Earning } from './ledger'
import { checkCostsAreOpen } from './settlement'

type Cost = LabourCost | MaterialCost | OtherCost

interface CostQuery extends PageQuery {
  prjInfoId: string
  costType: CostType
  costName?: string
}

/** The costs of a project: three kinds, each with the same calls. */
export const costs: Calls = ({ on, store }) => {
  answerFor<LabourCost>('qel_Cost_ArtificialCost', {
    table: store.labourCosts,
    name: 'arCost',
    required: ['costName', 'money'],
    amountOf: ({ money }) => money,
    // The earned lines are worked out anew for each listing and are not stored in the table. Other
    // cost types get none of them.
    listToo: ({ prjInfoId, costType }) => (Number(costType) === 1 ? earnedIn(store, prjInfoId) : []),
  })
  answerFor<MaterialCost>('qel_Cost_MaterialsCost', {
    table: store.materialCosts,
    name: 'maCost',
    required: ['materialName', 'materialSpec', 'materialPrice', 'estimatedDosage', 'measuringUnit'],
    amountOf: ({ materialPriceSum }) => materialPriceSum,
    // Forms send the sum as they show it.
    complete: (cost) => ({
      ...cost,
      materialPriceSum: materialSum(cost.materialPrice, cost.estimatedDosage),
    }),
  })
  answerFor<OtherCost>('qel_Cost_ElseCost', {
    table: store.otherCosts,
    name: 'elseCost',
    required: ['costName', 'money', 'costTime'],
    amountOf: ({ money }) => money,
    // A date such as "2026/03/05" is kept as "2026-03-05". This runs after the check of the
    // required fields, so costTime is there.
    complete: (cost) => ({ ...cost, costTime: cost.costTime.replaceAll('/', '-') }),
  })

  function answerFor<Row extends Cost>(
    entity: string,
    {
      table,
      name,
      amountOf,
      required,
      complete = (cost) => cost,
      listToo = () => [],
    }: {
      table: RecordTable<Row>
      /** What the rows are called in a reply. */
      name: string
      amountOf: (cost: Row) => number
      required: (keyof Row)[]
      complete?: (cost: Row) => Row
      listToo?: (query: CostQuery) => Row[]
    },
  ) {
    const path = `api/${entity}`

    // Ids and types are converted before comparing, so a costType of "1" finds the same rows as 1.
    const list = (query: CostQuery, isAskedFor: (cost: Row) => boolean = () => true) => {
      const { prjInfoId, costType } = query
      const found = [
        ...table.list((cost) => cost.prjInfoId === String(prjInfoId) && cost.costType === Number(costType)),
        ...listToo(query),
      ].filter(isAskedFor)
      // The sum covers all rows that were found, not just those on the requested page.
      return { [name]: paged(found, query), moneyCount: sumMoney(found.map(amountOf)) }
    }
    on<CostQuery>(`POST PROC ${path}/page`, ({ body, user }) => {
      checkRole(store, user, body.prjInfoId, managers)
      return list(body)
    })
    on<CostQuery>(`POST PROC ${path}/pageDetail`, ({ body, user }) => {
      checkRole(store, user, body.prjInfoId, managers)
      // Rows that have no costName field at all drop out here.
      return list(body, (cost) => 'costName' in cost && cost.costName === body.costName)
    })

    on<{ id: string }>(`GET PROC ${path}/detail`, ({ body, user }) => {
      const cost = table.get(body.id)
      checkRole(store, user, cost.prjInfoId, managers)
      return cost
    })

    // Null, undefined and the empty string count as missing, but 0 does not, so a cost of nothing
    // can be entered. The check comes first because complete calculates with these fields.
    const read = (cost: Row) => {
      if (required.some((field) => cost[field] === null || cost[field] === undefined || cost[field] === ''))
        throw new Refusal('请填写完整的费用信息')
      return complete(cost)
    }
    on<Row>(`POST PROC ${path}/add`, ({ body, user }) => {
      checkCostsAreOpen(store, user, body.prjInfoId)
      return table.add(read(body)).id
    })
    on<Row>(`POST PROC ${path}/update`, ({ body, user }) => {
      const stored = table.get(body.id)
      const { id, prjInfoId, costType } = stored
      checkCostsAreOpen(store, user, prjInfoId)
      // The stored row fills in what the request leaves out, so a part of the fields is enough.
      // Project and type are put back last: the rights were checked for the stored project, and
      // the cost must not move to another one.
      table.change(id, { ...read({ ...stored, ...body }), prjInfoId, costType })
    })
    on<{ id: string }>(`POST PROC ${path}/delete`, ({ body, user }) => {
      const { id, prjInfoId } = table.get(body.id)
      checkCostsAreOpen(store, user, prjInfoId)
      table.remove(id)
    })
  }
}

/** What people have cost so far, in a line for each rate. */
function earnedIn(store: Store, prjInfoId: string): LabourCost[] {
  const earnings = earningsIn(store, prjInfoId)
  // Stretches of work with the same person, role and rate make one line: 6 hours and 1 hour at 50
  // become "7工时 × 50元". A changed rate starts another line.
  const lineOf = ({ role, rate }: Earning) => `${role.userId}-${role.identity}-${rate}`
  return [...new Set(earnings.map(lineOf))]
    .map((id): LabourCost => {
      const own = earnings.filter((earning) => lineOf(earning) === id)
      // There is at least one earning, since the ids come from the same list. A rate of 0 is shown
      // as a fixed price.
      const { name, rate, role } = own[0]!
      const work = `${hoursOf(own)}工时${rate ? ` × ${rate}元` : '，一口价'}`
      const remark = role.identity === '3' ? work : nameOf(role.identity)
      return { id, prjInfoId, costType: 1, costName: name, money: sumOf(own), remark }
    })
    .filter(({ money }) => money)
}
