import { isIos } from '@/phone/system'
import { $http } from './http'
import type { AppVersion } from './records'

/** Asks for the version of this kind of phone. */
export const versionQuery = { VersionType: isIos ? '2' : '1', ServerType: '2' }

/** The newest version, if the server names one. */
export const newestVersion = (data: Partial<typeof versionQuery> = versionQuery) =>
  $http.get<AppVersion | undefined>({ method: 'api/PublicMethod/GetAppVersion', data })
