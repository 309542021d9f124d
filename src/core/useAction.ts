import { reactive, ref } from 'vue'
import { onBackPress } from '@/phone/pages'

/**
 * What a page does in the end, once at a time. Until it is done the back key keeps the page open, as the action itself may
 * go back.
 */
export function useAction<Args extends unknown[]>(action: (...args: Args) => Promise<unknown>) {
  const isRunning = ref(false)
  onBackPress(() => isRunning.value)

  async function run(...args: Args) {
    if (isRunning.value) return
    isRunning.value = true
    try {
      await action(...args)
    } finally {
      isRunning.value = false
    }
  }

  return reactive({ isRunning, run })
}
