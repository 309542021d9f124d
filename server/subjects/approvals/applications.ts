import type { FieldValue, FormContent, FormDataItem } from '@/features/approvals/records'
import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { User } from '../../core/tables'
import { checkSeen } from '../projects/rights'
import { isProject, summarize } from './summaries'
import type { Approval, ApprovalForm, ApprovalStep } from './tables'

/** Hands an application in: it waits for the first people who decide. */
export function apply(store: Store, user: User, flowId: string, formData: string) {
  const form = formOf(store, user, { flowId })
  const items = readItems(formData)
  checkRequired(JSON.parse(form.formContent) as FormContent, items)
  checkProjects(store, user, items)

  const approvers = stepsFor(store, flowId, items)
  const schedule = approvers.findIndex(({ type }) => type === 'approver')
  inform(approvers.slice(0, Math.max(0, schedule)))
  return store.approvals.add({
    title: form.formName,
    corpId: form.corpId,
    userId: user.id,
    userName: user.name,
    formData,
    asSummarys: summarize(store, items),
    approvers,
    schedule,
  })
}

/** A form of the company for which the user is at work. */
export function formOf(store: Store, { corpId }: User, wanted: Partial<Pick<ApprovalForm, 'id' | 'flowId'>>) {
  const form = store.approvalForms.find({ ...wanted, corpId })
  if (!form) throw new Refusal('审批流程不存在')
  return form
}

/** Who decides reads the projects that an application names, so its sender must see them. */
function checkProjects(store: Store, user: User, items: FormDataItem[]) {
  for (const item of items) {
    if ('children' in item) checkProjects(store, user, item.children)
    else if (isProject(item) && item.defaultValue) checkSeen(store, user, String(item.defaultValue))
  }
}

/** What somebody decides ends the step if one is enough, and the application if that was the last step or a refusal. */
export function decide(
  store: Store,
  user: User,
  { id, applyStatus, applyOpinion = '' }: { id: string; applyStatus: '1' | '2'; applyOpinion?: string },
) {
  if (!['1', '2'].includes(applyStatus)) throw new Refusal('请选择同意或驳回')
  const approval = store.approvals.get(id)
  if (!waitsFor(approval, user.id)) throw new Refusal('该申请不需要您审批')
  const { approvers, schedule } = approval
  const step = approvers[schedule]!
  const result = resultsOf(step, user.id).find((other) => !other.applyStatus)!
  Object.assign(result, { applyStatus, applyOpinion, applyTime: timeText() })
  if (applyStatus === '2') {
    step.approveStatus = '2'
    approval.applyStatus = 2
    return
  }
  if (step.counterSign === 'True' && step.approverResults.some((other) => !other.applyStatus)) return

  step.approveStatus = '1'
  const next = approvers.findIndex(({ type }, place) => place > schedule && type === 'approver')
  inform(approvers.slice(schedule + 1, next < 0 ? undefined : next))
  if (next < 0) approval.applyStatus = 1
  else approval.schedule = next
}

/** The steps whose people know of an application by now. */
export const reachedSteps = ({ applyStatus, approvers, schedule }: Approval) =>
  applyStatus === 1 ? approvers : approvers.slice(0, schedule + 1)

function inform(steps: ApprovalStep[]) {
  for (const step of steps) {
    step.approveStatus = '3'
    for (const result of step.approverResults)
      Object.assign(result, { applyStatus: '1', applyTime: timeText() })
  }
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

/** Who has applied, decides or is informed. */
export const mayRead = (approval: Approval, userId: string) =>
  approval.userId === userId || approval.approvers.some((step) => resultsOf(step, userId).length > 0)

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
