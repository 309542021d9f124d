/*
 * Fills the store with sample projects of two companies. Each goes through seedProject, which sets
 * up the project first and then adds its settings, team, requirements, materials, papers, photos
 * and log under the new prjInfoId. The owner's name ties a project to its contacts and equipment,
 * and the trade picks its requirements and materials. Contacts and the materials catalogue have to
 * be in the store beforehand. Times are counted from today, so the projects are equally old
 * whenever they are seeded.
 */
import type { Identity } from '@/features/team/records'
import { daysFromNow } from '../../core/dates'
import type { Store } from '../../core/store'
import { places } from '../../outside/places'
import type { People } from '../account/people'
import { joinTeam } from '../team/members'
import { equipmentOfOwner, seedEquipment } from './equipmentSeed'
import { log } from './log'
import { addProject } from './newProject'
import { sampleAttachments, takePhoto } from './samples'
import type { Project } from './tables'

/**
 * These names are also the keys by which seedProject finds the users in People, so a new one needs
 * its user there.
 */
export type Person =
  'manager' | 'constructionManager' | 'worker' | 'secondWorker' | 'dockManager' | 'dockWorker'

/** Projects of one trade have the same requirements, materials and tasks. */
export type Trade = 'overhaul' | 'coating' | 'replacement' | 'repair'

/**
 * Fields of Project that are given here win over those that seedProject works out, because it
 * spreads them last.
 */
interface SeededProject extends Partial<Project> {
  prjName: string
  serviceOwner: string
  prjStatus: string
  trade: Trade
  /** The days, seen from today, on which it was set up, begun, finished and delivered, as far as it has come. */
  days: [created: number, ...later: number[]]
  /** The day on which it is to be delivered. */
  due: number
  /** Who set it up and manages it, and the roles of the others. */
  creator?: Person
  /**
   * Left out, it puts the constructionManager in with '2'. An empty object adds nobody, as in the
   * closed project below.
   */
  team?: Partial<Record<Person, Identity>>
  /** Only the team may see it. */
  isClosed?: boolean
}

/**
 * From the oldest to the newest. The number of days has to fit the status, and nothing checks it:
 * one for '0', two for '1' and for the stopped '6' and '8', three for '2', four for the others.
 */
export const projects: SeededProject[] = [
  {
    prjName: '丰穗粮油输送风机更换',
    trade: 'replacement',
    prjType: '2',
    prjStatus: '9',
    serviceOwner: '丰穗粮油食品有限公司',
    days: [-212, -205, -190, -188],
    due: -185,
    planMoney: 186_000,
    deviceName: '离心风机 4-72-12C',
    fullInvoiceStatus: 0,
    fullReturnStatus: 0,
    signedStatus: 1,
  },
  {
    prjName: '青澜湾2号舾装码头钢桩防腐',
    trade: 'coating',
    prjType: '4',
    prjStatus: '5',
    serviceOwner: '青澜湾船舶修造有限公司',
    days: [-156, -149, -121, -118],
    due: -115,
    planMoney: 742_500,
    deviceName: '钢管桩 φ800',
    fullInvoiceStatus: 0,
    fullReturnStatus: 1,
    signedStatus: 1,
    isAfterSale: 0,
  },
  {
    prjName: '镇海化工区2号反应釜内壁防护',
    trade: 'coating',
    prjType: '8',
    prjStatus: '6',
    previousState: '1',
    suspendRemark: '客户取消委托',
    serviceOwner: '恒炼石化有限公司',
    days: [-98, -90],
    due: -40,
    planMoney: 268_000,
    deviceName: '反应釜 R-102',
  },
  {
    prjName: '北塘污水厂曝气系统改造',
    trade: 'replacement',
    prjType: '6',
    prjStatus: '4',
    serviceOwner: '北塘污水处理有限公司',
    days: [-84, -76, -25, -20],
    due: -18,
    planMoney: 535_800,
    deviceName: '罗茨鼓风机 RRF-250',
    fullInvoiceStatus: 1,
    signedStatus: 1,
  },
  {
    prjName: '崇明船坞1号坞门防锈涂装',
    trade: 'coating',
    prjType: '5',
    prjStatus: '3',
    serviceOwner: '海岳重工船坞有限公司',
    days: [-71, -62, -14, -3],
    due: 2,
    planMoney: 391_200,
    deviceName: '浮箱式坞门',
    fullInvoiceStatus: 1,
    fullReturnStatus: 1,
    signedStatus: 1,
  },
  {
    prjName: '江岸热电1号机凝结水泵返修',
    trade: 'overhaul',
    prjType: '1',
    prjStatus: '7',
    serviceOwner: '江岸热电有限公司',
    days: [-66, -58, -37, -30],
    due: 6,
    planMoney: 98_600,
    deviceName: '凝结水泵 9LDTN-5',
    fullInvoiceStatus: 0,
    signedStatus: 1,
    isAfterSale: 0,
  },
  {
    prjName: '临港燃机冷却水管道更换',
    trade: 'replacement',
    prjType: '3',
    prjStatus: '2',
    serviceOwner: '临港燃机发电有限公司',
    days: [-54, -45, -5],
    due: 4,
    planMoney: 864_000,
    deviceName: '冷却水母管 DN800',
    fullReturnStatus: 1,
    signedStatus: 1,
  },
  {
    prjName: '云岭电站2号机组导叶缺陷修复',
    trade: 'repair',
    prjType: '7',
    prjStatus: '8',
    previousState: '1',
    suspendRemark: '等待备件',
    serviceOwner: '云岭抽水蓄能电站',
    days: [-47, -38],
    due: -4,
    planMoney: 312_000,
    deviceName: '活动导叶',
  },
  {
    prjName: '普陀东礁船厂3号坞排水泵大修',
    trade: 'overhaul',
    prjType: '1',
    prjStatus: '1',
    serviceOwner: '东礁船厂有限公司',
    serviceBuyer: '海岳重工船坞有限公司',
    days: [-33, -24],
    due: 9,
    planMoney: 456_780.5,
    deviceName: '立式轴流泵 1400ZLB-70',
    fullInvoiceStatus: 1,
    signedStatus: 1,
    remark:
      '3号坞两台主排水泵解体大修，更换导轴承和机械密封，叶轮堆焊修复后做静平衡。坞期内须保证一台泵可用。',
  },
  {
    prjName: '临港燃机空冷风机振动治理',
    trade: 'repair',
    prjType: '2',
    prjStatus: '1',
    serviceOwner: '临港燃机发电有限公司',
    days: [-21, -15],
    due: 20,
    planMoney: 75_000,
    deviceName: '空冷风机 φ9144',
    creator: 'constructionManager',
    team: {},
    isClosed: true,
  },
  {
    prjName: '锐驰机械电泳线槽体修补',
    trade: 'repair',
    prjType: '11',
    prjStatus: '1',
    serviceOwner: '锐驰机械制造有限公司',
    days: [-18, -10],
    due: -1,
    planMoney: 124_300,
    deviceName: '电泳主槽',
  },
  {
    prjName: '太仓取水泵站4号主电机维修',
    trade: 'overhaul',
    prjType: '12',
    prjStatus: '0',
    serviceOwner: '清源取水泵站',
    days: [-4],
    due: 31,
    planMoney: 215_000,
    deviceName: '立式同步电机 TL1600-40',
  },
  {
    prjName: '北仑码头装卸臂液压站检修',
    trade: 'overhaul',
    prjType: '9',
    prjStatus: '0',
    serviceOwner: '恒炼石化有限公司',
    days: [-1],
    due: 26,
    planMoney: 143_000,
    deviceName: '装卸臂液压站',
    creator: 'constructionManager',
    team: { manager: '4' },
  },
]

/**
 * Neither names a creator, so the manager sets these up too and has projects of both companies,
 * while the dock people join by their team.
 */
export const projectsOfSecondCompany: SeededProject[] = [
  {
    prjName: '定海拖轮艉轴密封更换',
    trade: 'replacement',
    prjType: '9',
    prjStatus: '1',
    serviceOwner: '东礁船厂有限公司',
    days: [-16, -9],
    due: 12,
    planMoney: 88_000,
    deviceName: '艉轴密封装置',
    team: { dockManager: '1', dockWorker: '3' },
  },
  {
    prjName: '长兴岛浮船坞压载泵大修',
    trade: 'overhaul',
    prjType: '1',
    prjStatus: '2',
    serviceOwner: '海岳重工船坞有限公司',
    days: [-43, -35, -6],
    due: 3,
    planMoney: 176_000,
    deviceName: '压载泵 CLV350-460',
    team: { dockManager: '1', dockWorker: '3' },
  },
]

/** The first of each list is important. */
const requirements: Record<Trade, string[]> = {
  overhaul: [
    '停机后办理工作票，挂牌上锁并验电',
    '拆卸前做好装配标记，零部件分类摆放',
    '轴承和密封件更换为同型号原厂件',
    '试运行连续4小时，轴承温升不超过40℃',
  ],
  coating: [
    '喷砂除锈达到Sa2.5级，粗糙度40至75μm',
    '相对湿度高于85%时停止涂装',
    '干膜厚度逐点测量，合格点不少于90%',
  ],
  replacement: [
    '动火作业前检测可燃气体，专人监护',
    '旧件拆除后清理法兰面，更换全部垫片',
    '安装后按设计压力的1.5倍做水压试验',
  ],
  repair: ['缺陷部位先探伤定界，再打磨', '补焊采用小电流多层多道焊', '修复后复测并出具记录'],
}

/** From the catalogue, with how many are planned. */
const materials: Record<Trade, [name: string, count: number][]> = {
  overhaul: [
    ['推力轴承', 2],
    ['机械密封', 2],
    ['锂基润滑脂', 3],
  ],
  coating: [
    ['环氧富锌底漆', 24],
    ['环氧云铁中间漆', 18],
    ['聚氨酯面漆', 16],
  ],
  replacement: [
    ['无缝钢管', 6],
    ['金属缠绕垫片', 40],
    ['高强螺栓', 160],
  ],
  repair: [
    ['不锈钢焊条', 20],
    ['着色渗透探伤剂', 12],
  ],
}

export function seed(store: Store, people: People) {
  // Comes first, since seedProject asks for the equipment of each owner.
  seedEquipment(store, people.manager)
  for (const project of projects) seedProject(store, people, project, people.company)
  for (const project of projectsOfSecondCompany) seedProject(store, people, project, people.secondCompany)
}

/**
 * What is left in known are fields of Project alone: trade, days, due, creator, team and isClosed
 * are taken out so that they do not end up in the record.
 */
function seedProject(
  store: Store,
  people: People,
  {
    trade,
    days,
    due,
    creator = 'manager',
    team = { constructionManager: '2' },
    isClosed,
    ...known
  }: SeededProject,
  { corpId, corpName }: People['company'],
) {
  // Days that have not come yet turn into empty text, as in a blank project. So [-54, -45, -5]
  // gives times for setting up, beginning and finishing, and '' for the delivery.
  const [createTime = '', actBeginTime = '', actFinishTime = '', actDeliverTime = ''] = days.map((day) =>
    daysFromNow(day),
  )
  // Matched by the company's name, so the spelling has to be the same in both. An owner without
  // contacts leaves the project without address, owner id and place.
  const customers = store.contacts.list({ crmCorpName: known.serviceOwner })
  const buyers = store.contacts.list({ crmCorpName: known.serviceBuyer })
  // The address of the first contact has to end in the street and number of a known place. Without
  // a match there is no place, and the project gets no clock range.
  const place = places.find(({ addressComponent: { street, street_number } }) =>
    customers[0]?.address.endsWith(`${street}${street_number}`),
  )
  // The owner counts as the buyer unless the project names another, which the spread of known at
  // the end puts in its place. The order number comes from the day of setting up: 2030-03-05 gives
  // WT20300305. Only '5' and '9' have a receipt, two days after the last of their days, so -188
  // becomes -186.
  const project = addProject(store, people[creator], {
    serviceOwneId: customers[0]?.crmCorpId,
    listContacts: toPrjContacts(customers),
    serviceBuyer: known.serviceOwner,
    serviceBuyerId: (buyers[0] ?? customers[0])?.crmCorpId,
    buyerBillno: `WT${createTime.slice(0, 10).replaceAll('-', '')}`,
    listConsignor: toPrjContacts(buyers),
    service: corpName,
    serviceId: corpId,
    worksAreaSite: customers[0]?.address,
    qaDays: 365,
    listQelEqModel: equipmentOfOwner(store, known.serviceOwner, known.deviceName),
    createTime,
    actBeginTime,
    actFinishTime,
    actDeliverTime,
    receivingTime: ['5', '9'].includes(known.prjStatus) ? daysFromNow(days.at(-1)! + 2) : '',
    planDeliverTime: daysFromNow(due),
    ...known,
  })
  const { prjInfoId } = project

  // Just 1 opens a project to the whole company; with 2, seenProject asks for a role.
  store.projectConfigurations.add({ prjInfoId, prjOpen: isClosed ? 2 : 1, isUnfold: 1 })
  for (const [person, identity] of Object.entries(team) as [Person, Identity][])
    joinTeam(store, prjInfoId, people[person].id, identity)
  // Index 0 gives isEmphasis 0, which marks the important one, and the rest get 1.
  for (const [index, reqContent] of requirements[trade].entries())
    store.projectRequirements.add({ prjInfoId, reqContent, isEmphasis: index ? 1 : 0 })
  for (const [materialName, count] of materials[trade]) {
    // The catalogue's id and price are renamed to the fields of a project's material, so the id is
    // not taken for that of the new row. The name has to be in the catalogue, or seeding stops
    // here with an error.
    const { id: materialId, refPrice: materialPrice, ...material } = store.materials.find({ materialName })!
    store.projectMaterials.add({ ...material, prjInfoId, materialId, materialPrice, count })
  }
  if (place)
    store.clockRanges.add({
      prjInfoId,
      longitude: place.lng,
      latitude: place.lat,
      rangeName: place.address,
    })
  // Needs the finished project, whose code, owner and address are printed in the papers.
  for (const attachment of sampleAttachments(store, project))
    store.projectAttachments.add({ ...attachment, prjInfoId, createTime })

  // One photo for each of these days that has come; the delivery has none. The index sets the
  // minute, so a finished project has photos at 09:10, 09:11 and 09:12 of their days. This counts
  // on times that contain 08:00, as others would stay unchanged.
  for (const [index, time] of [createTime, actBeginTime, actFinishTime].filter(Boolean).entries())
    takePhoto(store, people[creator], { prjInfoId, createTime: time.replace('08:00', `09:1${index}`) })
  // Has to follow the photos. There is at least one, because the type of days demands the day of
  // setting up.
  project.prjCover = store.photos.find({ prjInfoId })!.path

  // An entry whose time is empty is dropped below, so a project that has begun but not finished
  // gets the first two.
  const events: [time: string, kind: 'changed' | 'added' | 'wrong', details: string][] = [
    [createTime, 'added', '上传附件“施工方案.pdf”'],
    [actBeginTime, 'changed', '项目状态由“立项”变为“施工中”'],
    [actFinishTime, 'changed', '项目状态由“施工中”变为“完工”'],
    [actDeliverTime, 'changed', '项目状态由“完工”变为“待交付”'],
  ]
  // Sets the day of the event on the entry that log returns, so that the history does not all date
  // from the moment of seeding.
  for (const [operationTime, kind, details] of events.filter(([time]) => time))
    log(store, people[creator], prjInfoId, kind, details).operationTime = operationTime
}

/**
 * Contacts without a mobile number are dropped before the first two are picked, so they do not use
 * up a place. No contacts give an empty list.
 */
const toPrjContacts = (customers: ReturnType<Store['contacts']['list']>) =>
  customers
    .filter(({ mobilePhone }) => mobilePhone)
    .slice(0, 2)
    .map(({ id, customerName, mobilePhone }) => ({
      managerId: id,
      id,
      customerId: id,
      name: customerName,
      phone: mobilePhone,
    }))
