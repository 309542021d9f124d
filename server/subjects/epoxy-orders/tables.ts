/*
 * Lays out the three tables behind epoxy orders: the orders, the people in them and their clock
 * logs. Each table is keyed by 'id' and gets a function that supplies starting values, so a time
 * among them is taken when that function runs. People point to their order by planId. The Store
 * interface takes its fields from the return type of tables, so a table added there is typed on
 * the store too.
 */
import type {
  EpoxyClockLog,
  EpoxyPlan,
  EpoxyPlanPerson,
  EpoxyWorkOrder,
} from '@/features/epoxy-orders/records'
import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'

/**
 * A new order starts at planStatus '1' and a new part at status '0'. acceptWithMain moves an order
 * on from '1' alone, once the main part has status '1', so other defaults would cut that path off.
 */
export const tables = () => ({
  epoxyPlans: new RecordTable<StoredEpoxyPlan>('id', () => ({
    prjId: '',
    prjCode: '',
    planCode: '',
    equipment: '',
    equipmentCount: 1,
    brandCode: '',
    materiaId: '',
    estimatedAnnual: 0,
    planStartTime: '',
    planEndTime: '',
    worksArea: '',
    worksAreaSite: '',
    relationName: '',
    contactsCustomerList: [],
    planStatus: '1',
    remark: '',
    createBy: '',
    createTime: timeText(),
    finishTime: '',
    isDraft: false,
    beginExamineStatus: 1,
    buildStatus: 0,
    hardnessStatus: 0,
    reportStatus: 0,
  })),
  epoxyPlanPersons: new RecordTable<EpoxyPlanPerson>('id', () => ({
    planId: '',
    userId: '',
    status: '0',
    clockInStatus: 0,
    isMain: false,
    createTime: timeText(),
  })),
  epoxyClockLogs: new RecordTable<StoredClockLog>('id', () => ({
    planPersonId: '',
    operateType: 1,
    planStatus: '',
    operateTime: timeText(),
    gps: '',
    latitude: '',
    longitude: '',
  })),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

export interface StoredEpoxyPlan
  extends
    EpoxyPlan,
    Pick<EpoxyWorkOrder, 'beginExamineStatus' | 'buildStatus' | 'hardnessStatus' | 'reportStatus'> {
  /** Who gave the order out. */
  createBy: string
  /** When it passed the inspection. */
  finishTime: string
  /** Not saved yet: its form alone knows it. */
  isDraft: boolean
}

export interface StoredClockLog extends EpoxyClockLog {
  id: string
  planPersonId: string
  /** Empty where the phone had no position. */
  latitude: string
  longitude: string
}
