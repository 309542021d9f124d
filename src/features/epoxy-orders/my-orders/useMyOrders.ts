import { ref } from 'vue'
import { $http } from '@/core/http'
import { pageOf, usePagedList } from '@/core/usePagedList'
import { onlyType } from '@/features/epoxy-projects/shared/onlyType'
import type { EpoxyWorkOrderOverview, EpoxyWorkOrderQuery } from '../records'

/** What the user has chosen above a list and in its filter. */
export interface OrderChoice extends Omit<EpoxyWorkOrderQuery, 'page' | 'pageSize' | 'constructionType'> {
  constructionTypes: number[]
}

const start: OrderChoice = {
  searchValue: '',
  planPersonStatus: 0,
  planStatus: [],
  constructionTypes: [],
  projectStateTime: '',
  projectEndTime: '',
  deliveryStateTime: '',
  deliveryEndTime: '',
}

export const listStart = () => ({ ...start })
/** The history holds the finished orders that the user had accepted. */
export const historyStart = (): OrderChoice => ({ ...start, planPersonStatus: 2, planStatus: [1] })

export const isFiltering = (choice: OrderChoice) =>
  !!choice.constructionTypes.length ||
  !!(choice.projectStateTime || choice.projectEndTime || choice.deliveryStateTime || choice.deliveryEndTime)

/** The user's own orders that a list shows, and how many there are in each tab. */
export function useMyOrders(first: () => OrderChoice) {
  const choice = ref(first())
  const counts = ref<Partial<EpoxyWorkOrderOverview>>({})

  const list = usePagedList(
    async (page) => {
      const { constructionTypes, ...query } = choice.value
      const { result } = await $http.post<EpoxyWorkOrderOverview>({
        method: 'api/qel_Epoxy_PlanPerson/epoxyPlanList',
        data: { ...query, constructionType: onlyType(constructionTypes), page, pageSize: 10 },
        baseURL: 'PROC',
      })
      return { ...pageOf(result.sugarPagedList), take: () => (counts.value = result) }
    },
    { reloadsOnShow: true },
  )

  return { choice, counts, list }
}
