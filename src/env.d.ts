interface ImportMetaEnv {
  readonly VITE_VERSION: string
  /** The Android project has the keys of the service for push messages. */
  readonly VITE_HAS_FIREBASE: boolean
  readonly VITE_BASE_API: string
  readonly VITE_BASE_USER: string
  readonly VITE_BASE_PROC: string
  readonly VITE_BASE_WORK: string
  readonly VITE_TEST_BASE_API: string
  readonly VITE_AUTH_AND: string
  readonly VITE_AUTH_APPID: string
  readonly VITE_AUTH_WECHAT: string
  readonly VITE_SAMPLE_FORM: string
  readonly VITE_FACE_PAGES: string
  readonly VITE_PROJECT_MAP: string
  readonly VITE_EPOXY_MAP: string
  readonly VITE_PDF_VIEWER: string
  readonly VITE_PLAN_SIGN: string
  readonly VITE_TERMS: string
  readonly VITE_FACE_SERVICE: string
  readonly VITE_MAP_API: string
  readonly VITE_OUTSIDE_SERVICES: string
  readonly VITE_APP_STORE: string
  readonly VITE_APP_PACKAGE: string
  readonly VITE_WEB_APP: string
  readonly VITE_SERVICE_PHONE: string
}

/** The app's own entries of the browser's history; older browsers lack it. */
interface Window {
  navigation?: {
    entries(): { key: string }[]
    currentEntry: { key: string } | null
    traverseTo(key: string): void
  }
}

declare module '@vant/touch-emulator'

/** The names of all fields that records declare as lists. */
declare module 'virtual:listFields' {
  export const listFields: Set<string>
}
