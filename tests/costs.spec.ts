/*
 * Drives the cost and settlement pages in a browser, as a manager and as a worker, and compares
 * what they show with the platform's store. `figures` reads a settlement row by cell position
 * (label, predicted, actual) and `card` finds a section by its heading. Both give lazy locators
 * that are resolved again at each use, so they stay valid across navigation. Some tests change the
 * store or break a request while the page is in use, and one opens a second phone under another
 * account to follow the same project.
 */
import type { Page } from '@playwright/test'
import { button, expect, openPhone, shown, swipeLeft, test } from './fixtures'

/**
 * The name is matched as a substring of the heading, and the heading is looked for inside each
 * section. A heading that merely contains the name matches too, so pass enough of it to single out
 * one card.
 */
const card = (page: Page, name: string) =>
  shown(page)
    .locator('section')
    .filter({ has: page.getByRole('heading', { name }) })

/** The figures of a row of the settlement tab: predicted and actual. */
const figures = (page: Page, label: string) =>
  shown(page).getByRole('row').filter({ hasText: label }).getByRole('cell')

test.describe('a manager', () => {
  test.use({ account: 'manager' })

  test('plans what labour and material will cost', async ({ page, platform }) => {
    await page.goto('/#/pages/subItem/parent?prId=12')
    await shown(page).getByRole('tab', { name: '项目结算' }).tap()
    // Cell 0 is the label itself, 1 the predicted figure and 2 the actual one. A row without costs
    // shows dashes, not zero.
    await expect(figures(page, '成本')).toHaveText(['成本', '--', '--'])
    await figures(page, '成本').nth(1).getByRole('button').tap()
    await expect(page.getByRole('heading', { name: '预计成本记录' })).toBeVisible()

    await card(page, '预计人工费用').getByRole('button', { name: '添加' }).tap()
    await button(page, '确认').tap()
    // An array makes this check strict: exactly these two alerts, in this order.
    await expect(shown(page).getByRole('alert')).toHaveText(['类目不能为空', '金额不能为空'])
    await shown(page).getByLabel('类目').fill('焊工')
    await shown(page).getByLabel('金额').fill('1234.5')
    await button(page, '确认').tap()
    // The card's text runs together without separators, so the pattern expects the amount twice:
    // first for the card as a whole, then right after the category in its row.
    await expect(card(page, '预计人工费用')).toHaveText(/1,234\.50.*焊工1,234\.50/)

    await card(page, '预计材料费用').getByRole('button', { name: '添加' }).tap()
    await shown(page).getByRole('radio', { name: '选择材料' }).tap()
    await shown(page).getByLabel('材料名称').tap()
    await shown(page).getByPlaceholder('请输入你的关键词').fill('黄砂')
    await page.keyboard.press('Enter')
    await button(page, /120元\/吨/).tap()
    await expect(shown(page).getByLabel('材料单价')).toHaveValue('120')
    await shown(page).getByLabel('预计用量').fill('2.35')
    // The sum is worked out while the form is still open: 120 a ton × 2.35 tons = 282.00.
    await expect(shown(page).getByText('合计 282.00')).toBeVisible()
    await shown(page).getByLabel('计量单位').tap()
    await page.getByRole('button', { name: '吨', exact: true }).click()
    await button(page, '确认').click()
    await expect(card(page, '预计材料费用')).toContainText('黄砂282.00')
    // `toMatchObject` ignores other fields of the record, but the array's length must agree, so a
    // second material cost for this project would fail here.
    expect(platform.store.materialCosts.list({ prjInfoId: '12' })).toMatchObject([
      { costType: 2, materialType: 2, materialPriceSum: 282 },
    ])

    await page.goBack()
    // Labour 1,234.50 + material 282.00 = 1,516.50. The actual cell keeps its dashes, as predicted
    // costs must not leak into it.
    await expect(figures(page, '成本')).toHaveText(['成本', '1,516.50', '--'])
  })

  test('keeps other costs by their name, and can’t once the project is settled', async ({
    page,
    platform,
  }) => {
    await page.goto('/#/pages/subItem/urCost?prId=9&code=4')
    await expect(card(page, '实际人工费用').getByRole('button', { name: '添加' })).toHaveCount(0)
    await card(page, '实际其他费用').getByText('检测费').tap()
    await card(page, '实际检测费').getByRole('button', { name: '添加' }).tap()
    await expect(shown(page).getByLabel('成本类型')).toHaveValue('检测费')
    await shown(page).getByLabel('金额').fill('150')
    await shown(page).getByLabel('费用日期').tap()
    const picker = page.locator('.van-picker')
    // The picker has a 确认 button of its own, as the form does. The tap is limited to the picker,
    // and the wait for it to close keeps the next 确认 meant for the form.
    await picker.getByRole('button', { name: '确认' }).tap()
    await expect(picker).toBeHidden()
    await button(page, '确认').tap()
    await expect(card(page, '实际检测费')).toContainText('2,950.00')

    await shown(page).getByText('150.00').tap()
    await expect(shown(page).getByLabel('金额')).toHaveValue('150')
    // Settles the project behind the back of the open page, which still offers 删除. The deletion
    // must then be refused after the question is confirmed, and the total of 2,950.00 must still
    // include the 150.
    platform.store.projects.change('9', { prjStatus: '5' })
    await button(page, '删除').tap()
    await expect(page.getByText('是否删除【 检测费 】？')).toBeVisible()
    await page.getByRole('dialog').getByRole('button', { name: '确认' }).tap()
    await expect(page.getByText('项目已结算，费用不能再修改')).toBeVisible()
    await page.goBack()
    await expect(button(page, '添加')).toHaveCount(0)
    await expect(card(page, '实际检测费')).toContainText('2,950.00')
  })

  test('can’t overwrite a cost that has not loaded', async ({ page, platform }) => {
    // `times: 1` breaks just the first request for the record, so the reload further down gets
    // through. Until then the form has no data, and 删除 has to stay disabled.
    await page.route('**/qel_Cost_ArtificialCost/detail*', (route) => route.abort(), { times: 1 })
    await page.goto('/#/pages/subItem/addEditCost?prId=9&code=3&Id=1')
    await expect(button(page, '删除')).toBeDisabled()
    await button(page, '重新加载').tap()
    await expect(shown(page).getByLabel('类目')).toHaveValue('钳工')
    // The stored record must be as it was: neither the failed load nor the reload may write an
    // empty form over it.
    expect(platform.store.labourCosts.get('1')).toMatchObject({ costName: '钳工', money: 18_000 })
  })

  test('sees the figures though the shares fail to load, and asks for those again', async ({ page }) => {
    await page.route('**/GetCalcAllPrjShare', (route) => route.abort(), { times: 1 })
    await page.goto('/#/pages/subItem/parent?prId=9&tap=calculate')
    // The costs must show although the request for the shares was aborted. The actual figure needs
    // to contain just a digit, while the other two cells are compared exactly.
    await expect(figures(page, '成本')).toHaveText(['成本', '63,380.50', /\d/])
    await button(page, '重新加载').tap()
    await expect(card(page, '利润共享记录')).toContainText('陈志远10%')
  })

  test('reads how a payment came in', async ({ page }) => {
    await page.goto('/#/pages/subItem/dataTicket?prId=7&code=2')
    await button(page, /商务兑换/).tap()
    await expect(shown(page).getByText('收到票据日期')).toBeVisible()
    await expect(shown(page).getByText('进度款')).toBeVisible()
  })
})

test.describe('a worker', () => {
  test.use({ account: 'worker' })

  test('earns, is paid as agreed and leaves the team, and the settlement still adds up', async ({
    page,
    platform,
    browser,
  }) => {
    await platform.callAs('13800000003', 'POST api/PersonConfig/AffirmPersonConfig', { prjInfoId: '9' })
    // An empty `endTime` marks a clock pair that is still open, so this is the shift the worker is
    // about to sign out of.
    const { workOrderId: workId } = platform.store.clockPairs.find({ userId: '3', endTime: '' })!
    await page.goto(`/#/pages/suborder/work/clockIn?workId=${workId}`)
    await button(page, /^点击签出/).tap()
    await expect(button(page, /^点击签入/)).toBeVisible()

    const phone = await openPhone(browser, platform, '13800000001')
    const worker = card(phone, '利润共享记录').locator('p', { hasText: '王建国' })
    await phone.goto('/#/pages/subItem/parent?prId=9&tap=calculate')
    // Wait for the share before reading anything: `innerText` waits for the element to exist, not
    // for its final content.
    await expect(worker).toContainText(/69%/)
    // Both texts are taken before the worker leaves the team, as the yardstick for the checks
    // after it.
    const [cost, pay] = [await figures(phone, '成本').last().innerText(), await worker.innerText()]

    await phone.goto('/#/pages/subItem/config/config?prId=9')
    await swipeLeft(phone, '王建国')
    const workers = shown(phone).getByRole('region', { name: '施工人员' })
    await workers.getByRole('button', { name: '删除' }).first().click()
    await phone.getByRole('dialog').getByRole('button', { name: '确认', exact: true }).click()
    await expect(workers.getByText('王建国')).toBeHidden()

    await phone.goto('/#/pages/subItem/parent?prId=9&tap=calculate')
    // `pay` came from `innerText`, so the comparison has to use it too; the default,
    // `textContent`, can differ in its white space. Apart from the mark behind the name, the line
    // must be the same as before.
    await expect(worker).toHaveText(pay.replace('王建国', '王建国（已离队）'), { useInnerText: true })
    await expect(figures(phone, '成本').last()).toHaveText(cost)
    await figures(phone, '成本').last().getByRole('button').click()
    // Hours × hourly pay: 37.76 × 60 = 2,265.60. The worker's hours go on counting as labour cost
    // after the removal.
    await expect(card(phone, '实际人工费用')).toContainText('王建国（已离队）37.76工时 × 60元2,265.60')
  })

  test('sees the figures, but not what stands behind them', async ({ page, platform }) => {
    await page.goto('/#/pages/subItem/parent?prId=9&tap=calculate')
    await expect(figures(page, '成本').nth(1)).toContainText(/\d/)
    await expect(figures(page, '成本').getByRole('button')).toHaveCount(0)

    // A page without buttons proves nothing about the server, so the same worker asks the API
    // directly with a token of their own and must be turned down there as well.
    const { accessToken } = await platform.signIn('13800000003')
    const query = { prjInfoId: '9', costType: 2 }
    const costs = await platform.call('POST PROC api/qel_Cost_ElseCost/page', query, accessToken)
    expect(costs.code).toBe(400)
  })
})
