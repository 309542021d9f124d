import { back, currentPage, pageBelow } from '@/phone/pages'
import type { PageMethods } from '@/phone/pages'

declare module '@/phone/pages' {
  interface PageMethods {
    updateUserVm: unknown
    updateVm: unknown
    updatepareVm: unknown
    updateDismant: unknown
    updateAddSetup: unknown
    updateGatherVm: unknown
    updateExternalVm: unknown
    updatedShow: unknown
    updateProject: unknown
    currentPages: unknown
  }
}

/**
 * Gives a value to a method of the page below, or of one further down, and goes back there, whatever it answers.
 * `offered` tells whether that page has such a method.
 */
export async function handBack(method: keyof PageMethods, value: unknown, steps = 1) {
  const page = currentPage()
  try {
    return await pageBelow(steps).call(method, value)
  } finally {
    if (page === currentPage()) await back(steps)
  }
}
