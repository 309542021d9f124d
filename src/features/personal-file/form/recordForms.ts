import type { PersonalRecords, RecordEntity } from '../records'

export interface RecordField {
  name: string
  label: string
  /** A "text" is typed in a pop-up, an "input" in its row. */
  control: 'text' | 'input' | 'amount' | 'choice' | 'date' | 'region'
  /** Of what is typed: "tel" brings the keypad for phone numbers, "textarea" has several lines. */
  textType?: 'tel' | 'textarea'
  /** The table from which a choice takes its texts. */
  dictCode?: string
  isRequired?: boolean
  placeholder?: string
  /** Stands under the row. */
  note?: string
  /** Stands under the row when it is empty. Forms without such messages name one empty field in a toast. */
  message?: string
}

/** The page on which a record of one kind is added, changed and deleted. */
interface RecordForm {
  entity: RecordEntity
  /** What the record is called in the title, behind "修改" or the word for a new one, "新增" unless given. */
  name: string
  newWord?: string
  fields: RecordField[]
  /** All fields of the record, where the page shows them in another order or leaves some out. */
  recordOrder?: string[]
  /** The record is that of a paper, with at least one photo of it. */
  hasPhotos?: boolean
  /** Stands above the fields. */
  hint?: string
  /** What the box for the default record says, ticked and not. */
  defaultTexts?: [ticked: string, unticked: string]
  /** The field of that box; "isDefault" unless given. */
  defaultName?: string
  /** A new record starts as the default one. */
  startsAsDefault?: boolean
  idName?: string
  saveText: string
  /** Before a record is deleted. */
  question: string
  /** Said after what the server says. */
  saveFailure?: string
  deleteFailure?: string
  /** The list, which loads anew, then shows whether the record is still there. */
  leavesAfterFailedDeletion?: boolean
  /** Makes of the form's fields what the server takes. */
  toServer?: (record: Record<string, unknown>) => object
}

type FieldOf<Entity extends RecordEntity> = RecordField & { name: keyof PersonalRecords[Entity] }

const education: FieldOf<'qel_Hr_Education'>[] = [
  { name: 'school', label: '毕业院校', control: 'text', isRequired: true },
  { name: 'profession', label: '专业', control: 'text', isRequired: true },
  { name: 'education', label: '学历', control: 'choice', dictCode: 'code_education', isRequired: true },
  { name: 'degrees', label: '学位', control: 'choice', dictCode: 'academic_degree' },
  { name: 'startTime', label: '入学时间', control: 'date', isRequired: true },
  { name: 'endTime', label: '毕业时间', control: 'date', isRequired: true },
  { name: 'describe', label: '描述', control: 'text', textType: 'textarea' },
]

const works: FieldOf<'qel_Hr_Works'>[] = [
  { name: 'companyName', label: '公司名称', control: 'text', isRequired: true },
  { name: 'position', label: '职位', control: 'text', isRequired: true },
  { name: 'industry', label: '所属行业', control: 'choice', dictCode: 'code_industry' },
  { name: 'location', label: '所在地点', control: 'text' },
  { name: 'startTime', label: '开始时间', control: 'date', isRequired: true },
  { name: 'endTime', label: '结束时间', control: 'date' },
  { name: 'describe', label: '描述', control: 'text', textType: 'textarea' },
]

const certificates: FieldOf<'qel_Hr_Certificates'>[] = [
  {
    name: 'certificateType',
    label: '证书类型',
    control: 'choice',
    dictCode: 'certificate_type',
    isRequired: true,
  },
  { name: 'certificateName', label: '证书名称', control: 'text', isRequired: true },
  { name: 'certificateClass', label: '证书等级', control: 'text' },
  { name: 'certificateId', label: '证书编号', control: 'text', isRequired: true },
  { name: 'issuingAgency', label: '颁发机构', control: 'text' },
  { name: 'efficaciousType', label: '有效期', control: 'choice', dictCode: 'validity_type' },
  { name: 'presentationDate', label: '首次发证日期', control: 'date' },
  { name: 'recombinationDate', label: '下次复证日期', control: 'date' },
]

const insurances: FieldOf<'qel_Hr_Insurance'>[] = [
  {
    name: 'insuranceCompany',
    label: '保险公司',
    control: 'text',
    textType: 'textarea',
    isRequired: true,
  },
  {
    name: 'insuranceType',
    label: '保险种类',
    control: 'choice',
    dictCode: 'insurance_type',
    isRequired: true,
  },
  { name: 'insuranceName', label: '保险名称', control: 'text', isRequired: true },
  { name: 'insuranceNumber', label: '保险单号', control: 'text', isRequired: true },
  { name: 'startTime', label: '开始时间', control: 'date', isRequired: true },
  { name: 'endTime', label: '结束时间', control: 'date' },
  { name: 'insuranceLimit', label: '被保金额', control: 'amount', isRequired: true },
]
const insuranceOrder: (keyof PersonalRecords['qel_Hr_Insurance'])[] = [
  'insuranceNumber',
  'insuranceName',
  'insuranceScope',
  'insuranceCompany',
  'insuranceLimit',
  'endTime',
  'startTime',
  'insuranceType',
]

const addresses: FieldOf<'qel_Hr_Addresses'>[] = [
  {
    name: 'siteType',
    label: '地址类型',
    control: 'choice',
    dictCode: 'address_type',
    isRequired: true,
    message: '类型不能为空',
  },
  {
    name: 'recipients',
    label: '收货人',
    control: 'input',
    placeholder: '请填写收货人姓名',
    isRequired: true,
    message: '姓名不能为空',
  },
  {
    name: 'phone',
    label: '手机号码',
    control: 'input',
    textType: 'tel',
    placeholder: '请填写收货人手机号',
    isRequired: true,
    message: '手机号不能为空',
  },
  {
    name: 'region',
    label: '所在地区',
    control: 'region',
    placeholder: '请选择所在地区',
    isRequired: true,
    message: '所在地区不能为空',
  },
  {
    name: 'addressDetails',
    label: '详细地址',
    control: 'input',
    placeholder: '省市区县、乡镇、街道、楼牌号等',
    isRequired: true,
    message: '地址不能为空',
  },
]

const contacts: FieldOf<'qel_Hr_MergencyContacts'>[] = [
  { name: 'contactsName', label: '联系人姓名', control: 'text', isRequired: true },
  { name: 'contactsPhone', label: '联系人电话', control: 'text', textType: 'tel', isRequired: true },
  { name: 'contactsRelation', label: '联系人关系', control: 'text', isRequired: true },
]

const cards: FieldOf<'qel_Hr_PaymentAccounts'>[] = [
  { name: 'bankName', label: '银行名称', control: 'choice', dictCode: 'code_bank', isRequired: true },
  { name: 'openingBank', label: '开 户 行', control: 'text', isRequired: true },
  { name: 'userName', label: '账户姓名', control: 'text', isRequired: true },
  {
    name: 'creditCardNumbers',
    label: '银行卡号',
    control: 'text',
    isRequired: true,
    note: '只支持储蓄卡',
  },
]

const usual = { saveText: '保存', saveFailure: '保存失败', deleteFailure: '操作失败' }

/** The forms by the routes of their pages. */
export const recordForms: Record<string, RecordForm> = {
  '/pages/submy/addtion': {
    ...usual,
    entity: 'qel_Hr_Education',
    name: '教育经历',
    fields: education,
    question: '是否删除当前教育经历？',
  },
  '/pages/submy/addnote': {
    ...usual,
    entity: 'qel_Hr_Works',
    name: '工作经历',
    fields: works,
    question: '是否删除当前工作经历？',
  },
  '/pages/submy/addskill': {
    ...usual,
    entity: 'qel_Hr_Certificates',
    name: '资格证书',
    fields: certificates,
    hasPhotos: true,
    question: '是否删除当前证书？',
  },
  '/pages/submy/addinsure': {
    ...usual,
    entity: 'qel_Hr_Insurance',
    name: '保险记录',
    fields: insurances,
    recordOrder: insuranceOrder,
    hasPhotos: true,
    question: '是否删除当前保险？',
  },
  '/pages/submy/appendCommon': {
    entity: 'qel_Hr_Addresses',
    name: '常用地址',
    newWord: '添加',
    fields: addresses,
    defaultTexts: ['已设为默认地址', '设置为默认地址'],
    idName: 'listCommon',
    saveText: '确认',
    question: '是否删除当前地址？',
    toServer: (record) => ({ ...record, region: String(record.region).split(';') }),
  },
  '/pages/submy/emergent': {
    entity: 'qel_Hr_MergencyContacts',
    name: '紧急联系人',
    fields: contacts,
    defaultTexts: ['默认联系人', '默认联系人'],
    startsAsDefault: true,
    saveText: '确认',
    question: '是否删除当前紧急联系人？',
    leavesAfterFailedDeletion: true,
  },
  '/pages/submy/bankcard': {
    entity: 'qel_Hr_PaymentAccounts',
    name: '银行卡',
    hint: '请绑定本人的银行卡',
    fields: cards,
    defaultTexts: ['默认银行', '默认银行'],
    defaultName: 'defaultBank',
    saveText: '确认',
    question: '是否删除当前银行卡？',
    leavesAfterFailedDeletion: true,
    // As it is printed on the card, the number stands in groups.
    toServer: (record) => ({
      ...record,
      creditCardNumbers: String(record.creditCardNumbers).replace(/\s/g, ''),
    }),
  },
}

type Fields = Pick<RecordForm, 'fields' | 'recordOrder'>

export const fieldNames = ({ fields, recordOrder }: Fields) => recordOrder ?? fields.map(({ name }) => name)

/** Of the required fields that are empty, the last one in the order of the record. */
export function findFault(form: Fields, record: Record<string, unknown>) {
  const empty = form.fields.filter(({ name, isRequired }) => isRequired && !record[name])
  const last = fieldNames(form).findLast((name) => empty.some((field) => field.name === name))
  return last && `请填写${empty.find(({ name }) => name === last)!.label}`
}
