/*
 * Makes the table of app versions, keyed by kind of phone, and merges its type into Store for
 * typed access.
 */
import type { AppVersion } from '@/core/records'
import { Table } from '../../core/table'

export const tables = () => ({
  appVersions: new Table<StoredVersion, 'versionType'>('versionType'),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

/** Of one kind of phone: "1" Android, "2" iOS. */
interface StoredVersion extends AppVersion {
  versionType: string
}
