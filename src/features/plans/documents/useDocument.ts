/*
 * Has the server make a document of a project and offers to open it. `make` hands the optional
 * preparation and the current address to the action, which sends the request after the
 * preparation; the action is given the head's refresh, and an address that differs from the
 * earlier one counts as done.
 */
import { computed, reactive } from 'vue'
import { $http } from '@/core/http'
import { $js } from '@/core/js'
import { $t } from '@/core/texts'
import { useAction } from '@/core/useAction'
import { useProjectRights } from '@/core/useProjectRights'
import { useServerRecord } from '@/core/useServerRecord'
import { ask } from '@/phone/notices'
import type { DocumentHead } from '../records'

/** A document that the server makes of a project. `address` is its field in the head. */
export function useDocument(prjId: string, address: 'reportUrl' | 'programmeUrl', method: string) {
  const head = useServerRecord<DocumentHead>('api/Equipment/ProJectInfo', { id: prjId })
  const url = computed(() => head.data?.[address])
  const show = () => $js.webview({ url: url.value! })

  /** `prepare` stores what the document is to hold. */
  const making = useAction(
    async (prepare?: () => Promise<unknown>, _urlBefore?: string) => {
      await prepare?.()
      await $http.get({ method, data: { proInfoId: prjId } })
    },
    { reload: head.refresh, isDone: (_prepare, urlBefore) => url.value !== urlBefore },
  )
  async function make(prepare?: () => Promise<unknown>) {
    // The address is read here, before anything is made, so that `isDone` has the old one to
    // compare with.
    await making.run(prepare, url.value)
    if (!head.hasFailed && url.value && (await ask($t('prog.reportUrl')))) await show()
  }

  const isMaking = computed(() => making.isRunning)
  return reactive({ head, url, rights: useProjectRights(prjId, 'plans'), isMaking, make, show })
}
