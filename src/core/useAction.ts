import { reactive, ref } from 'vue'
import { ask } from '@/phone/notices'
import { keepPage, refreshPage, usePage } from '@/phone/pages'
import { CallFailure } from './http'

interface Options {
  /** Doing it twice adds nothing, or the action looks after that itself: it never asks before it runs again. */
  isRepeatable?: boolean
}

/**
 * What a page does in the end, once at a time. Until it is done the page stays and can't be touched, as the action itself may
 * go back. So what the user has to choose in this page or in another one is chosen before it runs. When the server gave no
 * answer, the page shows what is there now, and the user decides whether the same is sent again; without their consent it fails
 * as before.
 */
export function useAction<Args extends unknown[]>(
  action: (...args: Args) => Promise<unknown>,
  { isRepeatable = false }: Options = {},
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
      await keepPage(page, () => action(...args))
      unanswered = undefined
    } catch (error) {
      if (!isRepeatable && error instanceof CallFailure && error.isUnanswered) {
        unanswered = { what, failure: error }
        void refreshPage(page)
      }
      throw error
    } finally {
      isRunning.value = false
    }
  }

  return reactive({ isRunning, run })
}

export const askToRepeat = () => ask('上次提交没有收到答复，内容可能已经保存，是否再次提交？')
