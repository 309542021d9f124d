/*
 * Keeps one budget for a project, with its cost lines, and decides by the state of the project
 * which part of it may change. Requests that write first pass managedProject, then a check of the
 * state, and only then touch the store. The planned figures and the lines are open in states '0'
 * and '1', the actual figures in state '3', and in other states changes are refused.
 */
import type { ProjectBudget, ProjectCostDetail, StoredBudget } from '@/features/costs/records'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { managedProject, seenProject } from '../projects/rights'
import type { Project } from '../projects/tables'

/** The state of a project that waits for the customer. */
const delivered = '3'
/** The papers of a contract. */
const contractPapers = '3'

/** What is known only once a project is delivered. */
const actualFields: string[] = [
  'invoicingAmount',
  'realityBusinessCost',
  'realityMaterialsCost',
  'realityOtherCost',
  'realityLaborCosts',
  'practicalGrossMargin',
] satisfies (keyof ProjectBudget)[]

export const budgets: Calls = ({ on, store }) => {
  // A project without a budget still gets an answer: the spread adds nothing, costDetails is
  // undefined, and the contract papers are listed all the same.
  on<{ id: string }>('POST api/Equipment/IProjectBudgetInfo', ({ body, user }): StoredBudget => {
    const { prjInfoId } = seenProject(store, user, body.id)
    const budget = store.budgets.find({ prjId: prjInfoId })
    return {
      ...budget,
      projectBudgetFile: store.projectAttachments
        .list({ prjInfoId, attType: contractPapers })
        .map(({ attId, attName, attachmentPath, createTime }) => ({
          fileId: attId,
          fileName: attName,
          filePath: attachmentPath,
          createTime,
        })),
      costDetails: budget && store.budgetLines.list({ budgetId: budget.budgetId }),
    }
  })

  interface NewBudget extends ProjectBudget {
    costDetailList?: { MoneyType: 1 | 2; MoneyDescribe?: string; MostMoney?: number }[]
  }
  on<NewBudget>('POST api/Equipment/IAddProjectBudget', ({ body, user }) => {
    const project = managedProject(store, user, body.prjId)
    const { prjInfoId: prjId, serviceId: companyUserId } = project
    if (store.budgets.find({ prjId })) throw new Refusal('该项目已有预算')
    // openFields may refuse, and it runs before add, so a refusal leaves no row behind. The
    // project's own prjId and companyUserId come after the spread and win over whatever the form
    // sent.
    const { budgetId } = store.budgets.add({ ...openFields(project, body), prjId, companyUserId })
    // Lines belong to the plan, which is closed once the project is delivered, so those sent along
    // are ignored here.
    if (project.prjStatus === delivered) return
    for (const { MoneyType, MoneyDescribe, MostMoney } of body.costDetailList ?? [])
      store.budgetLines.add({
        budgetId,
        moneyType: MoneyType,
        moneyDescribe: MoneyDescribe,
        costMoney: MostMoney,
      })
  })

  on<ProjectBudget>('POST api/Equipment/IUpdateProjectBudget', ({ body, user }) => {
    const { budgetId, prjId, companyUserId } = store.budgets.get(body.budgetId!)
    const project = managedProject(store, user, prjId)
    // Both ids are taken from the stored budget, so an update cannot move it to another project.
    store.budgets.change(budgetId, { ...openFields(project, body), prjId, companyUserId })
  })

  // A line knows only its budget, so the way to the project leads through it. Delivered projects
  // are refused as well.
  const checkLine = (user: User, budgetId: string) =>
    checkPlanned(managedProject(store, user, store.budgets.get(budgetId).prjId))
  on<ProjectCostDetail & { budgetId: string }>(
    'POST api/Equipment/IAddProjectCostDetail',
    ({ body, user }) => {
      checkLine(user, body.budgetId)
      store.budgetLines.add(body)
    },
  )
  on<ProjectCostDetail>('POST api/Equipment/IUpdateProjectCostDetail', ({ body, user }) => {
    const { id, budgetId } = store.budgetLines.get(body.id!)
    checkLine(user, budgetId)
    store.budgetLines.change(id, { ...body, budgetId })
  })
  on<{ id: string }>('POST api/Equipment/IDeleteProjectCostDetail', ({ body, user }) => {
    const { id, budgetId } = store.budgetLines.get(body.id)
    checkLine(user, budgetId)
    store.budgetLines.remove(id)
  })
}

/** What may be changed now: the budget until the work is done, what it came to once it is to be delivered. */
function openFields(project: Project, fields: ProjectBudget) {
  const isDelivered = project.prjStatus === delivered
  if (!isDelivered) checkPlanned(project)
  // Fields that are closed now are dropped without an error. In state '1' a sent invoicingAmount
  // vanishes and the planned fields stay; in state '3' it is the other way round.
  return Object.fromEntries(
    Object.entries(fields).filter(([field]) => isDelivered === actualFields.includes(field)),
  ) as Partial<ProjectBudget>
}

function checkPlanned({ prjStatus }: Project) {
  if (!['0', '1'].includes(prjStatus)) throw new Refusal('项目预算不能再修改')
}
