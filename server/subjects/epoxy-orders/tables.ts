import type { EpoxyPlan, EpoxyPlanPerson } from '@/features/epoxy-orders/records'
import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'

export const tables = () => ({
  epoxyPlans: new RecordTable<EpoxyPlan>('id', () => ({
    prjId: '',
    planCode: '',
    equipment: '',
    equipmentCount: 1,
    planStatus: '1',
  })),
  epoxyPlanPersons: new RecordTable<EpoxyPlanPerson>('id', () => ({
    planId: '',
    userId: '',
    status: '0',
    clockInStatus: 0,
    isMain: false,
    createTime: timeText(),
  })),
})
