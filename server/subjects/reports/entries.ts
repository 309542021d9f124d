/*
 * Keeps the entries of work reports: plans for days to come (detailType 2) and records of what was
 * done (detailType 1). Each writing call checks rights and dates, then has readEntry check the
 * input, and stores last, so refused input leaves neither a report nor an entry behind. Files are
 * attached at the end because they need the entry's id. Plans depend on checkPlannable and their
 * maker, records on writableReport, and the two are linked by planId.
 */
import type { ExecutionInput, PlanInput, ReportDetailInput } from '@/features/reports/records'
import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { attachFiles, removeFiles, uploadFile } from '../calendar/files'
import { contactOf } from '../contacts/addressBook'
import { authorityOf, isPlannable, isWritable, openReport, ownReport } from './access'
import { linkedProject, seenEntry } from './projects'
import type { Entry, Template } from './tables'
import { toDetail } from './views'

const visitWays = ['现场拜访', '电话沟通', '视频会议', '微信沟通', '客户来访']

/** What reports consist of: plans, and what was done. */
export const entries: Calls = ({ on, store }) => {
  on('GET PROC api/workreport/visitType', () => visitWays.map((value) => ({ value })))
  on('POST PROC api/workreport/attach', (call) => uploadFile(store, call))

  on<{ id: string }>('GET PROC api/workreport/detail/:id', ({ body, user }) => {
    const { id, planId } = seenEntry(store, user, body.id)
    // Puts the plan before the record that carries it out, so the reader sees both in order.
    return [...store.reportEntries.list({ id: planId }), store.reportEntries.get(id)].map((entry) =>
      toDetail(store, entry),
    )
  })

  on<PlanInput>('POST PROC api/workreport/plan', ({ body, user }) => {
    const template = store.reportTemplates.get(body.templateId ?? '')
    // An empty planOwner means the caller plans for themselves.
    const owner = body.planOwner || user.id
    // Planning for others takes authority 2, held by the template's recipients. Those who merely
    // get copies have 1 and are refused.
    if (owner !== user.id && authorityOf(template, user) < 2)
      throw new Refusal('您没有为该用户制定计划的权限')
    if (!template.writers.includes(owner)) throw new Refusal('该用户无需提交此汇报')
    checkPlannable(template, body.planDate)
    // Must come before openReport, which may create a report: refused content would otherwise
    // leave an empty one.
    const fields = readEntry(store, user, body)
    const { id: reportId } = openReport(store, template, owner, body.planDate)
    const { id } = addEntry(store, { ...fields, reportId, detailType: 2, createBy: user.id })
    attachFiles(store, user, body, { entryId: id })
    return id
  })

  // Changing the day moves the plan to the report of that day. Both days must still be plannable:
  // changeablePlan checks the old one, the call itself the new one.
  on<PlanInput & { id: string }>('PUT PROC api/workreport/plan', ({ body, user }) => {
    const { plan, template, owner } = changeablePlan(store, user, body.id)
    // Drops a time of day: "2030-01-05 08:00:00" becomes "2030-01-05".
    const day = body.planDate.slice(0, 10)
    checkPlannable(template, day)
    const fields = readEntry(store, user, body, plan)
    // Opens the report for the plan's owner, who may be someone other than the caller who made the
    // plan.
    const { id: reportId } = openReport(store, template, owner, day)
    store.reportEntries.change(plan.id, { ...fields, reportId })
    attachFiles(store, user, body, { entryId: plan.id })
  })

  on<{ id: string }>('DELETE PROC api/workreport/plan/:id', ({ body, user }) =>
    removeEntry(store, changeablePlan(store, user, body.id).plan),
  )

  on<ExecutionInput & { reportId: string }>('POST PROC api/workreport/:reportId/detail', ({ body, user }) => {
    const { id: reportId } = writableReport(store, user, body.reportId)
    // The search includes the report and the type, so a plan from another report, or a record
    // passed off as a plan, is not found and is refused below.
    const plan = body.planId
      ? store.reportEntries.find({ id: body.planId, reportId, detailType: 2 })
      : undefined
    if (body.planId && !plan) throw new Refusal('该计划不属于此汇报')
    // A plan is carried out once: what comes for it again changes that.
    const old = plan
      ? store.reportEntries.find({ planId: plan.id })
      : body.id
        ? store.reportEntries.find({ id: body.id, reportId, detailType: 1 })
        : undefined
    // An id that matches nothing is refused and not taken as a new record, so a change to
    // something deleted does not bring it back.
    if (body.id && !old) throw new Refusal('记录不存在或已被删除')
    // The old record, or on the first execution the plan, serves as the known entry, so projects
    // and customers named there are kept without being looked up again.
    const fields = { ...readEntry(store, user, body, old ?? plan), planId: plan?.id }
    // createBy and detailType are set on adding alone; a change leaves them as they are.
    const { id } = old
      ? store.reportEntries.change(old.id, fields)
      : addEntry(store, { ...fields, reportId, detailType: 1, createBy: user.id })
    attachFiles(store, user, body, { entryId: id })
    return id
  })

  on<{ id: string }>('DELETE PROC api/workreport/detail/:id', ({ body, user }) => {
    const entry = store.reportEntries.get(body.id)
    // Rights and dates are checked first, so the type of an entry in someone else's report is not
    // revealed by the message.
    writableReport(store, user, entry.reportId)
    if (entry.detailType !== 1) throw new Refusal('该记录不是执行内容')
    removeEntry(store, entry)
  })
}

function checkPlannable(template: Template, day: string) {
  if (!isPlannable(template, day)) throw new Refusal('该日期不能再制定计划')
}

/** Who made a plan may change it until its day has begun. */
function changeablePlan(store: Store, user: User, id: string) {
  const plan = store.reportEntries.get(id)
  if (plan.detailType !== 2 || plan.createBy !== user.id) throw new Refusal('只有制定人可以修改计划')
  const { templateId, reportDate, userId: owner } = store.workReports.get(plan.reportId)
  const template = store.reportTemplates.get(templateId)
  // Tests the day the plan stands on now, not one the caller asks for.
  checkPlannable(template, reportDate)
  return { plan, template, owner }
}

/**
 * A report can be written by its owner, within its time, and until it has been evaluated. Both
 * adding and removing records pass through here.
 */
function writableReport(store: Store, user: User, id: string) {
  const report = ownReport(store, user, id)
  if (!isWritable(store.reportTemplates.get(report.templateId), report.reportDate))
    throw new Refusal('该汇报已截止或尚未开始，不能填写')
  if (store.reportEvaluations.find({ reportId: report.id })) throw new Refusal('该汇报已评价，不能再修改')
  return report
}

/** Who missed the reply sends the same entry again within minutes; later the same was done once more. */
function addEntry(store: Store, entry: Partial<Entry>) {
  const { reportId, detailType, createBy } = entry
  // Two entries count as the same when plan, text, projects and customers agree. The default makes
  // a missing planId equal to the empty one; JSON would otherwise write null for one and "" for
  // the other.
  const textOf = ({ planId = '', content, projects, customs }: Partial<Entry>) =>
    JSON.stringify([planId, content, projects, customs])
  // Sent at 10:07:30, an entry matches equal ones created after 10:02:30.
  const recently = timeText(new Date(Date.now() - 5 * 60_000))
  const known = store.reportEntries
    .list({ reportId, detailType, createBy })
    .filter(({ createTime }) => createTime > recently)
  // A repeat gets the entry already stored, so the sender receives the same id as the first time.
  return known.find((other) => textOf(other) === textOf(entry)) ?? store.reportEntries.add(entry)
}

/**
 * Files and evaluations refer to the entry by its id, so they go along with it and nothing is left
 * pointing to a removed entry.
 */
function removeEntry(store: Store, { id }: Entry) {
  removeFiles(store, { entryId: id })
  for (const evaluation of store.reportEvaluations.list({ entryId: id }))
    store.reportEvaluations.remove(evaluation.id)
  store.reportEntries.remove(id)
}

/** What an entry names is taken from the records themselves; what stood there, or in its plan, may stay. */
function readEntry(
  store: Store,
  user: User,
  { content, reportCategory, projects = [], customs = [] }: ReportDetailInput,
  known?: Entry,
) {
  if (!content) throw new Refusal('内容不能为空')
  // Exactly 800 characters still pass.
  if (content.length > 800) throw new Refusal('内容过长')
  // Category 1 needs at least one project and one customer; lists left out count as empty.
  // Number() accepts the category as text too.
  if (Number(reportCategory) === 1 && !(projects.length && customs.length))
    throw new Refusal('项目业务需填写项目和拜访人员')
  return {
    content,
    reportCategory,
    projects: projects.map(
      (project) =>
        known?.projects.find(({ projectId }) => projectId === project.projectId) ??
        linkedProject(store, user, project),
    ),
    customs: customs.map(({ customerId, contactWay }) => {
      if (!contactWay) throw new Refusal('请选择拜访方式')
      // A customer already named keeps the stored name and phone, even if the address book has
      // changed since. Only the way of contact is taken from the input.
      const person = known?.customs.find((other) => other.customerId === customerId)
      if (person) return { ...person, contactWay }
      // For a new customer, name and phone come from the address book, and whatever else the input
      // says about the person is ignored.
      const { customerName: userName, mobilePhone: phoneNumber } = contactOf(store, user, customerId)
      return { customerId, userName, phoneNumber, contactWay }
    }),
  }
}
