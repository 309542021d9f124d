import '@/phone/pages'

declare module '@/phone/pages' {
  interface PageMethods {
    /** The workers that the form of a dispatch order has already. */
    currentPages: unknown
    updatedShow: unknown
  }
}
