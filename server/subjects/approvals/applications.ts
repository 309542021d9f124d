import type { FieldValue, FormContent, FormDataItem } from '@/features/approvals/records'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { User } from '../../core/tables'
import { summarize } from './summaries'
import type { Approval, ApprovalStep } from './tables'

/** Hands an application in: it waits for the first people who decide. */
export function apply(store: Store, user: User, flowId: string, formData: string) {
  const form = store.approvalForms.find({ flowId })
  if (!form) throw new Refusal('审批流程不存在')
  const items = readItems(formData)
  checkRequired(JSON.parse(form.formContent) as FormContent, items)

  const approvers = stepsFor(store, flowId, items)
  const schedule = approvers.findIndex(({ type }) => type === 'approver')
  for (const step of approvers.slice(0, Math.max(0, schedule))) step.approveStatus = '3'
  return store.approvals.add({
    title: `${user.name}提交的${form.formName}`,
    userId: user.id,
    formData,
    asSummarys: summarize(store, items),
    approvers,
    schedule,
  })
}

const resultsOf = ({ approverResults }: ApprovalStep, userId: string) =>
  approverResults.filter((result) => result.userId === userId)

export const waitsFor = ({ applyStatus, approvers, schedule }: Approval, userId: string) =>
  !applyStatus &&
  approvers
    .slice(schedule, schedule + 1)
    .some((step) => resultsOf(step, userId).some((result) => !result.applyStatus))

export const wasDecidedBy = ({ approvers }: Approval, userId: string) =>
  approvers.some(
    (step) => step.type === 'approver' && resultsOf(step, userId).some((result) => result.applyStatus),
  )

/** Who is only to be informed hears of an application when its way has come that far. */
export const wasSentTo = ({ approvers }: Approval, userId: string) =>
  approvers.some((step) => step.approveStatus === '3' && resultsOf(step, userId).length > 0)

export function readItems(formData: string): FormDataItem[] {
  try {
    const items = JSON.parse(formData) as unknown
    if (Array.isArray(items)) return items as FormDataItem[]
  } catch {
    // Told below.
  }
  throw new Refusal('表单内容有误')
}

/** The steps that an application with these values goes through. */
export function stepsFor(store: Store, flowId: string, items: FormDataItem[]): ApprovalStep[] {
  const amountOf = (label: string) => {
    const item = items.find((other): other is FieldValue => other.label === label && 'defaultValue' in other)
    return Number(item?.defaultValue ?? 0)
  }
  return store.approvalFlows
    .get(flowId)
    .steps.filter(({ above }) => !above || amountOf(above.label) > above.amount)
    .map(({ type, title, counterSign, userIds }) => ({
      type,
      title,
      counterSign,
      approveStatus: '0',
      approverResults: userIds.map((userId) => ({ userId, userName: store.users.get(userId).name })),
    }))
}

/** The definition decides what is required, whatever the call says. */
function checkRequired({ fields }: FormContent, items: FormDataItem[]) {
  for (const { label, children, required, type } of fields) {
    const sent = items.filter((item) => item.label === label)
    if (children) for (const group of sent) checkRequired({ fields: children }, childrenOf(group))
    else if (required && type !== 'calculate' && (!sent.length || sent.some(isEmpty)))
      throw new Refusal(`请填写${label}`)
  }
}

const childrenOf = (item: FormDataItem) => ('children' in item ? item.children : [])

function isEmpty(item: FormDataItem) {
  const value = (item as FieldValue).defaultValue ?? ''
  return value === '' || (Array.isArray(value) && !value.length)
}
