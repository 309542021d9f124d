/*
 * Creates the tables for epoxy projects, their orders and the people assigned to them.
 */
import type { EpoxyPlan, EpoxyPlanPerson, EpoxyPrjInfo } from '@/features/epoxy/records'
import { Table } from '../../core/table'

export const tables = () => ({
  epoxyProjects: new Table<EpoxyPrjInfo>('id', 10_000),
  epoxyPlans: new Table<EpoxyPlan>(),
  epoxyPlanPersons: new Table<EpoxyPlanPerson>(),
})
