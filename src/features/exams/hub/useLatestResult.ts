import { ref } from 'vue'
import { dayText, monthsAgo } from '@/core/dates'
import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import type { ExamCountEntry } from '../records'

/** The month before this one as "202602". */
export const lastMonth = () => dayText(monthsAgo(1)).slice(0, 7).replace('-', '')

/** How the user did in the latest exam, and in all exams of last month. */
export function useLatestResult() {
  const latest = ref<ExamCountEntry>()
  const ymPosition = ref<number>()

  async function load() {
    const { data } = await $http.get<PageResult<ExamCountEntry>>({
      method: 'api/exam/count/history/1',
      data: { size: 1 },
      baseURL: 'PROC',
    })
    if (!data.items[0]) return
    latest.value = data.items[0]

    const { data: months } = await $http.get<PageResult<ExamCountEntry>>({
      method: 'api/exam/count/ymHistory/1',
      data: { size: 2 },
      baseURL: 'PROC',
    })
    ymPosition.value = months.items.find(({ examYm }) => String(examYm) === lastMonth())?.position
  }

  return { latest, ymPosition, load }
}
