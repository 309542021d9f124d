import type { EpoxyContactEntry } from '@/features/epoxy-projects/records'
import type { EpoxyPlan, EpoxyPlanPersonItem } from '../records'

/** A worker of an order that is being changed; without an id until the order is saved. */
export type OrderWorker = Omit<EpoxyPlanPersonItem, 'id'> & { id?: string }

export interface OrderForm {
  id: string
  prjId: string
  /** A code of dictionary "HY018". */
  equipment: number | ''
  equipmentCount: number | null
  brandCode: string
  materiaId: string
  estimatedAnnual: number | null
  planStartTime: string
  planEndTime: string
  worksArea: string
  worksAreaSite: string
  /** Stays as the server has it. */
  relationName: string
  contactsCustomerList: EpoxyContactEntry[]
  /** The workers who wait until the order is saved. */
  picked: OrderWorker[]
  /** The users who leave the order when it is saved. */
  removed: string[]
}

export const emptyOrder = (id: string, prjId: string): OrderForm => ({
  id,
  prjId,
  equipment: '',
  equipmentCount: null,
  brandCode: '',
  materiaId: '',
  estimatedAnnual: null,
  planStartTime: '',
  planEndTime: '',
  worksArea: '',
  worksAreaSite: '',
  relationName: '',
  contactsCustomerList: [],
  picked: [],
  removed: [],
})

/** What the form shows of an order. A number of 0 was never filled in. */
export const toForm = (plan: EpoxyPlan): Partial<OrderForm> => ({
  id: plan.id,
  prjId: plan.prjId,
  equipment: Number(plan.equipment) || '',
  equipmentCount: plan.equipmentCount || null,
  brandCode: plan.brandCode,
  materiaId: plan.materiaId,
  estimatedAnnual: plan.estimatedAnnual || null,
  planStartTime: plan.planStartTime?.slice(0, 10),
  planEndTime: plan.planEndTime?.slice(0, 10),
  worksArea: plan.worksArea,
  worksAreaSite: plan.worksAreaSite,
  relationName: plan.relationName,
  contactsCustomerList: plan.contactsCustomerList,
})
