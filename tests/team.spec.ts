/*
 * Follows the pay of a project's team from the configuration page through the settings to the
 * worker's consent. Amounts are first saved in dialogs and stay a draft; the team entry in the
 * store changes with 发送确认 or with a yes to the question asked on leaving. The tests therefore
 * compare what the settings page shows with what the store holds. `save` works on whichever dialog
 * is open and waits until it has closed, so a caller has to open the right one first.
 */
import type { Page } from '@playwright/test'
import { button, expect, loseReply, shown, swipeLeft, test } from './fixtures'

const prId = '9'

test.use({ account: 'manager' })

const group = (page: Page, name: string) => shown(page).getByRole('region', { name })
const member = (page: Page, name: string) => shown(page).getByRole('button', { name })
/**
 * Playwright matches part of a name unless told otherwise; with `exact` a longer heading that
 * contains the text doesn't count.
 */
const title = (page: Page, name: string) => shown(page).getByRole('heading', { name, exact: true })
/**
 * Searches the whole page for the dialog, while `save` searches within `shown(page)`.
 */
const answer = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true }).click()

/** Types an amount into the dialog that is open. */
async function save(page: Page, amount: string) {
  const dialog = shown(page).getByRole('dialog')
  await dialog.getByRole('textbox').fill(amount)
  await dialog.getByRole('button', { name: '保存' }).click()
  // A dialog that stays open fails the test here. The test with the lost reply fills in its dialog
  // without this helper, because there it has to be closed by hand.
  await expect(dialog).toBeHidden()
}

test('a colleague joins the team, gets pay and agrees to it', async ({ page, platform }) => {
  await page.goto(`/#/pages/subItem/config/config?prId=${prId}`)
  const workers = group(page, '施工人员')
  await swipeLeft(page, '王建国')
  await member(page, '王建国').tap({ position: { x: 120, y: 30 } })
  // The tap on the row has to push the delete button back out of sight without opening the member.
  // The viewport is checked because Playwright still counts an element that was moved off the
  // screen as visible.
  await expect(workers.getByRole('button', { name: '删除' }).first()).not.toBeInViewport()
  await swipeLeft(page, '王建国')
  await workers.getByRole('button', { name: '删除' }).first().click()
  await answer(page, '确认')
  await expect(member(page, '王建国')).toBeHidden()

  await workers.getByRole('button', { name: '添加' }).click()
  await shown(page).getByText('王建国').click()
  await button(page, '确认').click()
  await expect(page.getByText('操作成功')).toBeVisible()
  // Who comes back is paid as before.
  await expect(member(page, '王建国')).toContainText('时薪')

  await button(page, '计薪设置').click()
  await expect(title(page, '计薪设置')).toBeVisible()
  await member(page, '王建国').click()
  await expect(title(page, '编辑计薪')).toBeVisible()
  await button(page, '一口价').click()
  await shown(page).getByRole('checkbox').click()
  await button(page, '保存').click()
  // Choosing the kind of pay isn't enough: without its price nothing is saved and the page stays
  // open for the amounts that follow.
  await expect(page.getByText('请填写一口价')).toBeVisible()
  for (const [price, amount] of [
    ['工时单价', '80'],
    ['工时成本单价', '60'],
    ['一口价', '5000'],
  ] as const) {
    // The label is compared in full, since `hasText` would also accept a cell that merely contains
    // these characters.
    await shown(page)
      .locator('.van-cell', { has: page.getByText(price, { exact: true }) })
      .click()
    await save(page, amount)
  }
  await button(page, '保存').click()
  // The 5000 that was typed comes back grouped and with two decimals, as 5,000.00. The plus sign
  // is escaped because it would otherwise repeat the character before it.
  await expect(member(page, '王建国')).toContainText(/5,000\.00元.*一口价\+就高计薪/)
  await button(page, '发送确认').click()
  await expect(title(page, '项目团队配置')).toBeVisible()
  await expect(member(page, '王建国')).toContainText('一口价+就高计薪')

  // The same page changes from the manager to the worker by exchanging the stored session. The
  // values go into `evaluate` as an argument, since its function runs in the browser and can't
  // reach variables of the test.
  const { accessToken } = await platform.signIn('13800000003')
  const session = { token: accessToken, userInfo: { id: platform.store.users.find({ name: '王建国' })!.id } }
  await page.evaluate((values) => {
    for (const [key, value] of Object.entries(values)) localStorage.setItem(key, JSON.stringify(value))
  }, session)
  await page.goto('/#/pages/work/work')
  // The address before this differs from the last one only behind the #, which loads no new
  // document. The reload starts the app anew, with the worker's session.
  await page.reload()
  await shown(page).getByText('【07】吊装').first().click()
  await shown(page).getByText('前往确认').click()
  await expect(shown(page).getByText(/项目报酬为￥5,000\.00 元/)).toBeVisible()
  await shown(page)
    .getByRole('checkbox')
    .click({ position: { x: 16, y: 16 } })
  // The consent arrives but its answer doesn't. The order must open all the same, without asking
  // for a consent that has been given.
  await page.route('**/AffirmPersonConfig', loseReply, { times: 1 })
  await button(page, '同意').click()
  await answer(page, '确认')
  await expect(title(page, '工单执行')).toBeVisible()
  await expect(shown(page).getByText('前往确认')).toBeHidden()

  await page.goto(`/#/pages/subItem/config/config?prId=${prId}`)
  // The page is still signed in as the worker, who may look at their own pay but gets no button to
  // set any.
  await expect(button(page, '计薪设置')).toBeHidden()
  await member(page, '王建国').click()
  await expect(shown(page).getByText('工时成本 60.00元/工时')).toBeVisible()
})

test('changes of the pay are sent or given up, and never left by mistake', async ({ page, platform }) => {
  // A function rather than a value, so that each comparison reads the store as it is at that
  // moment.
  const share = () => platform.store.teamMembers.find({ prjInfoId: prId, identity: '2' })!.shareRadio
  await page.goto(`/#/pages/subItem/config/config?prId=${prId}`)
  const openSettings = async () => {
    await button(page, '计薪设置').click()
    await expect(title(page, '计薪设置')).toBeVisible()
  }
  const managers = group(page, '施工管理')
  const change = async (amount: string) => {
    await managers.getByRole('button', { name: '林海峰' }).click()
    await save(page, amount)
    await expect(managers).toContainText(`${amount}%`)
  }

  await openSettings()
  await managers.getByRole('button', { name: '林海峰' }).click()
  // The manager's share can rise to 15: at 12 the page reports 3 as left. So 16 is one too many,
  // and is refused while it is being typed.
  await shown(page).getByRole('dialog').getByRole('textbox').fill('16')
  await expect(page.getByText('不能超过可分配数')).toBeVisible()
  await button(page, '关闭').click()
  await change('12')
  await expect(managers).toContainText('剩余可分配比例为3%')
  await page.goBack()
  await expect(page.getByText('是否保存当前设置')).toBeVisible()
  // Going back while the question is open closes the question alone. The settings stay open with
  // the draft, and the next step back asks again.
  await page.goBack()
  await expect(page.getByText('是否保存当前设置')).toBeHidden()
  await expect(title(page, '计薪设置')).toBeVisible()
  await page.goBack()
  await answer(page, '取消')
  await expect(title(page, '项目团队配置')).toBeVisible()
  // Giving up the changes leaves the stored share at 8, and the settings opened next start from 8
  // instead of the abandoned 12.
  expect(share()).toBe(8)

  await openSettings()
  await expect(managers).toContainText('8%')
  await change('12')
  await page.goBack()
  await answer(page, '确认')
  await expect(title(page, '项目团队配置')).toBeVisible()
  expect(share()).toBe(12)
})

test('changes of the pay are still there to be sent after a reload', async ({ page, platform }) => {
  await page.goto(`/#/pages/subItem/config/config?prId=${prId}`)
  await button(page, '计薪设置').click()
  await expect(title(page, '计薪设置')).toBeVisible()
  await group(page, '施工管理').getByRole('button', { name: '林海峰' }).click()
  await save(page, '12')
  await member(page, '王建国').click()
  await expect(title(page, '编辑计薪')).toBeVisible()
  // At this moment one change is saved as a draft and another page is open on top. The reload
  // empties the app's memory, so the 12% checked below has to come from somewhere that outlasts
  // it.
  await page.reload()
  // Going to the hourly wage and back shows that the form still switches after the reload, before
  // the lump sum is filled in.
  await button(page, '时薪').click()
  await button(page, '一口价').click()
  await shown(page).locator('.van-cell', { hasText: '一口价' }).click()
  await save(page, '5000')
  await button(page, '保存').click()

  await expect(group(page, '施工管理')).toContainText('12%')
  await expect(member(page, '王建国')).toContainText('5,000.00元')
  await button(page, '发送确认').click()
  await expect(title(page, '项目团队配置')).toBeVisible()
  expect(platform.store.teamMembers.find({ prjInfoId: prId, identity: '2' })).toMatchObject({
    shareRadio: 12,
  })
})

test('a change of the pay whose reply got lost can be sent', async ({ page, platform }) => {
  // No limit is set here, so the reply is lost on every call. The amount is stored as a draft, yet
  // the dialog can't learn this and stays open, while the list behind it already shows 12%.
  await page.route('**/AddOrUpdatePersonConfig', loseReply)
  await page.goto(`/#/pages/subItem/config/salary?prId=${prId}`)
  const managers = group(page, '施工管理')
  await managers.getByRole('button', { name: '林海峰' }).click()
  const dialog = shown(page).getByRole('dialog')
  await dialog.getByRole('textbox').fill('12')
  await dialog.getByRole('button', { name: '保存' }).click()
  await expect(managers).toContainText('12%')
  await dialog.getByRole('button', { name: '关闭' }).click()
  // The store is read once and not polled, so the reply has to be awaited first; the waiting
  // begins before the click in order not to miss it.
  const sent = page.waitForResponse('**/ConfirmData')
  await button(page, '发送确认').click()
  await sent
  expect(platform.store.teamMembers.find({ prjInfoId: prId, identity: '2' })!.shareRadio).toBe(12)
})

test('the picker tells when nobody was added', async ({ page }) => {
  await page.route('**/AddListUser', (route) => route.abort())
  await page.goto(`/#/pages/subItem/config/config?prId=${prId}`)
  await group(page, '项目监理').getByRole('button', { name: '添加' }).click()
  await shown(page).getByText('孙丽').click()
  await button(page, '确认').click()
  await expect(page.getByText('系统异常')).toBeVisible()
  await page.goBack()
  // Going back from the picker must not suggest a success: the group still reads as not set.
  await expect(group(page, '项目监理')).toContainText('未设置')
})
