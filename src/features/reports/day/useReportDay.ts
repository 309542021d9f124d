import { computed, ref, shallowRef, watch } from 'vue'
import { dayText, daysAgo, toDate } from '@/core/dates'
import { useRecord } from '@/core/useRecord'
import { getData } from '../getData'
import { lastPeriodOf, periodOf } from '../period'
import type { Authority, PeriodMark, ReportDetail, ReportTemplate, WorkReport } from '../records'
import type { ReportDay, ViewMode } from './reportDay'

interface Source {
  mode: ViewMode
  /** Empty for the user's own reports. */
  userId?: string
  /** The day with which to begin; today without it. */
  date?: string
}

const digits = (day: Date) => dayText(day).replaceAll('-', '')

/** The chosen period under a template, what was reported for it, and which of those around it have a report. */
export function useReportDay(template: () => ReportTemplate, { mode, userId = '', date }: Source) {
  const periodAround = (day: Date) => periodOf(template().type, day)
  const chosen = shallowRef(periodAround(date ? toDate(date) : new Date()))
  const day = computed(() => dayText(chosen.value))
  const extra = ref('')
  /** Nothing of the month fits the search. */
  const isMissed = ref(false)
  /** The arrows of a monthly template lead to the same month of another year. */
  let startMonth = chosen.value.getMonth()
  /** The next marks lead to the first period that has one. */
  let leadsToFirst = mode === '3'

  const marks = useRecord(
    async () => {
      const found =
        (await getData<PeriodMark[]>(`api/workreport/ym/${digits(chosen.value).slice(0, 6)}`, {
          userId,
          extra: extra.value,
          tplId: template().id,
        })) ?? []
      return new Map(found.map((mark) => [dayText(periodAround(toDate(mark.day))), mark]))
    },
    { reloadsOnShow: true },
  )
  // Marks that were overtaken by those of another search or choice lead nowhere.
  watch(
    () => marks.data,
    (byDay) => leadsToFirst && byDay && chooseFirst([...byDay.keys()]),
  )

  const found = useRecord(loadDay, { reloadsOnShow: true })

  async function loadDay(): Promise<ReportDay> {
    const { id: tplId } = template()
    const query = { userId, tplId }
    const authority = async (of: string) =>
      mode === '1' ? 0 : ((await getData<Authority>(`api/workreport/${of}/authority`)) ?? 0)

    const asked = chosen.value
    const isAhead = template().type === 1 && dayText(asked) > dayText()
    const [isClosed, hasBegun] = await Promise.all([
      mode === '1' && hasPassed(asked),
      !isAhead && hasPassed(daysAgo(1, asked)),
    ])
    if (hasBegun) {
      const report = await getData<WorkReport>(`api/workreport/mine/${digits(asked)}`, query)
      const entries = report?.details ?? []
      return { report, entries, hasBegun, isClosed, authority: report ? await authority(report.id) : 0 }
    }
    const [entries = [], right] = await Promise.all([
      getData<ReportDetail[]>(`api/workreport/plan/mine/${digits(asked)}`, query),
      authority(`template/${tplId}`),
    ])
    return { entries, hasBegun, isClosed, authority: right }
  }

  async function hasPassed(asked: Date) {
    const deadline = await getData<string>(`api/workreport/template/deadline/${template().id}`, {
      reportDate: dayText(asked),
    })
    return !!deadline && new Date() > toDate(deadline)
  }

  /** A week or month can be written once the last one is closed; until then that one is offered. */
  async function offerLast() {
    const asked = chosen.value
    const last = lastPeriodOf(template().type, daysAgo(1, asked))
    if (template().type !== 1 && !(await hasPassed(last)) && asked === chosen.value) choose(last)
  }
  if (mode === '1') void offerLast()

  function show(wanted: Date) {
    chosen.value = periodAround(wanted)
    isMissed.value = false
    found.data = undefined
    void found.refresh()
  }

  function choose(wanted: Date, { leads = false } = {}) {
    leadsToFirst = leads
    show(wanted)
    void marks.refresh()
  }

  /** Leads to the month, or year, before or after. */
  function step(by: 1 | -1) {
    const [year, month] = [chosen.value.getFullYear(), chosen.value.getMonth()]
    const wanted = template().type === 3 ? new Date(year + by, startMonth) : new Date(year, month + by)
    choose(wanted, { leads: mode !== '2' || !!extra.value })
  }

  function search(text: string) {
    extra.value = text
    isMissed.value = false
    leadsToFirst = !!text
    void marks.refresh()
  }

  function chooseFirst(days: string[]) {
    leadsToFirst = false
    const span = day.value.slice(0, template().type === 3 ? 4 : 7)
    const [first] = days.filter((marked) => marked.startsWith(span)).toSorted()
    isMissed.value = !first && !!extra.value
    if (first && first !== day.value) show(toDate(first))
  }

  watch(
    () => template().id,
    () => {
      choose(chosen.value)
      void offerLast()
      startMonth = chosen.value.getMonth()
    },
  )

  return { chosen, day, marks, found, isMissed, choose, step, search }
}
