import type { AgendaItem, MessageSubject } from '@/features/messages/records'
import { daysFromNow, timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import type { People } from '../account/people'
import { newsOf } from './news'

const [reports, news, newProjects, notices] = [1, 2, 3, 4]

type Person =
  'manager' | 'constructionManager' | 'worker' | 'secondWorker' | 'newcomer' | 'dockManager' | 'dockWorker'

interface SeededMessage extends Pick<MessageSubject, 'page'> {
  to: Person[]
  noticeCategory: number
  prjName?: string
  /** The task whose orders it is about: it opens the user's own one, or else who carries the task out. */
  planName?: string
  noticeTitle: string
  noticeContent: string
  hoursAgo: number
  isRead?: boolean
}

const messages: SeededMessage[] = [
  {
    to: ['newcomer'],
    noticeCategory: notices,
    noticeTitle: '欢迎使用',
    noticeContent: '欢迎使用Quorrin，加入企业后即可查看项目和工单',
    hoursAgo: 20,
  },
  {
    to: ['manager', 'constructionManager', 'worker', 'secondWorker'],
    noticeCategory: notices,
    noticeTitle: '安全培训',
    noticeContent: '明天14:00开展有限空间作业安全培训，请施工人员准时参加',
    hoursAgo: 26,
  },
  {
    to: ['manager', 'constructionManager', 'worker', 'secondWorker', 'dockManager', 'dockWorker'],
    noticeCategory: notices,
    noticeTitle: '系统维护',
    noticeContent: '本周日22:00至次日2:00系统维护，期间无法签入和签出，请提前安排',
    hoursAgo: 75,
  },
  {
    to: ['manager', 'constructionManager', 'worker', 'secondWorker'],
    noticeCategory: notices,
    noticeTitle: '劳保用品发放',
    noticeContent: '本季度的安全帽、防护手套和工作鞋已到库房，请凭工牌领取',
    hoursAgo: 218,
    isRead: true,
  },
  {
    to: ['manager', 'constructionManager'],
    noticeCategory: newProjects,
    prjName: '太仓取水泵站4号主电机维修',
    noticeTitle: '新项目立项',
    noticeContent: '项目已立项，请尽快完成施工计划',
    hoursAgo: 92,
    isRead: true,
  },
  {
    to: ['manager'],
    noticeCategory: newProjects,
    prjName: '北仑码头装卸臂液压站检修',
    noticeTitle: '新项目立项',
    noticeContent: '林海峰创建了项目，您是项目监理',
    hoursAgo: 21,
  },
  {
    to: ['manager'],
    noticeCategory: news,
    prjName: '普陀东礁船厂3号坞排水泵大修',
    planName: '叶轮修复',
    noticeTitle: '工单完成',
    noticeContent: '王建国完成了工单【04】叶轮修复',
    hoursAgo: 30,
    isRead: true,
  },
  {
    to: ['manager', 'constructionManager'],
    noticeCategory: news,
    prjName: '江岸热电1号机凝结水泵返修',
    planName: '拆卸',
    noticeTitle: '工单退回',
    noticeContent: '王建国退回了工单【02】拆卸，原因：时间冲突',
    hoursAgo: 5,
  },
  {
    to: ['manager'],
    noticeCategory: reports,
    noticeTitle: '日报待审阅',
    noticeContent: '林海峰提交了工作日报，请审阅',
    page: { url: '/pages/workReport/list' },
    hoursAgo: 15,
  },
  {
    to: ['worker', 'secondWorker'],
    noticeCategory: reports,
    noticeTitle: '日报已审阅',
    noticeContent: '陈志远审阅了您的工作日报',
    page: { url: '/pages/workReport/index' },
    hoursAgo: 13,
    isRead: true,
  },
  {
    to: ['worker', 'secondWorker'],
    noticeCategory: news,
    prjName: '云岭电站2号机组导叶缺陷修复',
    noticeTitle: '项目暂停',
    noticeContent: '项目因等待备件暂停，工单已停卡',
    hoursAgo: 50,
  },
  {
    to: ['worker', 'secondWorker'],
    noticeCategory: news,
    prjName: '普陀东礁船厂3号坞排水泵大修',
    planName: '吊装',
    noticeTitle: '新工单',
    noticeContent: '您有一个新工单【07】吊装，请及时接单',
    hoursAgo: 1,
  },
]

/** Plans that wait for somebody, and those that are settled: whose, of which project, since how many days. */
const agenda: [
  Person,
  prjName: string,
  AgendaItem['interactivityType'],
  AgendaItem['status'],
  days: number,
][] = [
  ['manager', '太仓取水泵站4号主电机维修', 1, 0, 1],
  ['manager', '北仑码头装卸臂液压站检修', 2, 0, 0],
  ['manager', '锐驰机械电泳线槽体修补', 2, 1, 9],
  ['manager', '普陀东礁船厂3号坞排水泵大修', 1, 1, 23],
  ['manager', '临港燃机冷却水管道更换', 1, 1, 44],
  ['constructionManager', '太仓取水泵站4号主电机维修', 2, 0, 1],
  ['constructionManager', '普陀东礁船厂3号坞排水泵大修', 2, 1, 23],
]

export function seed(store: Store, people: People) {
  const events = newsOf(store)
  for (const { to, prjName, planName, hoursAgo, isRead, ...message } of messages) {
    const prjId = prjName ? store.projects.find({ prjName })!.prjInfoId : ''
    const plan = planName && store.plans.find({ prjInfoId: prjId, planName })
    const orders = plan ? store.workOrders.list({ planId: plan.planId }) : []
    for (const person of to) {
      const { id: userId, corpId } = people[person]
      const own = orders.find((order) => order.userId === userId)
      const [order] = orders
      store.messages.add({
        ...message,
        ...(order && { page: (own ? events.orderGiven(own) : events.orderFinished(order)).page }),
        userId,
        corpId,
        prjId,
        noticeTime: timeText(new Date(Date.now() - hoursAgo * 3600_000)),
        readed: isRead ? 1 : 0,
      })
    }
  }

  for (const [person, prjName, interactivityType, status, days] of agenda) {
    const createTime = daysFromNow(-days, '07:40:00')
    store.agenda.add({
      userId: people[person].id,
      corpId: people[person].corpId,
      prjInfoId: store.projects.find({ prjName })!.prjInfoId,
      planCode: `P${createTime.slice(0, 10).replaceAll('-', '')}01`,
      createTime,
      interactivityType,
      status,
    })
  }
}
