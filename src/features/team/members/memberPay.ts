/*
 * Carries a member's roles and pay from stored fields into an editable model and back. `toPay`
 * splits the roles and turns absent rates into null, `findGap` looks for nulls among what the
 * chosen roles need, and `toFields` joins the roles again and folds `method` and `takesHigher`
 * into one code. Null means not filled in and 0 is a real amount, so testing these values for
 * truthiness would reject a rate of 0.
 */
import { readCalcType } from '../pay/payModel'
import type { PayMethod, Price } from '../pay/payModel'
import type { PersonRates, PrjManager } from '../records'

type Amount = number | null

interface MemberPay extends Record<Price, Amount> {
  identities: string[]
  workMangeRate: Amount
  prjSupervisorRate: Amount
  method?: PayMethod
  takesHigher: boolean
}

interface PriceField {
  field: Price
  title: string
  label: string
  unit: string
  missing: string
}

/** What each way of paying needs, and what a form says without it. */
export const pricesOf: Record<number, PriceField[]> = {
  1: [
    {
      field: 'clockUnitPrice',
      title: '工时单价(元)',
      label: '工时单价',
      unit: '元/工时',
      missing: '请填写工时工资单价',
    },
    {
      field: 'clockCost',
      title: '工时成本(元)',
      label: '工时成本',
      unit: '元/工时',
      missing: '请填写工时工资成本',
    },
  ],
  2: [{ field: 'fixedPrice', title: '一口价(元)', label: '一口价', unit: '元', missing: '请填写一口价单价' }],
  4: [{ field: 'hourPrice', title: '时薪', label: '时薪', unit: '元', missing: '请填写时薪单价' }],
}

/**
 * An empty `identityId` needs its own case: splitting "" would give [""], one role without a code,
 * and `findGap` would no longer see that none is chosen.
 */
export function toPay({ identityId }: Pick<PrjManager, 'identityId'>, rates: PersonRates): MemberPay {
  const { constructionManageRate, prjSupervisorRate, calcMoneyType } = rates
  return {
    identities: identityId ? identityId.split('|') : [],
    workMangeRate: constructionManageRate ?? null,
    prjSupervisorRate: prjSupervisorRate ?? null,
    ...readCalcType(calcMoneyType),
    clockUnitPrice: rates.clockUnitPrice ?? null,
    clockCost: rates.clockCost ?? null,
    fixedPrice: rates.fixedPrice ?? null,
    hourPrice: rates.hourPrice ?? null,
  }
}

/** Names what is missing; of several the last. */
export function findGap(pay: MemberPay) {
  // Without a method the lookup uses 0, which has no entry in `pricesOf`, so a worker whose way of
  // paying is unset has no price missing.
  const { identities, method = 0, workMangeRate } = pay
  if (!identities.length) return '至少选择一个权限'
  const prices = identities.includes('3') ? (pricesOf[method] ?? []) : []
  const gap = prices.findLast(({ field }) => pay[field] === null)
  if (gap) return gap.missing
  if (identities.includes('2') && workMangeRate === null) return '请填写施工管理共享比例'
}

/** The server reads the roles in this order. */
const roles = [
  ['1', '项目管理'],
  ['4', '项目监理'],
  ['2', '施工管理'],
  ['3', '施工人员'],
] as const

/**
 * The amounts go out as they stand, those of ways of paying that aren't chosen included.
 */
export function toFields({ identities, method, takesHigher, ...values }: MemberPay) {
  const taken = roles.filter(([code]) => identities.includes(code))
  // Adding one is right for 2 and 4 alone, which become 3 and 5. Profit sharing plus one would be
  // 2, the code of a fixed price.
  const isHigher = takesHigher && (method === 2 || method === 4)
  const workersType = method ? method + Number(isHigher) : ''
  return {
    ...values,
    calcMoneyType: identities.includes('3') ? workersType : 1,
    identityId: taken.map(([code]) => code).join('|'),
    identity: taken.map(([, name]) => name).join('|'),
  }
}
