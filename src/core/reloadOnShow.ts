import { showOutdated } from '@/phone/notices'
import { currentPage, onShow, usePage } from '@/phone/pages'

/** How many replies got lost. Nobody knows what those calls have changed: what was loaded before may be out of date. */
export const lostReplies = { count: 0 }

/** Loads anew what a page shows when the user comes back to it: always, or if a reply got lost since. */
export function reloadOnShow(load: () => Promise<unknown>, always: boolean, isInView: () => boolean) {
  const page = usePage()
  let known = lostReplies.count
  onShow(async () => {
    const { count } = lostReplies
    if (!always && known === count) return
    try {
      await load()
      known = count
    } catch (error) {
      // The message of the call would speak for what was done on the page above.
      if (page === currentPage() && isInView()) showOutdated()
      throw error
    }
  })
}
