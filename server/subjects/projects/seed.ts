import type { Corp } from '@/core/records'
import { daysFromNow } from '../../core/dates'
import type { Project } from './tables'
import type { Store } from '../../core/store'
import type { WorkOrder } from '../work-orders/tables'
import type { People } from '../account/people'

type Person = 'manager' | 'constructionManager' | 'worker' | 'secondWorker'

/** The task's number in the plan, who has it, the states of the order and of its clock, and the day it was given out. */
type Order = [
  task: number,
  person: Person,
  workStatus: WorkOrder['workStatus'],
  clockStatus: WorkOrder['clockStatus'],
  day: number,
]

interface SeededProject extends Partial<Project> {
  prjName: string
  prjType: string
  prjStatus: string
  serviceOwner: string
  /** The days, seen from today, on which it was set up, begun, finished and delivered, as far as it has come. */
  days: [created: number, ...later: number[]]
  /** The day on which it is to be delivered. */
  due: number
  /** Roles as codes of dictionary "A007". Who has an order is in the team, too. */
  team?: Partial<Record<Person, string>>
  plan?: string[]
  orders?: Order[]
}

const overhaul = ['停机隔离', '拆卸', '清洗检查', '叶轮修复', '轴承更换', '装配', '吊装', '试运行']
const coating = ['搭设脚手架', '喷砂除锈', '底漆施工', '中间漆施工', '面漆施工', '漆膜检测']
const replacement = ['停机隔离', '拆除旧件', '现场测量', '预制加工', '安装', '压力试验']

const projects: SeededProject[] = [
  {
    prjName: '丰穗粮油输送风机更换',
    prjType: '2',
    prjStatus: '9',
    serviceOwner: '丰穗粮油食品有限公司',
    days: [-212, -205, -190, -188],
    due: -185,
    invoiceStatus: '2',
    settlesStatus: '2',
    plan: replacement,
    orders: [[5, 'secondWorker', '4', 2, -198]],
  },
  {
    prjName: '青澜湾2号舾装码头钢桩防腐',
    prjType: '4',
    prjStatus: '5',
    serviceOwner: '青澜湾船舶修造有限公司',
    days: [-156, -149, -121, -118],
    due: -115,
    invoiceStatus: '2',
    settlesStatus: '1',
    hasAfterSale: true,
    plan: coating,
    orders: [
      [2, 'worker', '4', 2, -147],
      [3, 'worker', '4', 2, -140],
      [5, 'secondWorker', '4', 2, -130],
    ],
  },
  {
    prjName: '镇海化工区2号反应釜内壁防护',
    prjType: '8',
    prjStatus: '6',
    serviceOwner: '恒炼石化有限公司',
    days: [-98, -90],
    due: -40,
    plan: coating,
    orders: [
      [2, 'worker', '5', 0, -88],
      [3, 'secondWorker', '5', 0, -88],
    ],
  },
  {
    prjName: '北塘污水厂曝气系统改造',
    prjType: '6',
    prjStatus: '4',
    serviceOwner: '北塘污水处理有限公司',
    days: [-84, -76, -25, -20],
    due: -18,
    invoiceStatus: '1',
    plan: replacement,
    orders: [[5, 'secondWorker', '4', 2, -41]],
  },
  {
    prjName: '崇明船坞1号坞门防锈涂装',
    prjType: '5',
    prjStatus: '3',
    serviceOwner: '海岳重工船坞有限公司',
    days: [-71, -62, -14, -3],
    due: 2,
    invoiceStatus: '1',
    settlesStatus: '1',
    plan: coating,
    orders: [
      [2, 'worker', '4', 2, -60],
      [6, 'manager', '4', 2, -16],
    ],
  },
  {
    prjName: '江岸热电1号机凝结水泵返修',
    prjType: '1',
    prjStatus: '7',
    serviceOwner: '江岸热电有限公司',
    days: [-66, -58, -37, -30],
    due: 6,
    invoiceStatus: '2',
    hasAfterSale: true,
    plan: overhaul,
    orders: [
      [2, 'worker', '0', 0, -6],
      [5, 'secondWorker', '3', 2, -4],
      [6, 'worker', '3', 2, -3],
    ],
  },
  {
    prjName: '临港燃机冷却水管道更换',
    prjType: '3',
    prjStatus: '2',
    serviceOwner: '临港燃机发电有限公司',
    days: [-54, -45, -5],
    due: 4,
    settlesStatus: '1',
    plan: replacement,
    orders: [
      [5, 'worker', '4', 2, -22],
      [6, 'secondWorker', '4', 2, -9],
    ],
  },
  {
    prjName: '云岭电站2号机组导叶缺陷修复',
    prjType: '7',
    prjStatus: '8',
    serviceOwner: '云岭抽水蓄能电站',
    days: [-47, -38],
    due: -4,
    plan: ['停机隔离', '无损探伤', '缺陷打磨', '补焊', '型线复测'],
    orders: [
      [3, 'worker', '6', 2, -19],
      [4, 'secondWorker', '6', 0, -19],
    ],
  },
  {
    prjName: '普陀东礁船厂3号坞排水泵大修',
    prjType: '1',
    prjStatus: '1',
    serviceOwner: '东礁船厂有限公司',
    days: [-33, -24],
    due: 9,
    invoiceStatus: '1',
    plan: overhaul,
    orders: [
      [4, 'worker', '4', 2, -12],
      [5, 'worker', '3', 1, -5],
      [6, 'worker', '2', 0, -2],
      [7, 'worker', '1', 0, 0],
      [7, 'secondWorker', '1', 0, 0],
      [8, 'constructionManager', '1', 0, 0],
    ],
  },
  {
    prjName: '临港燃机空冷风机振动治理',
    prjType: '2',
    prjStatus: '1',
    serviceOwner: '临港燃机发电有限公司',
    days: [-21, -15],
    due: 20,
    team: { constructionManager: '1' },
    prjOpen: 2,
    plan: ['振动测量', '动平衡校正', '基础加固', '复测'],
    orders: [[2, 'secondWorker', '2', 0, -3]],
  },
  {
    prjName: '锐驰机械电泳线槽体修补',
    prjType: '11',
    prjStatus: '1',
    serviceOwner: '锐驰机械制造有限公司',
    days: [-18, -10],
    due: -1,
    plan: ['槽体清空', '喷砂', '补焊', '衬层施工', '漏点检测'],
    orders: [[4, 'secondWorker', '3', 2, -6]],
  },
  {
    prjName: '太仓取水泵站4号主电机维修',
    prjType: '12',
    prjStatus: '0',
    serviceOwner: '清源取水泵站',
    days: [-4],
    due: 31,
  },
  {
    prjName: '北仑码头装卸臂液压站检修',
    prjType: '9',
    prjStatus: '0',
    serviceOwner: '恒炼石化有限公司',
    days: [-1],
    due: 26,
    team: { constructionManager: '1', manager: '4' },
  },
]

const projectsOfSecondCompany: SeededProject[] = [
  {
    prjName: '定海拖轮艉轴密封更换',
    prjType: '9',
    prjStatus: '1',
    serviceOwner: '东礁船厂有限公司',
    days: [-16, -9],
    due: 12,
    team: { manager: '1' },
  },
  {
    prjName: '长兴岛浮船坞压载泵大修',
    prjType: '1',
    prjStatus: '2',
    serviceOwner: '海岳重工船坞有限公司',
    days: [-43, -35, -6],
    due: 3,
    team: { manager: '1' },
  },
]

export function seed(store: Store, people: People) {
  for (const project of projects) seedProject(store, people, project, people.company)
  for (const project of projectsOfSecondCompany) seedProject(store, people, project, people.secondCompany)
}

function seedProject(
  store: Store,
  people: People,
  {
    days,
    due,
    plan = [],
    orders = [],
    team = { manager: '1', constructionManager: '2' },
    ...known
  }: SeededProject,
  { corpId, corpName }: Corp,
) {
  const [createTime = '', actBeginTime = '', actFinishTime = '', actDeliverTime = ''] = days.map((day) =>
    daysFromNow(day),
  )
  const date = createTime.slice(0, 10).replaceAll('-', '')
  const { prjInfoId } = store.projects.add({
    prjCode: `XM${date}`,
    serviceBuyer: known.serviceOwner,
    buyerBillno: `WT${date}`,
    service: corpName,
    serviceId: corpId,
    createTime: createTime,
    actBeginTime,
    actFinishTime,
    actDeliverTime,
    planDeliverTime: daysFromNow(due),
    prjOpen: 1,
    invoiceStatus: '0',
    settlesStatus: '0',
    hasAfterSale: false,
    ...known,
  })

  const executors = orders.map(([, person]) => [person, '3'])
  const roles: Record<string, string> = { ...Object.fromEntries(executors), ...team }
  for (const [person, identity] of Object.entries(roles))
    store.teamMembers.add({ prjInfoId, userId: people[person as Person].id, identity })

  const tasks = plan.map((planName, index) =>
    store.plans.add({ prjInfoId, planName, planCode: `P${date}${String(index + 1).padStart(2, '0')}` }),
  )
  for (const [task, person, workStatus, clockStatus, day] of orders)
    store.workOrders.add({
      planId: tasks[task - 1]!.planId,
      userId: people[person].id,
      workStatus,
      clockStatus,
      createTime: daysFromNow(day),
    })
}
