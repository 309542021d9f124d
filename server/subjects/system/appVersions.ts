/*
 * Looks up the app version of the requested type, through a public call.
 */
import type { Calls } from '../../core/subject'

export const appVersions: Calls = ({ onPublic, store }) => {
  onPublic<{ versionType: string }>('GET api/PublicMethod/GetAppVersion', ({ body }) =>
    store.appVersions.find({ versionType: body.versionType }),
  )
}
