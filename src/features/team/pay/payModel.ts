import type { PayTerms } from '../records'

/** What a worker is paid by, as `calcType` where it is not the higher of that and a share of the profit. */
export type PayMethod = 1 | 2 | 4
export const payMethodOptions: { text: string; value: PayMethod }[] = [
  { text: '利润共享', value: 1 },
  { text: '时薪', value: 4 },
  { text: '一口价', value: 2 },
]

export type Price = 'clockUnitPrice' | 'clockCost' | 'fixedPrice' | 'hourPrice'

/** The pay of a worker while it is edited. */
interface PayModel extends Record<Price, number | null> {
  method: PayMethod
  takesHigher: boolean
}

export const prices: Record<Price, { label: string; unit: string }> = {
  clockUnitPrice: { label: '工时单价', unit: '元/工时' },
  clockCost: { label: '工时成本单价', unit: '元/工时' },
  fixedPrice: { label: '一口价', unit: '元' },
  hourPrice: { label: '时薪', unit: '元/工时' },
}

export const noPrices = (): Record<Price, number | null> => ({
  clockUnitPrice: null,
  clockCost: null,
  fixedPrice: null,
  hourPrice: null,
})

export const emptyModel = (method: PayMethod = 1): PayModel => ({
  method,
  takesHigher: false,
  ...noPrices(),
})

const ownPrices: Record<PayMethod, Price[]> = { 1: [], 2: ['fixedPrice'], 4: ['hourPrice'] }

/** The prices that a way of paying needs. */
export const pricesOf = ({ method, takesHigher }: PayModel): Price[] => [
  ...(method === 1 || takesHigher ? (['clockUnitPrice', 'clockCost'] as const) : []),
  ...ownPrices[method],
]

/** A worker's way of paying by the server's code, and whether it is the higher of that and a share of the profit. */
export function readCalcType(calcType?: number) {
  const takesHigher = calcType === 3 || calcType === 5
  const option = payMethodOptions.find(({ value }) => value + Number(takesHigher) === calcType)
  return { method: option?.value, takesHigher }
}

export function toModel(terms: PayTerms): PayModel {
  const { method, takesHigher } = readCalcType(terms.calcType)
  const model = { ...emptyModel(method), takesHigher }
  if (!method) return model
  for (const price of pricesOf(model)) model[price] = terms[price] ?? null
  return model
}

export const toTerms = (model: PayModel) => ({
  calcType: model.method + Number(model.takesHigher),
  ...Object.fromEntries(pricesOf(model).map((price) => [price, model[price]])),
})

/** Names the last price that is missing. */
export function findMissing(model: PayModel) {
  const missing = pricesOf(model).findLast((price) => model[price] === null)
  return missing && `请填写${prices[missing].label}`
}
