import { isInstalled, isIos } from '@/phone/system'

const env = import.meta.env

/** The settings of the build; they stand in the environment files. */
export const appConfig = {
  BASE_API: env.VITE_BASE_API,
  BASE_USER: env.VITE_BASE_USER,
  BASE_PROC: env.VITE_BASE_PROC,
  BASE_WORK: env.VITE_BASE_WORK,
  AUTH_AND: env.VITE_AUTH_AND,
  AUTH_APPID: env.VITE_AUTH_APPID,
  AUTH_WECHAT: env.VITE_AUTH_WECHAT,
  SAMPLE_FORM: env.VITE_SAMPLE_FORM,
}

/** Web pages that the app shows in a frame. */
export const webPages = {
  face: env.VITE_FACE_PAGES,
  faceService: env.VITE_FACE_SERVICE,
  projectMap: env.VITE_PROJECT_MAP,
  epoxyMap: env.VITE_EPOXY_MAP,
  pdfViewer: env.VITE_PDF_VIEWER,
  planSign: env.VITE_PLAN_SIGN,
  terms: env.VITE_TERMS,
}

/** Where the app can be had. */
export const appSources = {
  store: env.VITE_APP_STORE,
  package: env.VITE_APP_PACKAGE,
  web: env.VITE_WEB_APP,
}

export const servicePhone = env.VITE_SERVICE_PHONE

/** The build talks to the test server. */
export const isTestBuild = appConfig.BASE_API === env.VITE_TEST_BASE_API

export const platformAppId = isIos ? appConfig.AUTH_APPID : appConfig.AUTH_AND
export const installedVersion = env.VITE_VERSION

/** Where the services of outside companies are; empty: not there. An installed app has none at its own address. */
export const outsideServices =
  isInstalled && !env.VITE_OUTSIDE_SERVICES.startsWith('http') ? '' : env.VITE_OUTSIDE_SERVICES
