/** A form as the list of forms names it. */
export interface WorkFlowForm {
  id: string
  formName: string
  icon?: string
}

export interface WorkFlowFormDetail {
  id: string
  formName?: string
  /** The way that applications on this form go. */
  flowId?: string
  /** A `FormContent` as JSON. */
  formContent?: string
}

export interface FormContent {
  /** Where the labels of the fields stand. */
  labelPosition?: 'left' | 'right' | 'top'
  fields: FormField[]
}

export type FieldKind =
  | 'input'
  | 'textarea'
  | 'number'
  | 'amount'
  | 'select'
  | 'cascader'
  | 'area'
  | 'radio'
  | 'checkbox'
  | 'slider'
  | 'time'
  | 'date'
  | 'time-range'
  | 'date-range'
  | 'rate'
  | 'calculate'
  | 'upload'
  | 'simple'
  | 'epoxy'
  | 'unit'
  | 'customer'
  | 'table'
  | 'row'

/** A field of a form that the server defines, or a group of fields. Its value is edited in place. */
export interface FormField {
  /** Formulas name fields by it; copies of a group keep those of the group. */
  vModel: string
  label?: string
  tagIcon?: FieldKind
  /** "calculate": the value comes from the `expression`. */
  type?: string
  /** "rowFormItem": a group of the fields in `children`, which can be copied. */
  layout?: string
  children?: FormField[]
  required?: boolean
  placeholder?: string
  defaultValue?: unknown
  /** The values on the way to the chosen one, of a field with options within options. */
  defaultArea?: (string | number)[]
  options?: FieldOption[]
  maxlength?: number
  precision?: number
  min?: number
  max?: number
  allowHalf?: boolean
  labelWidth?: string
  expression?: FormulaToken[]
  /** Shown in the lists of applications. */
  asSummary?: boolean
  /** What the menu of a group calls an empty copy; without it, there is none to add. */
  actionText?: string
  copy?: 'copy'
  /** The number behind the label of a group; 0 for none. */
  labeIndex?: number
  /** What the user picked for a field that holds a project or a company. */
  prjName?: string
  prjCode?: string
  createByName?: string
  /** The uploaded files, whose ids are the value. */
  files?: UploadedFile[]
}

export interface FieldOption {
  label: string
  value: string | number
  children?: FieldOption[]
}

/** A field by its key, "price", or one of a group, "items.price"; an operator, a bracket or a number. */
export type FormulaToken = { vModel: string } | string | number

export interface UploadedFile {
  id: string
  url: string
}

/** What the server gets of a field. */
export interface FieldValue {
  label?: string
  layout?: string
  asSummary: boolean
  required?: boolean
  defaultValue: unknown
  tagIcon?: FieldKind
}

interface GroupInput {
  layout?: string
  label?: string
  children: FormDataItem[]
}

export type FormDataItem = FieldValue | GroupInput

/** A step on the way of an application. */
export interface FlowNode {
  /** People decide, or are informed. */
  type: 'approver' | 'copy'
  title: string
  /** Waiting (also when it is missing), agreed, rejected, informed. */
  approveStatus?: '0' | '1' | '2' | '3'
  /** Whether all have to agree, or one is enough. */
  counterSign?: 'True' | 'False'
  approverResults?: ApproverResult[]
}

export interface ApproverResult {
  userName: string
  /** Agreed (or informed), rejected; missing as long as the person has not decided. */
  applyStatus?: '1' | '2'
  applyTime?: string
  applyOpinion?: string
}

/** An application in a list. */
export interface WorkFlowInstance {
  id: string
  title: string
  /** Who has applied. */
  userName: string
  createTime: string
  /** Waiting, approved, rejected, withdrawn. */
  applyStatus: 0 | 1 | 2 | 3
  asSummarys: Summary[]
}

export interface WorkFlowInstanceDetail extends WorkFlowInstance {
  departmentName?: string
  /** Address of the applicant's picture. */
  head?: string
  approvers?: FlowNode[]
  /** The place of the step that decides now. */
  schedule?: number
}

/** What is shown of a field; of files it holds the addresses, of a project a record as JSON. */
export interface FieldSummary {
  label: string
  value: string
  tagIcon?: FieldKind
}

/** A project that an application names. */
export interface ProjectSummary {
  Id?: string
  PrjName?: string
  PrjCode?: string
  CreateByName?: string
  /** 1 an ordinary project, 2 an epoxy project. */
  PrjType?: number
}

/** Of a field, or of the fields in one copy of a group. */
export type Summary = FieldSummary | { label: string; tables: FieldSummary[] }
