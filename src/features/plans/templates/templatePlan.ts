import { readJson } from '@/core/readJson'
import { received } from '@/core/received'
import type { PlanTemplate, TemplatePlan } from '../records'

/** The plan that a template holds; one that can't be read has no tasks. */
export function templatePlan({ templateValue }: Pick<PlanTemplate, 'templateValue'>): TemplatePlan {
  const plan = received(readJson<Partial<TemplatePlan>>(templateValue))
  return { PrjInfoId: plan?.PrjInfoId ?? '', PlanList: plan?.PlanList ?? [] }
}
