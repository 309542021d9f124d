/*
 * Checks how a draft of a plan or an execution is begun, checked, and turned into what the server
 * gets. The fixtures describe one plan with one project and one visited person, and the tests pass
 * them through the draft functions without a server or a form. Each test spreads or copies a
 * fixture rather than changing it, since the tests share them.
 */
import { expect, test } from 'vitest'
import type { ReportDetail, ReportProject, VisitedPerson } from '../records'
import { addNew, afterRemoval, faultOf, newExecution, newPlan } from './entryDraft'
import { toDraft, toExecutionInput, toPlanInput } from './entryDraft'

const project: ReportProject = { projectId: '1', projectCode: 'A1', projectName: '水泵', projectType: 2 }
const person: VisitedPerson = { customerId: '7', userName: '安文斌', contactWay: '现场拜访' }
const plan = {
  id: '5',
  detailType: 2,
  content: '清洗叶轮',
  reportCategory: 1,
  projects: [project],
  customs: [person],
  attachments: [{ id: 'a', name: '图纸.pdf' }],
  planOwner: 'worker',
  planDate: '2026-03-05 00:00:00',
} as ReportDetail

// The rows follow the order of the checks in `faultOf`: content, projects, people, way of
// visiting. The first fault found wins, so each row fills in just enough to reach the next.
// Category 2 needs neither projects nor people, but once people are named it needs a way of
// visiting, too.
test.each([
  ['计划内容不能为空', {}],
  ['执行内容不能为空', { part: 'execution' as const }],
  ['请选择相关项目', { content: '一' }],
  ['请选择拜访人员', { content: '一', projects: [project] }],
  ['请选择拜访方式', { content: '一', projects: [project], customs: [person] }],
  ['请选择拜访方式', { content: '一', reportCategory: 2 as const, customs: [person] }],
  [undefined, { content: '一', reportCategory: 2 as const }],
])('%s', (fault, fields) => {
  // The way comes from the draft alone: `person` has one of its own, yet the draft's empty
  // `contactWay` still counts as missing.
  expect(faultOf({ ...newPlan(), ...fields })).toBe(fault)
})

test('an execution begins with the people and projects of its plan, without its text and files', () => {
  const draft = newExecution(plan)
  expect(draft).toMatchObject({
    content: '',
    projects: [project],
    contactWay: '现场拜访',
    files: { attachments: [] },
  })
  // One way holds for all people, so on saving it replaces the one that was copied from the plan.
  draft.contactWay = '电话沟通'
  expect(toExecutionInput(draft)).toMatchObject({
    planId: '5',
    customs: [{ userName: '安文斌', contactWay: '电话沟通' }],
  })
})

test('who opens the page of a change without an entry writes a new one', () => {
  expect(toDraft('plan', {})).toMatchObject({ part: 'plan', content: '' })
})

test('the server gets back what the form does not show', () => {
  // `createBy` is no field of the draft; it survives only because `stored` is spread first, and
  // the edited fields go over it.
  const stored = { ...plan, createBy: 'manager' }
  const draft = { ...toDraft('plan', { plan: stored }), planDate: '2026-03-06' }
  const day = { date: '2026-03-06', planDate: '2026-03-06' }
  expect(toPlanInput(draft, '1')).toMatchObject({ id: '5', createBy: 'manager', ...day })
})

test('an execution can be changed though only plans have a day', () => {
  const execution = { ...plan, id: '6', planDate: undefined }
  expect(toExecutionInput(toDraft('execution', { plan, execution }))).toMatchObject({ id: '6', planId: '5' })
})

test('after a plan for another user is deleted, the next one is for the same user', () => {
  expect(afterRemoval(toDraft('plan', { plan }))).toMatchObject({
    content: '',
    planOwner: 'worker',
    projects: [],
  })
})

test('what is picked twice stands there once, as it was first', () => {
  // Only `projectCode` is compared: the new name doesn't make A1 another project, and the second
  // B2 is dropped.
  const again = { ...project, projectName: '又一次' }
  const other = { ...project, projectCode: 'B2' }
  expect(addNew([project], [again, other, other], 'projectCode')).toEqual([project, other])
})
