/*
 * Works out what a project earns and costs, and divides the profit among managers and workers.
 * figuresOf sets the invoices against the ledger, and sharesOf builds on its result, so both
 * replies agree on the profit. Wages are already part of the costs, and the shares are taken from
 * what remains after them.
 */
import { sumMoney } from '@/core/money'
import type { PrjSettleFigures, PrjShareCalc, PrjShareEntry } from '@/features/costs/records'
import type { Identity } from '@/features/team/records'
import { timeText } from '../../core/dates'
import { toHundredth } from '../../core/hundredths'
import type { Store } from '../../core/store'
import { ReplyWith } from '../../core/subject'
import type { Calls } from '../../core/subject'
import { checkSeen } from '../projects/rights'
import { hoursOf } from '../work-orders/work'
import { earningsIn, invoicedIn, ledgerOf, sumOf } from './ledger'
import type { Earning } from './ledger'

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
  // A project that store.projects does not hold counts with a planned price of 0, and the other
  // figures are still worked out.
  const { planMoney = 0 } = store.projects.find({ prjInfoId }) ?? {}
  // A planned price of 11,300 gives 10,000 without tax.
  const invoicePredict = toHundredth(planMoney / (1 + taxRate))
  const invoicePractical = invoicedIn(store, prjInfoId)
  const ledger = ledgerOf(store, prjInfoId)
  // The order matters for the destructuring: costs of type 2 are the predicted ones, those of type
  // 1 the actual ones.
  const [costPredict, costPractical] = ([2, 1] as const).map((type) =>
    sumOf(ledger.filter(({ costType }) => costType === type)),
  ) as [number, number]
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

function sharesOf(store: Store, prjInfoId: string): PrjShareCalc {
  const { invoicePractical, costPractical, profitPractical } = figuresOf(store, prjInfoId)
  // A loss is not shared. The profit parts become 0, while fixed prices and hourly wages are still
  // paid.
  const profit = Math.max(0, profitPractical)
  const earnings = earningsIn(store, prjInfoId)
  const earnedAs = (identity: Identity) => earnings.filter(({ role }) => role.identity === identity)

  const managersWith = (identity: '1' | '2') =>
    earnedAs(identity).map((earning): PrjShareEntry => {
      const { name, role } = earning
      // shareRadio is a percentage, so 10 becomes 0.1. It is taken from the whole profit, before
      // the workers' part goes off.
      const radio = role.shareRadio / 100
      return { userId: role.userId, name, radio, moeny: payFor(earning, profit * radio) }
    })

  const work = earnedAs('3')
  const allHours = hoursOf(work)
  const { commonDecimal = 0 } = store.teamGroups.find({ prjInfoId, identity: '3' }) ?? {}
  // The workers' percentage is spread over all their hours. With 9016.50 left, 40 per cent and 20
  // hours it comes to 180.33 an hour, or 1803.30 for ten hours.
  const profitAnHour = (profit * commonDecimal) / 100 / allHours
  // Somebody whose terms changed has several earnings but gets one entry. Their pay is settled for
  // each earning under its own terms and then added up.
  const workData = [...new Set(work.map(({ role }) => role.userId))].map((userId): PrjShareEntry => {
    const own = work.filter(({ role }) => role.userId === userId)
    const workTime = hoursOf(own)
    const moeny = sumMoney(own.map((earning) => payFor(earning, profitAnHour * earning.hours)))
    return { userId, name: own[0]!.name, radio: workTime / allHours, workTime, moeny }
  })

  const prjManageData = managersWith('1')
  const workManageData = managersWith('2')
  return {
    make: invoicePractical,
    cost: costPractical,
    grossMargin: profitPractical,
    prjManageData,
    prjManageAllMoney: payOf(prjManageData),
    workManageData,
    workManageAllMoney: payOf(workManageData),
    workData,
    workAllMoney: payOf(workData),
  }
}

/** A part of the profit, a wage, or the higher of both, as was agreed. */
function payFor({ amount, role: { calcType } }: Earning, share: number) {
  if (calcType === 3 || calcType === 5) return toHundredth(Math.max(amount, share))
  // With calcType 1 the amount booked as cost is not what is paid out: the person gets the share
  // in its place. The remaining types get the booked amount.
  return calcType === 1 ? toHundredth(share) : amount
}

const payOf = (shares: PrjShareEntry[]) => sumMoney(shares.map(({ moeny }) => moeny))
