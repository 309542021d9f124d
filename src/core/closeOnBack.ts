import { onBeforeUnmount, watch } from 'vue'
import { usePage } from '@/phone/pages'

/** While something lies over the page, the phone's back key closes that, and the page stays. */
export function closeOnBack(isShown: () => boolean, close: () => void) {
  const { backPress } = usePage().listeners
  const answer = () => {
    close()
    return true
  }
  watch(isShown, (shown) => (shown ? backPress.add(answer) : backPress.delete(answer)), { immediate: true })
  onBeforeUnmount(() => backPress.delete(answer))
}
