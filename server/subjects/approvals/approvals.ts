/*
 * Answers the calls about forms, applications and their files, and passes news on through `tell`.
 * The rules for handing in and deciding live in `applications`; the handlers here choose the
 * company or user, call those rules and shape the answer. An application handed in or decided on
 * is compared by its reached steps, so that people hear of it once it gets to them. Uploaded files
 * have an owner record beside their content, and deletion depends on both that record and the
 * applications.
 */
import type { PageResult, WorkFlowProject } from '@/core/records'
import type {
  UploadedFile,
  WorkFlowForm,
  WorkFlowInstance,
  WorkFlowInstanceDetail,
} from '@/features/approvals/records'
import { latestBy } from '../../core/dates'
import { keepFile } from '../../core/files'
import { hasText } from '../../core/search'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { epoxyProjectsOf, projectsOf } from '../projects/rights'
import {
  apply,
  decide,
  formOf,
  mayRead,
  reachedSteps,
  readItems,
  stepsFor,
  waitsFor,
  wasDecidedBy,
  wasSentTo,
} from './applications'
import { summarize } from './summaries'
import type { Approval } from './tables'

export const approvals: Calls = ({ on, store, tell }) => {
  on('GET WORK api/WorkFlowForm/GetQelWorkFlowFormData', ({ user: { corpId } }): WorkFlowForm[] =>
    store.approvalForms.list({ corpId }).map(({ id, formName, icon }) => ({ id, formName, icon })),
  )

  on<{ id: string }>('POST WORK api/WorkFlowForm/GetQelWorkFlowFormDetail', ({ body, user }) =>
    formOf(store, user, { id: body.id }),
  )

  // The `id` in this call is a flow, not a form. `stepsFor` doesn't ask whose flow it is, so
  // `formOf` has to refuse those of other companies first.
  on<{ id: string; formJson: string }>('POST WORK api/WorkFlowInstance/GetApproverList', ({ body, user }) =>
    stepsFor(store, formOf(store, user, { flowId: body.id }).flowId, readItems(body.formJson)),
  )

  /** Who decides next and who gets a copy hear of it as soon as it reaches them. */
  function tellReached(approval: Approval, known = 0) {
    // `known` is the number of steps already told. If a decision moves an application past a copy
    // to the next approver, the reached steps grow from 1 to 3, and the steps at 1 and 2 are told.
    for (const step of reachedSteps(approval).slice(known))
      tell(step.type === 'copy' ? 'approvalCopied' : 'approvalWaits', { approval, step })
  }

  on<{ flowId: string; formData: string }>(
    'POST WORK api/WorkFlowInstance/CreateInstanceAsync',
    ({ body, user }) => tellReached(apply(store, user, body.flowId, body.formData)),
  )

  on<PageQuery>(
    'POST WORK api/WorkFlowInstance/GetSubmitted',
    ({ body, user }): PageResult<WorkFlowInstance> =>
      paged(store.approvals.list({ userId: user.id, corpId: user.corpId }).toReversed(), body),
  )

  on<PageQuery & { type: number }>(
    'POST WORK api/WorkFlowInstance/GetUserTodoListAsync',
    ({ body, user }): PageResult<WorkFlowInstance> => {
      // `Number` lets a type sent as text work as well; an unknown or absent one lists what waits
      // for the user.
      const isListed = { 1: waitsFor, 2: wasDecidedBy, 3: wasSentTo }[Number(body.type)] ?? waitsFor
      const own = store.approvals.list({ corpId: user.corpId })
      return paged(own.filter((approval) => isListed(approval, user.id)).toReversed(), body)
    },
  )

  on<{ id: string }>(
    'POST WORK api/WorkFlowInstance/GetApproverDetail',
    ({ body, user }): WorkFlowInstanceDetail => {
      const approval = store.approvals.get(body.id)
      if (!mayRead(approval, user.id)) throw new Refusal('没有权限')
      const { head, corpId } = store.users.get(approval.userId)
      // The summary must follow the spread to replace the stored one, which holds only the marked
      // fields. Photo and company are those of the sender, not of the reader.
      return {
        ...approval,
        asSummarys: summarize(store, readItems(approval.formData), () => true),
        head,
        departmentName: store.companies.find({ corpId })?.corpName,
      }
    },
  )

  on<{ id: string; applyStatus: '1' | '2'; applyOpinion?: string }>(
    'POST WORK api/WorkFlowInstance/ApprovalProcess',
    ({ body, user }) => {
      const approval = store.approvals.get(body.id)
      // Has to be counted before `decide`, which changes this same approval. A refusal leaves the
      // count as it was, so no further step is told; a final agreement reaches all steps,
      // including copies at the end.
      const known = reachedSteps(approval).length
      decide(store, user, body)
      tellReached(approval, known)
      // Stays 0 while other decisions are outstanding, so the outcome is told only at the end.
      if (approval.applyStatus) tell('approvalDecided', approval)
    },
  )

  on(
    'POST api/WorkFlowInstance/GetBacklogStatus',
    ({ user: { id, corpId } }) =>
      store.approvals.list({ corpId }).filter((approval) => waitsFor(approval, id)).length,
  )

  on('POST WORK api/sysFile/workFlow_UploadFile', async ({ files: [file], user }): Promise<UploadedFile> => {
    if (!file) throw new Refusal('请选择文件')
    const { id, url } = await keepFile(store, file)
    // The owner is kept with the file, since `DeleteFile` lets nobody else remove it.
    return store.approvalFiles.put({ id, url, userId: user.id })
  })

  on<{ id: string }>('POST WORK api/WorkFlowInstance/DeleteFile', ({ body, user }) => {
    const { id, userId } = store.approvalFiles.get(body.id)
    if (userId !== user.id) throw new Refusal('没有权限')
    // Searches the form text of applications from all companies and in any state, so even a
    // refused one keeps its files.
    if (store.approvals.list(({ formData }) => formData.includes(id)).length)
      throw new Refusal('文件已随申请提交')
    store.approvalFiles.remove(id)
    store.files.remove(id)
  })

  on<PageQuery>('POST api/Project/WorkFlow_PrjList', ({ body, user }): PageResult<WorkFlowProject> => {
    // Epoxy projects name these fields differently; they are brought into the shape of the others
    // so that search, sorting and the answer can treat both alike.
    const epoxy = epoxyProjectsOf(store, user, [1, 3]).map((project) => ({
      ...project,
      prjInfoId: project.id,
      buyerBillno: project.contractCode,
      serviceBuyer: project.entrustCompany,
    }))
    const found = [...projectsOf(store, user), ...epoxy]
      .filter(({ prjName, prjCode }) => hasText([prjName, prjCode], body.searchValue))
      .toSorted(latestBy('createTime'))
      .map(({ prjInfoId, prjName, prjCode, buyerBillno, serviceBuyer, createBy }) => {
        // A creator who isn't found leaves the name undefined instead of failing the whole list.
        const createByName = store.users.find({ id: createBy })?.name
        return { prjInfoId, prjName, prjCode, buyerBillno, serviceBuyer, createByName }
      })
    return paged(found, body)
  })
}
