/*
 * Builds the sentence about somebody's pay as a list of fragments, which read as one sentence when
 * joined in order. `payText` first has the stored code split into a method and a higher-of flag.
 * It then picks a worker's profit sharing with its hourly prices, another role's share in per
 * cent, or a fixed or hourly price.
 */
import { formatMoney } from '@/core/money'
import type { PersonPayEntry } from '../records'
import { readCalcType } from './payModel'

/** A piece of a sentence; the important ones stand out. */
interface Fragment {
  text: string
  isStrong?: boolean
}

const plain = (text: string): Fragment => ({ text })
const strong = (text: string): Fragment => ({ text, isStrong: true })
const yuan = (value?: number) => `￥${formatMoney({ value })} 元`

/** Tells people how they are paid in a role; nothing as long as no pay is set. */
export function payText(entry: PersonPayEntry, role: string): Fragment[] {
  const { identity, shareRadio = 0, clockUnitPrice, clockCost, hourPrice, fixedPrice } = entry
  const { method, takesHigher } = readCalcType(entry.calcType)
  if (!method) return []
  // Workers share by the hours they clock and so read two prices; the other roles fall through to
  // the percentage below.
  if (method === 1 && Number(identity) === 3)
    return [
      plain('您作为本项目的'),
      strong(role),
      plain('参与本项目，采用'),
      strong('利润共享'),
      plain('方式结算项目报酬，'),
      plain('利润共享结算涉及的工时单价为'),
      strong(`${yuan(clockUnitPrice)}/工时，`),
      plain('您所耗用的项目工时按照'),
      strong(`${yuan(clockCost)}/工时`),
      plain('核算为项目成本参与利润共享计算'),
    ]
  if (method === 1)
    return [
      plain('您作为本项目的'),
      strong(`${role}，`),
      plain('采用'),
      strong('利润共享'),
      plain('方式结算项目报酬，'),
      plain('共享比例为'),
      strong(`${shareRadio}%`),
    ]

  // Methods 2 and 4 are all that is left here. Code 5 with 65 an hour is method 4 with
  // `takesHigher`, so "￥65.00 元/工时" is followed by the clause about the higher pay.
  const isFixed = method === 2
  const price = isFixed ? yuan(fixedPrice) : `${yuan(hourPrice)}/工时`
  return [
    plain('您作为本项目的'),
    strong(`${role}，`),
    plain('参与本项目，采用'),
    strong(isFixed ? '一口价' : '时薪'),
    plain('方式结算项目报酬，'),
    plain(isFixed ? '项目报酬为' : '时薪单价为'),
    ...(takesHigher
      ? [strong(`${price}，`), plain('同时您选择了与利润共享计薪'), strong('就高'), plain('发放的模式')]
      : [strong(price)]),
  ]
}
