import { album } from './album'
import { attachments } from './attachments'
import { clockRanges } from './clockRanges'
import { detail } from './detail'
import { materials } from './materials'
import { photoRatings } from './photoRatings'
import { projects } from './projects'
import { requirements } from './requirements'
import { status } from './status'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [
  projects,
  detail,
  status,
  requirements,
  materials,
  album,
  attachments,
  clockRanges,
  photoRatings,
]
