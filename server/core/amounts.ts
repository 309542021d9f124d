import { Refusal } from './refusal'

const isAmount = /(money|amount|price|costs?|pricesum)$/i

/** Refuses amounts that are endless or below zero, however deep they stand in what was sent. Prices may be texts: "420元/桶". */
export function checkAmounts(fields: object) {
  for (const [key, value] of Object.entries(fields)) {
    if (value instanceof File) continue
    if (value && typeof value === 'object') checkAmounts(value as object)
    else if (isAmount.test(key) && (Number(value) < 0 || Number(value) === Infinity))
      throw new Refusal('金额不正确')
  }
}
