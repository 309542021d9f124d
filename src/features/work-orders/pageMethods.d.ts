declare module '@/phone/pages' {
  interface PageMethods {
    updatedShow: unknown
  }
}

export {}
