import type { PlanTemplate, TemplatePlan } from '../records'

/** The plan that a template holds; one that can't be read has no tasks. */
export function templatePlan({ templateValue }: Pick<PlanTemplate, 'templateValue'>): TemplatePlan {
  let plan: Partial<TemplatePlan> | null = null
  try {
    plan = JSON.parse(templateValue || 'null')
  } catch {
    // The other templates still show.
  }
  return { PrjInfoId: plan?.PrjInfoId ?? '', PlanList: plan?.PlanList ?? [] }
}
