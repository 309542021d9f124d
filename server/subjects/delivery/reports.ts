/*
 * Creates the documents that a customer confirms and finds them again. The calls check the user's
 * rights, collect the lines of text and hand them to addReport, which writes the document and
 * records it under its project and file type: 4 for the receipt, 7 for measurements. Readers go
 * through reportOf, and attachReceipt copies the receipt to the project's attachments once it is
 * signed.
 */
import type { ExaminingReport, ReportType } from '@/features/delivery/records'
import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import { managedPlan } from '../plans/access'
import { writeDocument } from '../plans/documents'
import { managedProject, seenProject, siteManagers } from '../projects/rights'

export const reports: Calls = ({ on, store }) => {
  /** The report is one of the whole project, whatever the name of the field says. */
  on<{ fileType: ReportType; gatherId: string }>(
    'POST api/Project/GetExaminingReport',
    ({ body, user }): ExaminingReport | undefined =>
      reportOf(store, seenProject(store, user, body.gatherId).prjInfoId, body.fileType),
  )

  on<{ prjInfoId: string }>('POST api/Equipment/CreateProjectReceiptReport', ({ body, user }) => {
    // Rights come first: who may not manage the project is refused for that, with or without a
    // signature.
    const { prjInfoId } = managedProject(store, user, body.prjInfoId, siteManagers)
    // The app offers to sign, so there is nothing to read.
    if (!user.sign) throw new Refusal('', { code: 500, errorCode: 'P0042' })
    writeReceipt(store, prjInfoId, user.name)
  })

  on<{ gatherId: string }>('POST api/Project/CreateDetectionDataRecording', ({ body, user }) => {
    const { gathereId, gathereName, planId } = store.gatherGroups.get(body.gatherId)
    // The group leads to its plan and the plan to the project. Rights are checked on the plan,
    // while the report is filed under the project.
    const { prjInfoId } = managedPlan(store, user, planId)
    // A part gives six lines, the last one blank to set it apart from the next, and missing values
    // read 无. A group without parts gives no lines and is refused before anything is written.
    const lines = store.gatherParts
      .list({ gathereId })
      .flatMap(({ partName, consultContent, deteCtionContent, retestContent, remarks }, index) => [
        `${index + 1}. ${partName}`,
        `参考标准：${consultContent || '无'}`,
        `检测结果：${deteCtionContent || '无'}`,
        `复测结果：${retestContent || '无'}`,
        `备注：${remarks || '无'}`,
        '',
      ])
    if (!lines.length) throw new Refusal('请到工单执行填写检测数据')
    addReport(store, prjInfoId, 7, `${gathereName}数据报告`, lines)
    // Marked after the report is stored, so a refusal above leaves the group as it was.
    store.gatherGroups.change(gathereId, { isGenerate: 1 })
  })
}

/**
 * The last match counts, since creating a report again adds a record and keeps the earlier ones.
 * Without any it gives undefined, on which ApplyDelivery refuses.
 */
export const reportOf = (store: Store, prjInfoId: string, fileType: ReportType) =>
  store.examiningReports.list({ prjInfoId, fileType }).at(-1)

/**
 * The time can be passed in, as the seed does with the project's delivery time, and is now
 * otherwise. It dates both the text and the record.
 */
export function writeReceipt(store: Store, prjInfoId: string, signer: string, createTime = timeText()) {
  const { prjName, deviceName, worksAreaSite, actFinishTime, qaDays } = store.projects.get(prjInfoId)
  const tasks = store.plans.list({ prjInfoId }).map(({ planName }, index) => `${index + 1}. ${planName}`)
  const lines = [
    `维修设备：${deviceName}`,
    `施工地址：${worksAreaSite}`,
    `完工日期：${actFinishTime.slice(0, 10) || '—'}`,
    `质保天数：${qaDays}`,
    '',
    '施工内容',
    ...tasks,
    '',
    `交付人：${signer}`,
    `交付日期：${createTime.slice(0, 10)}`,
    '',
    '签收人：',
    '签收日期：',
  ]
  addReport(store, prjInfoId, 4, `${prjName}签收单`, lines, createTime)
}

/** Once the customer has signed it, the receipt is one of the project's attachments. */
export function attachReceipt(store: Store, prjInfoId: string) {
  // A receipt must exist already, or the destructuring throws. The seed writes it just before, and
  // ApplyDelivery asks nobody without one.
  const { attName, attPath, createTime } = reportOf(store, prjInfoId, 4)!
  store.projectAttachments.add({
    prjInfoId,
    attType: '4',
    attName: `${attName}.pdf`,
    attachmentPath: attPath,
    createTime,
    isSigned: 1,
  })
}

function addReport(
  store: Store,
  prjInfoId: string,
  fileType: ReportType,
  attName: string,
  lines: string[],
  createTime = timeText(),
) {
  // The document is written first because the record needs its path.
  const attPath = writeDocument(store, prjInfoId, attName, lines)
  store.examiningReports.add({ prjInfoId, fileType, attName, attPath, createTime })
}
