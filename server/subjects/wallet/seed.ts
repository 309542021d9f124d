/*
 * Fills the accounts of four people with income and withdrawals in various states. pay books
 * amounts through enter, while withdraw takes a request through askFor and decide as far as the
 * wanted status. The balance of a new entry builds on the entry added last, not on the one with
 * the latest date, so the bookings of one person have to be made in the order of their days.
 */
import { daysFromNow } from '../../core/dates'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import type { People } from '../account/people'
import { enter } from './ledger'
import { askFor, decide } from './withdrawals'

/** Money that came in on a day, seen from today, and what it was for. */
type Payment = [day: number, sourceType: string, changeMoney: number]

export function seed(store: Store, { manager, constructionManager, worker, secondWorker }: People) {
  pay(store, manager, [
    [-96, '项目管理费', 18600],
    [-41, '项目管理费', 22450.5],
  ])
  pay(store, constructionManager, [[-38, '项目管理费', 15200]])
  withdraw(store, constructionManager, -12, 6000, 4)
  withdraw(store, constructionManager, -1, 3000, 3)
  // The payout below equals this income, which brings the account back to zero.
  pay(store, secondWorker, [[-26, '工时报酬', 7980]])
  withdraw(store, secondWorker, -8, 7980, 4)

  // For month 7 this books days -230, -221 and -214. The first amount is 5200 + 6 × 85.5 = 5713,
  // as 7 × 37 = 259 leaves 6 when divided by 11.
  pay(store, worker, monthsOfWork([7, 6, 5, 4, 3]))
  withdraw(store, worker, -86, 28000, 4)
  // A refused request leaves the balance alone, so the payments below may start at day -80
  // although this one is of day -72.
  withdraw(store, worker, -72, 5000, 2)
  pay(store, worker, monthsOfWork([2, 1]))
  withdraw(store, worker, -27, 12000, 4)
  pay(store, worker, monthsOfWork([0]))
  withdraw(store, worker, -2, 1500, 1)
  withdraw(store, worker, -1, 2000, 3)
}

/** What a worker gets for each of the months that lie so far back. */
const monthsOfWork = (months: number[]) =>
  months.flatMap((month): Payment[] => [
    [-30 * month - 20, '工时报酬', 5200 + ((month * 37) % 11) * 85.5],
    [-30 * month - 11, '项目分成', 1460 + ((month * 53) % 7) * 120.25],
    [-30 * month - 4, '差旅报销', 186.4 + month * 24],
  ])

function pay(store: Store, { id: userId, corpId }: User, payments: Payment[]) {
  const { corpName } = store.companies.get(corpId)
  for (const [day, sourceType, changeMoney] of payments)
    enter(
      store,
      {
        userId,
        typeCode: 0,
        changeMoney,
        sourceType,
        corp: corpName,
        businessSummary: `${sourceType}结算`,
        partyBAccount: '3310012880901440277',
        partyBAccountName: corpName,
      },
      daysFromNow(day, '17:30:00'),
    )
}

/** Asks for money on a day; the office answers the day after. */
function withdraw(store: Store, user: User, day: number, amount: number, approverStatus: 1 | 2 | 3 | 4) {
  // Nobody can withdraw before that.
  user.isRealNameCheck = 1
  const [card] = store.personalRecords.qel_Hr_PaymentAccounts.list({ userId: user.id })
  const { id } = askFor(store, user, card!, amount, daysFromNow(day, '09:12:00'))
  const decided = daysFromNow(day + 1, '10:05:00')
  if (approverStatus === 2) decide(store, id, { approverStatus, remark: '银行卡户名与申请人不一致' }, decided)
  // A payout needs the approval first, so status 4 passes through 1: asked for on day -12,
  // approved on -11, paid on -10.
  if (approverStatus === 1 || approverStatus === 4) decide(store, id, { approverStatus: 1 }, decided)
  if (approverStatus === 4) decide(store, id, { approverStatus }, daysFromNow(day + 2, '15:40:00'))
}
