/*
 * Gathers this subject's groups of calls and passes on its seed and tables.
 */
import { areas } from './areas'
import { devices } from './devices'
import { equipment } from './equipment'
import { monitoring } from './monitoring'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [areas, devices, monitoring, equipment]
