import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import type { People } from '../account/people'

const [reports, news, newProjects, notices] = [1, 2, 3, 4]

interface SeededMessage {
  to: ('manager' | 'constructionManager' | 'worker' | 'secondWorker' | 'newcomer')[]
  noticeCategory: number
  prjName?: string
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
    noticeContent: '本周五14:00开展有限空间作业安全培训，请施工人员准时参加',
    hoursAgo: 26,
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
    noticeTitle: '工单完成',
    noticeContent: '王建国完成了工单【04】叶轮修复',
    hoursAgo: 30,
    isRead: true,
  },
  {
    to: ['manager', 'constructionManager'],
    noticeCategory: news,
    prjName: '江岸热电1号机凝结水泵返修',
    noticeTitle: '工单退回',
    noticeContent: '王建国退回了工单【02】拆卸，原因：时间冲突',
    hoursAgo: 5,
  },
  {
    to: ['manager'],
    noticeCategory: reports,
    noticeTitle: '日报待审阅',
    noticeContent: '林海峰提交了工作日报，请审阅',
    hoursAgo: 15,
  },
  {
    to: ['constructionManager', 'worker', 'secondWorker'],
    noticeCategory: reports,
    noticeTitle: '日报已审阅',
    noticeContent: '陈志远审阅了您的工作日报',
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
    noticeTitle: '新工单',
    noticeContent: '您有一个新工单【07】吊装，请及时接单',
    hoursAgo: 1,
  },
]

export function seed(store: Store, people: People) {
  for (const { to, prjName, hoursAgo, isRead, ...message } of messages)
    for (const person of to)
      store.messages.add({
        ...message,
        userId: people[person].id,
        corpId: people[person].corpId,
        prjId: prjName ? store.projects.find({ prjName })!.prjInfoId : '',
        noticeTime: timeText(new Date(Date.now() - hoursAgo * 3600_000)),
        readed: isRead ? 1 : 0,
      })
}
