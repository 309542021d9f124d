import { askText } from '@/core/askText'
import { $http } from '@/core/http'
import { $t } from '@/core/texts'
import { useAction } from '@/core/useAction'
import { showToast } from '@/phone/notices'

/** Keeps the plan of a project as a template, for which the user gives a name. */
export function useTemplateSaving(prjInfoId: string) {
  const saving = useAction((planTemplateName: string) =>
    $http.post({ method: 'api/ConstructionPlan/AddPlanTemplate', data: { prjInfoId, planTemplateName } }),
  )

  return () =>
    askText({ title: $t('stsyem.message'), placeholder: $t('setup.temName') }, async (name) => {
      await saving.run(name)
      showToast($t('stsyem.success'))
    })
}
