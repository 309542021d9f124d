import { showToast } from '@/phone/notices'
import { $http } from './http'
import type { RequestOptions } from './http'
import { repeatable } from './repeatable'
import { $t } from './texts'

/**
 * Sends a change of an order. On a weak network a reply may get lost though the change has arrived: then the order itself
 * tells, so that nobody has to do it twice.
 */
export async function sendChange(change: RequestOptions, isDone: () => Promise<boolean>) {
  try {
    await repeatable($http.post(change))
  } catch (failure) {
    if (!(await isDone())) throw failure
    // Takes the place of the failure's message.
    showToast($t('stsyem.success'), { success: true })
  }
}
