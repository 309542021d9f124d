/*
 * Browser tests that walk a manager through planning work: creating a task, giving it requirements
 * and people, running its orders and collecting its measurements. Records to work on are looked up
 * in `platform.store`, and their ids go into the page address. The tests then act through the page
 * and judge the result by what it shows, by what the store holds or by what requests carried. Some
 * tests also change the store or intercept a request midway, to see how an open page copes with a
 * paused project, a failed call or a slow answer.
 */
import type { Page } from '@playwright/test'
import { button, expect, loseReply, shown, test } from './fixtures'

test.use({
  account: 'manager',
  permissions: ['geolocation'],
  geolocation: { latitude: 31.23, longitude: 121.47 },
})

/**
 * The match is exact because getByText otherwise accepts any text containing the words: 工序任务 would
 * also fit 请先创建工序任务, and a locator with two matches fails when tapped.
 */
const row = (page: Page, text: string) => shown(page).getByText(text, { exact: true })
const title = (page: Page) => shown(page).getByRole('heading', { level: 1 })

test('a task is planned and given out, and its people find it among their orders', async ({
  page,
  platform,
}) => {
  const { prjInfoId } = platform.store.projects.find({ prjName: '普陀东礁船厂3号坞排水泵大修' })!
  await page.goto(`/#/pages/subItem/parent?prId=${prjInfoId}&tap=disposition`)
  await button(page, '添加计划').tap()
  await expect(title(page)).toHaveText('新增计划任务')
  // Requirements need a task to belong to, so this tap has to come before 工序任务 is chosen; the page
  // then answers with a message instead of opening the list.
  await row(page, '工作要求').tap()
  await expect(page.getByText('请先创建工序任务')).toBeVisible()

  await row(page, '工序任务').tap()
  await button(page, '底座灌注').tap()
  await button(page, '确认').tap()
  await expect(title(page)).toHaveText('修改计划任务')
  await expect(row(page, '底座灌注')).toBeVisible()
  // The reload drops whatever the page held in memory, so the task name seen afterwards must have
  // been stored.
  await page.reload()
  await expect(row(page, '底座灌注')).toBeVisible()

  await row(page, '工作要求').tap()
  await button(page, '导入').tap()
  await button(page, '全选').tap()
  await button(page, '确认').tap()
  await expect(title(page)).toHaveText('工作要求列表')
  await button(page, '新增').tap()
  await shown(page).getByPlaceholder('请输入工作要求').fill('清理底座 & 吹干')
  await shown(page).getByRole('checkbox', { name: '标注重要' }).tap()
  await button(page, '确认').tap()
  // The star goes with the ticked 标注重要, and 5 is the position in the list. The import must
  // therefore have brought four requirements, and the summary on the task form then counts 5.
  await expect(button(page, '*5、清理底座 & 吹干')).toBeVisible()
  await page.goBack()
  await expect(row(page, '已设置5项')).toBeVisible()

  // Without any photo requirement, the first one is asked for at once.
  await row(page, '拍照要求').tap()
  await shown(page).getByRole('textbox').first().fill('底座照片')
  await button(page, '3').tap()
  await button(page, '确认').tap()
  await expect(title(page)).toHaveText('修改计划任务')
  await row(page, '拍照要求').tap()
  await expect(button(page, '1、底座照片 3张')).toBeVisible()
  await page.goBack()

  await row(page, '执行人员').tap()
  await button(page, '新增').tap()
  await shown(page).getByRole('checkbox', { name: '王建国' }).tap()
  await shown(page).getByRole('checkbox', { name: '赵小磊' }).tap()
  await button(page, '确认').tap()
  // One 未开始 for each of the two people just chosen.
  await expect(row(page, '未开始')).toHaveCount(2)
  await button(page, '新增').tap()
  // Someone who already has the task can't be picked a second time, so the box is disabled rather
  // than missing.
  await expect(shown(page).getByRole('checkbox', { name: '王建国' })).toBeDisabled()
  // Three steps back leave the choice of people, the list of people and the task form in turn,
  // ending where the task stands as a heading.
  await page.goBack()
  await page.goBack()
  await page.goBack()
  await expect(shown(page).getByRole('heading', { name: '底座灌注' })).toBeVisible()

  // The last check skips the page: it signs in with another account and asks the API for that
  // account's orders. Searching the answer as JSON text keeps the check independent of how the
  // orders are nested.
  const { accessToken } = await platform.signIn('13800000003')
  const orders = await platform.call('POST api/WorkOrder/GetPrjWorkOrderList', { workType: 1 }, accessToken)
  expect(JSON.stringify(orders.data)).toContain('底座灌注')
})

test('a new task without an answer keeps its name, and who leaves it then sees the plan', async ({
  page,
  platform,
}) => {
  const { plans, projects } = platform.store
  const { prjInfoId } = projects.find({ prjStatus: '0' })!
  await page.goto('/#/pages/home/home')
  await expect(shown(page).getByRole('tab', { name: '首页' })).toBeVisible()
  // This address differs from the previous one just behind the #, so the browser keeps the
  // document and the running app changes pages without a fresh load.
  await page.goto(`/#/pages/subItem/parent?prId=${prjInfoId}`)
  await shown(page).getByRole('tab', { name: '施工计划' }).tap()
  await button(page, '添加计划').tap()
  await row(page, '工序任务').tap()
  await button(page, '其他').tap()
  const name = shown(page).getByRole('textbox')
  await name.fill('泵壳补焊')
  // With `times: 1` the handler takes a single PlanAdd request; a further one would reach the
  // platform normally.
  await page.route('**/PlanAdd', loseReply, { times: 1 })
  await button(page, '确认').tap()
  await expect(page.getByText('系统异常')).toBeVisible()
  await expect(name).toHaveValue('泵壳补焊')
  await button(page, '确认').tap()
  // The second 确认 leads to a dialog instead of a second error. Declining it and going back must
  // still show the plan.
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).tap()
  await page.goBack()
  await expect(shown(page).getByRole('heading', { name: '泵壳补焊' })).toBeVisible()
  // Exactly one plan may carry the name although 确认 was tapped twice: a repeated attempt must not
  // store a duplicate.
  expect(plans.list({ prjInfoId, planName: '泵壳补焊' })).toHaveLength(1)
})

test('a manager signs a worker out, completes the order, and continues it unless the project is paused', async ({
  page,
  platform,
}) => {
  const { plans, projects, workOrders } = platform.store
  // The order must be one with clockStatus 1, because the test begins by signing its worker out.
  // Its plan then supplies the project id, which the address needs as well.
  const { planId } = workOrders.find({ clockStatus: 1 })!
  const { prjInfoId: prId } = plans.get(planId)
  await page.goto(`/#/pages/suborder/plain/dismantling?planId=${planId}&prId=${prId}`)
  const worker = shown(page).getByRole('article').filter({ hasText: '王建国' })
  // Each of these actions opens a dialog and takes effect after 确认, so both taps belong together.
  const act = async (action: string) => {
    await worker.getByRole('button', { name: action }).tap()
    await page.getByRole('dialog').getByRole('button', { name: '确认' }).tap()
  }
  // The order of steps is fixed: completing is disabled until the worker is signed out, and once
  // the order is complete, deleting it is disabled.
  await expect(worker.getByRole('button', { name: '工单完成' })).toBeDisabled()
  await act('工单签出')
  await act('工单完成')
  await expect(worker.getByRole('button', { name: '删除工单' })).toBeDisabled()

  // The status changes in the store while the page stays open without a reload, yet 继续执行 must be
  // refused. With status 1 the same action succeeds, and the order comes back signed out, not
  // signed in.
  projects.change(prId, { prjStatus: '8' })
  await act('继续执行')
  await expect(page.getByText('项目当前为“暂停”，不能继续执行')).toBeVisible()
  projects.change(prId, { prjStatus: '1' })
  await act('继续执行')
  await expect(worker.getByText('进行中-签出')).toBeVisible()
})

test('a group of measurements is kept on the phone until it is saved', async ({ page, platform }) => {
  const { planId, prjInfoId } = platform.store.plans.find({ planName: '轴承更换' })!
  await page.goto(`/#/pages/suborder/gather?planId=${planId}&prId=${prjInfoId}`)
  await button(page, '保存').tap()
  const name = page.getByPlaceholder('请输入采集项名称')
  await name.fill('轴承温度')
  await page.getByRole('button', { name: '完成' }).tap()
  await button(page, '取消').tap()
  // The item typed above exists just on the page, so leaving asks first. 取消 in the dialog stays
  // here, which the import below depends on.
  await expect(page.getByText('采集数据项没有保存！是否退出？')).toBeVisible()
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).tap()

  await button(page, '+ 模板导入').tap()
  await shown(page).getByRole('tab', { name: '企业模板' }).tap()
  await shown(page).getByRole('button', { name: '离心泵检测' }).tap()
  await expect(shown(page).getByRole('button', { name: /^5、/ })).toBeVisible()
  // The template replaces the item typed by hand. Had it been added instead, 轴承温度 would still show
  // and six parts would be stored, not five.
  await expect(shown(page).getByText('轴承温度')).toBeHidden()

  await shown(page).getByPlaceholder('请输入采集数据类型名称').fill('水泵检测')
  await button(page, '保存').tap()
  // The tap returns before the save has reached the store, so the group is polled for; reading it
  // at once could find nothing.
  await expect.poll(() => platform.store.gatherGroups.find({ planId, gathereName: '水泵检测' })).toBeTruthy()
  const { gathereId } = platform.store.gatherGroups.find({ gathereName: '水泵检测' })!
  expect(platform.store.gatherParts.list({ gathereId })).toHaveLength(5)
})

test('parts and measurements come from lists of the company, and keep any character', async ({
  page,
  platform,
}) => {
  const { store } = platform
  const { planId, prjInfoId } = store.plans.find({ planName: '清洗检查' })!
  await page.goto(`/#/pages/suborder/addsetup?planId=${planId}&prId=${prjInfoId}`)
  await row(page, '待处理部件').tap()
  await button(page, '导入').tap()
  await shown(page).getByRole('checkbox', { name: '1.叶轮', exact: true }).tap()
  await shown(page).getByRole('checkbox', { name: '3.泵轴', exact: true }).tap()
  await button(page, '确认').tap()
  // Numbers in the plan follow its own order: 泵轴 is 3 in the company's list but 2 here, as the
  // second part imported.
  await button(page, '2、泵轴').tap()
  // The characters %, & and = have a meaning in addresses, so a name passed on without encoding
  // would come back cut or changed. Opening the part again shows whether it survived.
  await shown(page).getByRole('textbox').fill('泵轴 100% & 轴套=2')
  await button(page, '确认').tap()
  await button(page, '2、泵轴 100% & 轴套=2').tap()
  await expect(shown(page).getByRole('textbox')).toHaveValue('泵轴 100% & 轴套=2')
  await button(page, '删除').tap()
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).tap()
  await expect(button(page, '1、叶轮')).toBeVisible()
  await expect(button(page, '2、泵轴 100% & 轴套=2')).toBeHidden()
  await page.goBack()

  // Counted before the import, so the test does not depend on how many parts the plan starts with.
  // If there were 2, the first imported one would be numbered 3 and the summary would read 已设置7项.
  const before = store.gatherParts.list({ planId }).length
  await row(page, '检测/测量要求').tap()
  await button(page, '导入').tap()
  await shown(page).getByRole('tab', { name: '企业模板' }).tap()
  await shown(page).getByRole('checkbox', { name: '离心泵检测' }).tap()
  await button(page, '选择模版').tap()
  await expect(button(page, `${before + 1}、叶轮口环间隙`)).toBeVisible()
  await page.goBack()
  await expect(row(page, `已设置${before + 5}项`)).toBeVisible()
})

test('a requirement is changed only once it is there', async ({ page, platform }) => {
  const { requireId, requireContent } = platform.store.planRequires.find({ isEmphasis: 0 })!
  const call = '**/PlanRequireInfo'
  await page.route(call, (route) => route.fulfill({ status: 500 }))
  await page.goto(`/#/pages/suborder/plain/work_edit?requireId=${requireId}`)
  const retry = button(page, '重新加载')
  await expect(retry).toBeVisible()
  await expect(button(page, '删除')).toBeDisabled()
  // The failing route must go before the retry, or 重新加载 would get status 500 again.
  await page.unroute(call)
  await retry.tap()
  await expect(shown(page).getByRole('textbox')).toHaveValue(requireContent)
})

test('a stored group of measurements never loses its name', async ({ page, platform }) => {
  const { store } = platform
  const { planId, prjInfoId } = store.plans.find({ planName: '轴承更换' })!
  const { gathereId, gathereName } = store.gatherGroups.find({ planId })!
  const renames: unknown[] = []
  page.on('request', (request) => {
    // Collects the name sent by each rename request. The listener is set before the page opens, so
    // no rename can slip by unseen.
    if (request.url().endsWith('/UpdatePrjDataGather')) renames.push(request.postDataJSON().GathereName)
  })
  await page.goto(`/#/pages/suborder/dispose?planId=${planId}&prId=${prjInfoId}`)
  await row(page, gathereName).tap()
  const name = shown(page).getByPlaceholder('请输入采集数据类型名称')
  await name.fill('')
  await button(page, '保存').tap()
  await expect(page.getByText('请输入采集数据类型名称')).toBeVisible()
  // An empty name is refused with a message, and the field returns to the stored name instead of
  // staying blank.
  await expect(name).toHaveValue(gathereName)
  await name.fill('轴承间隙')
  await button(page, '保存').tap()
  await expect(page.getByText('采集数据内容修改成功')).toBeVisible()
  await page.goBack()
  await expect(row(page, '轴承间隙')).toBeVisible()
  // A request sent for the empty name would appear here as an additional first entry, even if the
  // platform had rejected it.
  expect(renames).toEqual(['轴承间隙'])
  expect(store.gatherGroups.get(gathereId).gathereName).toBe('轴承间隙')
})

test('photo requirements open once, however long the answer takes', async ({ page, platform }) => {
  const { planId, prjInfoId } = platform.store.plans.find({ planName: '轴承更换' })!
  await page.goto(`/#/pages/suborder/addsetup?planId=${planId}&prId=${prjInfoId}`)
  const answers: (() => void)[] = []
  await page.route('**/ImgRequireList', async (route) => {
    // Every request for the list waits here until the test calls its stored `resolve`, which makes
    // the answer as slow as the test likes.
    await new Promise<void>((resolve) => answers.push(resolve))
    await route.continue()
  })
  const card = row(page, '拍照要求')
  await card.tap()
  // `force` skips Playwright's checks that the card can be tapped, so the second tap goes out even
  // if the page covers or blocks the card while waiting.
  await card.tap({ force: true })
  await expect.poll(() => answers.length).toBeGreaterThan(0)
  answers.shift()!()
  await expect(title(page)).toHaveText('拍照要求列表')
  await expect.poll(() => answers.length).toBeGreaterThan(0)
  for (const answer of answers) answer()
  await expect(button(page, '1、损坏部位 1张')).toBeVisible()
  await page.goBack()
  // A single step back must reach the task form. Had both taps opened the list, a second copy of
  // it would still be on top.
  await expect(title(page)).toHaveText('修改计划任务')
})
