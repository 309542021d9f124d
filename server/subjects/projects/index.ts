/*
 * Gathers the call sets of this folder into one array and passes on its seed and tables; a new set
 * of calls has to be added to the array to be exported with the others.
 */
import { album } from './album'
import { attachments } from './attachments'
import { clockRanges } from './clockRanges'
import { detail } from './detail'
import { equipment } from './equipment'
import { materials } from './materials'
import { photoRatings } from './photoRatings'
import { projectForm } from './projectForm'
import { projects } from './projects'
import { requirements } from './requirements'
import { status } from './status'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [
  projects,
  projectForm,
  detail,
  status,
  requirements,
  materials,
  album,
  attachments,
  clockRanges,
  equipment,
  photoRatings,
]
