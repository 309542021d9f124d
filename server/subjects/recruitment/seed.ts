import { daysFromNow } from '../../core/dates'
import type { PublishedPost } from './tables'
import type { Store } from '../../core/store'
import type { People } from '../account/people'

type Applicant = 'worker' | 'secondWorker' | 'newcomer'

interface SeededPost extends Pick<
  PublishedPost,
  'jobTitle' | 'recruitmentQuota' | 'detailedAddress' | 'certificate' | 'recruitBlurb'
> {
  prjName: string
  /** Days from now: first and last day of the work, and the last day to register. */
  work: [first: number, last: number]
  deadline: number
  registered?: Applicant[]
  admitted?: Applicant[]
}

const posts: SeededPost[] = [
  {
    prjName: '临港燃机冷却水管道更换',
    jobTitle: '管道工（大口径管道）',
    recruitmentQuota: 6,
    detailedAddress: '上海市浦东新区临港新城层林路88号',
    certificate: '焊工证',
    recruitBlurb: '冷却水母管更换，需有DN800以上管道安装经验。',
    work: [-42, -6],
    deadline: -46,
    admitted: ['secondWorker'],
  },
  {
    prjName: '锐驰机械电泳线槽体修补',
    jobTitle: '防腐衬层施工员',
    recruitmentQuota: 3,
    detailedAddress: '江苏省无锡市新吴区锡士路77号',
    certificate: '有限空间作业证',
    recruitBlurb: '槽内作业，配长管呼吸器，两班制。',
    work: [3, 12],
    deadline: 2,
    registered: ['newcomer'],
    admitted: ['secondWorker'],
  },
  {
    prjName: '太仓取水泵站4号主电机维修',
    jobTitle: '电机维修电工',
    recruitmentQuota: 2,
    detailedAddress: '江苏省苏州市太仓市江堤路9号',
    certificate: '电工证',
    recruitBlurb: '10kV立式同步电机解体大修，包食宿。',
    work: [8, 28],
    deadline: 6,
  },
  {
    prjName: '普陀东礁船厂3号坞排水泵大修',
    jobTitle: '水泵装配钳工',
    recruitmentQuota: 4,
    detailedAddress: '浙江省舟山市普陀区海港路66号',
    certificate: '钳工技能等级证/起重机械作业证',
    recruitBlurb: '大型立式轴流泵回装，需能看懂装配图，会使用百分表找正。',
    work: [2, 9],
    deadline: 1,
    registered: ['worker', 'newcomer'],
  },
]

export function seed(store: Store, people: People) {
  const { name: contactName, phone: telephone } = people.manager
  for (const { prjName, work, deadline, registered = [], admitted = [], ...post } of posts) {
    const [startTime, endTime] = work.map((day) => daysFromNow(day).slice(0, 10).replaceAll('-', '/'))
    const { id: postId } = store.recruitPosts.add({
      ...post,
      prjInfoId: store.projects.find({ prjName })!.prjInfoId,
      startTime: startTime!,
      endTime: endTime!,
      deadline: daysFromNow(deadline, '00:00:00'),
      contactName,
      telephone,
      dispatchStatus: 1,
    })
    for (const person of [...registered, ...admitted])
      store.recruitRegistrations.add({
        postId,
        userId: people[person].id,
        isAdmitted: admitted.includes(person),
      })
  }
}
