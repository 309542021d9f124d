/*
 * Answers the dashboard's calls with numbers of projects, work orders and photos, and with the
 * hours of the user who asks. The three counting calls first narrow the projects with
 * countedProjects, then hand lists of time texts to count, which sorts them into months or days
 * through sumByPeriod. The two hour calls start from ownWork instead and ignore the choice of
 * projects. All of them read the same period fields of the query: without a month the period is a
 * year.
 */
import type {
  CountQuery,
  CountStatistics,
  PeriodQuery,
  ProjectHourPage,
  WorkHourStatistics,
} from '@/features/statistics/dashboard/records'
import { total } from '../../../core/hundredths'
import { paged } from '../../../core/subject'
import type { Calls, PageQuery } from '../../../core/subject'
import type { User } from '../../../core/tables'
import { findProject } from '../../projects/rights'
import { hoursOf, workOf } from '../../work-orders/work'
import { startOf, sumByPeriod } from './periods'
import { countedProjects } from './projects'

export const dashboard: Calls = ({ on, store }) => {
  on<CountQuery>('POST api/Project/PrjStatistics', ({ body, user }) => {
    const projects = countedProjects(store, user, body)
    // The period is applied later, to each time by itself. A project created in February and
    // delivered in May thus adds one to myMonthCount in February and one to deliveryMonthCount in
    // May.
    const created = projects.map(({ createTime }) => createTime)
    const delivered = projects.map(({ actDeliverTime }) => actDeliverTime)
    return count(body, created, delivered)
  })

  const idsOf = (user: User, query: CountQuery) =>
    new Set(countedProjects(store, user, query).map(({ prjInfoId }) => prjInfoId))

  on<CountQuery>('POST api/WorkOrder/PrjWorkStatistics', ({ body, user }) => {
    const projects = idsOf(user, body)
    // Orders are tied to projects only through their plans, hence the two steps: project ids to
    // plan ids, then plan ids to orders.
    const plans = store.plans.list(({ prjInfoId }) => projects.has(prjInfoId))
    const planIds = new Set(plans.map(({ planId }) => planId))
    const executed: string[] = []
    const returned: string[] = []
    for (const { workStatus, createTime } of store.workOrders.list(({ planId }) => planIds.has(planId))) {
      // Status 0 goes to the second series, 1 and 5 to neither, and the rest to the first. Both
      // series are dated by the order's createTime, not by when its status changed.
      if (workStatus === '0') returned.push(createTime)
      else if (!['1', '5'].includes(workStatus)) executed.push(createTime)
    }
    return count(body, executed, returned)
  })

  on<CountQuery>('POST api/Project/PrjStatisticsImg', ({ body, user }) => {
    const projects = idsOf(user, body)
    const photos = store.photos.list(({ prjInfoId }) => projects.has(prjInfoId))
    // With no second list, every deliveryMonthCount and the deliveryCount come out as 0.
    return count(
      body,
      photos.map(({ createTime }) => createTime),
    )
  })

  // Pairs without an endTime are left out, so a shift that is still running adds no hours here
  // until it is closed.
  const ownWork = (user: User) => workOf(store, ({ userId, endTime }) => userId === user.id && !!endTime)

  on<PeriodQuery>('POST api/Project/GetUserWorkTimeStatistics', ({ body, user }): WorkHourStatistics => {
    const sums = sumByPeriod(
      body,
      ownWork(user).map(({ day, hours }) => [day, hours]),
    )
    return {
      workTimeStatistics: sums.map((clockTime, index) => ({ date: index + 1, clockTime })),
      timeCount: total(sums),
    }
  })

  on<PeriodQuery & PageQuery>(
    'POST api/Project/GetUserPrjWorkTimeStatistics',
    ({ body, user }): ProjectHourPage => {
      // Uses the same prefix as sumByPeriod, so both hour calls cover the same days. "2024-02-"
      // keeps February only, "2024-" the whole year.
      const work = ownWork(user).filter(({ day }) => day.startsWith(startOf(body)))
      const rows = [...new Set(work.map(({ prjInfoId }) => prjInfoId))].map((id) => ({
        prjInfoName: findProject(store, id)?.prjName ?? '',
        clockTime: hoursOf(work.filter(({ prjInfoId }) => prjInfoId === id)),
      }))
      // The sum is taken over all the work of the period, not over the rows of the page asked for.
      return { ...paged(rows, body), sum1: hoursOf(work) }
    },
  )
}

/** Two kinds of events, month by month or day by day. */
function count(period: PeriodQuery, first: string[], second: string[] = []): CountStatistics {
  const tally = (times: string[]) =>
    sumByPeriod(
      period,
      times.map((time) => [time, 1]),
    )
  // Both tallies use one period and so have equal length, which is what makes seconds[index]
  // present for each index of firsts.
  const [firsts, seconds] = [tally(first), tally(second)]
  return {
    prjs: firsts.map((myMonthCount, index) => ({
      date: index + 1,
      myMonthCount,
      deliveryMonthCount: seconds[index]!,
    })),
    myCount: total(firsts),
    deliveryCount: total(seconds),
  }
}
