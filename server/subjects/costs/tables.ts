import type { LabourCost, MaterialCost, OtherCost } from '@/features/costs/records'
import { RecordTable } from '../../core/recordTable'

export const tables = () => ({
  labourCosts: new RecordTable<Required<LabourCost>>('id', () => ({
    prjInfoId: '',
    costType: 2,
    costName: '',
    money: 0,
    remark: '',
  })),
  materialCosts: new RecordTable<MaterialCost>('id', () => ({
    prjInfoId: '',
    costType: 2,
    materialType: 1,
    materialName: '',
    materialSpec: '',
    materialPrice: 0,
    estimatedDosage: 0,
    measuringUnit: '',
    materialPriceSum: 0,
  })),
  otherCosts: new RecordTable<Required<OtherCost>>('id', () => ({
    prjInfoId: '',
    costType: 2,
    costName: '',
    money: 0,
    costTime: '',
    remark: '',
  })),
})
