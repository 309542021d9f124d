/*
 * Puts one app version for each kind of phone into the store, both numbered by the version in
 * package.json.
 */
import app from '../../../package.json' with { type: 'json' }
import type { Store } from '../../core/store'

export function seed(store: Store) {
  for (const versionType of ['1', '2']) {
    store.appVersions.put({
      versionType,
      versioncode: app.version,
      versionname: app.version,
      apkurl: '',
      desmess: '',
      isUpdate: '1',
      shareMiddlePage: '',
    })
  }
}
