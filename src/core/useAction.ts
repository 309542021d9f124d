import { reactive, ref } from 'vue'
import { ask, hideToast, showToast } from '@/phone/notices'
import { keepPage, refreshPage, usePage } from '@/phone/pages'
import { CallFailure } from './http'
import { repeatable } from './repeatable'
import { $t } from './texts'

interface Options<Args extends unknown[]> {
  /** Shows what the server has now, after each try. Without it, the whole page loads anew when no reply came. */
  reload?: () => Promise<unknown>
  /** Whether the server has the change, asked when no reply came: then the action has succeeded. */
  isDone?: (...args: Args) => boolean | Promise<boolean>
  /** Doing it twice adds nothing, or the action looks after that itself: it never asks before it runs again. */
  isRepeatable?: boolean
}

/**
 * What a page does in the end, once at a time. Until it is done the page stays and can't be touched, as the action itself may
 * go back. So what the user has to choose in this page or in another one is chosen before it runs. When the server gave no
 * answer, `isDone` finds out what has become of the change; without it, the user decides whether the same is sent again, and
 * without their consent it fails as before.
 */
export function useAction<Args extends unknown[]>(
  action: (...args: Args) => Promise<unknown>,
  { reload, isDone, isRepeatable = false }: Options<Args> = {},
) {
  const page = usePage()
  const isRunning = ref(false)
  let unanswered: { what: string; failure: CallFailure } | undefined
  /** Nobody knows yet what the last try has changed. */
  let isInDoubt = false

  async function run(...args: Args) {
    if (isRunning.value) return
    isRunning.value = true
    const what = isRepeatable ? '' : JSON.stringify(args)
    try {
      if (unanswered?.what === what && !(await askToRepeat())) throw unanswered.failure
      // It may tell of the last try, which this one makes good.
      hideToast()
      await keepPage(page, () => (isDone ? repeatable(attempt(args)) : attempt(args)))
      unanswered = undefined
    } catch (error) {
      if (!isRepeatable && error instanceof CallFailure && error.isUnanswered && !error.isRepeatable) {
        unanswered = { what, failure: error }
        if (!reload) void refreshPage(page)
      }
      throw error
    } finally {
      isRunning.value = false
    }
  }

  async function attempt(args: Args) {
    if (isInDoubt && (await hasArrived(args))) return
    try {
      await action(...args)
    } catch (failure) {
      isInDoubt = failure instanceof CallFailure && failure.isUnanswered
      if (await hasArrived(args).catch(() => false)) return
      throw failure
    }
    await reload?.().catch(() => (isInDoubt = true))
  }

  /** Shows what the server has, which tells what has become of a change in doubt. */
  async function hasArrived(args: Args) {
    await reload?.()
    const isThere = isInDoubt && !!(await isDone?.(...args))
    isInDoubt = false
    if (isThere) showToast($t('stsyem.success'), { success: true })
    return isThere
  }

  return reactive({ isRunning, run })
}

export const askToRepeat = () => ask('上次提交没有收到答复，内容可能已经保存，是否再次提交？')
