import type { ProjectCostDetail } from '../records'

/** What the labour is going to cost by its lines, without the noise of binary numbers. */
export function labourSum(lines: ProjectCostDetail[], contractMoney?: number | null) {
  const sum = lines.reduce((total, { moneyType, costMoney }) => {
    const amount = Number(costMoney ?? 0)
    return total + (moneyType === 1 ? (contractMoney ?? 0) * (amount / 100) : amount)
  }, 0)
  return Number(sum.toPrecision(14))
}
