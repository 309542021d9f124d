/** How exact a date is: 2026-03-05, 2026-03-05 08:30, 2026-03 or 08:30. */
export type Precision = 'day' | 'minute' | 'month' | 'time'

const lengths = { day: 3, minute: 5, month: 2, time: 2 }

/** The numbers of a date text, whatever stands between them: ["2026", "03", "05"]. None when it is no such date. */
export function dateParts(text: string | null | undefined, precision: Precision): string[] {
  const numbers = (text?.match(/\d+/g) ?? []).map((part) => part.padStart(2, '0'))
  const isDated = (numbers[0]?.length ?? 0) === 4
  const parts = precision === 'time' && isDated ? numbers.slice(3) : numbers
  return parts.length < lengths[precision] ? [] : parts.slice(0, lengths[precision])
}

export function joinDate(parts: string[], precision: Precision): string {
  if (precision === 'time') return parts.join(':')
  return [parts.slice(0, 3).join('-'), parts.slice(3).join(':')].filter(Boolean).join(' ')
}
