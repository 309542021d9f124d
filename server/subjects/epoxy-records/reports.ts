import type { PageResult } from '@/core/records'
import type { ProcessInfo, ProcessValue, ReceiptContact } from '@/features/epoxy-records/records'
import { keepDocument } from '../../core/files'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { ownAssignment, seenAssignment } from '../epoxy-orders/access'
import { codeTables } from '../system/codeTables'
import { recordedPlan } from './access'
import { storeMarks } from './marks'
import { hardnessOf, itemsOf, photos } from './planRecords'

interface Receipt {
  planPersonId: string
  confirmPhone: string
}

interface NewContact {
  userId?: string
  customerName: string
  mobilePhone: string
}

/** The report of an order, and the customers who sign for it. */
export const reports: Calls = ({ on, store }) => {
  on<{ planId: string }>(
    'GET PROC api/qel_Epoxy_ProcessInfo/createEpoxyReport/:prjId/:planId',
    ({ body, user }) => {
      const { id: planId } = recordedPlan(store, user, body.planId)
      if (!user.sign) throw new Refusal('您还没有手写签名，请先签名', { errorCode: 'noSign001' })
      writeReport(store, user, planId)
    },
  )

  on<PageQuery & { planPersonId: string }>(
    'POST api/qel_Epoxy_ProcessInfo/getEpoxyConfirmContacts',
    ({ body, user }): PageResult<ReceiptContact> => {
      const { id: planPersonId } = seenAssignment(store, user, body.planPersonId)
      const found = store.epoxyReceipts
        .list({ planPersonId })
        .filter(({ name, phone, companyName }) => hasText([name, phone, companyName], body.searchValue))
      return paged(
        found.map((contact) => ({
          ...contact,
          isRegistration: store.users.find({ phone: contact.phone }) ? 0 : 1,
        })),
        body,
      )
    },
  )

  on<{ planId: string; addSignForContactsInputs: NewContact[] }>(
    'POST api/qel_Epoxy_PrjInfo/addSignForContacts',
    ({ body, user }) => {
      const { id } = ownAssignment(store, user, body.planId)
      for (const contact of body.addSignForContactsInputs) {
        if (!contact.mobilePhone) throw new Refusal(`${contact.customerName}没有手机号，不能签收`)
        addReceiptContact(store, id, contact)
      }
    },
  )

  on<{ initiateReceipt: Receipt[] }>('POST api/qel_Epoxy_ProcessInfo/initiateReceipt', ({ body, user }) => {
    if (!body.initiateReceipt?.length) throw new Refusal('请选择签收联系人')
    for (const { planPersonId, confirmPhone: phone } of body.initiateReceipt) {
      const { planId } = ownAssignment(store, user, planPersonId)
      if (!store.epoxyPlans.get(planId).reportStatus) throw new Refusal('请先生成环氧施工报告')
      const contact = store.epoxyReceipts.find({ planPersonId, phone, status: 3 })
      if (!contact) throw new Refusal('该联系人不能发起签收')
      contact.status = 1
    }
  })
}

export function addReceiptContact(
  store: Store,
  planPersonId: string,
  { customerName: name, mobilePhone: phone, userId: userID }: NewContact,
) {
  if (store.epoxyReceipts.find({ planPersonId, phone })) return
  const companyName = store.contacts.find({ mobilePhone: phone })?.crmCorpName
  store.epoxyReceipts.add({ planPersonId, name, phone, userID, companyName })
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
  storeMarks(store, planId)
}

function valueOf({
  typeCode,
  stepContent,
  dataType,
  dataUnit = dataType === photos ? '张' : '',
}: ProcessInfo) {
  const text = textOf(typeCode, stepContent)
  return text && text + dataUnit
}

function hardnessLines(store: Store, planId: string) {
  const poured = store.epoxyPouringRows.list({ planId })
  if (poured.length) return poured.map(({ dataName, dataValue }) => `${dataName}：${dataValue}`)
  const { id: hardnessId, minHardnessValue } = hardnessOf(store, planId)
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
