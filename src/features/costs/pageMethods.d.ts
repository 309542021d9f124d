/**
 * Adds updateVm to the PageMethods interface of the pages module by declaration merging.
 */
declare module '@/phone/pages' {
  interface PageMethods {
    updateVm: unknown
  }
}

/**
 * Makes this a module, so that the block above extends '@/phone/pages' instead of declaring it
 * anew.
 */
export {}
