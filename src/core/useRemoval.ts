import { computed, reactive, ref } from 'vue'
import { ask } from '@/phone/notices'
import { back, currentPage, usePage } from '@/phone/pages'
import { useAction } from './useAction'
import { leaveWith } from './useForm'

interface Options<Args extends unknown[]> {
  /** Shows what is left after a row was removed. */
  reload?: () => Promise<unknown>
  /** The row leaves it, without a load. */
  list?: { remove: (...row: Args) => unknown }
  /** false: what was removed is a row. */
  goesBack?: boolean
  /** Said before the page goes back. */
  message?: string
  /** What the button says that confirms. */
  confirmText?: string
}

/**
 * Asks before something is deleted, deletes it, and goes back; the page below shows it with `reloadsOnShow`. When the server gave
 * no answer, that page tells whether it is still there. Without a question it goes at once.
 */
export function useRemoval<Args extends unknown[]>(
  question: string | ((...args: Args) => string),
  call: (...args: Args) => Promise<unknown>,
  { reload, list, goesBack = !reload && !list, message, confirmText }: Options<Args> = {},
) {
  const page = usePage()
  const isAsking = ref(false)
  const removal = useAction(
    async (...args: Args) => {
      await call(...args).catch(async (failure) => {
        if (goesBack && failure.isUnanswered) await back()
        throw failure
      })
      list?.remove(...args)
      if (message) await leaveWith(message)
      // `call` itself may have led elsewhere.
      else if (goesBack && page === currentPage()) await back()
    },
    { reload, isRepeatable: true },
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
