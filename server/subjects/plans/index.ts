import { constructionRecords } from './constructionRecords'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [constructionRecords]
