import { memberList } from './memberList'
import { memberPictures } from './memberPictures'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [memberList, memberPictures]
