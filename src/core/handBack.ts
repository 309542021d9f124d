import { showToast } from '@/phone/notices'
import { back, currentPage, pageBelow } from '@/phone/pages'
import type { PageMethods } from '@/phone/pages'

declare module '@/phone/pages' {
  interface PageMethods {
    /** What `usePicker` gives a page that lets the user choose something on another one. */
    updateUserVm: (picked?: unknown) => unknown
  }
}

/**
 * Gives a value to a method of the page below, or of one further down, and goes back there, whatever it answers.
 * `offered` tells whether that page has such a method.
 */
export async function handBack<Name extends keyof PageMethods>(
  method: Name,
  value: Parameters<PageMethods[Name]>[0],
  steps = 1,
) {
  const page = currentPage()
  try {
    return await pageBelow(steps).call(method, ...([value] as Parameters<PageMethods[Name]>))
  } finally {
    if (page === currentPage()) await back(steps)
  }
}

/** The same for a value that the page below may refuse: tells whether it answered "1", and else stays, so that the user can try again. */
export async function handBackAndTell(value: unknown) {
  const page = currentPage()
  const { answer } = await pageBelow().call('updateUserVm', value)
  const isTaken = answer === '1'
  showToast(isTaken ? '操作成功' : '操作失败', { success: isTaken })
  if (isTaken && page === currentPage()) await back()
}
