/*
 * Replays an exam question by question, fetching entries in pages of 20 as the user moves forward.
 * Loaded entries stay in `entries`, so going back needs no call. `index` points into them, and
 * `question` follows from both.
 */
import { computed, reactive, ref, shallowRef } from 'vue'
import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import { showToast } from '@/phone/notices'
import { usePage } from '@/phone/pages'
import type { ReplayEntry } from '../records'
import { withAnswer } from '../shared/questions'

/** Goes to and fro between the questions of an exam, with the answers that the user gave. */
export function useReplay(id: string, onlyError = '') {
  const page = usePage()
  const entries = shallowRef<ReplayEntry[]>([])
  const total = ref(0)
  const index = ref(0)
  const state = ref<'loading' | 'open' | 'failed'>('loading')
  /** The user was told that there is no next question. */
  const isAtEnd = ref(false)
  // Together these tell `load` which page comes next and `next` whether there is one.
  let pagesLoaded = 0
  let hasMore = true

  const question = computed(() => {
    const entry = entries.value[index.value]
    return entry?.question && withAnswer(entry.question, entry.answer)
  })

  async function load() {
    state.value = 'loading'
    try {
      const { data } = await $http.get<PageResult<ReplayEntry>>({
        method: `api/exam/${id}/detail/${pagesLoaded + 1}`,
        data: { size: 20, onlyError },
        baseURL: 'PROC',
      })
      // Counted up only after an answer, so a failed page is asked for again. The total is taken
      // from the first page alone.
      if (!pagesLoaded++) total.value = data.total
      // A new array instead of a push, since a `shallowRef` reacts to replacement only.
      entries.value = [...entries.value, ...data.items]
      hasMore = data.hasNextPage
      state.value = 'open'
    } catch (error) {
      state.value = 'failed'
      throw error
    }
  }

  function show(place: number) {
    index.value = place
    isAtEnd.value = false
    page.body?.scrollTo({ top: 0 })
  }

  async function next() {
    // Keeps a second tap from fetching the same page twice.
    if (state.value === 'loading') return
    // Without a question, as after a failed first load, it aims at place 0, so `next` serves as a
    // retry.
    const place = question.value ? index.value + 1 : 0
    // With 20 entries and `index` 19, place 20 isn't there yet, so page 2 is loaded first. If that
    // fails, the error leaves `index` untouched.
    if (place >= entries.value.length && hasMore) await load()
    if (place < entries.value.length) return show(place)
    isAtEnd.value = true
    showToast('已是最后一题', { mask: true })
  }

  function previous() {
    if (index.value) show(index.value - 1)
    else showToast('已是第一题', { mask: true })
  }

  void load()

  return reactive({ question, total, index, state, isAtEnd, load, next, previous })
}
