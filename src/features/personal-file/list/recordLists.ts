import { dayOf, timeSplice } from '@/core/dates'
import { formatMoney } from '@/core/money'
import type { PictureKey } from '@/core/pictures'
import type { FileRecord } from '@/core/records'
import type { PersonalRecords, RecordEntity } from '../records'

export type AnyRecord = PersonalRecords[RecordEntity]

/** A line of a card: a text, or a value with its label. */
type CardLine = string | { label: string; value?: string | number; isPhone?: boolean }

/** A list of records of one kind, and what the card of a record shows. */
export interface RecordList<Row> {
  entity: RecordEntity
  /** The page on which a record is added and changed. */
  form?: string
  /** The name by which that page knows the record's id. */
  idName?: string
  /** Opened with a `code`, a tap gives the record to the page below. */
  isPicker?: boolean
  /** The list can also be that of another user. */
  isOpen?: boolean
  /** Fields of the list's call, where it has names of its own. */
  query?: (pageNo: number) => object
  icon: PictureKey | ((row: Row) => PictureKey | undefined)
  title: (row: Row) => string
  /** At the right of the title. */
  side?: (row: Row) => string | undefined
  /** Marks the record that counts unless another one is chosen. */
  mark?: { text: string; applies: (row: Row) => boolean }
  lines: (row: Row) => CardLine[]
  /** Room for the longest label. */
  labelWidth?: string
  images?: (row: Row) => FileRecord[]
}

const month = (time?: string) => timeSplice({ time, code: 7, replce: '.' })
/** Nothing of what was not filled in. */
const labelled = (label: string, value?: string) => (value ? `${label}: ${value}` : '')

const addressPictures: Record<string, PictureKey> = { 公司: 'family', 家: 'companyImg', 其他: 'otherImg' }

const examinationKinds: Record<string, string> = { 1: '医疗性体检', 2: '入职体检', 3: '健康体检' }
const conclusions: Record<string, string> = {
  1: '未见异常',
  2: '复查',
  3: '疑似职业病',
  4: '职业禁忌症',
  5: '其他疾病或异常',
}

/** A list, which reads its rows as records of its kind. */
const listOf = <Entity extends RecordEntity>(
  entity: Entity,
  list: Omit<RecordList<PersonalRecords[Entity]>, 'entity'>,
) => ({ entity, ...list }) as RecordList<AnyRecord>

/** The lists by the routes of their pages. */
export const recordLists: Record<string, RecordList<AnyRecord>> = {
  '/pages/submy/resume': listOf('qel_Hr_Projects', {
    isOpen: true,
    icon: 'materiaImg',
    title: (row) => row.projectName,
    labelWidth: '8em',
    lines: (row) => [
      { label: 'Vandrel项目号', value: row.projectNumber },
      { label: '承接单位名称', value: row.serviceBureau },
      { label: '业主单位', value: row.proprietor },
      { label: '开始时间', value: dayOf(row.startWorkDate) },
      { label: '完工时间', value: dayOf(row.completeDate) },
      { label: '交付时间', value: dayOf(row.deliveryDate) },
      { label: '角色', value: row.role },
      { label: '项目参与人数', value: row.participants },
      { label: '数据来源', value: row.dataSources === 0 ? 'app' : '平台' },
    ],
  }),
  '/pages/submy/education': listOf('qel_Hr_Education', {
    form: '/pages/submy/addtion',
    icon: 'resume',
    title: (row) => row.school,
    side: (row) => row.profession,
    lines: (row) => [
      { label: '毕业院校', value: row.school },
      { label: '入学时间', value: dayOf(row.startTime) },
      { label: '毕业时间', value: dayOf(row.endTime) },
      { label: '专业', value: row.profession },
      { label: '学历', value: row.education },
      { label: '学位', value: row.degrees },
      { label: '描述', value: row.describe },
    ],
  }),
  '/pages/submy/worknote': listOf('qel_Hr_Works', {
    form: '/pages/submy/addnote',
    icon: 'jobresumeImg',
    title: (row) => row.companyName,
    side: (row) => `${month(row.startTime)}-${month(row.endTime) || '至今'}`,
    lines: (row) =>
      [
        `${labelled('职位', row.position)}　${labelled('所属行业', row.industry)}`,
        labelled('所在地点', row.location),
        labelled('描述', row.describe),
      ].filter(Boolean),
  }),
  '/pages/submy/skill': listOf('qel_Hr_Certificates', {
    form: '/pages/submy/addskill',
    isOpen: true,
    icon: 'skills',
    title: (row) => row.certificateName,
    lines: (row) => [
      { label: '证书类型', value: row.certificateType },
      { label: '证书等级', value: row.certificateClass },
      { label: '证书编号', value: row.certificateId },
      { label: '颁发机构', value: row.issuingAgency },
      { label: '首次发证日期', value: dayOf(row.presentationDate) },
      { label: '下次复证日期', value: dayOf(row.recombinationDate) },
      { label: '有效期', value: row.efficaciousType },
    ],
    images: (row) => row.images ?? [],
  }),
  '/pages/submy/insure': listOf('qel_Hr_Insurance', {
    form: '/pages/submy/addinsure',
    icon: 'insure',
    title: (row) => row.insuranceName,
    lines: (row) => [
      { label: '保险单号', value: row.insuranceNumber },
      { label: '被保范围', value: row.insuranceScope },
      { label: '保险种类', value: row.insuranceType },
      { label: '保险周期', value: `${dayOf(row.startTime)} 至 ${dayOf(row.endTime) || '-'}` },
      { label: '被保金额', value: formatMoney({ value: row.insuranceLimit }) },
      { label: '保险公司', value: row.insuranceCompany },
    ],
    images: (row) => row.images ?? [],
  }),
  '/pages/submy/examination': listOf('qel_Hr_MedicalReports', {
    form: '/pages/submy/addExamination',
    query: (page) => ({ page, pageSize: 24 }),
    icon: 'examination',
    title: () => '体检报告',
    lines: (row) => [
      { label: '体检类型', value: examinationKinds[row.healthRecordType] },
      { label: '体检日期', value: row.physicalExaminationDate },
      { label: '体检医院', value: row.examinationHospital },
      { label: '体检结论', value: conclusions[row.conclusion] },
    ],
    images: (row) => row.images ?? [],
  }),
  '/pages/submy/relation': listOf('qel_Hr_SignRecords', {
    icon: 'relation',
    title: (row) => row.labourType,
    lines: (row) => [
      { label: '编号', value: row.contractNumber },
      { label: '身份证号', value: row.idNumber },
      { label: '联系方式', value: row.phone },
      { label: '签订日期', value: row.signingDate },
      { label: '有效期(年)', value: row.periodValidity },
    ],
    images: (row) => row.images ?? [],
  }),
  '/pages/submy/address': listOf('qel_Hr_Addresses', {
    form: '/pages/submy/appendCommon',
    idName: 'listCommon',
    query: (page) => ({ page, pageSize: 10 }),
    icon: (row) => addressPictures[row.siteType],
    title: (row) => row.recipients,
    side: (row) => row.siteType,
    mark: { text: '默认', applies: (row) => row.isDefault === 1 },
    lines: (row) => [
      { label: '手机号码', value: row.phone },
      { label: '详细地址', value: row.addressDetails },
    ],
  }),
  '/pages/submy/contact': listOf('qel_Hr_MergencyContacts', {
    form: '/pages/submy/emergent',
    icon: 'contact',
    title: (row) => row.contactsRelation,
    mark: { text: '默认联系人', applies: (row) => row.isDefault === 1 },
    lines: (row) => [
      { label: '联系人姓名', value: row.contactsName },
      { label: '联系人电话', value: row.contactsPhone, isPhone: true },
    ],
  }),
  '/pages/submy/account': listOf('qel_Hr_PaymentAccounts', {
    form: '/pages/submy/bankcard',
    isPicker: true,
    icon: 'bank',
    title: () => '银行账户',
    mark: { text: '默认银行', applies: (row) => row.defaultBank === 1 },
    lines: (row) => [
      { label: '账户姓名', value: row.userName },
      { label: '银行名称', value: row.bankName },
      { label: '银行卡号', value: row.creditCardNumbers },
      { label: '开 户 行', value: row.openingBank },
    ],
  }),
}
