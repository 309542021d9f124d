import { onShow, open } from '@/phone/pages'

/** Opens pages that may change what this one shows: that alone loads anew once the user is back. */
export function useVisit() {
  let reload: (() => unknown) | undefined
  onShow(() => {
    const run = reload
    reload = undefined
    void run?.()
  })

  return (path: string, query: Parameters<typeof open>[1], afterwards: () => unknown) => {
    reload = afterwards
    return open(path, query)
  }
}
