/** How much epoxy a shipyard has used, or a brand has supplied. */
export interface DosageRow {
  /** That of the brand in a list of brands. */
  shipyardName: string
  /** In litres. */
  expectAmount: number
  /** Its share of all, in per cent. */
  proportion: number
  /** The litres of all rows of the list, those of later pages included. */
  expectAmountCount: number
}

export interface DosageQuery {
  userId: string
  /** Months such as "2026-5" or "2026-05"; the server counts from the first to the last one. */
  starDate?: string
  endDate?: string
  /** Only the brands of this shipyard, or the shipyards that use this brand. */
  searchValue?: string
}
