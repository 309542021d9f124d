/*
 * Drives a project's team pages in a browser against a test platform, and checks outcomes both on
 * the screen and in `platform.store`. The store also serves as a second hand: entries are added or
 * altered there while a page is open, and the page has to cope. Failures are staged by routes
 * limited to one call, so that the same tap can be repeated and has to work the next time. The
 * account comes from the `test.use` of each group, and the project from the `prId` in the address.
 */
import type { Page } from '@playwright/test'
import { button, expect, loseReply, openPhone, shown, test } from './fixtures'

const card = (page: Page, name: string) =>
  shown(page)
    .locator('section')
    .filter({ has: page.getByRole('heading', { name }) })

/**
 * The label finds the cell by its text and then the popup by its accessible name, so it has to fit
 * both. The wait at the end keeps the next step from tapping a page that is still covered. It also
 * holds for a refused number, as the popup closes before the complaint is checked.
 */
async function typeNumber(page: Page, label: string, value: string) {
  await shown(page).locator('.van-cell', { hasText: label }).tap()
  const popup = page.getByRole('dialog', { name: label })
  await popup.getByRole('textbox').fill(value)
  await popup.getByRole('button', { name: '完成' }).tap()
  await expect(popup).toBeHidden()
}

test.describe('who has set a project up', () => {
  test.use({ account: 'manager' })

  test('hands it over, and no longer manages it', async ({ page, platform, browser }) => {
    const { id: userId } = platform.store.users.find({ name: '林海峰' })!
    // Share status 1 is what the colleague's phone shows as pay still to be confirmed further
    // down, so the handover must leave it as it is.
    const pay = { calcType: 1, shareRadio: 5, shareStatus: 1 } as const
    platform.store.teamMembers.add({ prjInfoId: '9', userId, identity: '1', ...pay })
    await page.goto('/#/pages/subItem/parent?prId=9')
    await button(page, '更多').last().tap()
    await expect(button(page, '修改')).toBeEnabled()
    await button(page, '转让项目').tap()
    const chosen = shown(page).getByRole('heading', { name: '林海峰' })
    await chosen.tap()
    await expect(page.getByText('是否将【林海峰】设为项目经理？')).toBeVisible()
    // That both manage it doesn't mean that it was handed over.
    await page.route('**/ProjectAssignmemt', (route) => route.abort(), { times: 1 })
    await page.getByRole('button', { name: '确认' }).tap()
    await expect(page.getByText('系统异常')).toBeVisible()
    await chosen.tap()
    // The first attempt was aborted on its way and had to end in the error. This one takes effect
    // and loses just its answer, so the page has to find out by itself that the project has
    // changed hands.
    await page.route('**/ProjectAssignmemt', loseReply, { times: 1 })
    await page.getByRole('button', { name: '确认' }).tap()

    await button(page, '更多').last().tap()
    await expect(button(page, '修改')).toBeDisabled()
    // An array given to `toMatchObject` has to agree in length too, so this also proves that the
    // former manager's entry is gone.
    expect(platform.store.teamMembers.list({ prjInfoId: '9', identity: '1' })).toMatchObject([{ userId }])

    // The new manager needs a session of their own, because the first page stays signed in as the
    // one who gave the project away.
    const phone = await openPhone(browser, platform, '13800000002')
    await phone.goto('/#/pages/subItem/config/config?prId=9')
    const manager = shown(phone)
      .getByRole('region', { name: '项目管理' })
      .getByRole('button', { name: '林海峰' })
    await expect(manager).toContainText('计薪待确认')
    await manager.click()
    await button(phone, '前往确认').click()
    const consent = shown(phone).getByRole('checkbox')
    // Playwright clicks the middle of an element by default; the offset moves the click to 16
    // pixels from the top left corner.
    await consent.click({ position: { x: 16, y: 16 } })
    // Who has ticked other terms hasn't agreed to these.
    const { teamId } = platform.store.teamMembers.find({ prjInfoId: '9', identity: '1' })!
    platform.store.teamMembers.change(teamId, { shareRadio: 7 })
    await button(phone, '同意').click()
    await phone.getByRole('button', { name: '确认' }).click()
    await expect(phone.getByText('计薪方式已变更，请阅读后再确认')).toBeVisible()
    await expect(shown(phone).getByText('7%')).toBeVisible()
    // The refusal takes the tick away, so agreeing to 7% needs a new one. A tick that stayed would
    // let consent given to 5% count for the changed share.
    await expect(consent).not.toBeChecked()
    await consent.click({ position: { x: 16, y: 16 } })
    await button(phone, '同意').click()
    await phone.getByRole('button', { name: '确认' }).click()
    await expect(shown(phone).getByText('共享比例 7%')).toBeVisible()
    await expect(button(phone, '前往确认')).toBeHidden()
    await phone.goBack()
    await expect(manager).toContainText('利润共享')
  })

  test('adds people once, and hears when it fails', async ({ page, platform }) => {
    const { store } = platform
    await page.goto('/#/pages/subItem/share?prId=12')
    await expect(card(page, '林海峰')).toBeVisible()
    await page.route('**/PrjManagerAddList', (route) => route.abort(), { times: 1 })
    await button(page, '新增').tap()
    // Who is in the team already can't be chosen a second time, which keeps one person from
    // getting two entries.
    await expect(shown(page).getByRole('checkbox', { name: '林海峰' })).toBeDisabled()
    await shown(page).getByRole('checkbox', { name: '王建国' }).tap()
    await shown(page).getByPlaceholder('请输入你的关键词').fill('王')
    await page.keyboard.press('Enter')
    // The tick was set before the search. It has to outlast both the shorter list and the failed
    // request, or the second tap would add nobody.
    await expect(shown(page).getByRole('checkbox')).toHaveCount(1)
    await button(page, '确认').tap()
    await expect(page.getByText('系统异常')).toBeVisible()
    await expect(shown(page).getByRole('checkbox', { name: '王建国' })).toBeChecked()
    await button(page, '确认').tap()
    await expect(page.getByText('操作成功')).toBeVisible()
    await expect(card(page, '王建国')).toBeVisible()
    // Two taps were made and the first request was aborted before it arrived, so exactly one entry
    // may exist.
    expect(store.teamMembers.list({ prjInfoId: '12', userId: '3' })).toHaveLength(1)
  })
})

test.describe('who manages a project', () => {
  test.use({ account: 'constructionManager' })

  test('shares its profit, and sets what a worker is paid', async ({ page, platform }) => {
    await page.goto('/#/pages/subItem/share?prId=10')
    await expect(shown(page).locator('.van-cell', { hasText: '施工团队共享比例' })).toContainText('%')
    // Both values lie just outside the range: 100.5 is over 100, and 0 itself is refused although
    // the message speaks of less than 0. The limit of 100 is accepted below.
    for (const refused of ['100.5', '0']) {
      await typeNumber(page, '施工团队共享比例', refused)
      await expect(page.getByText('施工管理共享比例不能大于100或者小于0')).toBeVisible()
    }
    await page.route('**/UpdateConstructionGroupRate', (route) => route.fulfill({ status: 500 }), {
      times: 1,
    })
    await typeNumber(page, '施工团队共享比例', '100')
    await expect(page.getByText('系统异常')).toBeVisible()
    // The error has to disappear before the next try, so that it can't be mistaken for that try's
    // result.
    await expect(page.getByText('系统异常')).toBeHidden()
    // The number that was typed stands there for another try.
    await shown(page).locator('.van-cell', { hasText: '施工团队共享比例' }).tap()
    // The popup writes the number with two decimals and the page without them: 100.00 here becomes
    // "100 %" there.
    await expect(page.getByRole('textbox')).toHaveValue('100.00')
    await page.getByRole('button', { name: '完成' }).tap()
    await expect(shown(page).getByText('100 %')).toBeVisible()

    await card(page, '赵小磊').getByRole('button', { name: '设置' }).tap()
    await expect(shown(page).getByRole('switch', { name: '作为施工人员参与施工作业' })).toBeChecked()
    await button(page, '一口价').tap()
    // The later choice replaces the lump sum, which is why the complaint below asks for the hourly
    // price and the request carries type 4.
    await button(page, '时薪').tap()
    await button(page, '完成').tap()
    await expect(page.getByText('请填写时薪单价')).toBeVisible()
    await typeNumber(page, '时薪', '50')
    // The wait has to start before the tap, as a request that leaves at once would otherwise be
    // missed.
    const sending = page.waitForRequest(/UpdateWorkOderOrProportion$/)
    await button(page, '完成').tap()
    expect((await sending).postDataJSON()).toMatchObject({
      CalcMoneyType: 4,
      HourPrice: 50,
      IdentityId: '3',
      Identity: '施工人员',
    })
    await expect(card(page, '赵小磊').getByText('时薪')).toBeVisible()
    // The new pay is stored with share status 1, so the worker still has to agree to it.
    expect(platform.store.teamMembers.find({ prjInfoId: '10', userId: '4', identity: '3' })).toMatchObject({
      calcType: 4,
      hourPrice: 50,
      shareStatus: 1,
    })
  })
})
