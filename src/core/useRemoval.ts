import { computed, reactive, ref } from 'vue'
import { ask } from '@/phone/notices'
import { back, refreshPage, usePage } from '@/phone/pages'
import { CallFailure } from './http'
import { useAction } from './useAction'
import { leaveWith } from './useForm'

interface Options {
  /** false: what was removed is a row, or `call` itself leads elsewhere. */
  goesBack?: boolean
  /** Said before the page goes back. */
  message?: string
  /** What the button says that confirms. */
  confirmText?: string
}

/**
 * Asks before something is deleted, deletes it, and goes back; the page below shows it with `reloadsOnShow`. When the server gave
 * no answer, that page tells whether it is still there; for a row, this one does, as after a pull-down. Without a question it goes
 * at once.
 */
export function useRemoval<Args extends unknown[]>(
  question: string | ((...args: Args) => string),
  call: (...args: Args) => Promise<unknown>,
  { goesBack = true, message, confirmText }: Options = {},
) {
  const page = usePage()
  const isAsking = ref(false)
  const removal = useAction(
    async (...args: Args) => {
      try {
        await call(...args)
      } catch (failure) {
        if (failure instanceof CallFailure && failure.isUnanswered)
          await (goesBack ? back() : refreshPage(page))
        throw failure
      }
      if (message) await leaveWith(message)
      else if (goesBack) await back()
    },
    { isRepeatable: true },
  )

  async function run(...args: Args) {
    if (isAsking.value || removal.isRunning) return
    isAsking.value = true
    const text = typeof question === 'string' ? question : question(...args)
    const isSure = !text || (await ask(text, { confirmText }))
    isAsking.value = false
    if (isSure) await removal.run(...args)
  }

  return reactive({ isRunning: computed(() => removal.isRunning), run })
}
