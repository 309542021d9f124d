import { showToast } from '@/phone/notices'
import { repeatable } from './repeatable'
import { $t } from './texts'

/**
 * Waits for the call that changes something. On a weak network its reply may get lost though the change has arrived: then what
 * was to change tells, so that nobody has to do it twice.
 */
export async function sendChange(call: Promise<unknown>, isDone: () => Promise<boolean>) {
  try {
    await repeatable(call)
  } catch (failure) {
    if (!(await isDone())) throw failure
    // Takes the place of the failure's message.
    showToast($t('stsyem.success'), { success: true })
  }
}
