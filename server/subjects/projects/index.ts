import { album } from './album'
import { attachments } from './attachments'
import { clockRangeList } from './clockRangeList'
import { clockRanges } from './clockRanges'
import { detail } from './detail'
import { materials } from './materials'
import { photoRatings } from './photoRatings'
import { projects } from './projects'
import { requirementList } from './requirementList'
import { requirements } from './requirements'
import { status } from './status'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [
  projects,
  detail,
  status,
  requirements,
  requirementList,
  materials,
  album,
  attachments,
  clockRanges,
  clockRangeList,
  photoRatings,
]
