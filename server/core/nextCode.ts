/** The next code of its kind on a day: "XM2026122301", "XM2026122302", … */
export const nextCode = (kind: string, time: string, codes: string[]) =>
  nextAfter(kind + time.slice(0, 10).replaceAll('-', ''), codes)

/** The next code that begins so. `codes` are those given out so far, in their order. */
export function nextAfter(start: string, codes: string[]) {
  const last = codes.filter((code) => code.startsWith(start)).at(-1)
  return start + String(Number(last?.slice(start.length) ?? 0) + 1).padStart(2, '0')
}
