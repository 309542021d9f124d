import { reactive, ref } from 'vue'
import { ask, hideToast, showOutdated, showToast } from '@/phone/notices'
import { currentPage, keepPage, refreshPage, usePage } from '@/phone/pages'
import { CallFailure } from './http'
import { $t } from './texts'

interface Options<Args extends unknown[]> {
  /** Shows what the server has now, after each try. Without it, the page loads anew after one that has failed. */
  reload?: () => Promise<unknown>
  /** Whether the server has exactly the state that the action sets: then it has succeeded, though no reply came. */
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
  /** What may have been done, by its arguments: it stays in doubt until it is found or a try is answered. */
  const unanswered = new Map<string, CallFailure>()

  async function run(...args: Args) {
    if (isRunning.value) return
    isRunning.value = true
    const what = JSON.stringify(args)
    const doubt = unanswered.get(what)
    try {
      // It may tell of the last try, which this one makes good.
      hideToast()
      if (doubt && !isDone && !(await askToRepeat())) throw doubt
      await keepPage(page, () => attempt(what, args))
    } finally {
      isRunning.value = false
    }
  }

  async function attempt(what: string, args: Args) {
    const isThere = isDone && unanswered.has(what) && (await hasArrived(args))
    unanswered.delete(what)
    if (isThere) return
    try {
      await action(...args)
    } catch (error) {
      const failure = error as CallFailure
      if (failure.isUnanswered) {
        if (await hasArrived(args).catch(() => false)) return
        if (isDone || !(isRepeatable || failure.isRepeatable)) unanswered.set(what, failure)
      }
      // What is done already is refused, too. What is gone can't be loaded any more: that is an answer.
      else if (failure.reply?.message)
        await load().catch(({ reply }) => reply?.message || showOutdated(failure.message))
      throw failure
    }
    await reload?.().catch(() => showOutdated($t('stsyem.success')))
  }

  /** Shows what the server has. */
  async function load() {
    if (reload) await reload()
    else if (page === currentPage()) void refreshPage(page)
  }

  /** Tells from that what has become of the last try. */
  async function hasArrived(args: Args) {
    await load()
    const isThere = !!(await isDone?.(...args))
    if (isThere) showToast($t('stsyem.success'), { success: true })
    return isThere
  }

  return reactive({ isRunning, run })
}

export const askToRepeat = () => ask('上次提交没有收到答复，内容可能已经保存，是否再次提交？')
