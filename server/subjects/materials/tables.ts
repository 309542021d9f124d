/*
 * Sets up the tables for materials and their files, with a function for each that makes the
 * default fields, and merges both into the Store type.
 */
import type { Material, MaterialFile } from '@/features/materials/records'
import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'

export const tables = () => ({
  materials: new RecordTable<Required<Material>>('id', () => ({
    materialCode: '',
    materialName: '',
    materialType: '',
    materialSpec: '',
    materialBrand: '',
    materialDesc: '',
    refPrice: '',
    coverUrl_T: '',
    corpName: '',
  })),
  materialFiles: new RecordTable<StoredFile>('id', () => ({
    materialId: '',
    fileName: '',
    fileType: '',
    filePath: '',
    createTime: timeText(),
  })),
})

/**
 * The types are derived from tables(), so a table added there shows up on Store without a change
 * here.
 */
declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

/**
 * materialId ties a file to its material; the detail call lists files by it.
 */
interface StoredFile extends MaterialFile {
  id: string
  materialId: string
}
