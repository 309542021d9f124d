type Amount = number | string | null | undefined

/** Money with thousands separators; further decimals are cut, not rounded. */
export function formatMoney({ value, fixed = 2 }: { value: Amount; fixed?: number }): string {
  if (!value) return '0.00'
  const parts = groupDigits(decimalText(value)).split('.')
  const fraction = parts.length === 2 ? parts[1]! : ''
  return `${parts[0]}.${fraction.slice(0, fixed).padEnd(fixed, '0')}`
}

/** 1234567.5 as 1,234,567.5 */
export function groupDigits(number: string): string {
  const [whole = '', ...fraction] = number.split('.')
  return [whole.replace(/\B(?=(\d{3})+$)/g, ','), ...fraction].join('.')
}

/**
 * A sum such as 1.15 + 2.30 is 3.4499999999999997 in binary: cut as it is, it would lose a cent.
 * Money has far fewer than six decimals and a number holds fifteen digits, so what lies beyond is noise.
 */
function decimalText(value: number | string): string {
  if (typeof value === 'string') return value.trim()
  return Math.abs(value) < 1e15 ? Number(value.toFixed(6)).toPrecision(15) : value.toFixed(0)
}

/** Adds up in whole cents, so that no binary noise is left. */
export const sumMoney = (amounts: Amount[]) =>
  amounts.reduce<number>((cents, amount) => cents + Math.round(Number(amount || 0) * 100), 0) / 100

const numerals = '零壹贰叁肆伍陆柒捌玖'
const placeUnits = ['仟', '佰', '拾', '']
const groupUnits = ['元', '万', '亿']

/** An amount in capital numerals, as on a cheque: 10050 is 壹万零伍拾元整. Writes the lowest twelve digits. */
export function digitUppercase({ value }: { value: Amount }): string {
  if (value === null || value === undefined) return ''
  if (!(Number(value) > 0)) return '零元整'

  const [whole = '', fraction = ''] = decimalText(value).split('.')
  let text =
    ['角', '分'].map((unit, i) => capital(fraction[i] ?? '0', unit).replace(/零./, '')).join('') || '整'

  let digits = whole.replace(/^0+/, '')
  for (const groupUnit of groupUnits) {
    if (!digits) break
    const group = digits.slice(-4)
    const units = placeUnits.slice(-group.length)
    const capitals = units.map((unit, i) => capital(group[i]!, unit)).join('')
    text = (capitals.replace(/(零.)*零$/, '') || '零') + groupUnit + text
    digits = digits.slice(0, -4)
  }

  return text
    .replace(/(零.)*零元/, '元')
    .replace(/(零.)+/g, '零')
    .replace(/^整$/, '零元整')
}

const capital = (digit: string, unit: string) => numerals[Number(digit)] + unit
