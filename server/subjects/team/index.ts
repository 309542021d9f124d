/*
 * Gathers the calls about teams and their pay, and passes on the tables and seed that belong to
 * them.
 */
import { memberList } from './memberList'
import { memberPictures } from './memberPictures'
import { memberSettings } from './memberSettings'
import { paySettings } from './paySettings'
import { payTerms } from './payTerms'
import { teamGroups } from './teamGroups'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [memberList, memberPictures, memberSettings, paySettings, payTerms, teamGroups]
