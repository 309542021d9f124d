/** The price of a material times its quantity, to the cent. */
export const materialSum = (price?: number | null, quantity?: number | null) =>
  Number(((price ?? 0) * (quantity ?? 0)).toFixed(2))
