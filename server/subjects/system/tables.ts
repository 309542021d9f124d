import { Table } from '../../core/table'

export const tables = () => ({
  appVersions: new Table<AppVersion, 'versionType'>('versionType'),
})

export interface AppVersion {
  /** "1" Android, "2" iOS. */
  versionType: string
  versioncode: string
  versionname: string
  /** Empty while there is no package to offer. */
  apkurl: string
  desmess: string
  /** "0" forces the update. */
  isUpdate: '0' | '1'
  shareMiddlePage: string
}
