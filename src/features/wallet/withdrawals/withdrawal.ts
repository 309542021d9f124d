import type { StateText } from '@/components/stateKinds'
import type { StepItem } from '@/components/steps'
import { formatMoney } from '@/core/money'
import type { BankCard } from '@/features/personal-file/records'
import type { WithdrawalReceipt, WithdrawalRecord } from '../records'

/** An amount as the keypad writes it; what is less than a cent is cut. */
export const plainAmount = (value: number) => formatMoney({ value }).replaceAll(',', '')

/** Nobody can withdraw more than there is. */
export const capAmount = (typed: string, most: number) => (Number(typed) > most ? plainAmount(most) : typed)

export const yuan = (value: number | string) => `￥ ${formatMoney({ value })}`

export const maskedNumber = ({ creditCardNumbers }: Pick<BankCard, 'creditCardNumbers'>) =>
  `****${creditCardNumbers.slice(-4)}`

/** The card that was chosen last, as it is now; else the default one. */
export const cardToUse = (cards: BankCard[], last?: BankCard) =>
  cards.find(({ id }) => id === last?.id) ?? cards.find(({ defaultBank }) => defaultBank === 1) ?? cards[0]

type State = WithdrawalRecord['approverStatus']

export const withdrawalStates: (StateText & { code: State })[] = [
  { code: 3, text: '待审核', kind: 'waiting' },
  { code: 1, text: '通过', kind: 'waiting' },
  { code: 2, text: '拒绝', kind: 'refused' },
  { code: 4, text: '已结算', kind: 'running' },
]

export const stateOf = (state: State): StateText =>
  withdrawalStates.find(({ code }) => code === state) ?? { text: '其他', kind: 'done' }

const lastReached: Partial<Record<State, number>> = { 1: 1, 2: 2, 4: 2 }

/** How far a withdrawal has come. */
export function progressOf({
  approverStatus,
  remark = '',
}: Pick<WithdrawalReceipt, 'approverStatus' | 'remark'>) {
  const active = lastReached[approverStatus] ?? 0
  const steps: (StepItem & { text: string })[] = [
    { planName: '发起提现', text: '预计3个工作日到账', schedule: active ? '100%' : '50%' },
    { planName: '处理中', text: '发放需要审核' },
    approverStatus === 2
      ? { planName: '已拒绝', text: remark, color: 'red' }
      : { planName: '到账成功', text: '' },
  ]
  return { active, steps }
}
