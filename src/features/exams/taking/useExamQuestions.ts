import { computed, reactive, ref, shallowRef } from 'vue'
import { $http } from '@/core/http'
import { useAction } from '@/core/useAction'
import { showToast } from '@/phone/notices'
import { usePage } from '@/phone/pages'
import type { Exam, ExamQuestion, ExamTotals, QuestionOption } from '../records'
import { loadScore } from '../shared/loadScore'
import { answerText, choose, isAnswered, isDecided, isRight } from '../shared/questions'

const BATCH = 10

/** The questions of a running exam, one after the other. After a failed call there are no more: `onFailure` ends the exam. */
export function useExamQuestions({ id, type }: Exam, onFailure: () => void) {
  const page = usePage()
  const isMock = type === 0

  let batch: ExamQuestion[] = []
  let place = 0
  const question = ref<ExamQuestion>()
  /** A mock exam has shown what would have been right. */
  const isRevealed = ref(false)
  const status = ref<'loading' | 'open' | 'noMore' | 'failed'>('loading')

  /** As the server has counted; nothing of who did not take part. */
  const recorded = ref<Partial<ExamTotals>>()
  /** Counts the answer that is on its way. */
  const provisional = ref<ExamTotals>()
  const totals = computed(() => ({
    totalScore: 0,
    correctNum: 0,
    errorNum: 0,
    ...(provisional.value ?? recorded.value),
  }))

  async function loadTotals() {
    const before = recorded.value
    const { data } = await loadScore(id)
    // An answer may have brought newer ones.
    if (recorded.value === before) recorded.value = data
  }

  async function orFail<Result>(call: Promise<Result>) {
    try {
      return await call
    } catch (error) {
      status.value = 'failed'
      // Of an answer, only the reply may have got lost.
      counted.value = loadTotals()
      onFailure()
      throw error
    }
  }

  async function showNext() {
    if (place === batch.length) {
      const { data } = await orFail(
        $http.post<ExamQuestion[]>({
          method: `api/exam/${id}/start`,
          data: { count: BATCH },
          baseURL: 'PROC',
        }),
      )
      if (!data?.length) {
        status.value = 'noMore'
        return showToast('无更多题目')
      }
      batch = data
      place = 0
    }
    question.value = batch[place++]
    isRevealed.value = false
    status.value = 'open'
    page.body?.scrollTo({ top: 0 })
  }

  /** False when the server has not counted the answer: it can be sent again. */
  async function send(answered: ExamQuestion) {
    const { correctNum, errorNum } = totals.value
    const [right, wrong] = isRight(answered) ? [correctNum + 1, errorNum] : [correctNum, errorNum + 1]
    provisional.value = { totalScore: right - wrong, correctNum: right, errorNum: wrong }
    try {
      const { data } = await orFail(
        $http.post<ExamTotals | undefined>({
          method: `api/exam/${id}/answer`,
          data: { questionId: answered.id, answer: answerText(answered) },
          baseURL: 'PROC',
        }),
      )
      if (data) recorded.value = data
      return !!data
    } finally {
      provisional.value = undefined
    }
  }

  const answering = useAction(
    async () => {
      const asked = question.value
      if (!asked) return
      if (isMock && !isRevealed.value) isRevealed.value = true
      else if (!isAnswered(asked) || (await send(asked))) await showNext()
    },
    { isRepeatable: true },
  )

  const buttonText = computed(() => {
    if (isMock) return isRevealed.value ? '下一题' : '确定'
    return question.value && isDecided(question.value) ? '提交' : '下一题'
  })

  /** Settles once `recorded` tells what has been counted, if anything. */
  const counted = shallowRef(loadTotals())
  void showNext()

  return reactive({
    question,
    isRevealed,
    status,
    recorded,
    counted,
    totals,
    buttonText,
    answering,
    choose: (option: QuestionOption) => choose(question.value!, option),
  })
}
