/*
 * Fills a store with report templates and sample reports for two companies. The samples give their
 * days relative to today, so they look recent whenever they are seeded. `seed` adds each template
 * and passes its samples to `seedReport`, which turns one into a report with its entries,
 * evaluations and files. Projects, contacts and sample photos must be in the store by then, as
 * they are looked up by name or id.
 */
import { dayText, daysAgo, toDate } from '@/core/dates'
import { periodOf } from '@/features/reports/period'
import type { PeriodType, ReportProject } from '@/features/reports/records'
import { daysFromNow } from '../../core/dates'
import { keepDocument } from '../../core/files'
import type { Store } from '../../core/store'
import type { People } from '../account/people'
import { openReport } from './access'
import type { Template } from './tables'

type Writer = 'manager' | 'constructionManager' | 'worker' | 'secondWorker' | 'dockManager' | 'dockWorker'

interface SeededEntry {
  /** What was planned for the day, if anything was, and who did so when it wasn't the writer. */
  plan?: string
  /**
   * Has an effect only together with `plan`.
   */
  plannedBy?: Writer
  /** Missing as long as it is to come. */
  done?: string
  project?: string
  /** The customer's people who were met, and how. */
  visited?: [way: string, ...names: string[]]
  /** Which of the photos of projects, and its name here. */
  photo?: [id: string, name: string]
  /** The title of a document that comes with it. */
  document?: string
  remark?: string
}

interface SeededReport {
  by: Writer
  /** How many days or, by its template, weeks or months ago. */
  ago: number
  entries: SeededEntry[]
  score?: number
  /**
   * Stored only together with a score.
   */
  comment?: string
}

/**
 * Must match a stored project name to the letter, or `findProject` throws.
 */
const pumps = '普陀东礁船厂3号坞排水泵大修'
const chocking = '风电安装船锚绞机环氧浇注'

/**
 * Samples for today and for tomorrow (`ago: -1`) have plans but no `done`, which leaves their
 * reports unsubmitted.
 */
const daily: SeededReport[] = [
  {
    by: 'worker',
    ago: 5,
    score: 4,
    entries: [
      {
        plan: '配合解体1号排水泵，清洗叶轮和轴承座。',
        done: '1号排水泵解体完成，叶轮进口边有三处汽蚀，已清洗、测量并做好标记，等待堆焊。',
        project: pumps,
        visited: ['现场拜访', '欧阳俊'],
        photo: ['photo-4.jpg', '叶轮进口边.jpg'],
      },
    ],
  },
  {
    by: 'secondWorker',
    ago: 5,
    score: 3,
    comment: '测量数据请当天填入记录表，不要隔天补。',
    entries: [
      {
        plan: '拆卸1号泵机械密封，检查轴套磨损。',
        done: '机械密封和轴套已拆下，动环端面有两道划痕，轴套磨损0.15mm，建议一并更换。',
        project: pumps,
        visited: ['现场拜访', '欧阳俊'],
      },
    ],
  },
  {
    by: 'constructionManager',
    ago: 4,
    score: 4,
    comment: '缺陷清单很完整，按这个和船厂确认。',
    entries: [
      {
        plan: '与船厂确认1号泵缺陷清单和增补费用。',
        done: '缺陷清单共11项，船厂确认其中9项，导轴承和填料函两项等技术中心回复，增补报价已提交。',
        project: pumps,
        visited: ['现场拜访', '欧阳俊', '毕晓燕'],
        document: '1号泵缺陷清单',
      },
    ],
  },
  {
    by: 'worker',
    ago: 3,
    score: 4,
    comment: '预热记录齐全，继续保持。',
    entries: [
      {
        plan: '叶轮汽蚀部位打磨并堆焊第一层。',
        done: '三处汽蚀部位打磨至露出金属光泽，预热到150℃后完成第一层堆焊，着色探伤未见裂纹。',
        project: pumps,
        visited: ['现场拜访', '欧阳俊'],
        photo: ['photo-8.jpg', '堆焊第一层.jpg'],
        remark: '第二层之前记得复测层间温度。',
      },
      { done: '整理焊条领用和烘干记录，交安全环保部存档。' },
    ],
  },
  {
    by: 'secondWorker',
    ago: 2,
    score: 4,
    entries: [
      {
        plan: '清理锚绞机底座，安装围堰挡板。',
        done: '4台锚绞机底座除锈、除油完成，围堰挡板安装2台，余下2台明天上午完成。',
        project: chocking,
        visited: ['现场拜访', '程立新'],
        photo: ['photo-5.jpg', '锚绞机底座.jpg'],
      },
    ],
  },
  {
    by: 'constructionManager',
    ago: 1,
    entries: [
      {
        plan: '检查坞底临时用电和通风。',
        done: '更换破损的防水插座2只，坞底增加1台轴流风机，氧含量20.8%，可以进坞作业。',
      },
    ],
  },
  {
    by: 'worker',
    ago: 1,
    score: 4,
    entries: [
      {
        plan: '完成叶轮第二、三层堆焊。',
        done: '叶轮堆焊全部完成，型线用样板检查，间隙不大于1mm，明天送去做静平衡。',
        project: pumps,
        visited: ['电话沟通', '欧阳俊'],
      },
    ],
  },
  {
    by: 'worker',
    ago: 0,
    entries: [
      {
        plan: '叶轮静平衡试验，残余不平衡量控制在40g以内。',
        project: pumps,
        visited: ['现场拜访', '欧阳俊'],
      },
    ],
  },
  {
    by: 'secondWorker',
    ago: 0,
    entries: [
      { plan: '完成其余2台锚绞机的围堰，准备浇注。', project: chocking, visited: ['现场拜访', '程立新'] },
    ],
  },
  {
    by: 'worker',
    ago: -1,
    entries: [
      {
        plan: '上午领取新导轴承，核对内径和材质证书。',
        plannedBy: 'manager',
        project: pumps,
        visited: ['电话沟通', '毕晓燕'],
        document: '导轴承采购清单',
      },
      { plan: '下午回装叶轮，测量口环间隙。', project: pumps, visited: ['现场拜访', '欧阳俊'] },
    ],
  },
]

const dockDaily: SeededReport[] = [
  {
    by: 'dockWorker',
    ago: 1,
    entries: [
      {
        done: '压载泵试运行2小时，轴承温度最高61℃，填料函无泄漏，出口压力符合要求。',
        project: '长兴岛浮船坞压载泵大修',
      },
    ],
  },
]

/**
 * Here `ago` counts weeks, 1 being the one before the current week.
 */
const weekly: SeededReport[] = [
  {
    by: 'worker',
    ago: 1,
    score: 5,
    comment: '隐患描述清楚，整改及时。',
    entries: [{ done: '本周班前安全交底5次，发现吊带磨损1条，当天更换。坞底作业全程有人监护，无违章。' }],
  },
  {
    by: 'secondWorker',
    ago: 1,
    entries: [{ done: '本周检查灭火器12只，其中1只压力不足，已送检。动火作业3次，手续齐全。' }],
  },
  {
    by: 'manager',
    ago: 1,
    score: 4,
    entries: [{ done: '组织一次坞底逃生演练，18人参加，用时4分20秒；补充应急照明6盏。' }],
  },
]

/**
 * Here it counts months, 1 being the last full one.
 */
const monthly: SeededReport[] = [
  {
    by: 'constructionManager',
    ago: 1,
    score: 5,
    comment: '进度和成本都控制得好。',
    entries: [
      {
        done: '本月完成坞门涂装验收和排水泵大修进场，计划工时612，实际598；下月重点是1号泵回装和试运行。',
        document: '月度工时汇总',
      },
    ],
  },
  {
    by: 'constructionManager',
    ago: 2,
    score: 4,
    entries: [{ done: '本月开工项目2个、完工1个，客户投诉0起。焊工证书到期3本，已安排复审。' }],
  },
]

export function seed(store: Store, people: People) {
  const template = (
    name: string,
    type: PeriodType,
    {
      writers,
      recipients,
      copies = [],
      corpId = people.company.corpId,
      isForAll = false,
      ...deadline
    }: Record<'writers' | 'recipients', Writer[]> & {
      copies?: Writer[]
      corpId?: string
      isForAll?: boolean
      cutoffTime?: string
    },
  ) => {
    const idsOf = (names: Writer[]) => names.map((person) => people[person].id)
    // The rest object `deadline` holds at most `cutoffTime`. With '12:00' the row gets `deadline`
    // 1 and that time; without it, 0 and no time.
    return store.reportTemplates.add({
      name,
      type,
      deadline: deadline.cutoffTime ? 1 : 0,
      ...deadline,
      corpId,
      writers: idsOf(writers),
      isForAll,
      recipients: idsOf(recipients),
      copies: idsOf(copies),
    })
  }
  const seedAll = (of: Template, reports: SeededReport[]) => {
    for (const report of reports) seedReport(store, people, of, report)
  }

  const crew: Writer[] = ['worker', 'secondWorker']
  seedAll(
    template('工程日报', 1, {
      writers: ['constructionManager', ...crew],
      recipients: ['manager'],
      copies: ['constructionManager'],
      isForAll: true,
    }),
    daily,
  )
  seedAll(
    template('安全周报', 2, {
      writers: ['manager', ...crew],
      recipients: ['constructionManager'],
      cutoffTime: '12:00',
    }),
    weekly,
  )
  seedAll(
    template('月度总结', 3, {
      writers: ['constructionManager'],
      recipients: ['manager'],
      cutoffTime: '18:00',
    }),
    monthly,
  )

  const { corpId } = people.secondCompany
  seedAll(
    template('施工日报', 1, {
      writers: ['dockWorker'],
      recipients: ['dockManager'],
      corpId,
      isForAll: true,
    }),
    dockDaily,
  )
  // Gets no samples; only the template is stored.
  template('管理日报', 1, { writers: ['dockManager'], recipients: ['manager'], corpId })
}

function seedReport(
  store: Store,
  people: People,
  template: Template,
  { by, ago, entries, score, comment = '' }: SeededReport,
) {
  const day = dayText(dayAgo(template.type, ago))
  const { id: reportId } = openReport(store, template, people[by].id, day)
  // The first recipient gives every score and remark. The cast holds because each template above
  // names at least one.
  const [reviewer] = template.recipients as [string]
  // One entry of work done is enough. 17:42 lies after the 17:20 of the entries, so no report is
  // submitted before it was written.
  if (entries.some(({ done }) => done)) store.workReports.change(reportId, { submitTime: `${day} 17:42:00` })
  // Belongs to the whole report through `reportId`. A remark further down carries `entryId`
  // instead, which is what tells the two kinds apart.
  if (score) store.reportEvaluations.add({ reportId, evaluatorId: reviewer, score, content: comment })

  for (const { plan, plannedBy = by, done, project, visited, photo, document, remark } of entries) {
    // Shared by the plan and the work, so that both name the same projects and people.
    // `reportCategory` is 1 with a project and 2 without.
    const links = {
      reportId,
      reportCategory: project ? (1 as const) : (2 as const),
      projects: project ? [findProject(store, project)] : [],
      customs: findPeople(store, visited),
    }
    // The evening before the report's day. For tomorrow that would be today at 17:30, which may
    // still be to come, so it counts back from today: on 18 March, the plan for the 19th dates
    // from the 17th.
    const plannedOn = daysAgo(1, ago < 0 ? new Date() : toDate(day))
    const planned =
      plan &&
      store.reportEntries.add({
        ...links,
        detailType: 2,
        content: plan,
        createBy: people[plannedBy].id,
        createTime: `${dayText(plannedOn)} 17:30:00`,
      })
    // The plan stays a row of its own, and `planId` ties the work to it; '' means that nothing was
    // planned.
    const carriedOut =
      done &&
      store.reportEntries.add({
        ...links,
        detailType: 1,
        content: done,
        planId: planned ? planned.id : '',
        createBy: people[by].id,
        createTime: `${day} 17:20:00`,
      })
    // Files and remarks go with the work, or with the plan as long as nothing is done, like the
    // document for tomorrow.
    const entry = carriedOut || planned
    if (!entry) continue
    if (remark) store.reportEvaluations.add({ entryId: entry.id, evaluatorId: reviewer, content: remark })
    // Links a stored file to the entry; the file must be kept under the same `id`. Maker and time
    // follow the entry.
    const attach = (id: string, name: string) =>
      store.taskFiles.put({
        id,
        name,
        createBy: entry.createBy,
        createTime: entry.createTime,
        entryId: entry.id,
      })
    if (photo) {
      const [sample, name] = photo
      // The sample is copied under an id made from the entry's, so that entries can share a sample
      // and still have files of their own. That leaves room for one photo per entry.
      attach(store.files.put({ ...store.files.get(sample), id: `work-report-${entry.id}.jpg` }).id, name)
    }
    if (document) {
      const id = `work-report-${entry.id}.pdf`
      keepDocument(store, id, document, [entry.content])
      attach(id, `${document}.pdf`)
    }
  }
}

/** The day of a period that ended so long ago. */
function dayAgo(type: PeriodType, ago: number) {
  const today = new Date()
  // Day 0 is the last day of the month before, hence the + 1. On 18 March 2026, 1 gives day 0 of
  // March, 28 February, and 2 gives 31 January. In January, `Date` runs back into the old year by
  // itself.
  if (type === 3) return new Date(today.getFullYear(), today.getMonth() - ago + 1, 0)
  // Weeks are steps of 7 days, after which `periodOf` finds the period's day: one week before 18
  // March 2026 is the 11th, in the week that ends on Sunday the 15th.
  return periodOf(type, toDate(daysFromNow(type === 2 ? -7 * ago : -ago)))
}

function findProject(store: Store, name: string): ReportProject {
  // Ordinary projects are asked first; a name in neither table makes the seeding throw.
  const ordinary = store.projects.find({ prjName: name })
  if (ordinary) {
    const { prjInfoId: projectId, prjCode: projectCode } = ordinary
    return { projectId, projectCode, projectName: name, projectType: 2 }
  }
  const { id: projectId, prjCode: projectCode } = store.epoxyProjects.find({ prjName: name })!
  return { projectId, projectCode, projectName: name, projectType: 1 }
}

/**
 * Without `visited`, the default [] leaves no names and so no rows. The first item is the way of
 * contact for all who follow, and each of them must be a stored contact, or the lookup throws.
 */
const findPeople = (store: Store, [contactWay, ...names]: string[] = []) =>
  names.map((userName) => {
    const { id: customerId, mobilePhone: phoneNumber } = store.contacts.find({ customerName: userName })!
    return { customerId, userName, phoneNumber, contactWay }
  })
