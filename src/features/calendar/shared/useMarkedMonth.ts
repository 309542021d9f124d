import { shallowRef, watch } from 'vue'
import { dayText, toDate } from '@/core/dates'
import { $http } from '@/core/http'
import { useRecord } from '@/core/useRecord'
import type { DayMarks } from '../records'

/**
 * The chosen day, and which days of its month have tasks that match the search text. `onDayClick` runs once the marks for a
 * choice are there, so that the list of its tasks can follow.
 */
export function useMarkedMonth(extra: () => string, onDayClick: (day: string) => unknown) {
  const chosen = shallowRef(new Date())
  /** What the user has chosen: a search may show another day. */
  let ownChoice = chosen.value
  /** A search leads to its first day once in a month; then the user goes on alone. */
  let chooseFlag = false

  const marks = useRecord(
    async () => {
      const { data } = await $http.get<DayMarks[] | undefined>({
        method: `api/worktime/ym/${monthOf(chosen.value).replace('-', '')}`,
        data: { extra: extra() },
        baseURL: 'PROC',
      })
      return new Map((data ?? []).map((entry) => [entry.day.slice(0, 10), entry]))
    },
    { reloadsOnShow: true },
  )
  watch(
    () => marks.data,
    (byDay) => {
      if (!byDay) return
      if (extra() && !chooseFlag) chooseFirst([...byDay.keys()])
      void onDayClick(dayText(chosen.value))
    },
    // After a failure the list comes into view with the marks.
    { flush: 'post' },
  )

  function chooseFirst(days: string[]) {
    const [first] = days.filter((day) => day.startsWith(monthOf(chosen.value))).toSorted()
    if (!first) return
    chosen.value = toDate(first)
    chooseFlag = true
  }

  function choose(day: Date) {
    chooseFlag = monthOf(day) === monthOf(chosen.value)
    chosen.value = ownChoice = day
    void marks.refresh()
  }

  // A search begins with what the user has chosen.
  watch(extra, () => {
    chooseFlag = false
    chosen.value = ownChoice
    void marks.refresh()
  })

  return { chosen, marks, choose }
}

const monthOf = (day: Date) => dayText(day).slice(0, 7)
