import { readJson } from '@/core/readJson'
import type { FieldSummary, ProjectSummary, Summary } from './records'

export const isGroup = (summary: Summary): summary is Extract<Summary, { tables: unknown }> =>
  Object.hasOwn(summary, 'tables')

/**
 * What a card says of an application: the fields outside of groups that were filled in, with a project by its name and files by
 * their number.
 */
export const summaryLines = (summaries: Summary[] = []) =>
  summaries
    .flatMap((summary) => (isGroup(summary) ? [] : { label: summary.label, text: textOf(summary) }))
    .filter(({ text }) => text)

function textOf(summary: Partial<FieldSummary>) {
  if (summary.tagIcon === 'upload') {
    const { length } = filesOf(summary)
    return length ? `${length}个附件` : ''
  }
  return projectOf(summary)?.PrjName ?? summary.value ?? ''
}

/** The project that a field names; nothing where it holds another text. */
export function projectOf({ tagIcon, value }: Partial<FieldSummary>) {
  if (tagIcon !== 'simple' && tagIcon !== 'epoxy') return
  const project = readJson<ProjectSummary>(value)
  return project?.PrjName ? project : undefined
}

/** The addresses of uploaded files. */
export const filesOf = ({ value }: Partial<FieldSummary>) => value?.split(',').filter(Boolean) ?? []

/** The groups of an application; with more than one, each says which it is. */
export function groupsOf(summaries: Summary[] = []) {
  const groups = summaries.flatMap((summary) => (isGroup(summary) ? summary : []))
  return groups.map(({ label, tables }, place) => ({
    title: groups.length > 1 ? `${label} ${place + 1}` : label,
    fields: tables,
  }))
}
