/*
 * Fills the store with forms and flows for two companies and with sample applications for the
 * first. Forms come first, because the applications look up their `flowId` by name and company.
 * The samples then go through `apply` and `decide` like real ones, so they meet the same checks
 * and get the same steps; only their times are moved into the past afterwards.
 */
import type { Corp } from '@/core/records'
import type { FieldKind, FieldValue, FormDataItem } from '@/features/approvals/records'
import { dateFromNow, daysFromNow } from '../../core/dates'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import type { People } from '../account/people'
import { apply, decide } from './applications'
import { formIcon } from './formIcon'
import { forms } from './forms'
import type { FlowStep } from './tables'

/**
 * Marks each value for the summary, so the lists show all that the samples contain.
 */
const item = (label: string, defaultValue: unknown, tagIcon: FieldKind = 'input'): FieldValue => ({
  label,
  defaultValue,
  tagIcon,
  asSummary: true,
})

/**
 * One row of the purchase table; an application repeats it for each thing bought.
 */
const part = (name: string, count: number, subtotal: string): FormDataItem => ({
  label: '明细',
  children: [item('物品', name), item('数量', count, 'number'), item('小计', subtotal, 'calculate')],
})

export function seed(store: Store, people: People) {
  const { manager, constructionManager, worker, secondWorker, company, secondCompany, dockManager } = people
  const by = ({ id }: User): FlowStep => ({
    type: 'approver',
    title: '项目经理审批',
    counterSign: 'False',
    userIds: [id],
  })
  const byManager = by(manager)
  const toSite: FlowStep = { type: 'copy', title: '抄送施工经理', userIds: [constructionManager.id] }
  // Keyed by the names in `forms`, so a form added there without a flow here fails type checking.
  const flows: Record<keyof typeof forms, FlowStep[]> = {
    采购申请: [
      byManager,
      {
        type: 'approver',
        title: '大额会签',
        counterSign: 'True',
        userIds: [manager.id, constructionManager.id],
        above: { label: '合计', amount: 5000 },
      },
      toSite,
    ],
    请假申请: [
      { ...byManager, title: '施工经理审批', userIds: [constructionManager.id] },
      { type: 'copy', title: '抄送项目经理', userIds: [manager.id] },
    ],
    报销申请: [byManager, toSite],
    用车申请: [byManager],
  }
  for (const [formName, fields] of Object.entries(forms)) {
    const icon = formIcon(store, formName)
    const formContent = JSON.stringify({ fields })
    const add = ({ corpId }: Corp, steps: FlowStep[]) =>
      store.approvalForms.add({
        corpId,
        formName,
        flowId: store.approvalFlows.add({ steps }).id,
        icon,
        formContent,
      })
    add(company, flows[formName as keyof typeof forms])
    // In the second company its manager alone decides, whatever the form.
    add(secondCompany, [by(dockManager)])
  }

  // The application for expenses below names this id among its values, which keeps the worker from
  // deleting the file.
  const receipt = store.approvalFiles.put({
    id: 'photo-2.jpg',
    url: '/platform/files/photo-2.jpg',
    userId: worker.id,
  })
  // Ordered from oldest to newest, since the lists reverse the stored order instead of sorting by
  // time. The purchase adds up to 2450 + 1230 = 3680, below the 5000 that would call for the
  // countersigned step.
  const applications: {
    user: User
    form: string
    days: number
    items: FormDataItem[]
    /** Who has decided on it, and what. */
    decision?: { by: User; applyStatus: '1' | '2'; applyOpinion?: string }
  }[] = [
    {
      user: worker,
      form: '用车申请',
      days: -6,
      items: [
        item('事由', '去镇海仓库取备件'),
        item('目的地', '宁波市/镇海区', 'cascader'),
        item('用车时间', `${dateFromNow(-5)} 08:00`, 'time'),
      ],
      decision: { by: manager, applyStatus: '2', applyOpinion: '供应商当天送货到现场，不用去取' },
    },
    {
      user: secondWorker,
      form: '请假申请',
      days: -3,
      items: [
        item('请假类型', '事假'),
        item('起止日期', [dateFromNow(2), dateFromNow(3)], 'date-range'),
        item('工作交接', '已交接'),
        item('请假事由', '家中有事，需回岱山两天'),
      ],
      decision: { by: constructionManager, applyStatus: '1' },
    },
    {
      user: constructionManager,
      form: '采购申请',
      days: -2,
      items: [
        item('事由', '3号坞排水泵更换机械密封'),
        item('所属项目', '9', 'simple'),
        part('机械密封 φ120 碳化硅', 2, '2450.00'),
        part('推力轴承 29434E', 1, '1230.00'),
        item('合计', '3680.00', 'calculate'),
        item('需用日期', dateFromNow(5), 'date'),
      ],
    },
    {
      user: worker,
      form: '报销申请',
      days: -1,
      items: [
        item('事由', '东礁船厂往返车费和过路费'),
        item('合计', '286.50', 'calculate'),
        item('票据', [receipt.id], 'upload'),
      ],
    },
    {
      user: constructionManager,
      form: '用车申请',
      days: 0,
      items: [
        item('事由', '运送吊具到东礁船厂'),
        item('目的地', '舟山市/普陀区', 'cascader'),
        item('用车时间', `${dateFromNow(1)} 07:30`, 'time'),
      ],
    },
  ]
  for (const { user, form, days, items, decision } of applications) {
    const { flowId } = store.approvalForms.find({ formName: form, corpId: company.corpId })!
    // The `approvers` taken here are the ones that `decide` changes, so the loop at the end sees
    // the times it has set.
    const { id, approvers } = apply(store, user, flowId, JSON.stringify(items))
    const createTime = daysFromNow(days)
    store.approvals.change(id, { createTime })
    // Whoever decides must be in the current step, or `decide` throws and seeding stops. It stamps
    // the present time on the decision and on copies it sends, so a leave from three days ago
    // would seem decided today without the loop below.
    if (decision) decide(store, decision.by, { id, ...decision })
    // Decided on the same day.
    for (const result of approvers.flatMap(({ approverResults }) => approverResults))
      if (result.applyTime) result.applyTime = createTime
  }
}
