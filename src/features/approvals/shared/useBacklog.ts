import { ref } from 'vue'
import { $http } from '@/core/http'

/** What waits for the user's decision: a count, or only whether there is something. */
export function useBacklog(data?: object) {
  const backlog = ref<number | boolean>(0)

  async function load() {
    try {
      const reply = await $http.post<number | boolean | string>({
        method: 'api/WorkFlowInstance/GetBacklogStatus',
        data,
      })
      backlog.value = typeof reply.data === 'number' ? reply.data : !!reply.data
    } catch (error) {
      backlog.value = 0
      throw error
    }
  }

  return { backlog, load }
}

/** How the mark on an entry shows it. */
export const backlogMark = (backlog: number | boolean) => ({
  badge: typeof backlog === 'number' && backlog ? backlog : undefined,
  dot: backlog === true,
  badgeProps: { max: 99 },
})
