/*
 * Gathers the calls, tables and seed of the system subject for import from one place.
 */
import { appVersions } from './appVersions'
import { dictionaries } from './dictionaries'
import { geocoder } from './geocoder'
import { regions } from './regions'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [appVersions, dictionaries, geocoder, regions]
