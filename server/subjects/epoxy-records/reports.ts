/*
 * Writes the report of an order as lines of text, keeps them as a document and enters it as the
 * attachment of the order with type 6. The route checks the state of the order and the user's
 * signature first; writeReport checks neither, so a direct caller such as the seeding must pick a
 * fitting order itself. Once the new report is in place, customers who refused the last one can be
 * asked again.
 */
import type { ProcessInfo, ProcessValue } from '@/features/epoxy-records/records'
import { keepDocument } from '../../core/files'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { codeTables } from '../system/codeTables'
import { workedPlan } from './access'
import { storeMarks } from './marks'
import { hardnessOf, itemsOf, photos } from './planRecords'
import { askAgain } from './receipts'

/** The report of an order, which can be made anew until the customer has signed for it. */
export const reports: Calls = ({ on, store }) => {
  on<{ planId: string }>(
    'GET PROC api/qel_Epoxy_ProcessInfo/createEpoxyReport/:prjId/:planId',
    ({ body, user }) => {
      const { id: planId, reportStatus } = workedPlan(store, user, body.planId)
      if (reportStatus === 2) throw new Refusal('客户已签收，不能重新生成报告')
      if (!user.sign) throw new Refusal('您还没有手写签名，请先签名', { errorCode: 'noSign001' })
      writeReport(store, user, planId)
    },
  )
}

/** Puts a new report in the place of the one before. */
export function writeReport(store: Store, { id: createBy, name }: User, planId: string, createTime?: string) {
  const plan = store.epoxyPlans.get(planId)
  const { prjId, planCode } = plan
  const project = store.epoxyProjects.get(prjId)
  const lines = [
    `项目名称：${project.prjName}`,
    `项目编号：${project.prjCode}`,
    `派工单号：${planCode}`,
    `业主单位：${project.ownerCompany}`,
    `施工单位：${project.worksAreaCompany}`,
    `施工船厂：${plan.worksArea}`,
    `维修设备：${textOf('HY018', plan.equipment)} × ${plan.equipmentCount}`,
    `环氧品牌：${plan.brandCode}`,
    '',
    '工艺信息',
    ...itemsOf(store, planId, 3).map((item) => `${item.stepInfoName}：${valueOf(item)}`),
    '',
    '硬度数据',
    ...hardnessLines(store, planId),
    '',
    `报告人：${name}`,
  ]
  const held = store.epoxyAttachments.find({ commonId: planId, commonType: 6 })
  // Under an address of its own: phones keep what they have loaded.
  const id = `epoxy-report-${planId}-${Date.now()}.pdf`
  // The old report goes before the new one is added, so that an order has one attachment of type 6
  // and a search by order and type finds the current one.
  if (held) store.epoxyAttachments.remove(held.attId)
  store.epoxyAttachments.add({
    prjId,
    commonId: planId,
    commonType: 6,
    fileName: `环氧施工报告-${planCode}.pdf`,
    fileSuffix: '.pdf',
    filePath: keepDocument(store, id, '环氧施工报告', lines),
    createBy,
    createTime,
  })
  askAgain(store, planId)
  storeMarks(store, planId)
}

function valueOf({
  typeCode,
  stepContent,
  dataType,
  dataUnit = dataType === photos ? '张' : '',
}: ProcessInfo) {
  // The unit follows only where there is text: 18.5 with ℃ gives 18.5℃, and an empty value stays
  // empty. A photo item holds a count, and as 0 has become the text '0' by then, no photos give
  // 0张.
  const text = textOf(typeCode, stepContent)
  return text && text + dataUnit
}

function hardnessLines(store: Store, planId: string) {
  // Pouring rows take precedence. Only an order without them reports hardness, and asking for that
  // creates its record if there is none yet.
  const poured = store.epoxyPouringRows.list({ planId })
  if (poured.length) return poured.map(({ dataName, dataValue }) => `${dataName}：${dataValue}`)
  const { id: hardnessId, minHardnessValue } = hardnessOf(store, planId)
  // Rows are created without a name, and those that nobody has named stay out of the report.
  const rows = store.epoxyHardnessRows.list({ hardnessId }).filter(({ dataName }) => dataName)
  return [
    `最小所需硬度值：${textOf('MinRigidity', minHardnessValue)}`,
    ...rows.map(({ title, dataName, dataValue }) => `${title} ${dataName}：${dataValue ?? ''}`),
  ]
}

/** The texts of codes; a value that is none stands for itself. */
const textOf = (dictCode = '', value: ProcessValue = '') =>
  [value ?? '']
    .flat()
    .map((code) => codeTables[dictCode]?.find((item) => item.code === String(code))?.value ?? code)
    .join('、')
