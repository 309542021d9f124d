/*
 * Adds `updateVm` to the methods known for pages; its type stays open.
 */
import '@/phone/pages'

declare module '@/phone/pages' {
  interface PageMethods {
    updateVm: unknown
  }
}
