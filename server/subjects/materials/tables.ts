import type { Material } from '@/features/materials/records'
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
})
