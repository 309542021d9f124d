/*
 * Plays one epoxy job from order to settlement, with a manager, a worker and a customer each in a
 * page of their own. The steps build on each other and can't be reordered: the wage agreed in the
 * first two is what the last one multiplies, and the contact chosen with the order is the one who
 * signs. Each step leaves its page open for a later one. The store is read and adjusted directly
 * where the pages can't help, such as for the passing of eight hours.
 */
import type { Page } from '@playwright/test'
import { timeText } from '../server/core/dates'
import type { StoredClockLog } from '../server/subjects/epoxy-orders/tables'
import { button, expect, openPhone, shown, test } from './fixtures'

// The same point that the epoxy order tests use as the clock-in place.
test.use({
  account: 'manager',
  permissions: ['geolocation'],
  geolocation: { latitude: 31.3586, longitude: 121.7412 },
})

/**
 * Limited to the dialog, and `exact` because names are otherwise matched as substrings: 发送确认 and
 * 前往确认 contain 确认 as well.
 */
const confirm = (page: Page) =>
  page.getByRole('dialog').getByRole('button', { name: '确认', exact: true }).tap()

test('an epoxy job goes from a new project to the signature of the customer', async ({
  page: manager,
  platform,
  browser,
}) => {
  platform.endWork()
  // Triples the time limit, as the whole job runs in one test.
  test.slow()
  const { store } = platform
  const project = store.epoxyProjects.find({ prjName: '1.1万方LNG加注船罐体环氧液灌' })!
  store.users.find({ name: '王建国' })!.sign = '/sign.png'

  await test.step('the manager takes a worker into the team and gives out the order', async () => {
    await manager.goto(`/#/pages/industrial/parent?prId=${project.id}&tap=ehitus`)
    await button(manager, '新增派工单').tap()
    // The label carries an asterisk, and 设备数量 begins with the same two characters, so the pattern
    // is anchored at both ends.
    await shown(manager)
      .getByLabel(/^\*设备$/)
      .tap()
    await manager.getByRole('button', { name: 'LNG罐' }).tap()
    // Both values lie just outside or well below the minimum of 1: 0 and -5 must be refused alike,
    // and the two alerts come in the order of the fields.
    await shown(manager).getByLabel('设备数量').fill('-5')
    await shown(manager).getByLabel('预计用量(套)').fill('0')
    // The pickers are confirmed without choosing, so the order takes the times they offer.
    for (const label of ['计划开始时间', '计划结束时间']) {
      await shown(manager).getByLabel(label).tap()
      await manager.getByRole('button', { name: '确认' }).tap()
    }
    await button(manager, '保存').tap()
    await expect(shown(manager).getByRole('alert')).toHaveText(['设备数量不能小于1', '预计用量(套)不能小于1'])
    await shown(manager).getByLabel('设备数量').fill('1')
    await shown(manager).getByLabel('预计用量(套)').fill('6')

    await shown(manager).getByLabel('船厂联系人').tap()
    await button(manager, '新增').tap()
    await shown(manager).getByText('安文斌').tap()
    await button(manager, '确认').tap()
    await expect(shown(manager).getByText('手机号')).toBeVisible()
    await button(manager, '保存').tap()
    await expect(shown(manager).getByText('已设置')).toBeVisible()
    await button(manager, '保存').tap()
    await expect(manager.getByText('还没有执行人员，确定保存吗？')).toBeVisible()
    // Cancelling must leave the form and what was entered in it, since the workers are added to
    // the same order next.
    await manager.getByRole('button', { name: '取消' }).tap()

    await button(manager, '添加执行人员').tap()
    await button(manager, /去团队添加/).tap()
    await shown(manager).getByRole('region', { name: '施工人员' }).getByRole('button', { name: '添加' }).tap()
    await shown(manager).getByText('王建国').tap()
    await button(manager, '确认').tap()
    await button(manager, '计薪设置').tap()
    await expect(button(manager, '发送确认')).toBeVisible()
    await button(manager, /王建国/).tap()
    await button(manager, '时薪').tap()
    await shown(manager).locator('.van-cell', { hasText: '时薪' }).tap()
    // The dialog and the page behind it both have a 保存 button. Keep to the dialog here, and wait
    // for it to close before saving the page.
    const wage = shown(manager).getByRole('dialog')
    await wage.getByRole('textbox').fill('60.5')
    await wage.getByRole('button', { name: '保存' }).tap()
    await expect(wage).toBeHidden()
    await button(manager, '保存').tap()
    // Sends the wage to the worker, who has to agree to it in the next step.
    await button(manager, '发送确认').tap()
    await expect(button(manager, '计薪设置')).toBeVisible()
    await manager.goBack()
    await shown(manager).getByRole('checkbox', { name: '王建国' }).tap()
    await button(manager, '确认').tap()
    await expect(shown(manager).getByText('主', { exact: true })).toBeHidden()
    await button(manager, '保存').tap()
    await expect(button(manager, /LNG罐.*待接单/)).toHaveCount(2)
  })

  const worker = await openPhone(browser, platform, '13800000003')
  // A button that asks before it acts: taps it and answers the question with yes. Use `button`
  // alone where no question follows.
  const step = async (name: string | RegExp) => {
    await button(worker, name).tap()
    await confirm(worker)
  }

  await test.step('the worker agrees to the pay', async () => {
    await worker.goto(`/#/pages/industrial/parent?prId=${project.id}`)
    await shown(worker).getByRole('link', { name: '项目团队' }).tap()
    await button(worker, /王建国/).tap()
    await button(worker, '前往确认').tap()
    await shown(worker)
      .getByRole('checkbox')
      .tap({ position: { x: 16, y: 16 } })
    await button(worker, '同意').tap()
    await confirm(worker)
    await expect(button(worker, '同意')).toBeHidden()
    await expect(button(worker, '前往确认')).toBeHidden()
  })

  await test.step('the worker sets out, which begins the project, and does the work', async () => {
    await worker.goto('/#/pages/work/work')
    await button(worker, /LNG罐/).tap()
    await step('接单')
    // Clocking in is barred until the project is in progress, so this has to come before setting
    // out.
    await shown(worker).getByText('禁止签到打卡').tap()
    await expect(worker.getByText('1. 项目需要在【施工中】才能打卡')).toBeVisible()
    await worker.goBack()

    await shown(worker).getByText('出发检查').tap()
    // `all()` takes the boxes that exist at that moment and doesn't wait, so the count is checked
    // first. With a box left out, the departure check would be incomplete.
    await expect(shown(worker).getByRole('checkbox')).toHaveCount(6)
    for (const box of await shown(worker).getByRole('checkbox').all()) await box.tap()
    await button(worker, '保存').tap()
    await step('出发')
    await step('抵达施工地')
    await step('开始施工')
    // Nobody set this status by hand: the worker's own steps moved the project on. The check reads
    // the store once, without waiting.
    expect(project.prjStatus).toBe('2')
    // A pattern instead of a plain name, because the circle's label also contains the running
    // time.
    await step(/点击签入/)

    await shown(worker).getByText('工艺信息').tap()
    await shown(worker).getByLabel('环氧批号').fill('EP-1')
    await shown(worker).getByLabel('机座温度').fill('19')
    await shown(worker).getByLabel('垫块厚度').fill('30')
    await shown(worker).getByRole('radio', { name: '自然固化' }).tap()
    await shown(worker).getByLabel('浇注日期').tap()
    await worker.getByRole('button', { name: '确认' }).tap()
    await button(worker, '保存').tap()
    await shown(worker).getByText('硬度信息').tap()
    await button(worker, '新增').tap()
    const reading = worker.getByRole('dialog', { name: /^新增/ })
    await reading.getByLabel('硬度名称').fill('前机座')
    await reading.getByLabel('硬 度 值').fill('45')
    await reading.getByRole('button', { name: '完成' }).tap()
    await expect(button(worker, '前机座 45')).toBeVisible()
    await button(worker, '完成').tap()
    await step('施工完成')
    // The worker must sign out before the next step, as 报验完成 is refused to somebody still signed
    // in.
    await step(/点击签出/)
  })

  await test.step('without a report the worker is asked first, and can still make it afterwards', async () => {
    await button(worker, '报验完成').tap()
    await expect(worker.getByText('还没有生成环氧施工报告，是否报验完成？')).toBeVisible()
    await confirm(worker)
    await shown(worker).getByText('环氧施工报告').tap()
    await step('生成报告')
    await button(worker, '发起签收').tap()
    await shown(worker).getByRole('checkbox', { name: '安文斌' }).tap()
    await button(worker, '确认').tap()
    // While the customer has not signed, the report can still be made anew; the button goes away
    // with the signature.
    await expect(button(worker, '重新生成')).toBeVisible()
  })

  await test.step('the customer signs', async () => {
    // `browser.newPage` opens a context of its own, so the customer shares no session with the
    // manager or the worker.
    const customer = await browser.newPage()
    await customer.goto(`${platform.url}/outside/receipts`)
    const question = customer.locator('form', { hasText: '安文斌　环氧施工报告' })
    await question.getByRole('button', { name: '签收' }).tap()
    await expect(question).toHaveCount(0)
    await worker.goBack()
    await expect(shown(worker).getByText('已签收')).toBeVisible()
    await shown(worker).getByText('环氧施工报告', { exact: true }).tap()
    await expect(shown(worker).getByText('已生成')).toBeVisible()
    await expect(button(worker, '重新生成')).toBeHidden()
  })

  await test.step('the wages stand in the settlement', async () => {
    // Relies on `list` returning the logs oldest first: the last two are this job's sign-in and
    // sign-out. The cast is needed because `slice` gives an array of unknown length.
    const [signIn, signOut] = store.epoxyClockLogs.list().slice(-2) as [StoredClockLog, StoredClockLog]
    // Moves the sign-in to eight hours before the sign-out, as the test itself took moments. At
    // 60.5 an hour that makes 8 × 60.5 = 484.00, the amount expected for the project's cost and
    // for the worker.
    signIn.operateTime = timeText(new Date(Date.parse(signOut.operateTime) - 8 * 3_600_000))
    await manager.goto(`/#/pages/industrial/parent?prId=${project.id}&tap=calculate`)
    await expect(shown(manager).getByRole('row', { name: '成本' })).toContainText('484.00')
    await expect(shown(manager).locator('p', { hasText: '王建国' })).toContainText('484.00')
  })
})
