interface ImportMetaEnv {
  readonly VITE_VERSION: string
  readonly VITE_BASE_API: string
  readonly VITE_BASE_USER: string
  readonly VITE_BASE_PROC: string
  readonly VITE_BASE_WORK: string
  readonly VITE_AUTH_AND: string
  readonly VITE_AUTH_APPID: string
  readonly VITE_AUTH_WECHAT: string
  readonly VITE_APPLET_API: string
  readonly VITE_APPLET_AND: string
  readonly VITE_SAMPLE_TEXTS: string
  readonly VITE_OUTSIDE_SERVICES: string
}
