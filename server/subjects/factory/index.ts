/*
 * Gathers the calls of the factory subject into one list and passes on its seed and tables under a
 * single entry.
 */
import { areaRents } from './areaRents'
import { factories } from './factories'
import { projectChoices } from './projects'
import { rentPhotos } from './rentPhotos'
import { reservations } from './reservations'
import { schedule } from './schedule'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [factories, reservations, areaRents, rentPhotos, schedule, projectChoices]
