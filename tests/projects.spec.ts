/*
 * Takes a project through its states and its visibility settings, and compares the list, the
 * project's own page and its log with each other. The manager suspends it, resumes it, fails to
 * finish it and flips its switches; a worker finds some of this disabled or absent. Calls are
 * held, aborted or deprived of their reply, to create the moments at which the screen and the
 * server could disagree. A switch is stored without a save button, so the tests poll
 * `platform.store` for the result.
 */
import type { Page, Request, Route } from '@playwright/test'
import { expect, loseReply, shown, test } from './fixtures'

/**
 * Makes a predicate for the waits and listeners below. `isCall('PrjDetaile')` accepts a URL that
 * ends in `/PrjDetaile`, but none with a query string after it.
 */
const isCall = (name: string) => (request: Request) => request.url().endsWith(`/${name}`)
const openProject = (page: Page, prId: string) => page.goto(`/#/pages/subItem/parent?prId=${prId}`)
/**
 * `exact` keeps out longer names that contain this one, and `last()` settles which button is meant
 * when several share it.
 */
const action = (page: Page, name: string) => shown(page).getByRole('button', { name, exact: true }).last()
const overview = (page: Page) => shown(page).locator('section').first()

test.describe('who manages a project', () => {
  test.use({ account: 'manager' })

  test('suspends it for a reason and goes on with it', async ({ page }) => {
    const name = '普陀东礁船厂3号坞排水泵大修'
    // A locator is evaluated at each use, so it can be made before the list is open and still
    // works after coming back to it.
    const row = shown(page).getByRole('link', { name })
    await page.goto('/#/pages/project/project')
    await row.tap()
    await expect(shown(page).getByRole('heading', { name }).first()).toBeVisible()
    await expect(overview(page)).toContainText('部分开票')

    await action(page, '更多').tap()
    await action(page, '暂停').tap()
    await expect(shown(page).getByRole('heading', { name: '请选择暂停原因' })).toBeVisible()
    // Confirming is refused twice: with nothing chosen, and with 其他 chosen but no reason typed.
    // The text typed after that must not matter once a listed reason is chosen, as only that one
    // may show up later.
    await action(page, '确定').tap()
    await expect(page.getByText('请选择', { exact: true })).toBeVisible()
    await shown(page).getByRole('radio', { name: '其他' }).tap()
    await action(page, '确定').tap()
    await expect(page.getByText('输入的理由不能为空')).toBeVisible()
    await shown(page).getByPlaceholder('请输入其他原因').fill('设备送外检')
    await shown(page).getByRole('radio', { name: '等待备件' }).tap()
    // The change arrives, its reply doesn't.
    await page.route('**/PrjStatusUpdate', loseReply, { times: 1 })
    await action(page, '确定').tap()

    await expect(overview(page)).toContainText('暂停原因:等待备件')
    // A suspended project keeps the steps it has reached: exactly these two, in this order.
    await expect(overview(page).locator('li.reached')).toHaveText([/立项/, /施工中/])

    await action(page, '返回').tap()
    await expect(row).toContainText('暂停')
    await row.tap()
    await action(page, '更多').tap()
    await action(page, '继续项目').tap()
    await expect(page.getByText('确定修改此项目状态吗？')).toBeVisible()
    await page.route('**/PrjStatusUpdate', loseReply, { times: 1 })
    await page.getByRole('button', { name: '确认' }).tap()
    await expect(overview(page)).not.toContainText('暂停')

    await action(page, '日志').tap()
    // The locator must match a single element, so a second entry with the same text would fail
    // here, too.
    await expect(shown(page).getByText('项目状态由“施工中”变为“暂停”，原因：等待备件')).toBeVisible()
    await expect(shown(page).getByText('项目状态由“暂停”变为“施工中”')).toBeVisible()
  })

  test('finds a change in the list, also when the project itself is still loading', async ({ page }) => {
    const row = shown(page).getByRole('link', { name: '普陀东礁船厂3号坞排水泵大修' })
    await page.goto('/#/pages/project/project')
    await row.tap()
    await action(page, '更多').tap()
    await action(page, '暂停').tap()
    await shown(page).getByRole('radio', { name: '等待备件' }).tap()
    // Holds the load of the project that follows the change. The route has to be in place before
    // the confirmation sets that load off.
    const loading = new Promise<Route>((resolve) => page.route('**/PrjDetaile', resolve))
    await action(page, '确定').tap()
    const call = await loading
    await action(page, '返回').tap()
    // As long as the load hangs, the list shows the old state. Once it goes on, the row has to
    // change by itself, although the user has left the project's page by then.
    await expect(row).toContainText('施工中')
    await call.continue()
    await expect(row).toContainText('暂停')
  })

  test('is told that orders are open when it is to be finished', async ({ page }) => {
    await openProject(page, '9')
    await action(page, '更多').tap()
    await action(page, '完工').tap()
    await page.getByRole('button', { name: '确认' }).tap()
    // The refusal comes only after the user has confirmed.
    await expect(page.getByText('还有工单没有完成或者关闭')).toBeVisible()
  })

  test('changes who may see it, but not before that is known', async ({ page, platform }) => {
    const prjInfoId = '9'
    const stored = () => platform.store.projectConfigurations.list({ prjInfoId })
    // Starts at 1, so that the 0 expected below can only come from the switches, not from the
    // initial state.
    platform.store.projectConfigurations.change(stored()[0]!.conId, { isHideIdentity: 1 })

    await page.route('**/PrjConfigurationDetail', (route) => route.abort(), { times: 1 })
    await page.goto(`/#/pages/subItem/urDisposition?prId=${prjInfoId}`)
    await action(page, '重新加载').tap()

    await shown(page).getByRole('switch', { name: '项目对Vandrel平台公开' }).tap()
    await shown(page).getByRole('switch', { name: '本公司所有用户可见' }).tap()
    // The screen may be ahead of the store, hence the polling. The array also demands that the
    // project has one record of settings and no more.
    await expect
      .poll(stored)
      .toEqual([expect.objectContaining({ isUnfold: 0, isHideIdentity: 0, prjOpen: 2, isClockingRange: 0 })])

    await page.route('**/PrjConfigurationUpdate', (route) => route.abort())
    // The switch is off before the tap and has to be off again after the failure. Without waiting
    // for the failed call, the check could pass too early.
    const update = page.waitForEvent('requestfailed', isCall('PrjConfigurationUpdate'))
    const toCompany = shown(page).getByRole('switch', { name: '本公司所有用户可见' })
    await toCompany.tap()
    await update
    await expect(toCompany).not.toBeChecked()
  })

  test('changes a new project twice while the server is slow', async ({ page, platform }) => {
    const prjInfoId = '9'
    const stored = () => platform.store.projectConfigurations.list({ prjInfoId })
    // Without a record the project counts as new, so its first change goes out as
    // `PrjConfigurationAdd`.
    platform.store.projectConfigurations.remove(stored()[0]!.conId)
    let answer = () => {}
    // The promise runs its function at once, so `answer` is the real resolver before any call
    // arrives. The route waits for it, and the test decides when the server gets the call.
    const answered = new Promise<void>((resolve) => (answer = resolve))
    await page.route('**/PrjConfigurationAdd', async (route) => {
      await answered
      await route.continue()
    })

    await page.goto(`/#/pages/subItem/urDisposition?prId=${prjInfoId}`)
    const adding = page.waitForRequest(isCall('PrjConfigurationAdd'))
    await shown(page).getByRole('switch', { name: '项目对Vandrel平台公开' }).tap()
    await adding
    // Comes while the adding is still held. In the end there must be one record with both changes,
    // so this one may neither get lost nor add a second record.
    await shown(page).getByRole('switch', { name: '本公司所有用户可见' }).tap()
    answer()
    await expect.poll(stored).toEqual([expect.objectContaining({ isUnfold: 1, prjOpen: 1 })])
  })
})

test.describe('a worker', () => {
  test.use({ account: 'worker' })

  test('sees a project, loaded once, without what its managers may do', async ({ page }) => {
    const loads: string[] = []
    // Listens before the page is opened, so that the first load is counted as well.
    page.on('request', (request) => isCall('PrjDetaile')(request) && loads.push(request.url()))
    await openProject(page, '9')
    await expect(shown(page).getByText('项目材料')).toBeVisible()
    await expect(action(page, '设置')).toHaveCount(0)

    await action(page, '更多').tap()
    // The worker sees this action but can't use it, whereas the attachments stay open to them.
    await expect(action(page, '暂停')).toBeDisabled()
    await expect(action(page, '项目附件')).toBeEnabled()
    expect(loads).toHaveLength(1)
  })
})
