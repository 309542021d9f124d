import { reactive, ref } from 'vue'
import { ask, hideToast, showToast } from '@/phone/notices'
import { holdsInput, keepPage, refreshPage, usePage } from '@/phone/pages'
import { CallFailure } from './http'
import { $t } from './texts'

interface Options<Args extends unknown[]> {
  /** Doing it twice adds nothing, or the action looks after that itself: it never asks before it runs again. */
  isRepeatable?: boolean
  /** Shows what the server has now, after each try: so the user sees whether a change has arrived whose reply got lost. */
  reload?: () => unknown
  /** Tells that from what was loaded: then the action has succeeded. */
  isDone?: (...args: Args) => boolean
}

/**
 * What a page does in the end, once at a time. Until it is done the page stays and can't be touched, as the action itself may
 * go back. So what the user has to choose in this page or in another one is chosen before it runs. When the server gave no
 * answer, the page shows what is there now, and the user decides whether the same is sent again; without their consent it fails
 * as before.
 */
export function useAction<Args extends unknown[]>(
  action: (...args: Args) => Promise<unknown>,
  { reload, isDone, isRepeatable = !!reload }: Options<Args> = {},
) {
  const page = usePage()
  const isRunning = ref(false)
  let unanswered: { what: string; failure: CallFailure } | undefined

  async function run(...args: Args) {
    if (isRunning.value) return
    isRunning.value = true
    const what = isRepeatable ? '' : JSON.stringify(args)
    try {
      if (unanswered?.what === what && !(await askToRepeat())) throw unanswered.failure
      // It may tell of the last try, which this one makes good.
      hideToast()
      await keepPage(page, () => (reload ? actAndReload(args) : action(...args)))
      unanswered = undefined
    } catch (error) {
      if (!isRepeatable && error instanceof CallFailure && error.isUnanswered) {
        unanswered = { what, failure: error }
        // What is still to be sent would stand beside what has arrived.
        if (!holdsInput(page)) void refreshPage(page)
      }
      throw error
    } finally {
      isRunning.value = false
    }
  }

  async function actAndReload(args: Args) {
    const [result] = await Promise.allSettled([action(...args)])
    // A load that fails changes nothing about how the action has ended.
    const [shown] = await Promise.allSettled([reload!()])
    if (result.status === 'fulfilled') return
    if (shown.status === 'rejected' || !isDone?.(...args)) throw result.reason
    showToast($t('stsyem.success'), { success: true })
  }

  return reactive({ isRunning, run })
}

export const askToRepeat = () => ask('上次提交没有收到答复，内容可能已经保存，是否再次提交？')
