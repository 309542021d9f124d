/*
 * Gathers the calls for epoxy projects into one list and passes on their tables and seed.
 */
import { epoxyContacts } from './contacts'
import { projectDetail } from './projectDetail'
import { projectForm } from './projectForm'
import { projectList } from './projectList'
import { projectStatus } from './projectStatus'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [epoxyContacts, projectDetail, projectForm, projectList, projectStatus]
