import type {
  ApproverResult,
  FlowNode,
  UploadedFile,
  WorkFlowForm,
  WorkFlowFormDetail,
  WorkFlowInstance,
} from '@/features/approvals/records'
import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'
import { Table } from '../../core/table'

export const tables = () => ({
  approvalForms: new Table<ApprovalForm>(),
  approvalFlows: new Table<Flow>(),
  approvalFiles: new Table<ApprovalFile>(),
  approvals: new RecordTable<Approval>('id', () => ({
    title: '',
    corpId: '',
    userId: '',
    userName: '',
    createTime: timeText(),
    applyStatus: 0,
    formData: '[]',
    asSummarys: [],
    approvers: [],
    schedule: 0,
  })),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

export interface ApprovalForm extends Required<WorkFlowFormDetail & WorkFlowForm> {
  /** The company whose people use it. */
  corpId: string
}

/** The way that the applications on a form go. */
export interface Flow {
  id: string
  steps: FlowStep[]
}

export interface FlowStep extends Pick<FlowNode, 'type' | 'title' | 'counterSign'> {
  userIds: string[]
  /** Only applications with more than this amount in the field of that label come here. */
  above?: { label: string; amount: number }
}

/** A file that was uploaded into a form. */
export interface ApprovalFile extends UploadedFile {
  userId: string
}

/** An application that somebody has to decide. */
export interface Approval extends WorkFlowInstance {
  /** The company in which it is decided. */
  corpId: string
  userId: string
  /** The form as the user sent it. */
  formData: string
  approvers: ApprovalStep[]
  /** The place of the step that it waits for. */
  schedule: number
}

export interface ApprovalStep extends FlowNode {
  approverResults: (ApproverResult & { userId: string })[]
}
