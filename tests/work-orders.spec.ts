/*
 * Plays through a worker's order: agreeing to the pay, accepting, clocking in and out by position,
 * adding photos and texts, completing or refusing. The position comes from the browser context,
 * and the store is changed behind the page's back where a colleague or planner would act. Routes
 * abort, hold or lose calls, and the tests then check that a record is neither lost nor made
 * twice. In the group for running orders the pay is agreed to beforehand, so that no consent
 * stands before the clock.
 */
import type { Page, Route } from '@playwright/test'
import type { startPlatform } from '../server/testClient'
import { expect, loseReply, pullDown, shown, test } from './fixtures'

/** At the clock-in place of the project, and some kilometres from it, as a phone gives its position. */
const onSite = { latitude: 29.9642, longitude: 122.2975 }
/**
 * Only the latitude differs, by about 0.236 degrees, which is some 26 kilometres to the north.
 */
const away = { latitude: 30.2, longitude: 122.2975 }

const photo = 'public/static/online/banner.jpg'

test.use({ account: 'worker', permissions: ['geolocation'], geolocation: onSite })

/** Opens an order of the worker from the work tab. */
async function openOrder(page: Page, name: string) {
  await page.goto('/#/pages/work/work')
  await shown(page).getByText(name).first().click()
  await expect(shown(page).getByRole('heading', { name: '工单执行' })).toBeVisible()
}

/** The last sign-in and sign-out of the order that is open. */
function lastPair(page: Page, { store }: ReturnType<typeof startPlatform>) {
  // The number is taken from the address, so an order has to be open; without one the
  // destructuring of `null` throws. An order without any record gives `undefined`.
  const [, workOrderId] = /workId=(\d+)/.exec(page.url())!
  return store.clockPairs.list({ workOrderId }).at(-1)
}

/** The circle: what a tap does, and the time. */
const clock = (page: Page) => shown(page).getByRole('button', { name: /^\S{4} [\d:]{8}$/ })

/**
 * Tells whether a tap near the top left corner would reach the element or something that lies over
 * it. It runs in the browser through `evaluate` and so may use nothing from outside. The point is
 * inside the element and counts from the edge of the viewport, as `elementFromPoint` expects.
 */
const takesTaps = (element: Element) => {
  const { x, y } = element.getBoundingClientRect()
  return element.contains(document.elementFromPoint(x + 10, y + 10))
}

test('a worker agrees to the pay, accepts an order, works on it and completes it', async ({
  page,
  platform,
}) => {
  platform.endWork()
  await openOrder(page, '【07】吊装')
  const top = shown(page)
  await expect(top.getByText('计薪方式已设置/修改')).toBeVisible()
  // The order can be seen behind the callout but not used. An expectation of visibility wouldn't
  // notice that, since Playwright ignores what covers an element there.
  expect(await top.getByRole('checkbox').evaluate(takesTaps)).toBe(false)
  await top.getByRole('button', { name: '前往确认' }).click()
  await top.getByRole('button', { name: '同意', exact: true }).click()
  await expect(page.getByText('请勾选薪资协议')).toBeVisible()
  await top.getByRole('checkbox').click({ position: { x: 16, y: 16 } })
  await top.getByRole('button', { name: '同意', exact: true }).click()
  await page.getByRole('button', { name: '确认' }).click()

  await expect(top.getByRole('heading', { name: '工单执行' })).toBeVisible()
  await expect(top.getByText('计薪方式已设置/修改')).toBeHidden()
  await expect(top.getByRole('button', { name: '拒绝工单' })).toBeVisible()
  // The circle doesn't appear before the order is accepted, so nobody can clock on an order they
  // might still refuse.
  await expect(clock(page)).toBeHidden()
  await top.getByRole('button', { name: '接受工单' }).click()
  await page.getByRole('button', { name: '确认' }).click()

  await expect(top.getByText('已进入打卡范围')).toBeVisible()
  await expect(clock(page)).toContainText('点击签入')
  await clock(page).click()
  await expect(clock(page)).toContainText('点击签出')

  const photos = top.getByRole('region', { name: '施工中' })
  await expect(photos).toContainText('(0/2)张')
  await photos.getByRole('button', { name: '图/视频' }).click()
  // The event has to be awaited before the click that causes it. The promise is kept and resolved
  // afterwards, when the dialog for files has opened.
  const chooser = page.waitForEvent('filechooser')
  await top.getByRole('button', { name: '手机相册' }).click()
  await (await chooser).setFiles(photo)
  await expect(page.getByText('上传成功')).toBeVisible()
  await expect(photos).toContainText('(1/2)张')

  await top
    .getByRole('button', { name: /^未处理/ })
    .first()
    .click()
  await top.getByRole('button', { name: '保存' }).click()
  // An item can't be saved without a record; it counts as done in the total of 1/2 once the text
  // is there.
  await expect(page.getByText('请填写执行记录')).toBeVisible()
  await top.getByPlaceholder('请填写执行记录').fill('已拉警戒线')
  await top.getByRole('button', { name: '保存' }).click()
  await expect(top.getByText('工作内容（1/2）')).toBeVisible()

  // The worker signs out first, so that the pair is closed when the order is completed.
  await clock(page).click()
  await top.getByRole('button', { name: '完成工单' }).click()
  await expect(page.getByText('确认完成此工单？')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(clock(page)).toContainText('禁止打卡')
  // The circle stays after completion but records nothing: a tap gives the reasons why clocking
  // isn't possible.
  await clock(page).click()
  await expect(top.getByText('1. 【执行完成】不能打卡')).toBeVisible()
  await page.goBack()

  await top.getByText('打卡详情').click()
  // The list also fixes the number and the order: exactly two records, the newest on top.
  await expect(top.getByRole('listitem')).toHaveText([/签出/, /签入/])

  // The pair just made leads to the plan and the project whose page the manager opens next.
  const { planId, prjInfoId } = platform.store.clockPairs.list().at(-1)!
  const { accessToken } = await platform.signIn('13800000001')
  await page.evaluate((token) => localStorage.setItem('token', JSON.stringify(token)), accessToken)
  await page.goto(`/#/pages/subItem/planDetail?planId=${planId}&prId=${prjInfoId}`)
  // The new address changes only the part behind the #, so the app has to be reloaded to pick up
  // the manager's token.
  await page.reload()
  await expect(top.getByRole('heading', { name: /^工时统计/ })).toBeVisible()
  await expect(top.getByRole('button', { name: /^王建国/ })).toContainText('完成')
})

test('an order that was given out meanwhile shows when its worker comes back to the tab', async ({
  page,
  platform: { store },
}) => {
  await page.goto('/#/pages/work/work')
  await expect(shown(page).getByText('【07】吊装')).toBeVisible()
  // The order is created directly in the store, without any message to the page. Coming back to
  // the tab has to be enough to load the list again.
  const { planId } = store.plans.add({ prjInfoId: '9', planName: '试车' })
  store.workOrders.add({ planId, userId: '3' })
  await shown(page).getByRole('tab', { name: '我的' }).click()
  // Waiting for the other tab's content makes sure that the worker has really been away before
  // returning.
  await expect(shown(page).getByText('可提现余额')).toBeVisible()
  await shown(page).getByRole('tab', { name: '工单' }).click()
  await expect(shown(page).getByText(/试车/)).toBeVisible()
})

test.describe('at an order that is under way', () => {
  test.beforeEach(({ platform }) => {
    // Share status 1 would put the call for consent over the order and cover the clock; 2 counts
    // as agreed.
    for (const { teamId } of platform.store.teamMembers.list({ shareStatus: 1 }))
      platform.store.teamMembers.change(teamId, { shareStatus: 2 })
  })

  test('who is outside signs out but not in, and is judged by where they are at the tap', async ({
    page,
    context,
    platform,
  }) => {
    await context.setGeolocation(away)
    await openOrder(page, '【05】轴承更换')
    const top = shown(page)
    await expect(top.getByText('超出打卡范围')).toBeVisible()
    await clock(page).click()
    await expect(clock(page)).toContainText('点击签入')
    // Here 1 stands for outside and 0 for inside, as the sign-in on site shows below. Signing out
    // is recorded from anywhere, together with this mark.
    expect(lastPair(page, platform)).toMatchObject({ outIsScope: 1 })

    await clock(page).click()
    await expect(page.getByText('超出打卡范围禁止签入')).toBeVisible()
    // The position changes while the page stays open, and the very next tap has to be accepted. A
    // position remembered from the loading of the page would refuse it again.
    await context.setGeolocation(onSite)
    await clock(page).click()
    await expect(clock(page)).toContainText('点击签出')
    // An empty end time marks a pair that is still open, so this is a new sign-in and not the pair
    // that was closed above.
    expect(lastPair(page, platform)).toMatchObject({ inIsScope: 0, endTime: '' })
  })

  test('a record whose reply gets lost is neither lost nor made twice', async ({ page, platform }) => {
    await openOrder(page, '【05】轴承更换')
    await expect(shown(page).getByText('已进入打卡范围')).toBeVisible()
    let calls = 0
    // The platform gets the call and stores the record, and then the reply is thrown away. The
    // counter tells later how often the page has really sent something.
    await page.route('**/WorkOrder/Clocking', async (route) => {
      calls++
      await route.fetch()
      await route.abort()
    })
    const pairs = platform.store.clockPairs.list().length
    await clock(page).click()
    // No reply has come, yet the circle turns: the page has to ask for the order and learn from it
    // that the sign-out is stored.
    await expect(clock(page)).toContainText('点击签入')

    // Now the order can't be asked either.
    await page.route('**/WorkOrder/WorkDetail', (route) => route.abort())
    const isAsked = page.waitForEvent('requestfailed', (request) => request.url().endsWith('/WorkDetail'))
    await clock(page).click()
    await isAsked
    // The sign-in is stored as well, but the page can't find that out and must not claim it. The
    // circle stays as it was and invites another tap.
    await expect(clock(page)).toContainText('点击签入')
    await page.unroute('**/WorkOrder/WorkDetail')
    await clock(page).click()
    await expect(clock(page)).toContainText('点击签出')
    // Three taps make two calls. The third one finds the sign-in already recorded, takes it over
    // and sends nothing.
    expect(calls).toBe(2)
    // A sign-in opens a new pair and a sign-out closes the one that is open, so one sign-out and
    // one sign-in add a single pair.
    expect(platform.store.clockPairs.list()).toHaveLength(pairs + 1)
  })

  test('new pay is in view when the worker comes back, wherever the page stood', async ({
    page,
    platform,
  }) => {
    const { teamMembers, users } = platform.store
    const { id: userId } = users.find({ name: '王建国' })!
    // Sets the state of the worker's pay in each team they belong to, so the order is affected
    // whatever its project: 1 asks for consent, 2 counts as given.
    const setPay = (shareStatus: 1 | 2) => {
      for (const { teamId } of teamMembers.list({ userId })) teamMembers.change(teamId, { shareStatus })
    }
    const openItems = async () => {
      await shown(page).getByText('检测/测量项').click()
      await expect(shown(page).getByRole('heading', { name: '检测/测量项列表' })).toBeVisible()
    }
    const callout = shown(page).getByText('前往确认')
    await openOrder(page, '【05】轴承更换')
    await openItems()
    setPay(1)
    await page.goBack()
    // Being in the document isn't enough: the page may have been scrolled down, so it has to bring
    // the callout into view.
    await expect(callout).toBeInViewport()

    // Now the order comes when the worker is on the next page already.
    setPay(2)
    await page.reload()
    await openItems()
    setPay(1)
    // The route is handed to the promise and not continued, which holds back the order until the
    // worker has moved on. `void` marks that the promise of `page.route` itself is deliberately
    // not awaited.
    const request = new Promise<Route>((resolve) => {
      void page.route('**/WorkOrder/WorkDetail', resolve, { times: 1 })
    })
    await page.goBack()
    await openItems()
    // The waiting begins before the request is let go. After it the order has arrived while its
    // page lies beneath another one, and the last step back has to show the callout nevertheless.
    const reply = page.waitForResponse('**/WorkOrder/WorkDetail')
    await (await request).continue()
    await reply
    await page.goBack()
    await expect(callout).toBeInViewport()
  })

  test('a phone without a position clocks outside of all places', async ({ page, platform }) => {
    // The script runs ahead of the app's own code on each load, so even the first request for a
    // position fails. The error is an empty object, so the page can't read a code or a message
    // from it.
    await page.addInitScript(() => {
      navigator.geolocation.getCurrentPosition = (_, refuse) => refuse?.({} as GeolocationPositionError)
    })
    await openOrder(page, '【05】轴承更换')
    await expect(shown(page).getByText('定位获取失败')).toBeVisible()
    await clock(page).click()
    await expect(page.getByText('获取定位失败，已签出')).toBeVisible()
    await expect(clock(page)).toContainText('点击签入')
    // Without a position the sign-out is still recorded, but as outside and without the name of a
    // place.
    expect(lastPair(page, platform)).toMatchObject({ outIsScope: 1, outRangeName: '' })
  })

  test('nobody clocks while the places are not known', async ({ page, platform }) => {
    await page.route('**/ClockingRangeList', (route) => route.abort())
    await openOrder(page, '【05】轴承更换')
    await expect(shown(page).getByText('打卡范围获取失败')).toBeVisible()
    await clock(page).click()
    await expect(clock(page)).toContainText('点击签出')
    // The tap has written nothing: the pair that was open before is still the open one. Without
    // the list of places nobody could say whether the worker is inside.
    expect(platform.store.clockPairs.list({ endTime: '' })).toHaveLength(1)
    await page.unroute('**/ClockingRangeList')
    // The next tap has to fetch the places itself, as nothing was reloaded in between.
    await clock(page).click()
    await expect(clock(page)).toContainText('点击签入')
  })

  test('a refused order leads back to the tab, even when the reply gets lost', async ({ page, platform }) => {
    await openOrder(page, '【07】吊装')
    const top = shown(page)
    await top.getByRole('button', { name: '拒绝工单' }).click()
    await top.getByText('其他').click()
    await top.getByPlaceholder('请输入其他原因').fill('在外地')
    await page.route('**/WorkOrderStatusUpdate', loseReply)
    await top.getByRole('button', { name: '确定' }).click()
    await expect(page).toHaveURL(/pages\/work\/work$/)
    await expect(top.getByRole('button', { name: '【07】吊装' })).toContainText('已拒单')
    // Finding the order by the typed reason proves that the refusal arrived in spite of the lost
    // reply. Status '0' is the one for refused.
    const { planId, workStatus } = platform.store.workOrders.find({ returnReason: '在外地' })!
    expect(workStatus).toBe('0')

    // Who planned the work sees that somebody else is needed.
    const { prjInfoId } = platform.store.plans.get(planId)
    // The colleague's order for the same plan is refused as well. As long as one worker remained,
    // the plan would not need somebody new.
    for (const { id } of platform.store.workOrders.list({ planId }))
      platform.store.workOrders.change(id, { workStatus: '0' })
    await page.goto(`/#/pages/subItem/parent?prId=${prjInfoId}&tap=disposition`)
    const task = top.getByRole('article').filter({ hasText: '吊装' })
    await expect(task).toContainText('待派工')
    // Exactly two entries are expected, one for each worker who refused.
    await expect(task.getByRole('listitem')).toHaveText(['王建国退单', '赵小磊退单'])
  })

  test('a photo that did not arrive is sent again, and not lost without a question', async ({ page }) => {
    await page.route('**/ConstructionImgAdd', (route) => route.abort())
    await openOrder(page, '【05】轴承更换')
    const top = shown(page)
    const photos = top.getByRole('region', { name: '随拍' })
    await photos.getByRole('button', { name: '图/视频' }).click()
    const chooser = page.waitForEvent('filechooser')
    await top.getByRole('button', { name: '手机相册' }).click()
    await (await chooser).setFiles(photo)
    await expect(photos.getByText('重新上传')).toBeVisible()
    // Leaving would throw the photo away, as it exists only on the phone so far. The question has
    // to come first, and declining it keeps both the page and the photo.
    await top.getByRole('button', { name: '返回' }).click()
    await page.getByRole('dialog').getByRole('button', { name: '取消' }).click()
    await page.unroute('**/ConstructionImgAdd')
    await photos.getByText('重新上传').click()
    // The text is awaited first, so that the confirmation goes to this question and not to the one
    // about leaving that has just been answered.
    await page.getByText('是否再次提交？').waitFor()
    await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
    // The photo that failed and was sent again counts once.
    await expect(photos).toContainText('(1)张')
  })

  test('photos carry the texts of their own order, whatever message was read meanwhile', async ({
    page,
    platform: { store, push },
  }) => {
    const { planId: ownPlan } = store.workOrders.find({ userId: '3', clockStatus: 1 })!
    const { prjInfoId } = store.plans.get(ownPlan)
    const { prjCode, prjName } = store.projects.get(prjInfoId)
    // The second order has to belong to another project. With the same one, mixed-up texts would
    // look right and the test would prove nothing.
    const other = store.workOrders
      .list({ userId: '3' })
      .find(({ planId }) => store.plans.get(planId).prjInfoId !== prjInfoId)!
    await openOrder(page, '【05】轴承更换')
    const top = shown(page)
    await top
      .getByRole('button', { name: /^未处理/ })
      .first()
      .click()
    await expect(top.getByPlaceholder('请填写执行记录')).toBeVisible()
    const message = { url: '/pages/suborder/work/clockIn', query: { workId: other.id } }
    // The push is repeated until its result is above zero, and the page then opens the other order
    // by itself on top of the current one.
    await expect.poll(() => push('3', message)).toBeGreaterThan(0)
    await expect(top.getByText('所属项目')).toBeVisible()
    await page.goBack()

    // The first round runs with whatever the app remembered after the message, the second after a
    // reload, when that memory has to be built up again.
    for (const title of ['施工前', '施工后']) {
      await top.getByRole('region', { name: title }).getByRole('button', { name: '图/视频' }).click()
      const chooser = page.waitForEvent('filechooser')
      await top.getByRole('button', { name: '手机相册' }).click()
      await (await chooser).setFiles(photo)
      await expect(page.getByText('上传成功')).toBeVisible()
      // The newest file is the one just uploaded. Further texts are allowed, but the code and name
      // of the order's own project and the title of the region have to be among them.
      expect(store.files.list().at(-1)!.textList).toEqual(
        expect.arrayContaining([prjCode, prjName, `轴承更换 ${title}`]),
      )
      await page.reload()
    }
  })

  test('texts that were typed stay when photos are added, and so do those of colleagues', async ({
    page,
    platform: { store },
  }) => {
    await openOrder(page, '【05】轴承更换')
    const top = shown(page)
    await top.getByRole('button', { name: /^检测\/测量项/ }).click()
    await top.getByText('推力轴承轴向间隙').click()
    await top.getByPlaceholder('请输入检测结果').fill('0.12mm')
    // The colleague's text goes straight into the store while this page holds an unsaved one in
    // another field. Taking over the newer state must bring in the one without wiping out the
    // other.
    store.gatherParts.get(/partId=(\d+)/.exec(page.url())![1]!).retestContent = '0.11mm'
    const retest = top.getByRole('region', { name: '复测结果' })
    await retest.getByRole('button', { name: '图/视频' }).click()
    const chooser = page.waitForEvent('filechooser')
    await top.getByRole('button', { name: '手机相册' }).click()
    await (await chooser).setFiles(photo)
    await expect(retest.getByRole('button', { name: '照片 1', exact: true })).toBeVisible()
    await expect(page.getByText('上传成功')).toBeVisible()
    await page.route('**/PrjGatherPartDetail', (route) => route.abort(), { times: 1 })
    await retest.getByRole('button', { name: '删除照片 1' }).click()
    // The photo is deleted but loading the part afterwards fails, so the message has to report
    // both. A plain error would suggest that the photo is still there.
    await expect(page.getByText('删除成功，内容未更新')).toBeVisible()
    await page.goBack()
    // Declining to leave keeps the page open, so the two fields can be compared: the typed text is
    // still unsaved, and the colleague's has been added.
    await page.getByRole('dialog').getByRole('button', { name: '取消' }).click()
    await expect(top.getByPlaceholder('请输入检测结果')).toHaveValue('0.12mm')
    await expect(top.getByPlaceholder('请输入复测结果')).toHaveValue('0.11mm')

    // What has arrived without a reply is not lost when the page is left.
    await page.route('**/UpdatePrjGatherPart', loseReply)
    // After the lost reply the page asks for the part again. This has to be awaited, since it is
    // what shows that the text has arrived.
    const loaded = page.waitForResponse('**/PrjGatherPartDetail')
    await top.getByRole('button', { name: '保存' }).click()
    await loaded
    await expect(page.getByText('系统异常')).toBeVisible()
    await page.goBack()
    // No question comes this time although the error was shown, because what is stored equals what
    // was typed.
    await expect(top.getByRole('heading', { name: '检测/测量项列表' })).toBeVisible()
    await page.goBack()
    await expect(top.getByText('检测/测量项（1/2）')).toBeVisible()
  })

  test('who has just signed in for the first time finds parts to be filled in', async ({
    page,
    platform,
  }) => {
    const { id } = platform.store.workOrders.find({ userId: '3', clockStatus: 1 })!
    // The running order is set back to one where nobody has signed in, so that the sign-in happens
    // within this test.
    platform.store.workOrders.change(id, { workStatus: '2', clockStatus: 0 })
    await openOrder(page, '【05】轴承更换')
    const top = shown(page)
    await expect(top.getByText('已进入打卡范围')).toBeVisible()
    const loading = new Promise<Route>((resolve) => page.route('**/WorkDetail', resolve, { times: 1 }))
    await clock(page).click()
    const parts = top.getByText(/^待处理零部件/)
    // From here on the page is waiting for the order it asked for around the sign-in, and the
    // answer is held back.
    const call = await loading
    // Nothing opens before the order is known to be under way.
    await parts.click({ force: true })
    await call.continue()
    await parts.click()
    await top.getByRole('button', { name: /^1、/ }).click()
    // The field has to be open for input without a reload, so the new state of the order must have
    // reached the list of parts.
    await expect(top.getByPlaceholder('请输入')).toBeEnabled()
  })

  test('the last conclusion on a part is kept, however slow the network and however the page is left', async ({
    page,
  }) => {
    await openOrder(page, '【05】轴承更换')
    const top = shown(page)
    await top.getByRole('button', { name: /^待处理零部件/ }).click()
    await top.getByText('下导轴承').click()
    // The empty function satisfies the compiler, which can't see that the assignment below happens
    // at once. The promise runs its function immediately, so `answer` is the real one before
    // anything calls it.
    let answer = () => {}
    const held = new Promise<void>((resolve) => (answer = resolve))
    // Just the first save is held back; the second meets no route and could overtake it. The
    // conclusion typed first would then arrive last and replace the newer one.
    await page.route('**/updateServiceBomDetaile', (route) => held.then(() => route.continue()), { times: 1 })
    await top.getByPlaceholder('请输入').fill('打磨')
    await top.getByRole('button', { name: '报废' }).click()
    // The worker leaves while the first save is still hanging, so sending the second must not
    // depend on the page staying open.
    await page.goBack()
    answer()
    await expect(top.getByRole('button', { name: '3、下导轴承' })).toContainText('报废')

    await top.getByText('机械密封').click()
    await page.route('**/updateServiceBomDetaile', (route) => route.abort(), { times: 1 })
    await top.getByPlaceholder('请输入').fill('清洗')
    // Leaving the field is what saves the text. This call is aborted, so the text exists nowhere
    // but on the page.
    await top.getByPlaceholder('请输入').blur()
    await expect(page.getByText('系统异常')).toBeVisible()
    const refreshed = page.waitForResponse('**/serviceBomDetaile')
    // Refreshing brings the old state from the platform, which must not overwrite the text that is
    // still unsent.
    await pullDown(page)
    await refreshed
    await page.goBack()
    // The one attempt so far was aborted, so the text can show in the list only if it was sent
    // again later.
    await expect(top.getByRole('button', { name: '4、机械密封' })).toContainText('清洗')
  })

  test('a conclusion that a colleague has changed shows, and can be set back', async ({ page, platform }) => {
    await openOrder(page, '【05】轴承更换')
    const top = shown(page)
    await top.getByRole('button', { name: /^待处理零部件/ }).click()
    await top.getByText('下导轴承').click()
    const scrap = top.getByRole('button', { name: '报废' })
    await scrap.click()
    await expect(page.getByText('保存成功')).toBeVisible()
    // The entry is looked up once by the value just saved. Later it serves both to make the
    // colleague's change and to watch for the answer to it.
    const part = platform.store.serviceBoms.find({ maintDesc: '报废' })!
    part.maintDesc = '修复'
    await pullDown(page)
    await expect(top.getByPlaceholder('请输入')).toHaveValue('修复')
    // This is the same value the page sent last. It has to be compared with the refreshed state
    // and not with the last one sent, or the tap would seem to change nothing.
    await scrap.click()
    await expect.poll(() => part.maintDesc).toBe('报废')
  })
})
