import { memberList } from './memberList'
import { memberPictures } from './memberPictures'
import { memberSettings } from './memberSettings'
import { payTerms } from './payTerms'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [memberList, memberPictures, memberSettings, payTerms]
