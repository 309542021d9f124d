/** Money and hours have two decimals, which sums and products of floats blur: 80.1 × 4.25 falls just short of 340.425. */
export const toHundredth = (amount: number) => Math.round(Number((amount * 100).toFixed(6))) / 100

export const total = (amounts: number[]) => toHundredth(amounts.reduce((sum, amount) => sum + amount, 0))
