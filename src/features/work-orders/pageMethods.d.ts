/*
 * Adds `updatedShow` to `PageMethods`; the import makes this extend the module.
 */
import '@/phone/pages'

declare module '@/phone/pages' {
  interface PageMethods {
    updatedShow: unknown
  }
}
