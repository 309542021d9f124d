/** Money and hours have two decimals, which sums of floats blur. */
export const toHundredth = (amount: number) => Math.round(amount * 100) / 100

export const total = (amounts: number[]) => toHundredth(amounts.reduce((sum, amount) => sum + amount, 0))
