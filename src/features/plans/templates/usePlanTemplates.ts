/*
 * Pages through the plan templates for a project and has the server take the chosen one over into
 * it. Each row gets its parsed plan while loading, so that `taskNames` can read it without parsing
 * again.
 */
import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import { $t } from '@/core/texts'
import { useAction } from '@/core/useAction'
import { useProjectRights } from '@/core/useProjectRights'
import { showToast } from '@/phone/notices'
import { back } from '@/phone/pages'
import type { PlanTemplate, TemplatePlan } from '../records'
import { templatePlan } from './templatePlan'
import { useTemplates } from './useTemplates'

export interface ReadTemplate extends PlanTemplate {
  plan: TemplatePlan
}

export const taskNames = ({ plan }: ReadTemplate) => plan.PlanList.map(({ PlanName }) => PlanName)

/** Templates of plans, of which one can be taken over into a project. */
export function usePlanTemplates(prId: string | undefined) {
  const templates = useTemplates(async (query) => {
    // Without a project an empty last page is the answer, and no request is sent.
    if (!prId) return { rows: [], more: false }
    const { data } = await $http.post<PageResult<PlanTemplate>>({
      method: 'api/ConstructionPlan/GetplanTemplateList',
      data: { ...query, prjInfoId: prId },
    })
    // The parsed plan becomes part of the row, and so of the JSON by which `useTemplates` finds
    // the chosen row again.
    const rows = data.items.map((template): ReadTemplate => ({ ...template, plan: templatePlan(template) }))
    return { rows, more: data.hasNextPages }
  })

  // Run it only while a template is chosen: without one, reading `id` throws before the request.
  // The toast and the way back wait for the reply, so a rejected request skips both.
  const applying = useAction(async () => {
    await $http.post({
      method: 'api/ConstructionPlan/updateplanTemplate',
      data: { prjInfoId: prId, planTemplateId: templates.chosen!.id, templateType: templates.kind },
    })
    showToast($t('stsyem.success'))
    await back()
  })

  return { templates, applying, rights: useProjectRights(prId, 'plans') }
}
