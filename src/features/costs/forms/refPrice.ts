/** The number in a reference price such as "1,200元/吨"; null where the text before "元" is none. */
export function readRefPrice(refPrice = ''): number | null {
  const end = refPrice.lastIndexOf('元')
  if (end < 0) return 0
  const price = refPrice.slice(0, end).replace(/[,，\s]/g, '')
  return price && !Number.isNaN(Number(price)) ? Number(price) : null
}
