/*
 * Follows a manager through planning a project: ordering tasks, assigning workers, closing orders,
 * writing reports and finishing the work. Tests take their projects and tasks from the platform's
 * store, often add or remove records to get a known start, and then work through the pages. Many
 * lose a reply or abort a request on purpose and count the records afterwards, as a repeated step
 * must not store anything twice. The last groups change the account or add a position for photos.
 */
import type { Page, Route } from '@playwright/test'
import { button, expect, loseReply, openPhone, shown, test } from './fixtures'

test.use({ account: 'manager' })

/**
 * The text is matched as a part, so a number before the name can be included to check the place in
 * the order as well.
 */
const card = (page: Page, name: string) => shown(page).getByRole('link').filter({ hasText: name })
/**
 * Taps a button of the open dialog. Dialogs with a text field end with another word, which is
 * passed as the name.
 */
const confirm = (page: Page, name = '确认') => page.getByRole('dialog').getByRole('button', { name }).tap()

test('a manager puts the tasks in order, passes them on and finishes the work', async ({
  page,
  platform,
}) => {
  const { store } = platform
  // Skips the first running project and takes the last of the others, so at least two of them have
  // to exist.
  const [, ...others] = store.projects.list({ prjStatus: '1' })
  const project = others.at(-1)!
  const { prjInfoId } = project
  // With the old tasks gone, the two added below are the whole plan and their numbers are known.
  for (const { planId } of store.plans.list({ prjInfoId })) store.plans.remove(planId)
  const { planId } = store.plans.add({ prjInfoId, planName: '底座灌注', sort: 0 })
  store.plans.add({ prjInfoId, planName: '现场清理', sort: 1 })
  const manager = store.users.find({ phone: '13800000001' })!
  // One requirement that nobody has met yet gives the 0/1 on the card.
  store.planRequires.add({ planId, requireContent: '清理底座', createBy: manager.id })
  // This order is still open and later prevents the project from being finished until it is
  // closed.
  store.workOrders.add({ planId, userId: manager.id, createBy: manager.id })

  await page.goto(`/#/pages/suborder/setup?code=${prjInfoId}`)
  await expect(card(page, '1、底座灌注').getByText('0/1')).toHaveCSS('color', 'rgb(217, 0, 0)')
  await card(page, '底座灌注').getByRole('button', { name: '下移' }).tap()
  await expect(card(page, '2、底座灌注')).toBeVisible()
  // The card changes its number on the page first. The stored order follows with the reply, from 0
  // to 1.
  await expect.poll(() => store.plans.get(planId).sort).toBe(1)

  // Saved after the move, so the template contains the new order. It is read into another project
  // at the end.
  await button(page, '保存为模板').tap()
  await page.getByPlaceholder('请输入模板名称').fill('灌注')
  await confirm(page, '完成')
  await expect(page.getByText('操作成功')).toBeVisible()

  await button(page, '施工完成').tap()
  await confirm(page)
  await expect(page.getByText('还有工单没有完成或者关闭')).toBeVisible()

  await shown(page).getByRole('tab', { name: '工单管理' }).tap()
  await button(page, '工单关闭').tap()
  await page.getByPlaceholder('请输入工单关闭原因').fill('设备未到')
  await page.route('**/WorkOrderStatusUpdate', loseReply, { times: 1 })
  await confirm(page, '完成')
  // The whole text of the message is compared, so an error shown because of the lost reply would
  // fail here.
  await expect(page.locator('.van-toast')).toHaveText('操作成功')
  await expect(shown(page).getByText('工单关闭')).toHaveCSS('color', 'rgb(217, 0, 0)')

  await shown(page).getByRole('tab', { name: '计划设置' }).tap()
  await expect(button(page, '新增')).toBeVisible()
  await button(page, '施工完成').tap()
  await confirm(page)
  await expect(shown(page).getByText('完工', { exact: true })).toBeVisible()
  // A finished project takes no more tasks.
  await expect(button(page, '新增')).toBeHidden()

  const other = store.projects.list({ prjStatus: '0' })[0]!
  await page.goto(`/#/pages/suborder/setup?code=${other.prjInfoId}`)
  await button(page, '从模板读取').tap()
  await shown(page).getByRole('checkbox', { name: '灌注' }).tap()
  await button(page, '选择模板').tap()
  // Number 2 shows that the template has kept the order and not just the names.
  await expect(card(page, '2、底座灌注')).toBeVisible()
})

test('an order of tasks that the server refuses does not stay', async ({ page, platform }) => {
  const { prjInfoId } = platform.store.plans.find({ planName: '轴承更换' })!
  // The server answers, but its code refuses the move. The page has to show the reason and put the
  // card back in its old place.
  await page.route('**/MovePlanList', (route) => route.fulfill({ json: { code: 400, message: '稍后再试' } }))
  await page.goto(`/#/pages/suborder/setup?code=${prjInfoId}`)
  await card(page, '1、停机隔离').getByRole('button', { name: '下移' }).tap()
  await expect(page.getByText('稍后再试')).toBeVisible()
  await expect(card(page, '1、停机隔离')).toBeVisible()
})

test('orders stay filtered while another tab is looked at', async ({ page, platform }) => {
  const { prjInfoId } = platform.store.plans.find({ planName: '轴承更换' })!
  // The same names can occur in parts of the page that are not on view, so only visible buttons
  // count.
  const panelButton = (name: string) => button(page, name).filter({ visible: true })
  await page.goto(`/#/pages/suborder/setup?code=${prjInfoId}`)
  await shown(page).getByRole('tab', { name: '工单管理' }).tap()
  await shown(page).getByPlaceholder('请输入你的关键词').fill('拆卸')
  await button(page, '筛选').tap()
  // The reset also has to clear the keyword typed before, which is why the request below expects
  // an empty search value.
  await panelButton('重置').tap()
  await panelButton('关闭工单').tap()
  const asksAgain = async () => (await page.waitForRequest(/GetWorkOrderList$/)).postDataJSON()
  const asked = { WorkStatus: [5], SearchValue: '', WorkSort: '' }
  // Waiting starts together with the tap, so a request sent at once is not missed.
  const [filtered] = await Promise.all([asksAgain(), panelButton('确认').tap()])
  expect(filtered).toMatchObject(asked)

  await shown(page).getByRole('tab', { name: '项目文档' }).tap()
  // Coming back to the tab loads the list again, and the request must carry the same filter as
  // before.
  const [shownAgain] = await Promise.all([
    asksAgain(),
    shown(page).getByRole('tab', { name: '工单管理' }).tap(),
  ])
  expect(shownAgain).toMatchObject(asked)
})

test('a report takes photos of the album, and leaves the cover of the project alone', async ({
  page,
  platform,
}) => {
  const { store } = platform
  const project = store.projects.find({ prjName: '普陀东礁船厂3号坞排水泵大修' })!
  // Remembered before any photo is picked, to compare it at the end.
  const { prjInfoId, prjCover } = project
  await page.goto(`/#/pages/suborder/programme?prjId=${prjInfoId}`)
  await button(page, '新增').tap()
  await shown(page).getByPlaceholder('请输入名称').fill('叶轮')
  // The second picture is chosen first, so completing the entry has to fail on the missing one.
  await button(page, '选择修后').tap()
  await shown(page).getByRole('button', { name: '照片 2', exact: true }).first().tap()
  await expect(shown(page).getByRole('img', { name: '修后' }).last()).toBeVisible()
  await button(page, '完成').tap()
  await expect(shown(page).getByText('请选择修前图片')).toBeVisible()
  await button(page, '选择修前').tap()
  await shown(page).getByRole('button', { name: '照片 1', exact: true }).first().tap()
  await button(page, '完成').tap()
  await expect(shown(page).getByRole('heading', { name: '叶轮' })).toBeVisible()
  // Photos are picked here as a cover might be, so the project must still have the one it started
  // with.
  expect(store.projects.get(prjInfoId).prjCover).toBe(prjCover)

  await button(page, '生成').tap()
  await expect(page.getByText('项目报告已生成，是否立即查看')).toBeVisible()
})

test('entries of the plan document are stored once with it, and not lost before', async ({
  page,
  platform,
}) => {
  const { store } = platform
  const { prjInfoId } = store.plans.find({ planName: '轴承更换' })!
  // Asks the store anew at each call, since the entry is looked for both before and after it is
  // sent.
  const stored = () => store.schemes.list({ prjInfoId, schemeName: '镗孔镶套' })
  await page.goto(`/#/pages/suborder/setup?code=${prjInfoId}`)
  await shown(page).getByRole('tab', { name: '项目文档' }).tap()
  await shown(page).getByText('生成/查看项目方案').tap()
  await button(page, '新增').tap()
  await shown(page).getByLabel('名称').fill('镗孔镶套')
  await shown(page).getByRole('textbox', { name: '方案' }).fill('过盈量0.05mm')
  await button(page, '完成').tap()
  await expect(shown(page).getByRole('heading', { name: '镗孔镶套' })).toBeVisible()
  await button(page, '返回').tap()
  await confirm(page, '取消')
  // Completing the entry has put it on the page only. The question about leaving was declined, so
  // it is still there to be sent.
  expect(stored()).toHaveLength(0)

  // They arrive, but neither the reply nor the list tells so.
  const arrive = async (route: Route) => {
    // The failing list is set up only when the entries arrive, so earlier loads are not disturbed.
    // It has to be in place before the reply gets lost, as the page may ask for the list right
    // after.
    await page.route('**/IProjectSchemeList', (list) => list.abort(), { times: 1 })
    await loseReply(route)
  }
  await page.route('**/IAddProjectScheme', arrive, { times: 1 })
  await button(page, '生成').tap()
  await expect(page.getByText('系统异常')).toBeVisible()
  // The page can't know that the entry was stored. Trying again must find that out and not add a
  // second one.
  await button(page, '生成').tap()
  await expect(page.getByText('项目报告已生成，是否立即查看')).toBeVisible()
  await expect(shown(page).getByRole('heading', { name: '镗孔镶套' })).toHaveCount(1)
  expect(stored()).toHaveLength(1)
})

test('a task is saved once somebody carries it out', async ({ page, platform }) => {
  const { plans, workOrders, users } = platform.store
  const { planId, prjInfoId } = plans.find({ planName: '清洗检查' })!
  for (const { id } of workOrders.list({ planId })) workOrders.remove(id)
  // A closed order is left as the only one, and it must not count as somebody carrying out the
  // task.
  const closed = workOrders.add({ planId, userId: users.find({ name: '王建国' })!.id, workStatus: '5' })
  await page.goto(`/#/pages/suborder/dispose?planId=${planId}&prId=${prjInfoId}&code=1`)
  await shown(page).getByLabel('任务描述').fill('逐件清洗')
  await button(page, '完成').last().tap()
  await expect(page.getByText('请添加执行人员')).toBeVisible()
  // What could not be saved is still only here.
  await button(page, '返回').tap()
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).tap()

  await button(page, '新增执行人员').tap()
  await shown(page).getByRole('checkbox', { name: '王建国' }).tap()
  await page.route('**/WorkOderUpdate', (route) => route.abort(), { times: 1 })
  await button(page, '确认').tap()
  await expect(page.getByText('系统异常')).toBeVisible()
  // After the failed request the choice has to remain, so that confirming again is enough.
  await expect(shown(page).getByRole('checkbox', { name: '王建国' })).toBeChecked()
  await button(page, '确认').tap()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(shown(page).getByRole('heading', { name: '王建国' })).toBeVisible()
  // Assigning the worker leads away from the form and back, and the unsaved description must
  // survive that.
  await expect(shown(page).getByLabel('任务描述')).toHaveValue('逐件清洗')
  await shown(page).getByPlaceholder('请输入项目要求').fill('测量叶轮间隙')
  // The page has two buttons of this name: the first adds a requirement, the last saves the task.
  // Here the typed requirement was not added by itself and must be stored along with the task.
  await button(page, '完成').last().tap()
  await expect.poll(() => plans.get(planId).planDescribe).toBe('逐件清洗')
  // Choosing the same worker opens the closed order again. The constant still refers to the
  // store's record, so the change shows in it.
  expect(closed.workStatus).toBe('1')
  expect(platform.store.planRequires.list({ planId, requireContent: '测量叶轮间隙' })).toHaveLength(1)
})

test('a requirement is not there to be added twice when its list fails to load', async ({
  page,
  platform,
}) => {
  const { planId, prjInfoId } = platform.store.plans.find({ planName: '清洗检查' })!
  await page.goto(`/#/pages/suborder/dispose?planId=${planId}&prId=${prjInfoId}&code=1`)
  await expect(shown(page).getByText('记录磨损部位')).toBeVisible()
  // Set after the first load and without a limit, so the requirement is stored but each later list
  // fails.
  await page.route('**/PlanRequireList', (route) => route.abort())
  await shown(page).getByPlaceholder('请输入项目要求').fill('测量叶轮间隙')
  await shown(page).getByText('标注重要').tap()
  await button(page, '完成').first().tap()
  // The empty field is the sign that the requirement has gone. If the text stayed, a second tap
  // could add it again.
  await expect(shown(page).getByPlaceholder('请输入项目要求')).toHaveValue('')
  expect(platform.store.planRequires.list({ requireContent: '测量叶轮间隙', isEmphasis: 0 })).toHaveLength(1)
  await expect(shown(page).getByRole('checkbox', { name: '标注重要' })).toBeChecked()
})

test('a requirement that arrived without an answer is not stored again with its task', async ({
  page,
  platform,
}) => {
  const { plans, planRequires } = platform.store
  const { planId, prjInfoId } = plans.find({ planName: '轴承更换' })!
  await page.goto(`/#/pages/suborder/dispose?planId=${planId}&prId=${prjInfoId}&code=1`)
  await shown(page).getByLabel('任务描述').fill('热装')
  await shown(page).getByPlaceholder('请输入项目要求').fill('测量叶轮间隙')
  await page.route('**/PlanRequireAdd', loseReply, { times: 1 })
  await button(page, '完成').first().tap()
  // The list was loaded again after the lost reply and shows the new entry as the fourth.
  await expect(shown(page).getByText('4、测量叶轮间隙')).toBeVisible()
  await button(page, '完成').last().tap()
  await expect.poll(() => plans.get(planId).planDescribe).toBe('热装')
  // Saving the task also sends a requirement that is still open, so the stored one must no longer
  // count as such.
  expect(planRequires.list({ planId, requireContent: '测量叶轮间隙' })).toHaveLength(1)
})

test('after a requirement that got no answer another one is deleted without a question about the first', async ({
  page,
  platform,
}) => {
  const { planId, prjInfoId } = platform.store.plans.find({ planName: '清洗检查' })!
  // Compared with the number at the start: the aborted requirement adds nothing and the deletion
  // takes one away.
  const { length } = platform.store.planRequires.list({ planId })
  await page.goto(`/#/pages/suborder/dispose?planId=${planId}&prId=${prjInfoId}&code=1`)
  await page.route('**/PlanRequireAdd', (route) => route.abort(), { times: 1 })
  await shown(page).getByPlaceholder('请输入项目要求').fill('测量叶轮间隙')
  const failure = page.waitForEvent('requestfailed')
  await button(page, '完成').first().tap()
  // Deleting before the failure is known would test a request under way and not an unanswered one.
  await failure
  // No dialog is answered after this tap, so a question about the first requirement would stop the
  // deletion and fail the poll.
  await button(page, '删除第1项').tap()
  await expect.poll(() => platform.store.planRequires.list({ planId }).length).toBe(length - 1)
})

test.describe('who leads the work on the site', () => {
  test.use({ account: 'constructionManager' })

  test('plans it from the page of the project, which offers that to nobody else', async ({
    page,
    browser,
    platform,
  }) => {
    // The worker opens the same address later, so the difference lies in the account and not in
    // the page.
    const information = '/#/pages/subItem/parent?prId=9&tap=ehitus'
    await page.goto(information)
    await button(page, '新增派工单').tap()
    await button(page, '新增').tap()
    await shown(page).getByText('工序任务', { exact: true }).tap()
    await button(page, '底座灌注').tap()
    await button(page, '确认').tap()
    await shown(page).getByText('执行人员', { exact: true }).tap()
    await button(page, '新增').tap()
    await shown(page).getByRole('checkbox', { name: '王建国' }).tap()
    await button(page, '确认').tap()
    await expect(shown(page).getByText('未开始', { exact: true })).toBeVisible()
    // The first step back leads from the assigned worker to the form of the task, the second to
    // the plan with its tabs.
    await page.goBack()
    await expect(shown(page).getByRole('heading', { name: '修改计划任务' })).toBeVisible()
    await page.goBack()

    await shown(page).getByRole('tab', { name: '工单管理' }).tap()
    await button(page, '工单关闭').last().tap()
    await page.getByPlaceholder('请输入工单关闭原因').fill('设备未到')
    await confirm(page, '完成')
    // While no order carries this reason the result is undefined, and the poll goes on instead of
    // throwing.
    await expect
      .poll(() => platform.store.workOrders.find({ returnReason: '设备未到' })?.workStatus)
      .toBe('5')
    await expect(shown(page).getByText('工单关闭：设备未到')).toBeVisible()

    await shown(page).getByRole('tab', { name: '项目文档' }).tap()
    await shown(page).getByText('生成/查看项目报告').tap()
    await button(page, '生成').tap()
    await expect(page.getByText('项目报告已生成，是否立即查看')).toBeVisible()

    const worker = await openPhone(browser, platform, '13800000003')
    await worker.goto(platform.url + information)
    await expect(shown(worker).getByRole('heading', { name: '打卡工时' })).toBeVisible()
    // A hidden button proves little while the page is loading. The heading and the quiet network
    // come first, so that the button would have had its chance to appear.
    await worker.waitForLoadState('networkidle')
    await expect(button(worker, '新增派工单')).toBeHidden()
    await worker.goto(`${platform.url}/#/pages/work/work`)
    // The task planned by the leader has to reach the page of the worker it was given to.
    await expect(shown(worker).getByText(/底座灌注/)).toBeVisible()
  })
})

test.describe('photos of a task', () => {
  test.use({
    geolocation: { latitude: 31.1774276, longitude: 121.5272106 },
    permissions: ['geolocation'],
  })

  test('they carry the texts of its project, whatever was open before, and go at once', async ({
    page,
    platform,
  }) => {
    const { store } = platform
    const { planId, prjInfoId } = store.plans.find({ planName: '轴承更换' })!
    // The changed company name is written into this project alone, so finding it on the photo
    // shows which project the texts came from.
    const { prjCode, service } = store.projects.change(prjInfoId, { service: '东港船舶工程有限公司' })
    const other = store.projects.list().find((project) => project.prjInfoId !== prjInfoId)!
    // Another project is opened first. Texts kept from it would end up on the photo if the page
    // didn't replace them.
    await page.goto(`/#/pages/subItem/atlasImg?prId=${other.prjInfoId}`)
    await expect(shown(page).getByText('项目图册')).toBeVisible()
    await page.goto(`/#/pages/suborder/planning?planId=${planId}&prId=${prjInfoId}`)

    const casual = shown(page).getByRole('region', { name: '随拍' })
    const takePhoto = async () => {
      // The wait begins before the tap, as the chooser opens at once without a sheet in between.
      const chooser = page.waitForEvent('filechooser')
      await casual.getByRole('button', { name: '图/视频' }).tap()
      await (await chooser).setFiles('public/static/online/banner.jpg')
    }
    await takePhoto()
    await expect(page.getByText('照片上传成功')).toBeVisible()
    expect(store.files.list().at(-1)!.textList).toEqual(expect.arrayContaining([prjCode, service, '随拍']))

    // From here on the list can't be loaded, so the count after the deletion has to come from the
    // page itself.
    await page.route('**/ConstructionImgList', (route) => route.abort())
    await casual.getByRole('button', { name: '删除照片 1' }).tap()
    await expect(casual.getByRole('heading')).toHaveText('随拍(0张)')

    // The list can't tell that it has arrived.
    await takePhoto()
    await expect(page.getByText('照片上传成功，内容未更新')).toBeVisible()
  })
})
