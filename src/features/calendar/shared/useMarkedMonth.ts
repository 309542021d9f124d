import { ref, shallowRef } from 'vue'
import { dayText, toDate } from '@/core/dates'
import { $http } from '@/core/http'
import type { DayMarks } from '../records'

/**
 * The chosen day, and which days of its month have tasks that match the search text. `onDayClick` runs once the marks for a
 * choice are there, so that the list of its tasks can follow.
 */
export function useMarkedMonth(extra: () => string, onDayClick: (day: string) => unknown) {
  const chosen = shallowRef(new Date())
  /** Undefined until the first ones have come. */
  const marks = shallowRef<Map<string, DayMarks>>()
  const hasFailed = ref(false)
  /** What the user has chosen: a search may show another day. */
  let ownChoice = chosen.value
  /** A search leads to its first day once in a month; then the user goes on alone. */
  let chooseFlag = false
  let request = 0

  async function load() {
    const mine = ++request
    hasFailed.value = false
    const { data } = await $http
      .get<DayMarks[] | undefined>({
        method: `api/worktime/ym/${monthOf(chosen.value).replace('-', '')}`,
        data: { extra: extra() },
        baseURL: 'PROC',
      })
      .catch((error: unknown) => {
        hasFailed.value = true
        throw error
      })
    if (mine !== request) return
    const found = (data ?? []).map((entry): [string, DayMarks] => [entry.day.slice(0, 10), entry])
    marks.value = new Map(found)
    if (extra() && !chooseFlag) chooseFirst(found.map(([day]) => day))
    await onDayClick(dayText(chosen.value))
  }

  function chooseFirst(days: string[]) {
    const [first] = days.filter((day) => day.startsWith(monthOf(chosen.value))).toSorted()
    if (!first) return
    chosen.value = toDate(first)
    chooseFlag = true
  }

  function choose(day: Date) {
    chooseFlag = monthOf(day) === monthOf(chosen.value)
    chosen.value = ownChoice = day
    return load()
  }

  /** Begins anew with what the user has chosen, for another search text or after a change. */
  function init() {
    chooseFlag = false
    chosen.value = ownChoice
    return load()
  }

  return { chosen, marks, hasFailed, choose, init }
}

const monthOf = (day: Date) => dayText(day).slice(0, 7)
