import { seedAppVersions } from './seeds/appVersions'
import { seedPeople } from './seeds/people'
import type { Store } from './store'

/** Fills the platform, subject by subject; the people of the first one take part in all others. */
export function seed(store: Store) {
  seedPeople(store)
  seedAppVersions(store)
}
