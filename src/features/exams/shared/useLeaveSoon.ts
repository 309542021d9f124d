import { onBeforeUnmount } from 'vue'
import { currentPage, onShow, usePage } from '@/phone/pages'

/** Leaves the page once the user has had the time to read why. If another page has come on top meanwhile, it waits below. */
export function useLeaveSoon(leave: () => unknown) {
  const page = usePage()
  let timer: ReturnType<typeof setTimeout> | undefined
  let isDue = false

  onShow(() => isDue && leave())
  onBeforeUnmount(() => clearTimeout(timer))

  return () => {
    clearTimeout(timer)
    timer = setTimeout(() => {
      isDue = true
      if (page === currentPage()) leave()
    }, 2000)
  }
}
