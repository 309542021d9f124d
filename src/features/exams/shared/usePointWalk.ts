import { reactive, ref } from 'vue'
import { $http } from '@/core/http'
import { usePage } from '@/phone/pages'
import type { ExamQuestion, KnowledgePoint } from '../records'
import type { pointQueue } from './pointQueue'

interface Options {
  queue: ReturnType<typeof pointQueue>
  /** Of the questions: 0 wait for their audit, 1 are published. */
  status: 0 | 1
  onShown?: (point: KnowledgePoint) => void
  onEnd: () => void
}

/** Shows one knowledge point after the other, each with its questions. What is shown stays until the next one is there. */
export function usePointWalk({ queue, status, onShown, onEnd }: Options) {
  const page = usePage()
  const point = ref<KnowledgePoint>()
  const questions = ref<ExamQuestion[]>([])
  const state = ref<'loading' | 'shown' | 'failed' | 'ended'>('shown')

  async function next() {
    if (state.value === 'loading') return
    state.value = 'loading'
    try {
      const found = await queue.find()
      if (!found) {
        state.value = 'ended'
        return onEnd()
      }
      const { data } = await $http.get<ExamQuestion[]>({
        method: `api/kp/${found.id}/question`,
        data: { status },
        baseURL: 'PROC',
      })
      queue.take()
      // Somebody else has audited them meanwhile.
      if (!status && !data?.length) {
        state.value = 'shown'
        return await next()
      }
      point.value = found
      questions.value = data ?? []
      state.value = 'shown'
      page.body?.scrollTo({ top: 0 })
      onShown?.(found)
    } catch (error) {
      state.value = 'failed'
      throw error
    }
  }
  void next()

  return reactive({ point, questions, state, next })
}
