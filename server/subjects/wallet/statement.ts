/*
 * Answers the calls for a user's balance, for a filtered and paged list of entries, and for the
 * details of one entry. They are bound to the signed-in user: the list filters by user.id, and
 * details of somebody else's entry are refused. Balances come from accountOf in the ledger, while
 * the two totals add up the entries on the page that is returned.
 */
import { toDate } from '@/core/dates'
import { sumMoney } from '@/core/money'
import type {
  Statement,
  StatementEntry,
  StatementEntryDetail,
  StatementFilter,
  UserBalance,
} from '@/features/wallet/records'
import { isWithin } from '../../core/dates'
import { hasText } from '../../core/search'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { accountOf } from './ledger'
import type { BalanceEntry } from './tables'

export const statement: Calls = ({ on, store }) => {
  // Whatever id the path names, users see their own account.
  on('GET PROC api/user_Balance/accountInfo/:id', ({ user }): UserBalance => accountOf(store, user.id))

  on<StatementFilter & PageQuery>(
    'POST PROC api/user_Balance_Approval/accountDetails',
    ({ body, user }): Statement => {
      const { typeCode, startTime, endTime, searchValue } = body
      // As text, a typeCode of '0' is truthy and filters for income; a missing or empty one lets
      // both kinds through.
      const rows = store.balanceEntries.list(
        (row) =>
          row.userId === user.id &&
          (!typeCode || row.typeCode === Number(typeCode)) &&
          isWithin(row.createTime, startTime, endTime) &&
          hasText([row.sourceType, row.corp, row.businessSummary], searchValue),
      )
      // Entries are listed in the order they were added, so turning them round before paging puts
      // the newest on the first page.
      const page = paged(rows.toReversed(), body)
      const sumOf = (code: BalanceEntry['typeCode']) =>
        sumMoney(page.items.filter((row) => row.typeCode === code).map(({ changeMoney }) => changeMoney))
      return {
        userName: user.name,
        userCode: user.account,
        userBalance: accountOf(store, user.id).balance,
        totalIncome: sumOf(0),
        totalExpenditure: sumOf(1),
        monthDetail: { ...page, items: page.items.map(toEntry) },
      }
    },
  )

  on<{ id: string }>(
    'POST PROC api/user_Balance_Approval/detailsContent',
    ({ body, user }): StatementEntryDetail => {
      // Takes userId and changeMoney out of the answer; the amount goes back as totalExpenditure,
      // for income too.
      const { userId, changeMoney, ...entry } = store.balanceEntries.get(body.id)
      if (userId !== user.id) throw new Refusal('没有权限')
      return { ...entry, totalExpenditure: changeMoney }
    },
  )
}

/**
 * Relies on createTime starting with year and month, which fill its first seven characters.
 */
const toEntry = (entry: BalanceEntry): StatementEntry => ({
  ...entry,
  month: entry.createTime.slice(0, 7),
  circumference: toDate(entry.createTime).toLocaleDateString('en-US', { weekday: 'short' }),
})
