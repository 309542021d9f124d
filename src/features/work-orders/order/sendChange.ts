import { $http } from '@/core/http'
import { $t } from '@/core/texts'
import { showToast } from '@/phone/notices'

/**
 * Sends a change of an order. On a weak network a reply may get lost though the change has arrived: then the order itself
 * tells, so that nobody has to do it twice.
 */
export async function sendChange(method: string, data: object, isDone: () => Promise<boolean>) {
  try {
    await $http.post({ method, data })
  } catch (failure) {
    if (!(await isDone())) throw failure
    // Takes the place of the failure's message.
    showToast($t('stsyem.success'), { success: true })
  }
}
