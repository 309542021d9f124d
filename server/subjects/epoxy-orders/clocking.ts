/*
 * Writes the sign-ins and sign-outs of workers on their assignments, and reads them back as logs
 * and summed hours. A clock record and the clockInStatus of its assignment are two views of one
 * fact: addLog writes both, the sign-in check reads the flag, and the hours come from the records
 * alone. Records of one assignment must stay in the order in which they were added, because
 * staysOf pairs them by position. signOutAll and clockOut end a stay on behalf of a worker, for
 * callers elsewhere.
 */
import type {
  EpoxyClockLog,
  EpoxyPersonHours,
  EpoxyPersonLog,
  EpoxyPlanPerson,
  EpoxyProjectLog,
} from '@/features/epoxy-orders/records'
import { clockRefusals } from '@/features/epoxy-orders/work-day/workDayRules'
import type { PageResult } from '@/core/records'
import { total } from '../../core/hundredths'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { StoreAndTell } from '../messages/tellNews'
import { seenEpoxyProject } from '../projects/rights'
import { hoursBetween } from '../work-orders/hours'
import { checkIsFree } from '../work-orders/clockOut'
import { ownAssignment, seenAssignment } from './access'
import { acceptWithMain } from './states'
import type { StoredClockLog } from './tables'

/**
 * The rest of a record comes from the server: the worker sends no planStatus, and it is read from
 * the order.
 */
type NewLog = Pick<StoredClockLog, 'planPersonId' | 'operateType' | 'latitude' | 'longitude' | 'gps'>

/** The sign-ins and sign-outs of the workers. */
export const clocking: Calls = ({ on, store }) => {
  // All checks stand before the first write, so a refused call changes neither the assignment nor
  // the order.
  on<NewLog>('POST PROC api/qel_Epoxy_PlanPersonLog/add', ({ body, user }) => {
    const { id, planId, status, clockInStatus } = ownAssignment(store, user, body.planPersonId)
    const { prjId, planStatus } = store.epoxyPlans.get(planId)
    const { prjStatus } = store.epoxyProjects.get(prjId)
    const [refusal] = clockRefusals({ prjStatus, planStatus, orderStatus: status })
    if (refusal) throw new Refusal(refusal)

    // Anything that is not 1 counts as a sign-out, and a "1" sent as text is still a sign-in. What
    // gets stored below is the number 1 or 2, since clockInStatus is compared strictly with 1.
    const isSignIn = Number(body.operateType) === 1
    // The app repeats a call whose reply got lost on the way.
    if (isSignIn === (clockInStatus === 1)) throw new Refusal(isSignIn ? '您已签入' : '您尚未签入')
    // Asked of the whole user and not of this assignment, and only before a sign-in: a sign-out
    // must stay possible for who is at work.
    if (isSignIn) checkIsFree(store, user.id)
    // Who begins to work has accepted the order.
    if (status === '0') store.epoxyPlanPersons.change(id, { status: '1' })
    // Has to follow the change of status above, as it may now be the main operator who has
    // accepted. The record below keeps the planStatus read at the start: a sign-in that moves the
    // order from '1' to '2' is logged with '1'.
    acceptWithMain(store, planId)
    const { latitude, longitude, gps } = body
    addLog(store, { planPersonId: id, operateType: isSignIn ? 1 : 2, planStatus, latitude, longitude, gps })
  })

  on<PageQuery & { planPersonId: string }>(
    'POST PROC api/qel_Epoxy_PlanPersonLog/page',
    ({ body, user }): EpoxyPersonLog => {
      // Open to the worker and to whoever may see the order, so the name shown is that of the
      // assignment and not of the caller.
      const { id: planPersonId, planId, userId } = seenAssignment(store, user, body.planPersonId)
      const { planCode, equipment } = store.epoxyPlans.get(planId)
      const { name, account } = store.users.get(userId)
      const logs = store.epoxyClockLogs.list({ planPersonId })
      // Newest first for the reader. The hours are summed from the unreversed list, and from all
      // records rather than from this page.
      const personLogOut = paged(logs.map(toLog).toReversed(), body)
      return {
        userName: name,
        userCode: account,
        manHourSum: sumHours(logs),
        planCode,
        equipment,
        personLogOut,
        hasNextPages: personLogOut.hasNextPages,
      }
    },
  )

  on<PageQuery & { prjId: string; userId: string }>(
    'POST PROC api/qel_Epoxy_PlanPersonLog/personLogInfoList',
    ({ body, user }): EpoxyProjectLog => {
      const { id: prjId } = seenEpoxyProject(store, user, body.prjId)
      const { id: userId, name, account } = store.users.get(body.userId)
      // One entry for each order in which this worker has clocked, so paging goes by order and not
      // by record.
      const clocked = clockedIn(store, prjId).filter(({ person }) => person.userId === userId)
      const logInfoPlanLists = paged(
        clocked.map(({ plan: { planCode, equipment }, logs }) => ({
          planCode,
          equipment,
          logLIst: logs.map(toLog).toReversed(),
        })),
        body,
      )
      return {
        name,
        userCode: account,
        manHourSum: sumHours(...clocked.map(({ logs }) => logs)),
        logInfoPlanLists,
        hasNextPages: logInfoPlanLists.hasNextPages,
      }
    },
  )

  on<PageQuery & { prjId: string }>(
    'POST PROC api/qel_Epoxy_PlanPersonLog/personLogList',
    ({ body, user }): PageResult<EpoxyPersonHours> => {
      const clocked = clockedIn(store, seenEpoxyProject(store, user, body.prjId).id)
      // A worker with several orders in the project appears once, with the hours of all of them.
      const people = [...new Set(clocked.map(({ person }) => person.userId))].map((userId) => {
        const { name: username, account: userCode } = store.users.get(userId)
        const own = clocked.filter(({ person }) => person.userId === userId)
        const manHourSum = sumHours(...own.map(({ logs }) => logs))
        return { workOrderBy: userId, userId, userCode, username, manHourSum }
      })
      // Without a page size in the call everybody fits on one page; a size that is sent wins,
      // because body is spread last.
      return paged(people, { pageSize: people.length, ...body })
    },
  )
}

function addLog(
  store: Store,
  log: Partial<StoredClockLog> & Pick<StoredClockLog, 'planPersonId' | 'operateType'>,
) {
  // Record and flag change together. With the flag left behind, the next sign-in or sign-out would
  // be refused or doubled.
  store.epoxyClockLogs.add(log)
  store.epoxyPlanPersons.change(log.planPersonId, { clockInStatus: log.operateType })
}

/** Signs out who is still at work in a project that stops: nobody can do so afterwards, and the hours would be lost. */
export function signOutAll({ store, tell }: StoreAndTell, prjId: string) {
  for (const { id: planId } of store.epoxyPlans.list({ prjId }))
    for (const person of store.epoxyPlanPersons.list({ planId }))
      clockOut({ store, tell }, person, '项目停止施工')
}

/** Signs out who is still at work. */
export function clockOut({ store, tell }: StoreAndTell, person: EpoxyPlanPerson, reason: string) {
  const { id: planPersonId, planId, clockInStatus } = person
  // Covers who never signed in as well as who is already out, so callers may pass any assignment,
  // and a second call adds nothing.
  if (clockInStatus !== 1) return
  const { planStatus } = store.epoxyPlans.get(planId)
  // The reason takes the place of the location text, and so shows up in the log of the worker.
  addLog(store, { planPersonId, operateType: 2, planStatus, gps: reason })
  tell('epoxySignedOut', { person, reason })
}

/** The assignments of a project that have clock records, with these. */
function clockedIn(store: Store, prjId: string) {
  // Goes through all orders of the project; an assignment without records is dropped at the end.
  return store.epoxyPlans
    .list({ prjId })
    .flatMap((plan) =>
      store.epoxyPlanPersons.list({ planId: plan.id }).map((person: EpoxyPlanPerson) => ({
        plan,
        person,
        logs: store.epoxyClockLogs.list({ planPersonId: person.id }),
      })),
    )
    .filter(({ logs }) => logs.length)
}

const toLog = ({ operateType, planStatus, operateTime, gps }: StoredClockLog): EpoxyClockLog => ({
  operateType,
  planStatus,
  operateTime,
  gps,
})

/** Each sign-in of an assignment, with its sign-out unless the worker is still there. */
export const staysOf = (logs: StoredClockLog[]) =>
  logs.flatMap(({ operateType, operateTime: startTime }, place) =>
    operateType === 1 ? { startTime, endTime: logs[place + 1]?.operateTime ?? '' } : [],
  )

/** The hours of all stays that are over. Each list has the records of one assignment. */
const sumHours = (...lists: StoredClockLog[][]) =>
  total(
    lists.flatMap(staysOf).map(({ startTime, endTime }) => (endTime ? hoursBetween(startTime, endTime) : 0)),
  )
