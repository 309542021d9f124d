import { dayText, daysAgo, toDate } from '@/core/dates'
import { lastPeriodOf, periodOf } from '@/features/reports/period'
import type { Authority } from '@/features/reports/records'
import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { User } from '../../core/tables'
import type { Report, Template } from './tables'

const shifted = (day: string, days: number) => dayText(daysAgo(-days, toDate(day)))

/** The last moment for the report of the period that ended with a day, or was the last to end before it. */
export function deadlineOf({ type, deadline, cutoffTime }: Template, day: string) {
  const end = dayText(lastPeriodOf(type, toDate(day)))
  return deadline === 1 ? `${shifted(end, 1)} ${cutoffTime}:00` : `${end} 23:59:59`
}

const isClosed = (template: Template, day: string) => timeText() > deadlineOf(template, day)

/** A day is planned until the report of the day before is closed; from then on its own one is written. */
export const isPlannable = (template: Template, day: string) =>
  template.type === 1 && !isClosed(template, shifted(day, -1))
export const isWritable = (template: Template, day: string) =>
  isClosed(template, shifted(day, -1)) && !isClosed(template, day)

/** What a user may do with the reports of others under a template. */
export function authorityOf({ recipients, copies }: Template, { id }: User): Authority {
  if (recipients.includes(id)) return 2
  return copies.includes(id) ? 1 : 0
}

export const authorityOn = (store: Store, { userId, templateId }: Report, user: User) =>
  userId === user.id ? 0 : authorityOf(store.reportTemplates.get(templateId), user)

/** The user whose reports are asked for: the caller, or somebody whose reports the caller reviews. */
export function reporterOf(template: Template, user: User, userId?: string | null) {
  const id = userId || user.id
  if (!template.writers.includes(id)) throw new Refusal('该用户无需提交此汇报')
  if (id !== user.id && !authorityOf(template, user)) throw new Refusal('您没有查看该汇报的权限')
  return id
}

export function seenReport(store: Store, user: User, id: string) {
  const report = store.workReports.get(id)
  if (report.userId !== user.id && !authorityOn(store, report, user))
    throw new Refusal('您没有查看该汇报的权限')
  return report
}

export function ownReport(store: Store, user: User, id: string) {
  const report = store.workReports.get(id)
  if (report.userId !== user.id) throw new Refusal('只能填写自己的汇报')
  return report
}

/** The report of a period, which begins with this call if need be. */
export function openReport(store: Store, { id: templateId, type }: Template, userId: string, day: string) {
  const reportDate = dayText(periodOf(type, toDate(day)))
  const period = { templateId, userId, reportDate }
  return store.workReports.find(period) ?? store.workReports.add({ ...period, submitTime: '' })
}
