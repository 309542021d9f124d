import { reactive } from 'vue'
import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import { $t } from '@/core/texts'
import { useAction } from '@/core/useAction'
import { usePagedList } from '@/core/usePagedList'
import { useProjectRights } from '@/core/useProjectRights'
import { showToast } from '@/phone/notices'
import { back } from '@/phone/pages'
import type { PlanTemplate, TemplatePlan } from '../records'
import { useChoice } from '../useChoice'
import { templatePlan } from './templatePlan'

export interface ReadTemplate extends PlanTemplate {
  plan: TemplatePlan
}

export const taskNames = ({ plan }: ReadTemplate) => plan.PlanList.map(({ PlanName }) => PlanName)

/** Templates of plans, the user's own first, of which one can be taken over into a project. */
export function usePlanTemplates(prId: string | undefined) {
  const query = reactive({ templateType: 0, searchValue: '' })
  const list = usePagedList(async (pageNo) => {
    if (!prId) return { rows: [], more: false }
    const { data } = await $http.post<PageResult<PlanTemplate>>({
      method: 'api/ConstructionPlan/GetplanTemplateList',
      data: { ...query, pageNo, pageSize: 10, prjInfoId: prId },
    })
    const rows = data.items.map((template): ReadTemplate => ({ ...template, plan: templatePlan(template) }))
    return { rows, more: data.hasNextPages }
  })

  function ask(change: Partial<typeof query>) {
    Object.assign(query, change)
    void list.restart()
  }

  const choice = useChoice(list)
  const applying = useAction(async () => {
    await $http.post({
      method: 'api/ConstructionPlan/updateplanTemplate',
      data: { prjInfoId: prId, planTemplateId: choice.row!.id, templateType: query.templateType },
    })
    showToast($t('stsyem.success'))
    await back()
  })

  return { query, list, ask, choice, applying, rights: useProjectRights(prId, 'plans') }
}
