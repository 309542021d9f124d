type Operand = number | string
/** A number or the text of one; empty after a division by zero or less; null for a text without one value. */
export type Result = Operand | null

const precedence: Record<string, number> = { '+': 1, '-': 1, '*': 9, '/': 9, '%': 9 }
const isNumber = (token: string) => /\d/.test(token)

/** A number without an exponent: 1e-7 is 0.0000001. */
const digits = new Intl.NumberFormat('en', { useGrouping: false, maximumFractionDigits: 20 })
export const plainNumber = (value: Operand) => (typeof value === 'number' ? digits.format(value) : value)

const decimals = (value: Operand) => plainNumber(value).split('.')[1]?.length ?? 0
const withoutPoint = (value: Operand) => Number(plainNumber(value).replace('.', ''))

/** Brings both numbers to whole ones, which add up exactly. */
function inWhole(left: Operand, right: Operand, combine: (left: number, right: number) => number) {
  const places = Math.max(decimals(left), decimals(right))
  const scale = 10 ** places
  return { value: Math.round(combine(Number(left) * scale, Number(right) * scale)) / scale, places }
}

/** Works out arithmetic texts such as 12.5*4+(3-1)/2, without binary noise. */
export const express = {
  expressfind: (text: string): Result => express.cc(express.c2a(text)),

  /** The tokens with each operator behind its operands; null when the brackets don't match. */
  c2a(text: string): string[] | null {
    const whole = text.startsWith('-') ? `0${text}` : text
    if (!/^[\d()]/.test(whole) || !/[\d()]$/.test(whole)) return ['0.00']

    const output: string[] = []
    const operators: string[] = []
    for (const token of toTokens(whole)) {
      if (isNumber(token)) output.push(token)
      else if (token === '(') operators.push(token)
      else if (token === ')') {
        while (operators.length && operators.at(-1) !== '(') output.push(operators.pop()!)
        if (!operators.pop()) return null
      } else {
        while (precedence[operators.at(-1)!]! >= precedence[token]!) output.push(operators.pop()!)
        operators.push(token)
      }
    }
    return operators.includes('(') ? null : [...output, ...operators.toReversed()]
  },

  cc(postfix: string[] | null): Result {
    const values: Operand[] = []
    for (const token of postfix ?? []) {
      if (isNumber(token)) {
        values.push(token)
        continue
      }
      const [left, right] = values.splice(-2)
      if (left === undefined || right === undefined) return null
      values.push(calculate(token, left, right))
    }
    return values.length === 1 ? values[0]! : null
  },

  add: (left: Operand, right: Operand) => inWhole(left, right, (a, b) => a + b).value,

  sub(left: Operand, right: Operand) {
    const { value, places } = inWhole(left, right, (a, b) => a - b)
    return value.toFixed(places)
  },

  mul: (left: Operand, right: Operand) =>
    (withoutPoint(left) * withoutPoint(right)) / 10 ** (decimals(left) + decimals(right)),

  div: (left: Operand, right: Operand) =>
    Number(right) <= 0
      ? ''
      : (withoutPoint(left) / withoutPoint(right)) * 10 ** (decimals(right) - decimals(left)),
}

/** A minus sign where a number is due belongs to that number: 5+-2 is 3. */
const toTokens = (text: string) =>
  text.replace(/\s/g, '').match(/(?<=[-+*/%(])-\d+(?:\.\d+)?|\d+(?:\.\d+)?|[-+*/%()]/g) ?? []

function calculate(operator: string, left: Operand, right: Operand) {
  if (operator === '+') return express.add(left, right)
  if (operator === '-') return express.sub(left, right)
  if (operator === '*') return express.mul(left, right)
  if (operator === '/') return express.div(left, right)
  throw new Error(`Formulas don't know ${operator}`)
}
