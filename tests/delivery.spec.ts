/*
 * Follows a finished project through its receipt: signing, generating the document, sending it to
 * the customer's contact, and the report of measured data. Requests are aborted or lose their
 * reply at chosen moments, to check that a second attempt neither repeats what was done nor takes
 * an old result for a new one. Projects are looked up in the store by name, and the outcome is
 * checked both on the page and in the store.
 */
import type { Page } from '@playwright/test'
import { button, expect, loseReply, openPhone, shown, test } from './fixtures'

test.use({ account: 'manager' })

const confirm = (page: Page) => page.getByRole('button', { name: '确认', exact: true }).tap()

test('a finished project gets its receipt and goes to the customer', async ({ page, platform }) => {
  // The object found is the stored record itself, not a snapshot: its `prjStatus` is read again at
  // the end of the test and must have changed by then.
  const project = platform.store.projects.find({ prjName: '临港燃机冷却水管道更换' })!
  await page.goto(`/#/pages/subItem/parent?prId=${project.prjInfoId}`)
  await button(page, '更多').tap()
  await button(page, '发起签收').tap()
  await expect(shown(page).getByText('暂无签收报告')).toBeVisible()
  await button(page, '发起签收').tap()
  await expect(page.getByText('请先生成签收单')).toBeVisible()

  await button(page, '生成签收单').tap()
  await expect(page.getByText('没有个人签名是否前往签字页面')).toBeVisible()
  await confirm(page)
  // Hovering puts the mouse in the middle of the signing area, so the stroke starts inside it. The
  // move in five steps sends intermediate events, which make a line rather than a jump.
  await shown(page).getByRole('img', { name: '签名区' }).hover()
  await page.mouse.down()
  await page.mouse.move(150, 300, { steps: 5 })
  await page.mouse.up()
  await button(page, '确定签名').tap()

  await button(page, '生成签收单').tap()
  await expect(page.getByText('签收单已生成')).toBeVisible()
  // Start waiting before the tap and await afterwards; otherwise the popup could open before
  // anything listens for it.
  const document = page.waitForEvent('popup')
  await shown(page).getByText('临港燃机冷却水管道更换签收单.pdf').tap()
  await (await document).close()

  await button(page, '发起签收').tap()
  await shown(page).getByText('Daniel Weber').tap()
  await expect(page.getByText('该用户未注册')).toBeVisible()
  await button(page, '发起签收').tap()
  await expect(page.getByText('请选择签收联系人')).toBeVisible()
  const signer = shown(page).getByRole('checkbox', { name: '彭程' })
  await signer.tap()

  // The customer is asked once, though the reply gets lost and the project's status fails to change at first.
  const applications: string[] = []
  page.on(
    'request',
    (request) => request.url().endsWith('/ApplyDelivery') && applications.push(request.url()),
  )
  await page.route('**/ApplyDelivery', loseReply, { times: 1 })
  await page.route('**/PrjStatusUpdate', (route) => route.abort(), { times: 1 })
  // Registered before sending, so the failure can't be missed. The filter on the URL is needed
  // because the request whose reply gets lost may count as failed too.
  const failure = page.waitForEvent('requestfailed', (request) => request.url().endsWith('/PrjStatusUpdate'))
  const send = async () => {
    await button(page, '发起签收').tap()
    await expect(page.getByText('请确认项目业主单位和签收联系人单位保持一致！')).toBeVisible()
    await confirm(page)
  }
  await send()
  await failure
  // The choice of signer survives the failed attempt, so the second `send` needs no new selection.
  await expect(signer).toBeChecked()
  await send()
  await expect(page.getByText('发起成功')).toBeVisible()
  // Two attempts, one application: the second has to notice that the first reached the server and
  // just finish the change of status.
  expect(applications).toHaveLength(1)
  await expect(page).toHaveURL(/subItem\/parent/)
  await expect(button(page, '转让项目')).toBeHidden()
  expect(project.prjStatus).toBe('3')
})

test('a receipt that could not be loaded is not taken for the new one', async ({ page, platform }) => {
  const { store, callAs } = platform
  const { prjInfoId } = store.projects.find({ prjName: '临港燃机冷却水管道更换' })!
  store.users.change('1', { sign: 'signature' })
  // A first report exists before the page opens, and the page's first attempt to load it fails.
  await callAs('13800000001', 'POST api/Equipment/CreateProjectReceiptReport', { prjInfoId })
  await page.route('**/GetExaminingReport', (route) => route.abort(), { times: 1 })
  await page.route('**/CreateProjectReceiptReport', (route) => route.abort(), { times: 1 })
  await page.goto(`/#/pages/subhead/inspection/inspection_launchpjt?prjInfoId=${prjInfoId}`)
  await expect(button(page, '重新加载')).toBeVisible()
  await button(page, '生成签收单').tap()
  await expect(page.getByText('已显示上次生成的报告')).toBeVisible()
  await expect(shown(page).getByText('临港燃机冷却水管道更换签收单.pdf')).toBeVisible()
  // The first tap showed the old report and sent nothing to create one, so the single abort of
  // `CreateProjectReceiptReport` hits this second tap.
  await button(page, '生成签收单').tap()
  await expect(page.getByText('系统异常')).toBeVisible()
  await button(page, '生成签收单').tap()
  await expect(page.getByText('签收单已生成')).toBeVisible()
  // One report from the call at the start and one from the third tap; the first two taps add none.
  expect(store.examiningReports.list({ prjInfoId })).toHaveLength(2)
})

test('who manages the work makes the report of what was measured', async ({ page, platform, browser }) => {
  const { prjInfoId } = platform.store.projects.find({ prjName: '临港燃机冷却水管道更换' })!
  const { planId } = platform.store.plans.find({ prjInfoId, planName: '现场测量' })!
  const { gathereId, gathereName } = platform.store.gatherGroups.find({ planId })!
  const path = `/#/pages/subhead/inspection/inspection_view?${new URLSearchParams({ gathereId, gathereName, prjInfoId })}`

  await page.goto(path)
  await expect(shown(page).getByText('法兰间距')).toBeVisible()
  await button(page, '生成报告').tap()
  await expect(page.getByText('报告已生成')).toBeVisible()
  await expect(shown(page).getByText(`${gathereName}数据报告.pdf`)).toBeVisible()

  const worker = await openPhone(browser, platform, '13800000003')
  await worker.goto(platform.url + path)
  // Wait for the data first: `toBeHidden` also passes on a page that has not drawn anything yet.
  await expect(shown(worker).getByText('法兰间距')).toBeVisible()
  await expect(button(worker, '生成报告')).toBeHidden()
})
