import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import { repeatable } from '@/core/repeatable'
import type { PrjManager } from '@/features/team/records'
import type { PlanUser } from '../records'

/** The calls about who carries out a task. */
export function executorCalls(planId: string | undefined) {
  const load = (query: object) =>
    $http.post<PageResult<PlanUser>>({
      method: 'api/WorkOrder/PlanUserList',
      data: { searchValue: '', workType: '', workTime: '', workSort: '', isMyWork: '', ...query, planId },
    })

  return {
    load,
    /** Everybody who has an order that was not closed, also those whom no list has loaded yet. */
    loadAll: async () =>
      (await load({ pageNo: 1, pageSize: 999 })).data.items.filter(({ status }) => String(status) !== '5'),
    /** Gives an order to each of them who has none. */
    add(people: PrjManager[]) {
      const workUserList = people.map(({ userId, userName }) => ({ userId, userName }))
      const method = 'api/ConstructionPlan/WorkOderUpdate'
      return repeatable($http.post({ method, data: { workUserList, planId } }))
    },
  }
}
