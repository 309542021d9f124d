/*
 * Fills in the records of the orders and projects already in the store, as if work had gone on up
 * to the state of each order. The steps build on each other: items are created first, then get
 * values, photos and hardness, and the report comes last because it copies what is there at that
 * moment. Orders are handled before projects, whose contract and album photos do not depend on
 * them.
 */
import type { ProcessValue } from '@/features/epoxy-records/records'
import { daysFromNow } from '../../core/dates'
import { keepDocument } from '../../core/files'
import { photoAddresses } from '../../core/photos'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import type { People } from '../account/people'
import type { StoredEpoxyPlan } from '../epoxy-orders/tables'
import type { EpoxyProject } from '../epoxy-projects/tables'
import { samplePictures } from '../projects/samples'
import { storeMarks } from './marks'
import { hardnessOf, itemsOf } from './planRecords'
import { signersOf } from './receipts'
import { writeReport } from './reports'
import type { StoredPhoto } from './tables'

/** By the name of their item. */
const processValues: Record<string, ProcessValue> = {
  环氧批号: 'EP2611-07',
  机座温度: 18.5,
  垫块厚度: 32,
  现场天气: '2',
  固化方式: '1',
  基面处理: ['1', '2', '4'],
}

const pouringRows = [
  ['前机座左侧', '44'],
  ['前机座右侧', '46'],
] as const

export function seed(store: Store, people: People) {
  for (const plan of store.epoxyPlans.list()) seedPlan(store, people, plan)
  for (const project of store.epoxyProjects.list()) seedProject(store, people, project)
}

/** As far as an order has come, its data are there. */
function seedPlan(store: Store, people: People, { id: planId, planStatus, ...plan }: StoredEpoxyPlan) {
  const state = Number(planStatus)
  // Construction type 1 gets pouring rows, the others hardness rows. The report shows one or the
  // other in the same way.
  const isPoured = store.epoxyProjects.get(plan.prjId).constructionType === 1
  // This creates the process items even for an order that has not got far enough to have values.
  const items = itemsOf(store, planId, 3)
  // Checklist items have data type 1 in their template, so each of them gets the content '1'.
  if (state >= 3)
    for (const { id, dataType } of itemsOf(store, planId, 1))
      store.epoxyProcessItems.change(id, { stepContent: String(dataType) })
  // Items without an entry in processValues, such as the pouring date, are set to null here; the
  // date follows further down.
  if (state >= 5)
    for (const { id, stepInfoName } of items)
      store.epoxyProcessItems.change(id, { stepContent: processValues[stepInfoName] ?? null })

  if (isPoured && state >= 5)
    for (const [dataName, dataValue] of pouringRows)
      store.epoxyPouringRows.add({ planId, dataName, dataValue })
  // Unlike the steps above, this one tests for exactly 6 or 7, so a higher state would get values
  // but no date, photos or hardness.
  if (state === 6 || state === 7) {
    const day = plan.planEndTime.slice(0, 10)
    for (const { id, stepInfoName } of items) {
      if (stepInfoName === '浇注日期') store.epoxyProcessItems.change(id, { stepContent: day })
      if (stepInfoName !== '浇注照片') continue
      // The item's id and this name are what itemsOf looks photos up by, so the two photos make
      // the item count 2.
      const fields = { prjId: plan.prjId, commonId: id, commonBusName: 'qel_Epoxy_ProcessInfo' }
      for (const time of ['10:12:00', '14:35:00'])
        addPhoto(store, people.worker, { ...fields, createTime: `${day} ${time}` }, '工艺信息浇注照片')
    }
    if (!isPoured) seedHardness(store, planId)
  }
  storeMarks(store, planId)

  if (state === 7) seedReport(store, people.worker, planId, plan.finishTime)
}

function seedHardness(store: Store, planId: string) {
  const { id: hardnessId } = hardnessOf(store, planId)
  store.epoxyHardness.change(hardnessId, { minHardnessValue: '2' })
  // Values run from 42 to 46: a row with id 7 gets 42 + 2 = 44. Naming the row matters as well, as
  // the report leaves out unnamed ones.
  for (const { id, sort } of store.epoxyHardnessRows.list({ hardnessId }))
    store.epoxyHardnessRows.change(id, { dataName: `${sort}号点`, dataValue: 42 + (Number(id) % 5) })
}

/** The customer has signed for the work of an order that is done. */
function seedReport(store: Store, worker: User, planId: string, time: string) {
  writeReport(store, worker, planId, time)
  // signersOf also creates the signers from the contacts of the order, so it has to run before one
  // can be marked as signed. If no contact has a phone number, nobody signs.
  const [signer] = signersOf(store, store.epoxyPlanPersons.find({ planId, isMain: true })!)
  if (signer) signer.status = 2
  // writeReport has stored the marks already, but before the signature was there.
  storeMarks(store, planId)
}

function seedProject(store: Store, people: People, project: EpoxyProject) {
  const { id: prjId, prjCode, contractCode, actBeginTime } = project
  const contract = [
    `合同编号：${contractCode}`,
    `委托单位：${project.entrustCompany}`,
    `施工单位：${project.worksAreaCompany}`,
    `施工船厂：${project.worksArea}`,
    `质保期限：${project.guaranteePeriod}天`,
  ]
  store.epoxyAttachments.add({
    prjId,
    commonId: prjId,
    commonType: 8,
    fileName: '环氧浇注委托合同.pdf',
    fileSuffix: '.pdf',
    filePath: keepDocument(store, `${prjCode}-contract.pdf`, '环氧浇注委托合同', contract),
    createBy: people.manager.id,
    createTime: project.createTime,
  })

  // A project that has not begun keeps its contract but gets neither photos nor a cover.
  if (!actBeginTime) return
  const photos = [
    [people.worker, `${actBeginTime.slice(0, 10)} 09:20:00`],
    [people.worker, `${actBeginTime.slice(0, 10)} 15:42:00`],
    [people.manager, daysFromNow(-2, '11:05:00')],
  ] as const
  for (const [photographer, createTime] of photos)
    addPhoto(store, photographer, { prjId, createTime, commonBusName: 'qel_Epoxy_PrjImgs' }, '环氧图册')
  // Photos of process items are in the same table by now; the filter passes over them, and the
  // first photo of the album becomes the cover.
  const [cover] = store.epoxyPhotos.list({ prjId, commonId: '' })
  store.epoxyProjects.change(prjId, { coverImg: cover!.filePath })
}

function addPhoto(
  store: Store,
  { id: createBy, account }: User,
  fields: Partial<StoredPhoto> & Pick<StoredPhoto, 'prjId' | 'createTime'>,
  kind: string,
) {
  const { prjCode, prjName, worksAreaCompany, worksSite } = store.epoxyProjects.get(fields.prjId)
  // The count of all photos so far names the next file and picks its picture in turn: the first
  // photo has number 0, becomes epoxy-photo-1.jpg and shows the first sample.
  const number = store.epoxyPhotos.list().length
  const time = fields.createTime.replaceAll('-', '/')
  const { path, path_T, path_W } = photoAddresses(
    store.files.put({
      id: `epoxy-photo-${number + 1}.jpg`,
      type: 'image/jpeg',
      content: samplePictures[number % samplePictures.length]!,
      textList: [prjCode, prjName, kind, worksAreaCompany, `Quorrin号 ${account}`, time, worksSite, '1'],
    }),
  )
  store.epoxyPhotos.add({ ...fields, filePath: path, filePath_T: path_T, filePath_W: path_W, createBy })
}
