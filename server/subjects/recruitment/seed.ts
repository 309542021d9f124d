/*
 * Fills the store with sample posts, their registrations and the team roles of those admitted.
 * Days are given relative to today, so the samples keep the same mix of open and closed posts
 * whenever they are seeded. seed looks up each project by name and each person by key, so projects
 * and people must exist first. It writes to the tables directly, without the checks of the calls,
 * which allows registrations on posts already closed.
 */
import type { PublishedPost } from '@/features/recruitment/records'
import { dateFromNow, daysFromNow } from '../../core/dates'
import type { Store } from '../../core/store'
import type { People } from '../account/people'
import { joinTeam } from '../team/members'

/**
 * An answer without isAdmitted or reply falls back on the table's defaults, not admitted and an
 * empty reply.
 */
interface Answer {
  from: 'worker' | 'secondWorker' | 'newcomer'
  describe: string
  reply?: string
  isAdmitted?: boolean
}

interface SeededPost extends Pick<
  PublishedPost,
  'jobTitle' | 'recruitmentQuota' | 'detailedAddress' | 'certificate' | 'recruitBlurb'
> {
  /**
   * Must match the name of a seeded project exactly, as it is the only link to it.
   */
  prjName: string
  /** Days from now: first and last day of the work, and the last day to register. */
  work: [first: number, last: number]
  /**
   * Zero is today and negative numbers lie in the past. Work of [-42, -6] with deadline -46 means
   * that registering ended four days before the work began.
   */
  deadline: number
  /**
   * Left out, the manager is the contact.
   */
  contact?: 'constructionManager'
  answers?: Answer[]
}

/**
 * No post sets a dispatchStatus, so each gets the default 1 and its deadline alone decides whether
 * it is open: those with -46 and -17 are closed, the others open.
 */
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
    answers: [
      {
        from: 'secondWorker',
        describe: '持焊工证，做过两年电厂管道安装。',
        reply: '已录取，请带好证件原件到项目部报到。',
        isAdmitted: true,
      },
      {
        from: 'worker',
        describe: '十年管道检修经验，会看单线图。',
        reply: '欢迎加入，开工前一天下午开班前会。',
        isAdmitted: true,
      },
    ],
  },
  {
    prjName: '1.1万方LNG加注船罐体环氧液灌',
    jobTitle: '环氧浇注工',
    recruitmentQuota: 4,
    detailedAddress: '上海市崇明区长兴岛长兴江南大道988号',
    certificate: '有限空间作业证',
    recruitBlurb: '罐体鞍座环氧液灌，熟悉模板密封和配料，服从夜间浇注安排。',
    work: [10, 24],
    deadline: 7,
    answers: [{ from: 'newcomer', describe: '参加过三条船的主机环氧垫片浇注。' }],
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
    answers: [
      { from: 'worker', describe: '持有限空间作业证，做过反应釜内壁玻璃钢衬层。' },
      {
        from: 'secondWorker',
        describe: '熟悉环氧玻璃鳞片施工，可以上夜班。',
        reply: '已录取，明早八点在厂区东门集合。',
        isAdmitted: true,
      },
    ],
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
    prjName: '临港燃机空冷风机振动治理',
    jobTitle: '风机检修钳工',
    recruitmentQuota: 2,
    detailedAddress: '上海市浦东新区临港新城层林路88号',
    certificate: '高处作业证',
    recruitBlurb: '空冷岛风机更换轴承，25米平台作业。',
    work: [-15, 5],
    deadline: -17,
    contact: 'constructionManager',
    answers: [{ from: 'newcomer', describe: '做过冷却塔风机检修。', reply: '本次已招满，下次优先联系您。' }],
  },
  {
    prjName: '北仑码头装卸臂液压站检修',
    jobTitle: '液压系统维修工',
    recruitmentQuota: 3,
    detailedAddress: '浙江省宁波市镇海区蛟川街道化工路5号',
    certificate: '有限空间作业证',
    recruitBlurb: '液压站清洗、换阀和打压，熟悉插装阀者优先。',
    work: [6, 20],
    deadline: 4,
    contact: 'constructionManager',
    answers: [
      { from: 'secondWorker', describe: '修过两年船用液压舵机。' },
      { from: 'newcomer', describe: '会看液压原理图，能自带工具。' },
    ],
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
    answers: [
      {
        from: 'secondWorker',
        describe: '船厂钳工六年，装过1400口径轴流泵。',
        reply: '已录取，请尽快接单。',
        isAdmitted: true,
      },
      { from: 'newcomer', describe: '持钳工中级证，会用百分表和激光对中仪，随时可以到岗。' },
    ],
  },
]

export function seed(store: Store, people: People) {
  // What is taken out here needs converting; the rest, such as title and quota, goes into the post
  // unchanged.
  for (const { prjName, work, deadline, contact = 'manager', answers = [], ...post } of posts) {
    const { name: contactName, phone: telephone } = people[contact]
    // Both project tables are searched, and each has its own id field. A name found in neither
    // makes the seeding fail here, so a misspelt name shows up at once.
    const prjInfoId = store.projects.find({ prjName })?.prjInfoId ?? store.epoxyProjects.find({ prjName })!.id
    // Working days are stored with slashes, "2030/01/05", while the deadline below keeps its
    // dashes, which the test for open posts works with.
    const [startTime, endTime] = work.map((day) => dateFromNow(day).replaceAll('-', '/'))
    // The new id is needed at once to tie the registrations to this post.
    const { id: postId } = store.recruitPosts.add({
      ...post,
      prjInfoId,
      startTime,
      endTime,
      deadline: daysFromNow(deadline, '00:00:00'),
      contactName,
      telephone,
    })
    for (const { from, ...answer } of answers) {
      const { id: userId } = people[from]
      store.recruitRegistrations.add({ ...answer, postId, userId })
      // Those not admitted have a registration but no place in the team.
      if (!answer.isAdmitted) continue
      joinTeam(store, prjInfoId, userId, '3')
      // Marks the roles as coming from recruiting, as an admission through the call does. Without
      // source 0, cancelling the admission would not find them and the person would stay in the
      // team. This covers every role the person holds in the project, so it must not follow a role
      // given in another way.
      for (const { teamId } of store.teamMembers.list({ prjInfoId, userId }))
        store.teamMembers.change(teamId, { source: 0 })
    }
  }
}
