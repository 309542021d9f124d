import { RecordTable } from '../../../core/recordTable'

export const tables = () => ({
  epoxySales: new RecordTable<EpoxySale>('id', () => ({
    shipyardName: '',
    brandName: '',
    month: '',
    litres: 0,
  })),
})

declare module '../../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

/** What a shipyard has bought of a brand in a month. */
interface EpoxySale {
  id: string
  shipyardName: string
  brandName: string
  /** As "2026-05". */
  month: string
  litres: number
}
