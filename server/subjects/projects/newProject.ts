import { nextCode } from '../../core/nextCode'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { addTeamGroups, joinTeam } from '../team/members'
import { log } from './log'
import type { Project } from './tables'

/** Sets up a project with its number, its creator as the manager, and what each project begins with. */
export function addProject(store: Store, creator: User, fields: Partial<Project>) {
  const codes = store.projects.list().map(({ prjCode }) => prjCode)
  const project = store.projects.add({ ...fields, createBy: creator.id })
  const { prjInfoId, prjName, createTime } = project
  project.prjCode = nextCode('XM', createTime, codes)
  joinTeam(store, prjInfoId, creator.id, '1')
  addTeamGroups(store, prjInfoId)
  log(store, creator, prjInfoId, 'added', `创建项目“${prjName}”`).operationTime = createTime
  return project
}
