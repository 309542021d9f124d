import { computed, reactive, useTemplateRef } from 'vue'
import { onShow, usePageQuery } from '@/phone/pages'
import { provideProjectHost } from './projectHost'
import type { ProjectNotice, ProjectTab } from './projectHost'
import { useProjectRights } from './useProjectRights'

/**
 * Makes a page the host of a project's tabs. The page shows one of them, with `ref="tab"`, and exposes the methods that it gets
 * here for the pages above.
 */
export function useProjectTabs<Tab extends { value: string }>(
  tabs: Tab[],
  kind: 'project' | 'epoxy' = 'project',
) {
  const { prId = '', tap } = usePageQuery()
  const rights = useProjectRights(prId, kind)
  provideProjectHost({ prId: () => prId, authority: () => (rights.manages ? '1' : '0') })

  const find = (wanted?: string) => tabs.find(({ value }) => value === wanted) ?? tabs[0]!
  const detail = reactive<ProjectNotice['data']>({ tabValue: find(tap).value })
  const shown = computed(() => find(detail.tabValue))
  const tab = useTemplateRef<ProjectTab>('tab')

  const updatedShow = (type: ProjectNotice['type']) => tab.value?.updatedShow?.({ type, data: detail })
  const updateVm = () => updatedShow('2')

  // A tab that has just been made is loading already.
  let isNew = true
  onShow(() => {
    if (!isNew) updatedShow('0')
    isNew = false
  })

  function changeTab({ value }: { value: string }) {
    if (value === detail.tabValue) updatedShow('3')
    detail.tabValue = value
  }

  return { shown, changeTab, exposed: { updatedShow, updateVm } }
}
