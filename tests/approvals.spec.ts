/*
 * Tests approvals from both ends: a worker fills in and submits an application, and a manager
 * decides on it. Several tests let the server move on while a page is open, through a direct call,
 * a lost reply or replies in the wrong order, and check that the page neither hides this nor acts
 * on old knowledge. The last ones replace the form or the list of approvers with their own, so
 * that rows and late answers can be told apart. `group` and `useMenu` find a row of a form by the
 * name it has at that moment.
 */
import type { Page } from '@playwright/test'
import type { FormField } from '@/features/approvals/records'
import { button, expect, loseReply, shown, test } from './fixtures'

test.use({ account: 'worker' })

/**
 * Names must match exactly, since "明细" is also the beginning of "明细1" and "明细2".
 */
const group = (page: Page, name: string) => shown(page).getByRole('region', { name, exact: true })

async function useMenu(page: Page, groupName: string, entry: string) {
  await button(page, `${groupName}更多`).tap()
  await page.getByRole('button', { name: entry, exact: true }).tap()
}

test('an application is filled in, copied row by row, summed up and submitted', async ({ page }) => {
  await page.goto('/#/pages/home/home')
  await button(page, '审批').tap()
  await button(page, '采购申请').tap()
  await expect(shown(page).getByText('项目经理审批 · 待审批')).toBeVisible()
  await button(page, '提交').tap()
  await expect(shown(page).getByRole('alert')).toHaveText('请输入事由')

  await shown(page).getByLabel('事由').fill('水泵备件')
  await expect(shown(page).getByRole('alert')).toBeHidden()
  // Waits for the subtotal of the row, so the next step starts from a finished calculation.
  const fill = async (name: string, price: string, count: string, subtotal: string) => {
    await group(page, name).getByLabel('单价').fill(price)
    await group(page, name).getByLabel('数量').fill(count)
    await expect(group(page, name).getByRole('status')).toContainText(subtotal)
  }
  await fill('明细', '2', '3', '6.00')
  // A single row is called "明细". With the copy there are two, and from here on the first is "明细1"
  // and the new one "明细2".
  await useMenu(page, '明细', '复制')
  await fill('明细2', '1.5', '2', '3.00')
  // The copy now has 1.5 × 2 = 3.00 while the first row keeps 2 × 3 = 6.00, so the two share no
  // values. The total is 9.00.
  await expect(group(page, '明细1').getByRole('status')).toContainText('6.00')
  await expect(shown(page).getByLabel('合计')).toContainText('9.00')
  // A sum over 5000 goes to more people, wherever it comes from.
  await fill('明细2', '3000', '2', '6,000.00')
  await expect(shown(page).getByText('大额会签 · 待审批')).toBeVisible()
  await fill('明细2', '1.5', '2', '3.00')
  await expect(shown(page).getByText('大额会签 · 待审批')).toBeHidden()
  await button(page, '提交').tap()
  await expect(page.getByRole('heading', { name: '发起申请' })).toBeVisible()

  await shown(page).getByRole('tab', { name: '已提交' }).tap()
  const newest = shown(page)
    .getByRole('button', { name: /^采购申请/ })
    .first()
  await expect(newest).toContainText('待审批')
  await expect(newest).toContainText('9.00')
})

test.describe('who decides', () => {
  test.use({ account: 'manager' })

  test('reads an application with its papers, and refuses it with a reason only', async ({ page }) => {
    await page.goto('/#/pages/extend/approve')
    await shown(page).getByRole('tab', { name: '我的审批' }).tap()
    await shown(page).getByText('王建国的报销申请').tap()
    await expect(shown(page)).toContainText('项目经理审批 · 待审批')
    await shown(page).getByRole('button', { name: '照片 1' }).tap()
    await expect(page.getByRole('dialog', { name: '预览' })).toBeVisible()
    // Going back closes just the preview: the next step still finds the buttons of the
    // application.
    await page.goBack()

    // Refusing without an opinion must leave the application undecided, as the same button is used
    // again once a reason is there.
    await button(page, '驳回').tap()
    await expect(page.getByText('请填写驳回审批意见')).toBeVisible()
    await shown(page).getByPlaceholder('填写审批意见').fill('票据不清楚')
    await button(page, '驳回').tap()
    await expect(page.getByRole('heading', { name: '我的审批' })).toBeVisible()
    await expect(shown(page).getByText('王建国的报销申请')).toBeHidden()
    await shown(page).getByRole('tab', { name: '已处理' }).tap()
    await expect(shown(page).getByText('王建国的报销申请')).toBeVisible()
    // The other tab is opened in between so that the list of open approvals is entered anew, from
    // where the application is reached once more.
    await shown(page).getByRole('tab', { name: '已提交' }).tap()
    await expect(page.getByRole('heading', { name: '已提交' })).toBeVisible()
    await shown(page).getByRole('tab', { name: '我的审批' }).tap()
    await shown(page).getByText('王建国的报销申请').tap()
    await expect(shown(page)).toContainText('票据不清楚')
    await expect(button(page, '同意')).toBeHidden()
  })

  test('is told when an application was decided meanwhile, and sees how', async ({ page, platform }) => {
    const { id } = platform.store.approvals.list({ title: '报销申请' })[0]!
    await page.goto('/#/pages/extend/approve')
    await shown(page).getByRole('tab', { name: '我的审批' }).tap()
    await shown(page).getByText('王建国的报销申请').tap()
    await shown(page).getByPlaceholder('填写审批意见').fill('请补发票')
    const { accessToken } = await platform.signIn('13800000001')
    const refusal = { id, applyStatus: '2', applyOpinion: '票据不清楚' }
    // The refusal is made past the page, which still offers its buttons and holds a different
    // opinion. The page has to show the opinion that was stored, not the one typed here.
    await platform.call('POST WORK api/WorkFlowInstance/ApprovalProcess', refusal, accessToken)

    await button(page, '驳回').tap()
    await expect(page.getByText('该申请不需要您审批')).toBeVisible()
    await expect(shown(page)).toContainText('票据不清楚')
    await expect(button(page, '同意')).toBeHidden()
    await page.goBack()
    await expect(page.getByRole('heading', { name: '我的审批' })).toBeVisible()
    // The list was loaded before the decision, so it has to drop the entry on return.
    await expect(shown(page).getByText('王建国的报销申请')).toBeHidden()
  })

  test('learns that a decision has arrived whose reply got lost', async ({ page, platform }) => {
    const { id } = platform.store.approvals.list({ title: '报销申请' })[0]!
    await page.goto(`/#/pages/extend/detail?id=${id}&type=1`)
    // The request is handled by `loseReply`, yet the user must read of success and not of an
    // error, and can't decide twice.
    await page.route('**/ApprovalProcess', loseReply)
    await button(page, '同意').tap()
    await expect(page.locator('.van-toast')).toHaveText('操作成功')
    await expect(button(page, '同意')).toBeHidden()
  })

  test('who decides two steps in a row sees the second before deciding it', async ({ page, platform }) => {
    const { store } = platform
    const { id } = store.approvals.list({ title: '报销申请' })[0]!
    const approval = store.approvals.get(id)
    // Puts a second step after the first, for the same person. The copy through JSON shares no
    // objects with the first step, so a decision on one leaves the other open.
    approval.approvers.splice(1, 0, { ...JSON.parse(JSON.stringify(approval.approvers[0])), title: '复审' })
    await page.goto(`/#/pages/extend/detail?id=${id}&type=1`)
    await expect(button(page, '同意')).toBeVisible()
    const { accessToken } = await platform.signIn('13800000001')
    // Decides the first step behind the page, which goes on showing it as the open one.
    await platform.call(
      'POST WORK api/WorkFlowInstance/ApprovalProcess',
      { id, applyStatus: '1' },
      accessToken,
    )

    await button(page, '同意').tap()
    await expect(page.getByText('审批已到下一步，请核对后再操作')).toBeVisible()
    // `approval` is the store's own record, so it tells what the server holds now. The first tap
    // only brought the page up to date: the state is still 0, and turns to 1 with the second tap,
    // made after the new step was shown.
    expect(approval.applyStatus).toBe(0)
    await button(page, '同意').tap()
    await expect(page.locator('.van-toast')).toHaveText('已同意')
    expect(approval.applyStatus).toBe(1)
  })
})

/** A form with a group of a project and papers. */
const fields: FormField[] = [
  { vModel: 'amount', label: '金额', tagIcon: 'amount' },
  {
    vModel: 'rows',
    label: '行',
    layout: 'rowFormItem',
    children: [
      { vModel: 'project', label: '项目', tagIcon: 'simple', placeholder: '请选择项目' },
      { vModel: 'papers', label: '附件', tagIcon: 'upload' },
    ],
  },
]

test('what is picked and uploaded belongs to its own row', async ({ page, platform }) => {
  // The form is replaced before the page opens, as the page builds its fields from it.
  platform.store.approvalForms.change('1', { formContent: JSON.stringify({ fields }) })
  await page.goto('/#/pages/extend/apply?id=1')
  const add = async (row: string, name: string) => {
    await group(page, row).getByRole('button', { name: '附件', exact: true }).tap()
    // The wait for the file dialog has to begin before the tap that opens it.
    const chooser = page.waitForEvent('filechooser')
    await page.getByRole('button', { name: '文件管理器' }).tap()
    await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from(name) })
  }
  const photos = (row: string) => group(page, row).getByRole('button', { name: /^照片/ })

  await add('行', 'a.pdf')
  await expect(photos('行')).toHaveCount(1)
  await add('行', 'b.pdf')
  await expect(photos('行')).toHaveCount(2)
  await useMenu(page, '行', '复制')
  // A copied row starts without the papers of its model. Otherwise both rows would hold the same
  // files, and deleting one would take it from the other.
  await expect(photos('行2')).toHaveCount(0)
  await group(page, '行2').getByLabel('项目').tap()
  await shown(page).getByRole('button', { name: '3号坞排水泵大修' }).tap()
  await expect(group(page, '行2').getByLabel('项目')).toHaveText('普陀东礁船厂3号坞排水泵大修')
  await expect(group(page, '行1').getByLabel('项目')).toHaveText('请选择项目')

  // The store lists a file that was there before, then a.pdf, then b.pdf. The gap skips a.pdf,
  // which is deleted next.
  const [seeded, , second] = platform.store.approvalFiles.list()
  await group(page, '行1').getByRole('button', { name: '删除照片 1' }).tap()
  await expect(photos('行1')).toHaveCount(1)
  // Deleting reaches the server as well. It is polled because the photo may vanish from the page
  // before the file is gone from the store.
  await expect.poll(() => platform.store.approvalFiles.list()).toEqual([seeded, second])

  const sending = page.waitForRequest(/CreateInstanceAsync$/)
  await button(page, '提交').tap()
  // The body is JSON whose `FormData` is itself a text of JSON, so it is parsed a second time.
  const { FormData } = (await sending).postDataJSON() as { FormData: string }
  // What was left untouched is sent as null. The first row has only b.pdf, by its id, and the
  // second has project 9 and an empty list of papers.
  expect(JSON.parse(FormData)).toMatchObject([
    { label: '金额', defaultValue: null },
    { children: [{ label: '项目', defaultValue: null }, { defaultValue: [second!.id] }] },
    { children: [{ label: '项目', defaultValue: '9' }, { defaultValue: [] }] },
  ])
})

test('a slow reply about the approvers of old values comes too late', async ({ page }) => {
  await page.goto('/#/pages/extend/apply?id=1')
  await expect(shown(page).getByText('项目经理审批 · 待审批')).toBeVisible()
  // Holds back the replies: each request adds a function that answers it with a given title, so
  // the index is the order of asking. The route is set after the first approvers are shown, and
  // their request isn't among them.
  const answers: ((title: string) => Promise<void>)[] = []
  await page.route(/GetApproverList$/, (route) => {
    answers.push((title) => route.fulfill({ json: { code: 200, data: [{ type: 'approver', title }] } }))
  })
  const reason = shown(page).getByLabel('事由')
  for (const text of ['旧', '新']) {
    await reason.fill(text)
    // Leaving the field makes the app ask for the approvers, so the two texts lead to two
    // requests.
    await reason.blur()
  }
  await expect.poll(() => answers.length).toBe(2)
  // The newer request is answered first, and the older one only when the page already shows the
  // newer result.
  await answers[1]!('新审批')
  await expect(shown(page).getByText('新审批 · 待审批')).toBeVisible()
  const late = page.waitForResponse(/GetApproverList$/)
  await answers[0]!('旧审批')
  // The old title must have arrived in full before the last check, which would otherwise pass
  // simply because nothing had happened yet.
  await (await late).finished()
  await expect(shown(page).getByText('新审批 · 待审批')).toBeVisible()
})
