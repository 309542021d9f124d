import { changeTo } from '@/features/projects/detail/projectActions'
import { statusActions } from '@/features/projects/progress/schedule'
import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { freeDevices } from '../iot/areas'
import type { StoreAndTell } from '../messages/tellNews'
import { codeTables } from '../system/codeTables'
import { clockOut } from '../work-orders/clockOut'
import { log } from './log'
import { managedProject, siteManagers } from './rights'
import type { Project } from './tables'

interface StatusChange {
  prjInfoId: string
  prjStatus: string
  /** Why the project is stopped. */
  remark?: string
}

/** Stopped for good, or for a time. */
const stopped = ['6', '8']
const closed = '9'
/** Nobody works there: signed for, stopped or closed. */
const atRest = ['5', closed, ...stopped]

export const status: Calls = ({ on, store, tell }) => {
  on<StatusChange>('POST api/Project/PrjStatusUpdate', ({ body, user }) => {
    const prjStatus = String(body.prjStatus)
    // Any other status follows from the customer's answer.
    const change = changeTo(prjStatus)
    if (!change) throw new Refusal('不能这样修改项目状态')
    // The page of the plan offers it to who manages the work, too.
    const roles = prjStatus === '2' ? siteManagers : change.roles
    const project = managedProject(store, user, body.prjInfoId, roles)
    const inProgress = statusActions(Number(project.prjStatus)).map((action) => action.status)
    if (change.except.includes(project.prjStatus) && !inProgress.includes(prjStatus))
      throw new Refusal(`项目当前为“${textOf(project.prjStatus)}”，不能改为“${textOf(prjStatus)}”`)
    if (prjStatus === '2' && hasOpenOrders(store, project.prjInfoId)) return false
    changeStatus({ store, tell }, user, project, prjStatus, body.remark)
    return true
  })
}

/** Brings a project to another status, with the time and the entry in its log that belong to it. */
export function changeStatus(
  { store, tell }: StoreAndTell,
  user: User,
  project: Project,
  prjStatus: string,
  reason = '',
) {
  const { prjInfoId, prjStatus: before } = project
  // Whoever sends a receipt again changes nothing.
  if (prjStatus === before) return
  const now = timeText()
  const times: Record<string, Partial<Project>> = {
    1: { actBeginTime: project.actBeginTime || now },
    2: { actFinishTime: now },
    3: { actDeliverTime: now },
    5: { receivingTime: now },
  }
  store.projects.change(prjInfoId, {
    prjStatus,
    ...times[prjStatus],
    ...(stopped.includes(prjStatus) && { suspendRemark: reason }),
    ...(stopped.includes(prjStatus) && !stopped.includes(before) && { previousState: before }),
  })
  if (atRest.includes(prjStatus)) signOutAll({ store, tell }, prjInfoId)
  if (prjStatus === closed) freeDevices(store, prjInfoId)
  const because = reason && `，原因：${reason}`
  log(store, user, prjInfoId, 'changed', `项目状态由“${textOf(before)}”变为“${textOf(prjStatus)}”${because}`)
}

/** Refuses what needs a project at which somebody works. */
export function checkIsWorkedOn({ prjStatus }: Project, action: string) {
  if (atRest.includes(prjStatus)) throw new Refusal(`项目当前为“${textOf(prjStatus)}”，不能${action}`)
}

/** Signs out who is still at work: the hours of a project at rest must not grow. */
function signOutAll({ store, tell }: StoreAndTell, prjInfoId: string) {
  for (const { planId } of store.plans.list({ prjInfoId }))
    for (const order of store.workOrders.list({ planId })) clockOut({ store, tell }, order, '项目停止施工')
}

const textOf = (code: string) => codeTables.A003?.find((item) => item.code === code)?.value

function hasOpenOrders(store: Store, prjInfoId: string) {
  return store.plans
    .list({ prjInfoId })
    .some(({ planId }) =>
      store.workOrders.list({ planId }).some(({ workStatus }) => !['4', '5'].includes(workStatus)),
    )
}
