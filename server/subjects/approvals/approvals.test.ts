/*
 * Runs the approval calls through a platform that each test starts for itself, and compares answer
 * codes, lists and stored records with what is expected. Some tests hand applications in through
 * the calls, so that the seeded forms and the checks behind them take part. Others put approvals
 * straight into the store, to reach states that would take several people to bring about. Where a
 * count or a whole list matters, the seeded applications are removed first.
 */
import { expect, test } from 'vitest'
import type { PageResult, WorkFlowProject } from '@/core/records'
import type { FlowNode, WorkFlowInstance, WorkFlowInstanceDetail } from '@/features/approvals/records'
import { startPlatform } from '../../testClient'

const [manager, worker] = ['13800000001', '13800000003']

/**
 * Binds `ask` to one phone and puts `POST` before the path. The form is looked up by its name
 * alone, without a company, so submitting with this `flowId` works only for users of the company
 * whose form the store finds.
 */
function start(phone: string) {
  const platform = startPlatform()
  const { flowId } = platform.store.approvalForms.find({ formName: '采购申请' })!
  return {
    ...platform,
    flowId,
    ask: <Data>(path: string, fields: object) => platform.callAs<Data>(phone, `POST ${path}`, fields),
  }
}

test('an application is refused without what its form requires, and stands on top of the submitted ones', async () => {
  const { ask, flowId } = start(worker)
  const submit = async (items: unknown) => {
    const fields = { flowId, formType: 1, formData: JSON.stringify(items) }
    return (await ask('WORK api/WorkFlowInstance/CreateInstanceAsync', fields)).code
  }
  // The `required: false` sent here must change nothing: `checkRequired` takes the flag from the
  // stored form, where 事由 is required.
  const reason = { label: '事由', asSummary: true, required: false, tagIcon: 'input' }
  // Each group is one row of the table 明细; rows repeat the label instead of sharing one item.
  const group = (price: string) => ({
    label: '明细',
    children: [{ label: '小计', asSummary: true, defaultValue: price, tagIcon: 'calculate' }],
  })
  // Three ways to fail: the first list lacks 事由, the second sends it blank, which `isEmpty` treats
  // like a missing value, and the third is an object where `readItems` insists on an array.
  expect(await submit([])).toBe(400)
  expect(await submit([{ ...reason, defaultValue: '' }])).toBe(400)
  expect(await submit({})).toBe(400)
  // The form has no field of this label, yet the item passes, because `checkRequired` walks the
  // fields of the form and not the items sent. It also lacks `asSummary`, which matters for the
  // two readings below.
  const days = { label: '日期', tagIcon: 'date-range', defaultValue: ['2026-12-01', '2026-12-03'] }
  expect(await submit([{ ...reason, defaultValue: '备件' }, group('6.00'), group('3.00'), days])).toBe(200)

  const { data } = await ask<PageResult<WorkFlowInstance>>('WORK api/WorkFlowInstance/GetSubmitted', {})
  // `GetSubmitted` reverses the stored order, so the application just added comes first, before
  // the seeded ones of the same worker.
  expect(data.items[0]).toMatchObject({
    title: '采购申请',
    userName: '王建国',
    applyStatus: 0,
    asSummarys: [
      { label: '事由', value: '备件' },
      { label: '明细', tables: [{ label: '小计', value: '6.00' }] },
      { label: '明细', tables: [{ label: '小计', value: '3.00' }] },
    ],
  })
  // Lists leave out what the form doesn't mark; who opens the application reads all of it.
  expect(data.items[0]!.asSummarys).toHaveLength(3)
  const { id } = data.items[0]!
  const whole = await ask<WorkFlowInstanceDetail>('WORK api/WorkFlowInstance/GetApproverDetail', { id })
  expect(whole.data.asSummarys.at(-1)).toMatchObject({ label: '日期', value: '2026-12-01 ~ 2026-12-03' })
})

test('large amounts take one more step', async () => {
  const { ask, flowId } = start(worker)
  const stepsFor = async (amount: string) => {
    const formJson = JSON.stringify([{ label: '合计', defaultValue: amount }])
    const path = 'WORK api/WorkFlowInstance/GetApproverList'
    return (await ask<FlowNode[]>(path, { id: flowId, formJson })).data.map(({ title }) => title)
  }
  // The limit itself doesn't count as above it: 5000 > 5000 is false, so the step 大额会签 drops out,
  // while 5000.01 > 5000 keeps it between the other two.
  expect(await stepsFor('5000.00')).toEqual(['项目经理审批', '抄送施工经理'])
  expect(await stepsFor('5000.01')).toEqual(['项目经理审批', '大额会签', '抄送施工经理'])
})

test('a user finds what waits for a decision, what was decided and what was copied', async () => {
  const { ask, store } = start(manager)
  // Seeded applications would otherwise turn up in the lists and in the count.
  for (const { id } of store.approvals.list()) store.approvals.remove(id)
  const { id: userId, corpId } = store.users.find({ phone: manager })!
  const manages = { userId, userName: '' }
  const other = { userId: '99', userName: '' }
  // Records added without `schedule` rely on the store to fill in 0. Were it undefined, the slice
  // in `waitsFor` would be empty and nothing would wait for anybody.
  const add = (title: string, fields: object) => store.approvals.add({ title, corpId, ...fields })
  const step = (type: string, approveStatus: string, ...approverResults: object[]) => {
    return { type, title: '', approveStatus, approverResults }
  }
  // Five cases, one for each rule: the current step waits for the manager, a later step isn't
  // reached yet, his step is already agreed to, a copy has gone out (`3`), and a copy is still to
  // come (`0`).
  add('待我', { approvers: [step('approver', '0', other, manages)] })
  add('还没到我', { approvers: [step('approver', '0', other), step('approver', '0', manages)] })
  const agreed = { ...manages, applyStatus: '1' }
  add('我已同意', { approvers: [step('approver', '1', agreed), step('approver', '0', other)], schedule: 1 })
  add('已抄送', { approvers: [step('copy', '3', manages), step('approver', '0', other)], schedule: 1 })
  add('将抄送', { approvers: [step('approver', '0', other), step('copy', '0', manages)] })

  const titles = async (type: number) => {
    const path = 'WORK api/WorkFlowInstance/GetUserTodoListAsync'
    return (await ask<PageResult<WorkFlowInstance>>(path, { type })).data.items.map(({ title }) => title)
  }
  // The types 1, 2 and 3 ask for waiting, decided and copied. 还没到我 and 将抄送 appear in none of them,
  // and the backlog count agrees with the first list.
  expect(await Promise.all([1, 2, 3].map(titles))).toEqual([['待我'], ['我已同意'], ['已抄送']])
  expect((await ask('api/WorkFlowInstance/GetBacklogStatus', {})).data).toBe(1)
})

test('an application goes from step to step, until all have agreed or one refuses', async () => {
  const { store, callAs } = startPlatform()
  const userOf = (phone: string) => store.users.find({ phone })!
  const [first, second] = [userOf(manager), userOf('13800000002')]
  const result = ({ id }: { id: string }) => ({ userId: id, userName: '' })
  // Both managers sit in both deciding steps, but the first needs both of them and the last only
  // one. The copy between them shows that a step of mere information never holds an application
  // up.
  const submit = () =>
    store.approvals.add({
      approvers: [
        { type: 'approver', title: '', counterSign: 'True', approverResults: [first, second].map(result) },
        { type: 'copy', title: '', approverResults: [result(userOf(worker))] },
        { type: 'approver', title: '', counterSign: 'False', approverResults: [first, second].map(result) },
      ],
    }).id
  // Gives the answer code, one digit for each step and the outcome. The digits are 0 for open, 1
  // for agreed, 2 for refused and 3 for informed; the steps are stored without a status, hence the
  // default.
  const decide = async (phone: string, id: string, applyStatus: string) => {
    const path = 'POST WORK api/WorkFlowInstance/ApprovalProcess'
    const { code } = await callAs(phone, path, { id, applyStatus, applyOpinion: '' })
    const { approvers, applyStatus: outcome } = store.approvals.get(id)
    return [code, approvers.map(({ approveStatus = '0' }) => approveStatus).join(''), outcome]
  }
  const agreed = submit()
  expect(await decide(worker, agreed, '1')).toEqual([400, '000', 0])
  expect(await decide(manager, agreed, '3')).toEqual([400, '000', 0])
  // One agreement leaves the countersigned step open, and a second by the same person is refused
  // because none of his results is open any more. When the other agrees, the step closes, the copy
  // goes out and `schedule` jumps from 0 to 2, which gives `130`. There one agreement is enough,
  // so `131` ends with outcome 1.
  expect(await decide(manager, agreed, '1')).toEqual([200, '000', 0])
  expect(await decide(manager, agreed, '1')).toEqual([400, '000', 0])
  expect(await decide('13800000002', agreed, '1')).toEqual([200, '130', 0])
  expect(await decide(manager, agreed, '1')).toEqual([200, '131', 1])
  // A refusal ends the application at once, although the step asks for both: the copy and the last
  // step stay at 0.
  expect(await decide(manager, submit(), '2')).toEqual([200, '200', 2])
})

test('only who uploaded a file deletes it, and only until it was submitted', async () => {
  const { ask, store } = start(worker)
  const { id: userId } = store.users.find({ phone: worker })!
  const file = { type: 'image/png', content: new ArrayBuffer(1) }
  for (const [id, owner] of Object.entries({ own: userId, sent: userId, foreign: '1' })) {
    store.files.put({ id, ...file })
    store.approvalFiles.put({ id, url: '', userId: owner })
  }
  // Mentioning the id anywhere in `formData` is what makes a file submitted; `DeleteFile` looks
  // for it in the text.
  store.approvals.add({ formData: '[{"defaultValue":["sent"]}]' })
  // The answers aren't looked at, only what is left: `sent` is kept by the application, `foreign`
  // by its other owner.
  for (const id of ['own', 'sent', 'foreign']) await ask('WORK api/WorkFlowInstance/DeleteFile', { id })
  expect(['own', 'sent', 'foreign'].filter((id) => store.files.find({ id }))).toEqual(['sent', 'foreign'])
})

test('forms name the projects that the user sees, of both kinds', async () => {
  const names = async (phone: string, searchValue: string) => {
    const { ask } = start(phone)
    const query = { searchValue, pageSize: 99 }
    const { data } = await ask<PageResult<WorkFlowProject>>('api/Project/WorkFlow_PrjList', query)
    return data.items.map(({ prjName }) => prjName)
  }
  // The order counts too: both kinds of project are merged before they are sorted by `createTime`.
  expect(await names(worker, '环氧')).toEqual([
    '耙吸挖泥船齿轮箱环氧浇注',
    '风电安装船锚绞机环氧浇注',
    '6.4万吨散货船主机环氧浇注',
  ])
  expect(await names(manager, '排水泵大修')).toEqual(['普陀东礁船厂3号坞排水泵大修'])
  expect(await names('13800000005', '')).toEqual([])
})

test('what waits for a decision counts for who decides', async () => {
  const { callAs, store } = startPlatform()
  const count = async (phone: string) =>
    (await callAs(phone, 'POST api/WorkFlowInstance/GetBacklogStatus', { type: 1 })).data
  for (const { id } of store.approvals.list()) store.approvals.remove(id)
  const approvers = [
    { type: 'approver' as const, title: '', approverResults: [{ userId: '1', userName: '' }] },
  ]
  const { corpId } = store.users.get('1')
  const approval = { title: '请假申请', corpId, userId: '3', approvers }
  // The two differ only in `applyStatus`. The result of user 1 is open in both, so the count of 1
  // shows that a finished application no longer waits, whatever its steps say.
  store.approvals.add({ ...approval, applyStatus: 0 })
  store.approvals.add({ ...approval, applyStatus: 1 })
  expect([await count(manager), await count(worker)]).toEqual([1, 0])
})

test('an application names only projects that its sender sees', async () => {
  const submit = async (phone: string) => {
    const { ask, flowId, store } = start(phone)
    const { prjInfoId } = store.projects.find({ prjStatus: '1' })!
    // Without fields nothing is required, so a missing value can't be the reason for a 400 below.
    store.approvalForms.change(store.approvalForms.find({ flowId })!.id, { formContent: '{"fields":[]}' })
    const project = { label: '所属项目', tagIcon: 'simple', defaultValue: prjInfoId }
    // The project sits inside a group, so the check has to go down into `children` to find it.
    const formData = JSON.stringify([{ label: '明细', children: [project] }])
    return (await ask('WORK api/WorkFlowInstance/CreateInstanceAsync', { flowId, formData })).code
  }
  expect(await Promise.all([manager, '13800000005'].map(submit))).toEqual([200, 400])
})

test('each company has its own forms and its own people who decide; all whom it reaches hear of it', async () => {
  const { callAs, store } = startPlatform()
  const [dockManager, dockWorker] = ['13800000006', '13800000007'] as const
  // Finds the form through the call, as the user would, but returns the stored record, so that
  // setting `formContent` below reaches the form that `apply` reads.
  const formOf = async (phone: string) => {
    const path = 'GET WORK api/WorkFlowForm/GetQelWorkFlowFormData'
    const { data } = await callAs<{ id: string; formName: string }[]>(phone, path)
    return store.approvalForms.get(data.find(({ formName }) => formName === '用车申请')!.id)
  }
  const [own, foreign] = [await formOf(dockWorker), await formOf(worker)]
  own.formContent = '{"fields":[]}'
  const submit = async ({ flowId }: { flowId: string }) => {
    const path = 'POST WORK api/WorkFlowInstance/CreateInstanceAsync'
    return (await callAs(dockWorker, path, { flowId, formData: '[]' })).code
  }
  const news = (phone: string) => {
    const { id: userId } = store.users.find({ phone })!
    return store.messages.list({ userId, noticeCategory: 5 }).map(({ noticeContent }) => noticeContent)
  }
  // The form of the other company is refused because `formOf` searches within the company of the
  // user, even though the `flowId` exists.
  expect([await submit(foreign), await submit(own)]).toEqual([400, 200])
  expect(news(dockManager)).toEqual(['高翔的用车申请等待您审批'])
  const { id } = store.approvals.list().at(-1)!
  await callAs(dockManager, 'POST WORK api/WorkFlowInstance/ApprovalProcess', { id, applyStatus: '1' })
  expect(news(dockWorker)).toEqual(['您的用车申请已通过'])
  // People who decide in the other company hear nothing, neither of the application nor of its
  // outcome.
  expect([news(manager), news(worker)]).toEqual([[], []])
})
