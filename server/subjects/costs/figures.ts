import { sumMoney } from '@/core/money'
import type { CostType, PrjSettleFigures, PrjShareCalc, PrjShareEntry } from '@/features/costs/records'
import { timeText } from '../../core/dates'
import { toHundredth } from '../../core/hundredths'
import type { Store } from '../../core/store'
import { ReplyWith } from '../../core/subject'
import type { Calls } from '../../core/subject'
import { checkSeen } from '../projects/rights'
import type { TeamRole } from '../team/tables'
import { clockedLabour, hoursIn, wageOf } from './labour'

/** Prices of projects include this tax, invoices are counted without it. */
const taxRate = 0.13

/** What a project brings in, what it costs, and who shares the rest. */
export const figures: Calls = ({ on, store }) => {
  on<{ id: string }>('POST PROC api/qel_Cost_ElseCost/prjInvoiceInfoList', ({ body, user }) => {
    checkSeen(store, user, body.id)
    return new ReplyWith({ time: timeText() }, figuresOf(store, body.id))
  })

  on<{ prjInfoId: string }>(
    'POST PROC api/PrjShareCore/GetCalcAllPrjShare',
    ({ body, user }): PrjShareCalc => {
      checkSeen(store, user, body.prjInfoId)
      return sharesOf(store, body.prjInfoId)
    },
  )
}

function figuresOf(store: Store, prjInfoId: string): PrjSettleFigures {
  const { planMoney = 0 } = store.projects.find({ prjInfoId }) ?? {}
  const invoicePredict = toHundredth(planMoney / (1 + taxRate))
  const invoicePractical = sumMoney(store.invoices.list({ prjInfoId }).map(({ prjMoney }) => prjMoney))
  const costPredict = costOf(store, prjInfoId, 2)
  const costPractical = costOf(store, prjInfoId, 1)
  return {
    invoicePredict,
    invoicePractical,
    recoveriesPractical: sumMoney(store.receipts.list({ prjInfoId }).map(({ setMoney }) => setMoney)),
    costPredict,
    costPractical,
    profitPredict: toHundredth(invoicePredict - costPredict),
    profitPractical: toHundredth(invoicePractical - costPractical),
  }
}

const costOf = (store: Store, prjInfoId: string, costType: CostType) =>
  sumMoney([
    ...store.labourCosts.list({ prjInfoId, costType }).map(({ money }) => money),
    ...(costType === 1 ? clockedLabour(store, prjInfoId) : []).map(({ money }) => money),
    ...store.materialCosts.list({ prjInfoId, costType }).map(({ materialPriceSum }) => materialPriceSum),
    ...store.otherCosts.list({ prjInfoId, costType }).map(({ money }) => money),
  ])

function sharesOf(store: Store, prjInfoId: string): PrjShareCalc {
  const { invoicePractical, costPractical, profitPractical } = figuresOf(store, prjInfoId)
  const profit = Math.max(0, profitPractical)

  const managersWith = (identity: '1' | '2') =>
    store.teamMembers.list({ prjInfoId, identity }).map((role) => {
      const radio = role.shareRadio / 100
      return toEntry(role, { radio, moeny: payOf(role, 0, profit * radio) })
    })

  const workers = store.teamMembers
    .list({ prjInfoId, identity: '3' })
    .map((role) => ({ role, workTime: hoursIn(store, prjInfoId, role.userId) }))
  const allHours = workers.reduce((sum, { workTime }) => sum + workTime, 0)
  const { commonDecimal = 0 } = store.teamGroups.find({ prjInfoId, identity: '3' }) ?? {}
  const workData = workers.map(({ role, workTime }) => {
    const radio = allHours ? workTime / allHours : 0
    const share = profit * (commonDecimal / 100) * radio
    return toEntry(role, { radio, workTime, moeny: payOf(role, workTime, share) })
  })

  const prjManageData = managersWith('1')
  const workManageData = managersWith('2')
  return {
    make: invoicePractical,
    cost: costPractical,
    grossMargin: profitPractical,
    prjManageData,
    prjManageAllMoney: sumOf(prjManageData),
    workManageData,
    workManageAllMoney: sumOf(workManageData),
    workData,
    workAllMoney: sumOf(workData),
  }

  function toEntry({ userId }: TeamRole, entry: Omit<PrjShareEntry, 'userId' | 'name'>): PrjShareEntry {
    return { userId, name: store.users.get(userId).name, ...entry }
  }
}

/** A part of the profit, a wage, or the higher of both, as was agreed. */
function payOf(role: TeamRole, hours: number, share: number) {
  const wage = wageOf(role, hours)
  if (role.calcType === 3 || role.calcType === 5) return toHundredth(Math.max(wage, share))
  return toHundredth(role.calcType === 1 ? share : wage)
}

const sumOf = (entries: PrjShareEntry[]) => sumMoney(entries.map(({ moeny }) => moeny))
