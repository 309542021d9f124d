import { clockRangeList } from './clockRangeList'
import { clockRanges } from './clockRanges'
import { photoRatings } from './photoRatings'
import { projects } from './projects'
import { requirementList } from './requirementList'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [projects, clockRanges, clockRangeList, photoRatings, requirementList]
