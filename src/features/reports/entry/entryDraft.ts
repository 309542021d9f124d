import { dayOf, dayText, daysAgo } from '@/core/dates'
import { newFiles } from '@/features/calendar/shared/attachedFiles'
import type { AttachedFiles } from '@/features/calendar/shared/attachedFiles'
import type { BookContact } from '@/features/projects/records'
import type { EntryPair, EntryPart } from '../day/reportDay'
import type {
  ExecutionInput,
  PlanInput,
  ReportCategory,
  ReportDetail,
  ReportProject,
  VisitedPerson,
} from '../records'

/** A plan or an execution that is being written. */
export interface EntryDraft {
  part: EntryPart
  /** Missing until it is saved. */
  id?: string
  /** What the server has: it gets back what the form doesn't show. */
  stored?: ReportDetail
  content: string
  reportCategory: ReportCategory
  projects: ReportProject[]
  customs: VisitedPerson[]
  /** How all of these people were visited. */
  contactWay: string
  files: AttachedFiles
  /** Of a plan: its day, and whose day that is; empty for the user's own. */
  planDate: string
  planOwner: string
  /** Of an execution: what it carries out. */
  plan?: ReportDetail
}

const blank = (part: EntryPart): EntryDraft => ({
  part,
  content: '',
  reportCategory: 1,
  projects: [],
  customs: [],
  contactWay: '',
  files: newFiles(),
  planDate: dayText(daysAgo(-1)),
  planOwner: '',
})

const toFields = ({ reportCategory, projects, customs }: ReportDetail) => ({
  reportCategory,
  projects: [...projects],
  customs: [...customs],
  contactWay: customs[0]?.contactWay ?? '',
})

export const newPlan = (planDate?: string, planOwner = ''): EntryDraft => ({
  ...blank('plan'),
  ...(planDate && { planDate }),
  planOwner,
})

/** An execution begins with what its plan names. */
export const newExecution = (plan?: ReportDetail): EntryDraft => ({
  ...blank('execution'),
  ...(plan && toFields(plan)),
  plan,
})

/** What is stored; a new entry where the page was opened without one. */
export function toDraft(part: EntryPart, { plan, execution }: EntryPair): EntryDraft {
  const entry = part === 'plan' ? plan : execution
  if (!entry) return blank(part)
  return {
    ...blank(part),
    ...toFields(entry),
    id: entry.id,
    stored: entry,
    content: entry.content,
    files: newFiles(entry.attachments),
    planDate: dayOf(entry.planDate),
    planOwner: entry.planOwner,
    plan: part === 'execution' ? plan : undefined,
  }
}

/** What stays when the entry was deleted: room for another one in its place. */
export const afterRemoval = ({ part, planOwner, plan }: EntryDraft): EntryDraft => ({
  ...blank(part),
  planOwner,
  plan,
})

export function faultOf({ part, content, reportCategory, projects, customs, contactWay }: EntryDraft) {
  if (!content) return part === 'plan' ? '计划内容不能为空' : '执行内容不能为空'
  if (reportCategory === 1 && !projects.length) return '请选择相关项目'
  if (reportCategory === 1 && !customs.length) return '请选择拜访人员'
  return customs.length && !contactWay ? '请选择拜访方式' : undefined
}

/** Adds what was picked and is not there yet. */
export function addNew<Row>(rows: Row[], picked: Row[], key: keyof Row) {
  const all = [...rows, ...picked]
  return all.filter((row, place) => all.findIndex((other) => other[key] === row[key]) === place)
}

export const toPerson = ({ customerId, customerName, mobilePhone }: BookContact): VisitedPerson => ({
  customerId,
  userName: customerName,
  phoneNumber: mobilePhone,
})

const toInput = ({ id, content, reportCategory, projects, ...draft }: EntryDraft) => ({
  ...draft.stored,
  id,
  content,
  reportCategory,
  projects,
  customs: draft.customs.map((person) => ({ ...person, contactWay: draft.contactWay })),
  attachmentIds: draft.files.attachmentIds,
  removedAttachIds: draft.files.removedAttachIds,
})

export const toPlanInput = (draft: EntryDraft, templateId: string): PlanInput => ({
  ...toInput(draft),
  date: draft.planDate,
  planDate: draft.planDate,
  planOwner: draft.planOwner,
  templateId,
})

export const toExecutionInput = (draft: EntryDraft): ExecutionInput => ({
  ...toInput(draft),
  planId: draft.plan?.id ?? null,
})
