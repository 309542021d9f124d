import { readJson } from '@/core/readJson'
import type { PlanTemplate, TemplatePlan } from '../records'

/** The plan that a template holds; one that can't be read has no tasks. */
export function templatePlan({ templateValue }: Pick<PlanTemplate, 'templateValue'>): TemplatePlan {
  const plan = readJson<Partial<TemplatePlan>>(templateValue)
  return { PrjInfoId: plan?.PrjInfoId ?? '', PlanList: plan?.PlanList ?? [] }
}
