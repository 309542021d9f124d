import type { FieldSummary, Summary } from '../records'

/**
 * What a card says of an application: the fields outside of groups that were filled in, with a project by its name and files by
 * their number.
 */
export const summaryLines = (summaries: Summary[] = []) =>
  summaries
    .flatMap((summary) => ('tables' in summary ? [] : { label: summary.label, text: textOf(summary) }))
    .filter(({ text }) => text)

function textOf({ value = '', tagIcon }: Partial<FieldSummary>) {
  if (tagIcon === 'upload') return value ? `${value.split(',').length}个附件` : ''
  if (tagIcon !== 'simple' && tagIcon !== 'epoxy') return value
  try {
    return (JSON.parse(value) as { PrjName?: string }).PrjName ?? ''
  } catch {
    return value
  }
}
