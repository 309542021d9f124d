/*
 * Tests epoxy orders from three sides: a manager who plans them, a main operator who accepts,
 * clocks and finishes, and a colleague who refuses or just reads. The tests often set the starting
 * state in the store, work through the pages and then check either the screen or the store again.
 * Status and position are changed while a page is open, to see that it acts on the present state
 * rather than on what it loaded first.
 */
import type { Page } from '@playwright/test'
import { expect, loseReply, shown, swipeLeft, test } from './fixtures'

/** At the clock-in place of the project, and some kilometres from it. */
const onSite = { latitude: 31.3586, longitude: 121.7412 }
/**
 * Some 14 km south and 26 km west of the place above, so about 30 km away and far outside a
 * clock-in range.
 */
const away = { latitude: 31.23, longitude: 121.47 }

// Each test starts on site; a test that needs to be elsewhere moves its own context.
test.use({ permissions: ['geolocation'], geolocation: onSite })

const confirm = (page: Page) => page.getByRole('button', { name: '确认', exact: true }).click()
/** The circle: what a tap does, and the time. */
const clock = (page: Page) => shown(page).getByRole('button', { name: /^\S{4} [\d:]{8}$/ })

test.describe('the manager', () => {
  test.use({ account: 'manager' })

  test('gives out an order with its workers and contacts', async ({ page, platform }) => {
    const { id: prId } = platform.store.epoxyProjects.find({ prjName: '风电安装船锚绞机环氧浇注' })!
    await page.goto(`/#/pages/industrial/parent?prId=${prId}&tap=ehitus`)
    // `top` is looked up anew at each use, so it follows the user from screen to screen and needs
    // no renewal after a navigation.
    const top = shown(page)
    await top.getByRole('button', { name: '新增派工单' }).click()

    await expect(top.getByText('低温环氧浇注垫块')).toBeVisible()
    await top.getByRole('button', { name: '保存' }).click()
    // Saving the untouched form must be stopped at the equipment before any other step makes
    // sense.
    await expect(top.getByText('设备不能为空')).toBeVisible()
    // Anchored, as 设备数量 would match a plain 设备 too.
    await top.getByLabel(/^\*设备$/).click()
    await page.getByRole('button', { name: '消防泵' }).click()
    await top.getByLabel('设备数量').fill('2')
    await top.getByLabel('预计用量(套)').fill('9')
    for (const label of ['计划开始时间', '计划结束时间']) {
      await top.getByLabel(label).click()
      await page.getByRole('button', { name: '确认' }).click()
    }

    await top.getByRole('button', { name: '添加执行人员' }).click()
    for (const name of ['王建国', '赵小磊']) await top.getByRole('checkbox', { name }).click()
    await top.getByRole('button', { name: '确认' }).click()
    await top.getByRole('button', { name: '设置主操' }).last().click()
    // The main operator's row has no such button, so two workers leave exactly one. The count
    // therefore tells that there is one main operator, here the second worker.
    await expect(top.getByRole('button', { name: '设置主操' })).toHaveCount(1)

    await top.getByRole('button', { name: '保存' }).click()
    await expect(page.getByText('联系人不能为空')).toBeVisible()
    // The save stopped at the missing contact, so no workers may have been stored for the newest
    // order yet.
    expect(
      platform.store.epoxyPlanPersons.list({ planId: platform.store.epoxyPlans.list().at(-1)!.id }),
    ).toEqual([])

    await top.getByLabel('船厂联系人').click()
    await expect(top.getByRole('heading', { name: '派工单联系人' })).toBeVisible()
    await top.getByRole('button', { name: '新增' }).click()
    await top.getByText('安文斌').click()
    await top.getByRole('button', { name: '确认' }).click()
    await expect(top.getByText('手机号')).toBeVisible()
    await top.getByRole('button', { name: '保存' }).click()
    await expect(top.getByText('已设置')).toBeVisible()
    await top.getByRole('button', { name: '保存' }).click()

    const order = top.getByRole('button', { name: /消防泵/ })
    await expect(order).toContainText('待接单')
    await order.click()
    // The quantity entered above, 2, with its unit.
    await expect(top.getByText('2 台')).toBeVisible()
    await expect(top.getByText('赵小磊')).toBeVisible()
    await top.getByRole('button', { name: '删除' }).click()
    await expect(page.getByText('是否删除当前派工单？')).toBeVisible()
    await confirm(page)
    // Wait for the list to be back before looking for the order; on a screen still changing,
    // `toBeHidden` would pass too early.
    await expect(top.getByText('打卡工时')).toBeVisible()
    await expect(order).toBeHidden()
  })

  test('puts somebody else in the place of a main operator who has refused', async ({ page, platform }) => {
    const { epoxyPlans, epoxyPlanPersons, users } = platform.store
    const { id: planId, prjId } = epoxyPlans.find({ equipment: '7' })!
    const { id } = epoxyPlanPersons.find({ planId, isMain: true })!
    // Status '2' is a refusal, shown as 已拒单.
    epoxyPlanPersons.change(id, { status: '2' })
    await page.goto(`/#/pages/industrial/addgroup?prId=${prjId}&planId=${planId}`)
    const top = shown(page)
    await top.getByRole('button', { name: '添加执行人员' }).click()
    await top.getByRole('checkbox', { name: '林海峰' }).click()
    await top.getByRole('button', { name: '确认' }).click()
    await top.getByRole('button', { name: '设置主操' }).last().click()
    // Who has refused can't be chosen again.
    await expect(top.getByRole('button', { name: '设置主操' })).toHaveCount(1)
    await swipeLeft(page, '王建国')
    await top.getByRole('button', { name: '删除' }).first().click()
    await expect(top.getByText('王建国')).toBeHidden()
    // Adding and removing happen on the page alone until it is saved: the store still holds the
    // two records from before, the one who refused among them.
    expect(epoxyPlanPersons.list({ planId })).toHaveLength(2)

    await top.getByRole('button', { name: '保存' }).click()
    // The save runs on after the click, so the store is polled until it agrees. The order of the
    // list counts too: the worker who stayed comes first, the new main operator last.
    await expect
      .poll(() =>
        epoxyPlanPersons.list({ planId }).map(({ userId, isMain }) => [users.get(userId).name, isMain]),
      )
      .toEqual([
        ['赵小磊', false],
        ['林海峰', true],
      ])
  })

  test('asks somebody again who has refused', async ({ page, platform }) => {
    const { epoxyPlans, epoxyPlanPersons } = platform.store
    const { id: planId, prjId } = epoxyPlans.find({ equipment: '7' })!
    const main = epoxyPlanPersons.find({ planId, isMain: true })!
    // Written straight to the stored record, which is also why `main` can be read again at the end
    // without another lookup.
    main.status = '2'
    await page.goto(`/#/pages/industrial/addgroup?prId=${prjId}&planId=${planId}`)
    const top = shown(page)
    await expect(top.getByText('已拒单')).toBeVisible()
    await top.getByRole('button', { name: '添加执行人员' }).click()
    // Choosing the same person again adds no second entry but withdraws the refusal.
    await top.getByRole('checkbox', { name: '王建国' }).click()
    await top.getByRole('button', { name: '确认' }).click()
    await expect(top.getByText('已拒单')).toBeHidden()
    // Who led the order still does.
    await expect(top.getByRole('button', { name: '设置主操' })).toHaveCount(1)
    await top.getByRole('button', { name: '设置主操' }).click()
    // The role moves and isn't doubled: the button vanishes from the new main operator's row and
    // appears in that of the former one, so the count stays at 1.
    await expect(top.getByRole('button', { name: '设置主操' })).toHaveCount(1)
    await top.getByRole('button', { name: '保存' }).click()
    // Back to '0', waiting for an answer, and no longer main operator. Both values go in one array
    // so that they have to be right at the same moment.
    await expect.poll(() => [main.status, main.isMain]).toEqual(['0', false])
  })
})

test.describe('the main operator', () => {
  test.use({ account: 'worker' })
  test.beforeEach(({ platform }) => platform.endWork())

  test('accepts an order from the work tab, and clocks in and out', async ({ page, context }) => {
    await page.goto('/#/pages/work/work')
    const top = shown(page)
    await top.getByRole('button', { name: /舵机/ }).click()
    // `exact` matters here: 待接单 contains 接单, just as 出发检查 contains 出发.
    await top.getByRole('button', { name: '接单', exact: true }).click()
    await expect(page.getByText('是否接单？')).toBeVisible()
    await confirm(page)
    await top.getByRole('button', { name: '出发', exact: true }).click()
    await expect(page.getByText('出发检查未完成')).toBeVisible()

    await expect(top.getByText('已进入打卡范围')).toBeVisible()
    // `clock` matches the shape of the label, four characters, a space and eight of digits and
    // colons, as in 点击签出 08:30:00. The same locator thus follows the circle through its states,
    // and the text checks tell which one it is in.
    await clock(page).click()
    await expect(clock(page)).toContainText('点击签出')
    // Leave the site after the sign-in has shown, or the first click might be judged by the new
    // position. Being out of range doesn't bar clocking; it just adds a question.
    await context.setGeolocation(away)
    await clock(page).click()
    await expect(page.getByText('超出打卡范围 是否打卡')).toBeVisible()
    await confirm(page)
    await expect(clock(page)).toContainText('点击签入')

    await top.getByRole('button', { name: '打卡详情' }).click()
    await expect(top.getByText('打卡总计')).toBeVisible()
    await expect(top.getByText('签出')).toHaveCount(1)
    await page.goBack()
    await expect(top.getByRole('heading', { name: '环氧工单详情' })).toBeVisible()
    await page.goBack()
    // Having clocked doesn't alter the order's own status: it still reads as accepted, since
    // setting out was refused for want of the departure check.
    await expect(top.getByRole('button', { name: /舵机/ })).toContainText('已接单')
  })

  test('finishes an order once signed out, and nobody clocks any more', async ({ page, platform }) => {
    const { epoxyPlans, epoxyPlanPersons, epoxyProjects } = platform.store
    const { id: planId, prjId } = epoxyPlans.find({ planStatus: '6' })!
    epoxyProjects.change(prjId, { prjStatus: '4' })
    // In spite of its name, the `planId` of this page takes the id of a worker's entry in the
    // order, not that of the order.
    await page.goto(`/#/pages/industrial/work/epoxyWork?planId=${epoxyPlanPersons.find({ planId })!.id}`)
    const top = shown(page)
    const finish = top.getByRole('button', { name: '报验完成' })
    await finish.click()
    await expect(page.getByText('项目需要在【施工中】才能报验完成')).toBeVisible()
    // Somebody goes on with the project while the page shows.
    epoxyProjects.change(prjId, { prjStatus: '2' })
    // No reload in between: the page has to ask for the project's status at each click, as the one
    // it had before would refuse again.
    await finish.click()
    // Declines the question, so the order stays open and clocking can still be tried.
    await page.getByRole('button', { name: '取消' }).click()
    await expect(top.getByText('已进入打卡范围')).toBeVisible()
    await clock(page).click()
    await expect(clock(page)).toContainText('点击签出')
    await finish.click()
    // Finishing with an open shift is refused; the sign-out that follows clears the way.
    await expect(page.getByText('需要签出才能报验完成')).toBeVisible()
    await clock(page).click()
    await expect(clock(page)).toContainText('点击签入')

    // The reply gets lost on the way: the order itself tells that it has moved on.
    await page.route('**/qel_Epoxy_Plan/update', loseReply)
    await finish.click()
    await confirm(page)
    // Without a reply to go by, the page has to fetch the order again to learn that it is finished
    // and then bar the clock.
    await expect(clock(page)).toContainText('禁止打卡')
    await expect(finish).toBeHidden()
    await clock(page).click()
    await expect(page.getByText('1. 派工单在【报验完成】不能打卡')).toBeVisible()
  })
})

test.describe('a colleague', () => {
  test.use({ account: 'secondWorker' })

  test('refuses an order, and finds it refused in the work tab', async ({ page }) => {
    await page.goto('/#/pages/work/work')
    const top = shown(page)
    const order = top.getByRole('button', { name: /舵机/ })
    await order.click()
    await top.getByRole('button', { name: '拒绝' }).click()
    await expect(page.getByText('是否拒绝？')).toBeVisible()
    await confirm(page)
    // A refused order doesn't vanish from the colleague's list but stays there with its new
    // status.
    await expect(order).toContainText('已拒单')
  })

  test('reads the data of an order, also when the server leaves their rights out', async ({
    page,
    platform,
  }) => {
    const { id, prjId } = platform.store.epoxyPlans.find({ planStatus: '6' })!
    // Lets the request through to the server and blanks one field of the real reply, so the rest
    // of the data stays as it is.
    await page.route('**/qel_Epoxy_Plan/detail?*', async (route) => {
      const reply = await (await route.fetch()).json()
      reply.result.jurType = null
      await route.fulfill({ json: reply })
    })
    await page.goto(`/#/pages/industrial/detail?prId=${prjId}&planId=${id}`)
    await shown(page).getByText('工艺信息').click()
    // Missing rights must count as none: the data can be read, but the field is locked and there
    // is nothing to save with.
    await expect(shown(page).getByLabel('环氧批号')).toBeDisabled()
    await expect(shown(page).getByRole('button', { name: '保存' })).toBeHidden()
  })
})
