/*
 * Tests areas with smart devices, the rent of equipment, camera pages and the notice of a factory,
 * as a manager. The tests open a page by its hash address, work it as a user would and read the
 * result mostly from the page. Where the network matters they step in by a route: one reply is
 * lost, another is held back until a newer one has been shown.
 */
import type { Page } from '@playwright/test'
import { button, expect, loseReply, shown, test } from './fixtures'

test.use({ account: 'manager' })

/**
 * The name has to be exact, since Playwright otherwise matches parts of names and would also find
 * "确认租用".
 */
const confirm = (page: Page) => page.getByRole('button', { name: '确认', exact: true }).click()

test('an area is added with its devices, and an air switch is operated there', async ({ page }) => {
  await page.goto('/#/pages/subItem/parent?prId=9')
  await button(page, '更多').tap()
  await button(page, '智能设备').tap()
  await expect(shown(page).getByText('电机干燥间')).toBeVisible()

  await button(page, '新增').tap()
  await shown(page).getByLabel('区域名称').fill('泵房')
  await shown(page).getByRole('switch', { name: '温度预警' }).tap()
  // Equal bounds do not count as a range: 5 and 5 are refused, 5 and 35 are accepted.
  await shown(page).getByPlaceholder('请输入最小值').fill('5')
  await shown(page).getByPlaceholder('请输入最大值').fill('5')
  await button(page, '确定').tap()
  await expect(page.getByText('温度预警数据未填写完整')).toBeVisible()
  await shown(page).getByPlaceholder('请输入最大值').fill('35')
  await button(page, '确定').tap()
  await expect(page.getByText('添加成功')).toBeVisible()

  // A locator searches again at each use, so this one still serves after the device pages were
  // opened and left. The counts in its text then go from X0 to X1.
  const area = shown(page).getByRole('link').filter({ hasText: '泵房' })
  await expect(area).toContainText('温湿度计X0')
  await area.getByRole('button', { name: '设备管理' }).tap()
  await expect(shown(page).getByText('暂无数据')).toBeVisible()
  await button(page, '新增').tap()
  await shown(page).getByText('TH-0130').tap()
  await expect(page.getByText('确定绑定此设备吗？')).toBeVisible()
  await confirm(page)
  await expect(page.getByText('绑定成功')).toBeVisible()
  // This device needs a type before it can be bound, unlike the one above, which asked for a plain
  // confirmation. The first "确定" is tapped without a type to see that it is refused.
  await shown(page).getByText('AS-0214').tap()
  await button(page, '确定').tap()
  await expect(page.getByText('请选择类型')).toBeVisible()
  await shown(page).getByRole('radio', { name: '制冷' }).tap()
  await button(page, '确定').tap()
  // The project number is left open by `\d+`, so the test does not depend on how the server
  // numbers projects.
  const taken = shown(page)
    .getByRole('article')
    .filter({ hasText: /陈志远的XM\d+项目中使用/ })
  await expect(taken.filter({ hasText: 'AS-0214' })).toBeVisible()

  await button(page, '返回').tap()
  await expect(shown(page).getByText('已绑定')).toHaveCount(2)
  await button(page, '返回').click()
  await expect(area).toContainText('温湿度计X1')
  await expect(area).toContainText('空气开关X1')

  await area.getByText('温度').tap()
  await shown(page).getByRole('tab', { name: '空开' }).tap()
  const airSwitch = shown(page).getByRole('article', { name: '工业风扇空开' })
  await expect(airSwitch).toContainText('分闸自动模式')
  await airSwitch.getByRole('button', { name: '操作' }).tap()
  await airSwitch.getByRole('button', { name: '手动合闸' }).tap()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(airSwitch).toContainText('合闸手动模式')
  // A switch that is closed by hand no longer offers to be closed, so the same command cannot be
  // given twice.
  await expect(airSwitch.getByRole('button', { name: '手动合闸' })).toBeHidden()
  await airSwitch.getByRole('button', { name: '日志' }).tap()
  await expect(shown(page).getByText('陈志远 手动合闸')).toBeVisible()
})

test('equipment is rented by its code only, and given back', async ({ page }) => {
  const detail = '/#/pages/suborder/reservation/device/deviceDetails?id=1'
  await page.goto(`${detail}&codeShow=true&prjId=9`)
  // The wait begins before the tap, or the request could pass unnoticed. Both ids are expected as
  // strings, just as they stand in the address.
  const sent = page.waitForRequest('**/addEquipmentRent')
  await button(page, '确认租用').tap()
  expect((await sent).postDataJSON()).toEqual({ EquipmentId: '1', Prjid: '9' })
  await expect(shown(page).getByText('使用中')).toHaveCount(2)

  await button(page, '停止租用').tap()
  // Giving up the question must leave the rent running, which the next tap on "停止租用" relies on.
  await page.getByRole('button', { name: '取消', exact: true }).tap()
  await expect(page.getByText('确认结束设备租用')).toBeHidden()
  await button(page, '停止租用').tap()
  await confirm(page)
  await expect(shown(page).getByText('空闲')).toBeVisible()

  await page.goto('/#/pages/suborder/reservation/device/list')
  await shown(page).getByText('租用类型').tap()
  await shown(page).getByText('历史租用').tap()
  // Opened from the list, the address is not the one with `codeShow=true` from above. The
  // equipment is free, yet no rent is offered.
  await shown(page).getByRole('link', { name: '螺杆空压机' }).first().tap()
  await expect(shown(page).getByText('空闲')).toBeVisible()
  await expect(button(page, '确认租用')).toBeHidden()
})

test('equipment whose rent got no reply can be given back', async ({ page }) => {
  await page.route('**/addEquipmentRent', loseReply)
  await page.goto('/#/pages/suborder/reservation/device/deviceDetails?id=1&codeShow=true&prjId=9')
  await button(page, '确认租用').tap()
  // The page has to find out by itself that the rent exists. It then offers to end it and reports
  // success, although the call never got its reply.
  await expect(button(page, '停止租用')).toBeVisible()
  await expect(page.locator('.van-toast')).toHaveText('操作成功')
})

test('a camera shows only pages of the web', async ({ page }) => {
  // The three are a script scheme, a word that is no address, and text that cannot be decoded
  // because it ends in a lone percent sign. `encodeURIComponent` carries them unchanged through
  // the query.
  for (const address of ['javascript:alert(1)', 'undefined', 'https%3A%2F%2Fcamera.example%2F%']) {
    await page.goto(`/#/pages/subhead/temHumidity/webView?webUrl=${encodeURIComponent(address)}`)
    await expect(page.getByText('请检查设备链接是否有误！')).toBeVisible()
    await expect(page.locator('iframe')).toHaveCount(0)
    // Two of these addresses differ in their hash alone, which would not load the document anew.
    // The blank page between them keeps the message of one round from passing for that of the
    // next.
    await page.goto('about:blank')
  }
})

test('the notice is that of the chosen factory, and stays closed', async ({ page }) => {
  const asked: string[] = []
  // The executor of a promise runs at once, so this is set before it is used; the `!` tells that
  // to the compiler.
  let answerFirst!: () => void
  const firstMayAnswer = new Promise<void>((resolve) => (answerFirst = resolve))
  await page.route('**/SystemPageRemindQuery', async (route) => {
    const { CommonId } = route.request().postDataJSON() as { CommonId: string }
    asked.push(CommonId)
    // Factory 1 is held back while factory 2 is answered at once, so the replies arrive in the
    // reverse order of the taps.
    if (CommonId === '1') await firstMayAnswer
    const data = { content: `${CommonId}号工厂须知` }
    await route.fulfill({ json: { code: 200, message: '', data, result: null } })
  })
  await page.goto('/#/dev/lists')
  const notice = shown(page).getByRole('note')
  await expect(notice).toHaveText('说明:')
  await button(page, '1号工厂').tap()
  await button(page, '2号工厂').tap()
  await expect(notice).toContainText('2号工厂须知')
  const late = page.waitForResponse('**/SystemPageRemindQuery')
  answerFirst()
  await late
  // The late reply for factory 1 has arrived by now and must not replace the text of factory 2.
  await expect(notice).toContainText('2号工厂须知')
  expect(asked).toEqual(['1', '2'])

  await notice.getByRole('button', { name: '关闭' }).tap()
  await button(page, '1号工厂').tap()
  await expect(notice).toBeHidden()
})
