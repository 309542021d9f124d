import type { PushPayload } from '@/core/records'
import type { JoinApplication } from '@/features/account/records'
import type { EpoxyPlanPerson } from '@/features/epoxy-orders/records'
import { isOut } from '@/features/epoxy-orders/work-day/workDayRules'
import type { UserPrjRole } from '@/features/team/records'
import type { WorkStatus } from '@/features/work-orders/records'
import type { Store } from '../../core/store'
import type { Approval, ApprovalStep } from '../approvals/tables'
import type { Confirmation } from '../delivery/tables'
import type { StoredEpoxyPlan } from '../epoxy-orders/tables'
import type { StoredReceipt } from '../epoxy-records/tables'
import { findProject, managers, siteManagers } from '../projects/rights'
import type { Registration } from '../recruitment/tables'
import type { Report } from '../reports/tables'
import type { TeamRole } from '../team/tables'
import type { Withdrawal } from '../wallet/tables'
import type { WorkOrder } from '../work-orders/tables'
import { kinds } from './tables'

export interface News {
  /** The ids of the users who hear of it; who has done it does not. */
  to: string[]
  title: string
  text: string
  /** What a tap on the message opens. */
  page: PushPayload
  /** The project, of either kind, under whose name the message centre files it. */
  prjId?: string
  /** Only while they work for this company does it concern them. */
  corpId?: string
  /** Work news without one. */
  kind?: number
}

/** What a manager makes of an order. */
const outcomes: Partial<Record<WorkStatus, string>> = { 3: '需要继续执行', 4: '已完成', 5: '已关闭' }

/** What happens on the platform, who hears of it, and the page to which it leads them. */
export const newsOf = (store: Store) => {
  const nameOf = (userId: string) => store.users.get(userId).name
  /** Who has one of these roles in a project, or is the one who gave out the work, and still in its team. */
  const inCharge = (prjInfoId: string, roles: UserPrjRole[], giver?: string) =>
    store.teamMembers
      .list({ prjInfoId })
      .filter(({ identity, userId }) => roles.includes(identity) || userId === giver)
      .map(({ userId }) => userId)

  const taskOf = ({ planId }: WorkOrder) => store.plans.get(planId)
  const ofOrder = (order: WorkOrder) => ({
    prjId: taskOf(order).prjInfoId,
    page: { url: '/pages/suborder/work/clockIn', query: { workId: order.id } },
  })
  /** Who gave it out can do something about it where the executors of its task are. */
  const ofExecutor = (order: WorkOrder) => {
    const { planId, planName: tapName, prjInfoId: prId } = taskOf(order)
    return {
      to: inCharge(prId, managers, order.createBy),
      prjId: prId,
      page: { url: '/pages/suborder/plain/dismantling', query: { planId, prId, tapName } },
    }
  }

  const dispatchOf = ({ planId }: EpoxyPlanPerson) => store.epoxyPlans.get(planId)
  const ofAssignment = (person: EpoxyPlanPerson) => ({
    // Nobody hears of an order before it is saved, or once they are out of it.
    to: dispatchOf(person).isDraft || isOut(person.status) ? [] : [person.userId],
    prjId: dispatchOf(person).prjId,
    page: { url: '/pages/industrial/work/epoxyWork', query: { planId: person.id } },
  })
  const ofDispatch = ({ id: planId, prjId, createBy }: StoredEpoxyPlan) => ({
    to: inCharge(prjId, managers, createBy),
    prjId,
    page: { url: '/pages/industrial/detail', query: { prId: prjId, planId } },
  })

  const askerOf = ({ planPersonId }: StoredReceipt) => store.epoxyPlanPersons.get(planPersonId)
  const answerIn = ({ name, status }: StoredReceipt) => ({
    title: status === 2 ? '客户已签收' : '客户拒绝签收',
    text: `${name}${status === 2 ? '签收了' : '拒绝签收'}环氧施工报告`,
  })

  const ofRegistration = ({ postId, userId }: Registration, registerStatus: 1 | 2) => ({
    to: [userId],
    prjId: store.recruitPosts.get(postId).prjInfoId,
    page: { url: '/pages/subhead/application', query: { registerStatus } },
  })
  const jobOf = ({ postId }: Registration) => store.recruitPosts.get(postId).jobTitle

  const ofApproval = ({ id, corpId }: Approval, type: 1 | 3 | '') => ({
    kind: kinds.approvals,
    corpId,
    page: { url: '/pages/extend/detail', query: { id, type } },
  })
  const ofMoney = ({ userId, approverStatus }: Withdrawal) => ({
    kind: kinds.money,
    to: [userId],
    page: { url: '/pages/submy/approval', query: { approverStatus } },
  })

  return {
    orderGiven: (order: WorkOrder): News => ({
      ...ofOrder(order),
      to: [order.userId],
      title: '新工单',
      text: `您有一个新工单“${taskOf(order).planName}”，请及时接单`,
    }),
    orderWithdrawn: (order: WorkOrder): News => ({
      ...ofOrder(order),
      // Nobody waits for one that was refused or closed.
      to: ['0', '5'].includes(order.workStatus) ? [] : [order.userId],
      title: '工单撤回',
      text: `您的工单“${taskOf(order).planName}”已撤回`,
      page: { url: '/pages/subItem/parent', query: { prId: taskOf(order).prjInfoId } },
    }),
    orderRefused: (order: WorkOrder): News => ({
      ...ofExecutor(order),
      title: '工单被拒绝',
      text: `${nameOf(order.userId)}拒绝了工单“${taskOf(order).planName}”，原因：${order.returnReason}`,
    }),
    orderFinished: (order: WorkOrder): News => ({
      ...ofExecutor(order),
      title: '工单完成',
      text: `${nameOf(order.userId)}的工单“${taskOf(order).planName}”已完成`,
    }),
    signedOut: ({ order, reason }: { order: WorkOrder; reason: string }): News => ({
      ...ofOrder(order),
      to: [order.userId],
      title: '已签出',
      text: `您在工单“${taskOf(order).planName}”已被签出（${reason}）`,
    }),
    orderChanged: (order: WorkOrder): News => ({
      ...ofOrder(order),
      to: [order.userId],
      title: '工单变更',
      text: `您的工单“${taskOf(order).planName}”${outcomes[order.workStatus]}${order.returnReason && `，原因：${order.returnReason}`}`,
    }),

    epoxyOrderGiven: (person: EpoxyPlanPerson): News => ({
      ...ofAssignment(person),
      title: '新派工单',
      text: `您有一个新派工单${dispatchOf(person).planCode}，请及时接单`,
    }),
    epoxyOrderChanged: (person: EpoxyPlanPerson): News => ({
      ...ofAssignment(person),
      // The others have yet to read it.
      to: person.status === '1' ? [person.userId] : [],
      title: '派工单变更',
      text: `您的派工单${dispatchOf(person).planCode}有变更，请查看`,
    }),
    epoxyOrderWithdrawn: (person: EpoxyPlanPerson): News => ({
      ...ofAssignment(person),
      title: '派工单撤回',
      text: `您的派工单${dispatchOf(person).planCode}已撤回`,
      page: { url: '/pages/industrial/industry' },
    }),
    epoxyOrderRefused: (person: EpoxyPlanPerson): News => ({
      ...ofDispatch(dispatchOf(person)),
      title: '派工单被拒绝',
      text: `${nameOf(person.userId)}拒绝了派工单${dispatchOf(person).planCode}`,
    }),
    epoxySignedOut: ({ person, reason }: { person: EpoxyPlanPerson; reason: string }): News => ({
      ...ofAssignment(person),
      title: '已签出',
      text: `您在派工单${dispatchOf(person).planCode}已被签出（${reason}）`,
    }),
    epoxyOrderFinished: (plan: StoredEpoxyPlan): News => ({
      ...ofDispatch(plan),
      title: '派工单完成',
      text: `派工单${plan.planCode}已报验完成`,
    }),

    deliveryAnswered: ({ prjInfoId, userId, status, fileType }: Confirmation): News => ({
      to: inCharge(prjInfoId, siteManagers),
      title: status === 1 ? '客户已签收' : '客户拒绝签收',
      text: `${nameOf(userId)}${status === 1 ? '签收了' : '拒绝签收'}${fileType === 4 ? '签收单' : '检测数据报告'}`,
      page: { url: '/pages/subItem/parent', query: { prId: prjInfoId } },
      prjId: prjInfoId,
    }),
    epoxyReportAnswered(receipt: StoredReceipt): News {
      const asker = askerOf(receipt)
      const news = { ...ofDispatch(dispatchOf(asker)), ...answerIn(receipt) }
      return { ...news, to: news.to.filter((userId) => userId !== asker.userId) }
    },
    /** Who has asked for it hears of it in this way alone, and can do so again from there. */
    epoxySignatureAnswered: (receipt: StoredReceipt): News => ({
      ...ofAssignment(askerOf(receipt)),
      ...answerIn(receipt),
    }),

    payChanged: ({ prjInfoId, userId }: TeamRole): News => ({
      to: [userId],
      title: '计薪待确认',
      text: `您在项目“${findProject(store, prjInfoId)?.prjName}”的计薪方式已设置或修改，请确认`,
      page: { url: '/pages/suborder/work/agree', query: { prId: prjInfoId, userId } },
      prjId: prjInfoId,
    }),

    admitted: (registration: Registration): News => ({
      ...ofRegistration(registration, 2),
      title: '招工录取',
      text: `您报名的“${jobOf(registration)}”已录取`,
    }),
    admissionCancelled: (registration: Registration): News => ({
      ...ofRegistration(registration, 1),
      title: '录取取消',
      text: `您报名的“${jobOf(registration)}”已取消录取`,
    }),
    registrationAnswered: (registration: Registration): News => ({
      ...ofRegistration(registration, registration.isAdmitted ? 2 : 1),
      title: '招工回复',
      text: `您报名的“${jobOf(registration)}”有回复：${registration.reply}`,
    }),

    approvalWaits: ({ approval, step }: { approval: Approval; step: ApprovalStep }): News => ({
      ...ofApproval(approval, 1),
      to: step.approverResults.map(({ userId }) => userId),
      title: '待您审批',
      text: `${approval.userName}的${approval.title}等待您审批`,
    }),
    approvalCopied: ({ approval, step }: { approval: Approval; step: ApprovalStep }): News => ({
      ...ofApproval(approval, 3),
      to: step.approverResults.map(({ userId }) => userId),
      title: '审批抄送',
      text: `${approval.userName}的${approval.title}抄送给您`,
    }),
    approvalDecided: (approval: Approval): News => ({
      ...ofApproval(approval, ''),
      to: [approval.userId],
      title: approval.applyStatus === 1 ? '审批通过' : '审批被驳回',
      text: `您的${approval.title}${approval.applyStatus === 1 ? '已通过' : '被驳回'}`,
    }),

    withdrawalPaid: (withdrawal: Withdrawal): News => ({
      ...ofMoney(withdrawal),
      title: '提现到账',
      text: `您的提现${withdrawal.businessNumber}已打款至${withdrawal.bankName}`,
    }),
    withdrawalRefused: (withdrawal: Withdrawal): News => ({
      ...ofMoney(withdrawal),
      title: '提现被拒绝',
      text: `您的提现${withdrawal.businessNumber}被拒绝，原因：${withdrawal.remark || '无'}`,
    }),

    reportScored: ({ report, score }: { report: Report; score: number }): News => ({
      kind: kinds.reports,
      corpId: store.reportTemplates.get(report.templateId).corpId,
      to: [report.userId],
      title: '汇报已评分',
      text: `您${report.reportDate}的${store.reportTemplates.get(report.templateId).name}得了${score}分`,
      page: {
        url: '/pages/workReport/workReport/index',
        query: { tplId: report.templateId, date: report.reportDate },
      },
    }),

    joinAsked: ({ corpId, corpName, name }: JoinApplication): News => ({
      kind: kinds.companies,
      to: store.memberships.list({ corpId, isAdmin: true }).map(({ userId }) => userId),
      title: '加入申请',
      text: `${name}申请加入${corpName}`,
      page: { url: '/pages/submy/firmPass' },
    }),
    joinDecided: ({ userId, corpName, applyStatus }: JoinApplication): News => ({
      kind: kinds.companies,
      to: [userId],
      title: '加入申请',
      text: applyStatus === '1' ? `您已加入${corpName}` : `${corpName}拒绝了您的加入申请`,
      page: { url: applyStatus === '1' ? '/pages/submy/user_chnageCorpName' : '/pages/submy/firmUser' },
    }),
  }
}
