/*
 * Merges into `PageMethods`; the import makes this an augmentation, not a new module.
 */
import '@/phone/pages'

declare module '@/phone/pages' {
  interface PageMethods {
    updateAddSetup: unknown
    updateDismant: unknown
    updateGatherVm: unknown
    updatedShow: unknown
    currentPages: unknown
  }
}
