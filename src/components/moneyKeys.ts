/** The amount after a key of the keypad: a digit, "." or "delete". */
export function pressKey(amount: string, key: string): string {
  if (key === 'delete') return amount.slice(0, -1)
  if (!amount && (key === '0' || key === '.')) return '0.'
  if (key === '.') return amount.includes('.') ? amount : `${amount}.`

  const isFull = /\.\d\d/.test(amount) || amount === '0'
  return isFull ? amount : amount + key
}
