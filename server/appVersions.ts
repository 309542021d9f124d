/*
 * Answers, without asking for a session, with the stored version of one `versionType`.
 */
import type { Subject } from './subject'

export const appVersions: Subject = ({ onPublic, store }) => {
  onPublic<{ versionType: string }>('GET api/PublicMethod/GetAppVersion', ({ body }) =>
    store.appVersions.find({ versionType: body.versionType }),
  )
}
