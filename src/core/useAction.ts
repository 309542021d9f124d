import { reactive, ref } from 'vue'
import { keepPage, usePage } from '@/phone/pages'

/**
 * What a page does in the end, once at a time. Until it is done the page stays and can't be touched, as the action itself may
 * go back. So what the user has to choose in this page or in another one is chosen before it runs.
 */
export function useAction<Args extends unknown[]>(action: (...args: Args) => Promise<unknown>) {
  const page = usePage()
  const isRunning = ref(false)

  async function run(...args: Args) {
    if (isRunning.value) return
    isRunning.value = true
    try {
      await keepPage(page, () => action(...args))
    } finally {
      isRunning.value = false
    }
  }

  return reactive({ isRunning, run })
}
