import type { TextColor } from '@/components/textColors'
import { formatMoney } from '@/core/money'
import type { PayTerms, TeamGroup, TeamMember } from './records'

interface PayMethod {
  name: string
  /** What its amount is called where it is set for people who are not workers. */
  label: string
  field: 'shareRadio' | 'fixedPrice' | 'hourPrice'
  /** Stand around the amount. */
  before: string
  after: string
}

/** How people are paid, by `calcType`. */
export const payMethods: Partial<Record<number, PayMethod>> = {
  1: { name: '利润共享', label: '设置共享利润比例', field: 'shareRadio', before: '', after: '%' },
  2: { name: '一口价', label: '设置一口价', field: 'fixedPrice', before: '￥', after: '元' },
  3: { name: '一口价+就高计薪', label: '设置一口价/就高', field: 'fixedPrice', before: '￥', after: '元' },
  4: { name: '时薪', label: '设置时薪', field: 'hourPrice', before: '￥', after: '/工时' },
  5: { name: '时薪+就高计薪', label: '设置时薪/就高', field: 'hourPrice', before: '￥', after: '/工时' },
}

export interface PayText {
  text: string
  color?: TextColor
  /** The member doesn't know of this yet. */
  isChanged?: boolean
}

const unset: PayText = { text: '计薪未设置', color: 'red' }

/** How far somebody's pay has come, or how it is reckoned: this much the whole team may know. */
export function payStateOf({ identity }: TeamGroup, { shareStatus, calcType }: TeamMember): PayText {
  const isWorker = identity === 3
  if (shareStatus === 1 && !isWorker) return { text: '计薪待确认', color: 'orange' }
  const method = payMethods[calcType]
  return shareStatus && method ? { text: method.name } : unset
}

/** What somebody gets, for those who set it. */
export function payAmountOf(member: TeamMember): PayText {
  if (!member.shareStatus) return unset
  const sharesByHour = member.calcType === 1 && member.type === 3
  if (sharesByHour) return { text: '已设置' }
  return member.opType
    ? { text: amountText(member), color: 'orange', isChanged: true }
    : { text: amountText(member) }
}

function amountText(terms: PayTerms) {
  const { shareRadio = 0, fixedPrice, hourPrice } = terms
  switch (payMethods[terms.calcType]?.field) {
    case 'shareRadio':
      return `${shareRadio}%`
    case 'fixedPrice':
      return `${formatMoney({ value: fixedPrice })}元`
    case 'hourPrice':
      return `￥${formatMoney({ value: hourPrice })}/工时`
    default:
      return ''
  }
}
