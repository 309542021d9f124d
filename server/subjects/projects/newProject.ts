import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { addTeamGroups, joinTeam } from '../team/members'
import { log } from './log'
import type { Project } from './tables'

/** Sets up a project with its number, its creator as the manager, and what each project begins with. */
export function addProject(store: Store, creator: User, fields: Partial<Project>) {
  const project = store.projects.add({ ...fields, createBy: creator.id })
  const { prjInfoId, prjName, createTime } = project
  project.prjCode = nextCode(store, `XM${createTime.slice(0, 10).replaceAll('-', '')}`)
  joinTeam(store, prjInfoId, creator.id, '1')
  addTeamGroups(store, prjInfoId)
  log(store, creator, prjInfoId, 'added', `创建项目“${prjName}”`).operationTime = createTime
  return project
}

/** Codes of a day count from 01. */
function nextCode(store: Store, day: string) {
  const last = store.projects.list(({ prjCode }) => prjCode.startsWith(day)).at(-1)
  return day + String(Number(last?.prjCode.slice(day.length) ?? 0) + 1).padStart(2, '0')
}
