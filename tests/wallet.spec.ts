/*
 * Takes money from the balance through a withdrawal request into the statement, and tries what can
 * get in the way: a name not yet proven, a card still to be added, a lost answer, a balance that
 * has shrunk. A withdrawal takes two steps, the amount and then a question that repeats it.
 * `askForMoney` stops at that question and hands it back, so each test decides how to answer and
 * can set up its network trouble beforehand. Requests are checked on the page, and partly in the
 * body that is sent or in the store.
 */
import type { Page } from '@playwright/test'
import { button, expect, loseReply, shown, test } from './fixtures'

async function typeAmount(page: Page, keys: string) {
  // The keypad opens with a tap on the amount. After that each character of `keys` is the name of
  // a button, so "1001" makes four taps.
  await shown(page).locator('.amount').tap()
  for (const key of keys) await button(page, key).tap()
}

/**
 * Other dialogs can appear on the same path, such as the offer to prove one's name, so the text
 * picks out the right one.
 */
const questionOf = (page: Page) => page.getByRole('dialog').filter({ hasText: '提现申请确认' })

async function askForMoney(page: Page) {
  await button(page, '确认').tap()
  // A locator is not looked up until it is used, so nothing is awaited here; the tap that follows
  // waits for the dialog.
  return questionOf(page)
}

test.describe('money', () => {
  test.use({ account: 'manager', permissions: ['camera'] })

  test('is withdrawn once the name is proven, and stands in the statement once it is paid out', async ({
    page,
    platform: { store, url },
  }) => {
    const userId = '1'
    // This changes the entry in the store itself. The newest entry carries the balance that the
    // page shows, hence 100.00 a few steps later.
    store.balanceEntries.list({ userId }).at(-1)!.balance = 100
    await page.goto('/#/pages/user/user')
    await expect(shown(page).getByText('￥100.00').first()).toBeVisible()
    await shown(page).getByText('申请提现').tap()
    await typeAmount(page, '1001')
    // With the fourth key the amount would be 1001, more than the 100 available, so it ends at
    // 100.00.
    await expect(shown(page).locator('.amount')).toHaveText('100.00')
    // The keypad has a confirm button of its own that leads straight to the question;
    // `askForMoney` uses the one of the page.
    await shown(page).locator('.keypad .confirm').tap()
    const question = questionOf(page)
    await expect(question).toContainText('银行卡号: ****5678')
    await expect(question).toContainText('提现申请金额: ￥100.00元')
    await question.getByRole('button', { name: '确认' }).tap()

    const offer = page.getByRole('dialog').filter({ hasText: '改功能需要实名认证后才可以使用' })
    await offer.getByRole('button', { name: '立即认证' }).tap()
    await shown(page).frameLocator('iframe').getByRole('button', { name: '识别成功' }).tap()
    // The check ends at home and not at the withdrawal, so the request has to be made again from
    // the start.
    await expect(page).toHaveURL(/home\/home$/)
    await shown(page).getByRole('tab', { name: '我的' }).tap()
    await expect(shown(page).getByText('已认证')).toBeVisible()

    await shown(page).getByText('申请提现').tap()
    await shown(page).getByText('全部提现').tap()
    const sending = page.waitForRequest(/user_Balance_Approval\/add$/)
    // The double click stands for an impatient finger. The pending sum below has to read 100.00,
    // as for a single request.
    await (await askForMoney(page)).getByRole('button', { name: '确认' }).dblclick()
    expect((await sending).postDataJSON()).toMatchObject({ ChangeMoney: 100, ApplySource: 0, TypeName: 0 })
    await expect(page.getByRole('heading', { name: '提现申请回执' })).toBeVisible()
    await expect(shown(page).getByText('￥ 100.00')).toBeVisible()
    await expect(shown(page).getByText('****5678')).toBeVisible()
    // Given as a list, the text also demands that exactly one step is marked as reached.
    await expect(shown(page).locator('.reached')).toContainText(['发起提现'])
    await button(page, '返回').tap()
    await expect(shown(page).getByRole('button', { name: '申请审批中' })).toContainText('100.00')

    const { id } = store.withdrawals.find({ userId })!
    // The two states are posted one after the other, as someone outside the app would report them,
    // and the statement is opened after the second.
    for (const approverStatus of ['1', '4'])
      await page.request.post(`${url}/outside/withdrawals`, { form: { id, approverStatus } })
    await shown(page).getByText('账户流水').tap()
    const entry = shown(page).getByRole('button', { name: '提现' })
    // Playwright compares a class given as a string with the whole attribute, so a further class
    // on the amount would fail the test.
    await expect(entry.getByText('100.00', { exact: true })).toHaveClass('c-theme')
    await entry.tap()
    await expect(shown(page).getByText('6217***********5678')).toBeVisible()
  })
})

test.describe('with cards', () => {
  test.use({ account: 'worker' })

  test('a card is added on the way, and chosen to receive the money', async ({ page }) => {
    await page.goto('/#/pages/submy/withdrawal')
    await shown(page).getByText('中国工商银行 (****1234)').tap()
    await button(page, '新增').tap()
    await shown(page).getByLabel('银行名称').tap()
    await page.getByRole('button', { name: '招商银行', exact: true }).tap()
    // With just the bank chosen, the form refuses and names what is missing; the entries made so
    // far stay.
    await button(page, '确认').tap()
    await expect(page.getByText('请填写银行卡号')).toBeVisible()
    for (const [label, text] of [
      ['开 户 行', '舟山分行'],
      ['账户姓名', '王建国'],
      ['银行卡号', '6214830580129876'],
    ] as const) {
      await shown(page).getByLabel(label).tap()
      // The popups share one name, so each has to be gone before the next opens. Otherwise the
      // text could end up in the previous one.
      const popup = page.getByRole('dialog', { name: '提示' })
      await popup.getByRole('textbox').fill(text)
      await popup.getByRole('button', { name: '完成' }).tap()
      await expect(popup).toBeHidden()
    }
    await button(page, '确认').tap()

    const card = shown(page).getByRole('link').filter({ hasText: '招商银行' })
    // The entry has two targets: this part opens the card for editing, while the branch name
    // tapped later chooses it and returns to the withdrawal.
    await card.getByText('银行账户').tap()
    await expect(page.getByRole('heading', { name: '修改银行卡' })).toBeVisible()
    await button(page, '返回').tap()
    await card.getByText('舟山分行').tap()
    await expect(shown(page).getByText('招商银行 (****9876)')).toBeVisible()
  })

  test('a request whose answer got lost is not sent again, even if nobody can tell at once that it arrived', async ({
    page,
  }) => {
    await page.goto('/#/pages/submy/withdrawal')
    await shown(page).getByText('全部提现').tap()
    await page.route(/user_Balance_Approval\/add$/, loseReply)
    await page.route(/accountInfo/, (route) => route.abort(), { times: 1 })
    // The request arrives without its answer, and the check that follows is cut off too, so the
    // page can't know the outcome yet. Waiting for that failure makes sure that the second attempt
    // starts from this uncertainty.
    const checked = page.waitForEvent('requestfailed', (request) => request.url().includes('accountInfo'))
    await (await askForMoney(page)).getByRole('button', { name: '确认' }).tap()
    await checked
    await (await askForMoney(page)).getByRole('button', { name: '确认' }).tap()
    await expect(page.getByRole('heading', { name: '提现记录' })).toBeVisible()
    // One of the two was in the records before, and this test adds just one, although the question
    // was confirmed twice.
    await expect(shown(page).getByRole('link').filter({ hasText: '待审核' })).toHaveCount(2)
  })

  test('a request that was refused is not taken for one that has arrived', async ({ page, platform }) => {
    await page.goto('/#/pages/submy/withdrawal')
    await shown(page).getByText('全部提现').tap()
    const withdrawal = platform.store.withdrawals.find({ userId: '3', approverStatus: 3 })!
    // Another phone was quicker.
    platform.store.withdrawals.add({ ...withdrawal, changeMoney: 100 })
    // The full amount was filled in before the other request took 100 of it, so it is now more
    // than can be withdrawn. Here the platform answers with a refusal, which must not lead on to
    // the records as a lost answer does.
    await (await askForMoney(page)).getByRole('button', { name: '确认' }).tap()
    await expect(page.getByText('可提现余额不足')).toBeVisible()
    await expect(shown(page).getByText('当前账户余额17,360.95元')).toBeVisible()
  })

  test('a filter takes the place of the keyword, and a refused withdrawal says why', async ({ page }) => {
    await page.goto('/#/pages/submy/flowing')
    const search = shown(page).getByPlaceholder('请输入你的关键词')
    await search.fill('差旅')
    await search.press('Enter')
    await expect(shown(page).getByText('工时报酬')).toHaveCount(0)
    await shown(page).getByText('更多查询').tap()
    const start = shown(page).getByLabel('起始时间')
    // The start that the page proposes is kept for comparison, as it depends on the day the test
    // runs.
    const monthAgo = (await start.textContent())!
    await start.tap()
    const picker = page.locator('.van-picker')
    // The first column holds the years. The year is cut from the first four characters and lowered
    // by one, so the date is sure to change.
    await picker
      .locator('.van-picker-column')
      .first()
      .getByText(String(Number(monthAgo.slice(0, 4)) - 1))
      .tap()
    await picker.getByRole('button', { name: '确认' }).tap()
    await expect(start).not.toHaveText(monthAgo)
    await button(page, '近一个月').tap()
    // The shortcut for one month has to overwrite the date picked by hand and lead back to the
    // proposed start.
    await expect(start).toHaveText(monthAgo)
    await button(page, '近六个月').tap()
    await shown(page).getByLabel('收支类别').tap()
    await page.getByRole('button', { name: '支出', exact: true }).tap()
    await button(page, '确定').tap()
    // With expenses alone selected, the income adds up to zero. The emptied search field shows
    // that the filter replaced the keyword instead of being combined with it.
    await expect(shown(page).getByText('收:+0.00')).toBeVisible()
    await expect(search).toHaveValue('')

    await page.goto('/#/pages/submy/approval')
    await shown(page).getByText('审批状态').tap()
    await button(page, '拒绝').tap()
    await button(page, '确认').tap()
    await shown(page).getByRole('link').filter({ hasText: '拒绝' }).tap()
    // The text of the last step is compared in full: the state and, directly behind it, the
    // reason.
    await expect(shown(page).getByRole('listitem').last()).toHaveText('已拒绝银行卡户名与申请人不一致')
  })
})
