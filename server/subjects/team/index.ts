import { memberList } from './memberList'
import { payTerms } from './payTerms'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [memberList, payTerms]
