import { shallowRef } from 'vue'
import { refreshPage, usePage } from '@/phone/pages'
import { provideProjectHost } from './projectHost'
import { useProjectRights } from './useProjectRights'

/** Makes a page the host of a project's tabs, of which it shows one. */
export function useProjectTabs<Tab extends { value: string }>(
  tabs: Tab[],
  kind: 'project' | 'epoxy' = 'project',
) {
  const page = usePage()
  const { prId = '', tap } = page.query
  const rights = useProjectRights(prId, kind)
  provideProjectHost({ prId: () => prId, authority: () => (rights.manages ? '1' : '0') })

  const find = (wanted?: string) => tabs.find(({ value }) => value === wanted) ?? tabs[0]!
  const shown = shallowRef(find(tap))

  /** A tap on the tab that is shown loads it anew. */
  function changeTab({ value }: { value: string }) {
    if (value === shown.value.value) void refreshPage(page)
    shown.value = find(value)
  }

  return { shown, changeTab }
}
