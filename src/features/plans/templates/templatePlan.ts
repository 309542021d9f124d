import type { PlanTemplate, TemplatePlan } from '../records'

/** The plan that a template holds; one that can't be read has no tasks. */
export function templatePlan({ templateValue }: Pick<PlanTemplate, 'templateValue'>): TemplatePlan {
  const nothing = { PrjInfoId: '', PlanList: [] }
  try {
    return (JSON.parse(templateValue || 'null') as TemplatePlan | null) ?? nothing
  } catch {
    return nothing
  }
}
