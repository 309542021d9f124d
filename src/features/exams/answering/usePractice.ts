/*
 * Runs practice in batches of up to 20 questions. `answering` drives it: one call reveals the
 * solution, the next sends the answer and moves on, fetching a new batch after the last question.
 * `state` follows the fetching of batches, while `counts` are fetched on their own and again after
 * each answer sent. Both first loads start as soon as the composable is called.
 */
import { computed, reactive, ref } from 'vue'
import { $http } from '@/core/http'
import { useAction } from '@/core/useAction'
import { usePage } from '@/phone/pages'
import type { ExamQuestion, PracticeCounts, QuestionOption } from '../records'
import { choose, isAnswered, isRight } from '../shared/questions'

/** The questions of a category that the user has not practised yet. `onEnd` runs when there are no more. */
export function usePractice(category: string | undefined, onEnd: () => void) {
  const page = usePage()
  const batch = ref<ExamQuestion[]>([])
  const place = ref(0)
  const question = computed(() => batch.value[place.value])
  const isRevealed = ref(false)
  const counts = ref<PracticeCounts>()
  const state = ref<'loading' | 'open' | 'failed' | 'ended'>('loading')

  async function loadCounts() {
    const { data } = await $http.get<PracticeCounts>({
      method: 'api/practice/count',
      data: { category },
      baseURL: 'PROC',
    })
    counts.value = data
  }

  function show(index: number) {
    place.value = index
    isRevealed.value = false
    page.body?.scrollTo({ top: 0 })
  }

  /** `clear` starts the category over. */
  async function loadBatch({ clear = false } = {}) {
    state.value = 'loading'
    try {
      const { data } = await $http.get<ExamQuestion[]>({
        method: 'api/practice/question',
        data: { category, size: 20, clear: clear || '' },
        baseURL: 'PROC',
      })
      if (data?.length) {
        batch.value = data
        show(0)
        state.value = 'open'
        // Starting over changes the counts on the server, so they are fetched again; the questions
        // don't wait for them.
        if (clear) void loadCounts()
      } else {
        // Awaited here, unlike elsewhere, because the decision about `onEnd` below reads the fresh
        // `doneCount`.
        await loadCounts()
        state.value = 'ended'
        // An empty category has nothing to start over.
        if (counts.value?.doneCount) onEnd()
      }
    } catch (error) {
      state.value = 'failed'
      // Thrown on after the state is set, so that the caller learns of the failure too.
      throw error
    }
  }

  async function send(answered: ExamQuestion) {
    await $http.post({
      method: 'api/practice',
      data: { questionId: answered.id, correct: isRight(answered) },
      baseURL: 'PROC',
    })
    void loadCounts()
  }

  const answering = useAction(
    async () => {
      // Held in a constant, so the question that is checked is also the one that is sent.
      const asked = question.value
      if (asked && !isRevealed.value) {
        isRevealed.value = true
        return
      }
      // An unanswered question is skipped without being sent. When sending fails, the error ends
      // the action here and the same question stays.
      if (asked && isAnswered(asked)) await send(asked)
      // With 20 questions and `place` 19, 20 < 20 is false, so a new batch is loaded.
      if (place.value + 1 < batch.value.length) show(place.value + 1)
      else await loadBatch()
    },
    { isRepeatable: true },
  )

  void loadCounts()
  void loadBatch()

  return reactive({
    question,
    isRevealed,
    counts,
    state,
    answering,
    loadBatch,
    // Must be called only while there is a question, as the `!` merely silences the type check.
    choose: (option: QuestionOption) => choose(question.value!, option),
  })
}
