/*
 * Checks a project's budget and settlement: amounts, labour lines, contract papers and what is
 * stored of them. Saving takes a tap and a confirmation, after which the page loads the budget
 * again. Most of the tests break one of these steps, then load or save again and check the store,
 * so that nothing is lost or added twice. The helpers wait for the editor to close, since the next
 * tap would otherwise land on it.
 */
import type { Page } from '@playwright/test'
import { button, expect, loseReply, shown, test } from './fixtures'

test.use({ account: 'manager' })

async function saveBudget(page: Page) {
  await button(page, '设置完成').tap()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).tap()
}

/**
 * `amount` is money, or a percentage of the contract sum if `isPercent` is set. The way of
 * calculating must be chosen first, because the label of the field depends on it.
 */
async function addLine(page: Page, name: string, amount: string, isPercent = false) {
  await button(page, '添加').tap()
  const editor = page.getByRole('dialog', { name: '用工成本' })
  await editor.getByLabel('名称').fill(name)
  if (isPercent) {
    await editor.getByLabel('计算方式').tap()
    // Looked for on the whole page, because the options don't lie within the editor's dialog.
    await page.getByRole('button', { name: '按合同百分比' }).tap()
  }
  await editor.getByLabel(isPercent ? '百分比' : '金额').fill(amount)
  await editor.getByRole('button', { name: '完成' }).tap()
  await expect(editor).toBeHidden()
}

test('the labour cost of a new budget follows its lines', async ({ page, platform }) => {
  const { budgets, budgetLines } = platform.store
  const labour = shown(page).getByLabel('预计用工成本')
  await page.goto('/#/pages/subItem/summary?prId=12')
  await shown(page).getByText('项目预算').tap()

  await shown(page).getByRole('textbox', { name: '合同金额' }).fill('10000')
  // Characters that are not digits are dropped from the amount, so this leaves 800.
  await addLine(page, '起重工', '八百800')
  await expect(labour).toHaveText('800.00')
  const isShown = page.waitForResponse(/IProjectBudgetInfo$/)
  await saveBudget(page)
  // Waits for the whole body of the load that follows saving. The route below would otherwise be
  // able to catch this load instead of the next one.
  await (await isShown).finished()
  expect(budgetLines.list({ moneyDescribe: '起重工' })).toMatchObject([{ costMoney: 800 }])

  await page.route('**/IProjectBudgetInfo', (route) => route.abort(), { times: 1 })
  await addLine(page, '施工班组', '12.5', true)
  await saveBudget(page)
  // 12.5 % of 10,000 is 1,250, and with the 800 of the first line that makes 2,050. It holds even
  // though the load after saving was aborted.
  await expect(labour).toHaveText('2,050.00')
  await shown(page).getByText('施工班组').tap()
  await page.getByRole('dialog', { name: '用工成本' }).getByLabel('百分比').fill('20')
  await page.getByRole('dialog', { name: '用工成本' }).getByRole('button', { name: '完成' }).tap()
  // 20 % of 10,000 is 2,000, plus 800 makes 2,800. The line is changed, not added a second time.
  await expect(labour).toHaveText('2,800.00')

  await shown(page).getByRole('textbox', { name: '运输成本' }).fill('300')
  await saveBudget(page)
  // No message is awaited here, so the store is asked until it has the amounts. The list must have
  // exactly one entry, so a second budget would fail.
  await expect
    .poll(() => budgets.list({ prjId: '12' }))
    .toMatchObject([{ contractMoney: 10_000, serveMoney: 300 }])
})

test('a delivered project is settled, and its budget stays', async ({ page, platform }) => {
  await page.goto('/#/pages/subItem/settlement?prId=5&name=ment')
  // The contract sum is a mere output here, while the actual costs are text boxes.
  await expect(shown(page).getByRole('status', { name: '合同金额' })).toHaveText('391,200.00')
  await shown(page).getByRole('textbox', { name: '实际用工成本' }).fill('52000')
  await saveBudget(page)
  await expect(page.getByText('操作成功')).toBeVisible()
  expect(platform.store.budgets.find({ prjId: '5' })).toMatchObject({
    contractMoney: 391_200,
    realityLaborCosts: 52_000,
  })

  await shown(page).getByRole('tab', { name: '项目预算' }).tap()
  // Once the project is settled, the budget can be read but neither saved nor extended.
  await expect(button(page, '设置完成')).toBeDisabled()
  await expect(button(page, '添加')).toHaveCount(0)
})

test('a budget that has not loaded can’t be saved', async ({ page, platform }) => {
  await page.route('**/IProjectBudgetInfo', (route) => route.abort(), { times: 1 })
  await page.goto('/#/pages/subItem/settlement?prId=9')
  await button(page, '重新加载').tap()
  await expect(shown(page).getByRole('textbox', { name: '合同金额' })).toHaveValue('456,780.50')
  // The first load failed, and this must not be taken for a project without a budget. The store
  // still has the one it had.
  expect(platform.store.budgets.list({ prjId: '9' })).toHaveLength(1)
})

test('a new budget is added once, even if it does not load afterwards', async ({ page, platform }) => {
  await page.goto('/#/pages/subItem/settlement?prId=12')
  await shown(page).getByRole('textbox', { name: '合同金额' }).fill('10000')
  // Affects the load after saving, as the form is already open. The budget is stored, but the page
  // hasn't seen it yet.
  await page.route('**/IProjectBudgetInfo', (route) => route.abort(), { times: 1 })
  const failing = page.waitForEvent('requestfailed')
  await saveBudget(page)
  await failing
  await button(page, '重新加载').tap()
  await shown(page).getByRole('textbox', { name: '运输成本' }).fill('300')
  await saveBudget(page)
  await expect(page.getByText('操作成功')).toBeVisible()
  // One entry with both amounts shows that the second save changed the budget of the first.
  expect(platform.store.budgets.list({ prjId: '12' })).toMatchObject([
    { contractMoney: 10_000, serveMoney: 300 },
  ])
})

test('a line that follows a new budget without an answer is stored, too', async ({ page, platform }) => {
  await page.goto('/#/pages/subItem/settlement?prId=12')
  await addLine(page, '起重工', '800')
  // The page learns neither from the reply nor from the load that the budget exists. It has to
  // find out by loading again before the next line can be attached.
  await page.route('**/IAddProjectBudget', loseReply, { times: 1 })
  await page.route('**/IProjectBudgetInfo', (route) => route.abort(), { times: 1 })
  await saveBudget(page)
  await button(page, '重新加载').tap()
  await expect(button(page, '设置完成')).toBeVisible()
  await addLine(page, '焊工', '500')
  // 800 from the line whose reply was lost, plus 500 for the new one.
  await expect(shown(page).getByLabel('预计用工成本')).toHaveText('1,300.00')
  const { budgetId } = platform.store.budgets.find({ prjId: '12' })!
  expect(platform.store.budgetLines.list({ budgetId })).toMatchObject([
    { costMoney: 800 },
    { costMoney: 500 },
  ])
})

test('lines that could not be stored are still there, and not left by mistake', async ({
  page,
  platform,
}) => {
  await page.goto('/#/pages/subItem/summary?prId=12')
  await shown(page).getByText('项目预算').tap()
  await addLine(page, '起重工', '800')
  // These requests are stopped before they reach the server, so the line exists only on the page
  // for now.
  await page.route('**/Equipment/**', (route) => route.abort())
  await saveBudget(page)
  await expect(button(page, '重新加载')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('离开数据将不会保存')).toBeVisible()
  // Cancelling stays on the page, and the line must still be there to be saved below.
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).tap()
  await page.unroute('**/Equipment/**')
  await button(page, '重新加载').tap()
  await saveBudget(page)
  // It may have arrived.
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).tap()
  // Saving again after a failure must leave one line, neither none nor two.
  await expect.poll(() => platform.store.budgetLines.list({ moneyDescribe: '起重工' })).toHaveLength(1)
})

test('papers of the contract are kept with the budget', async ({ page, platform }) => {
  // A function, because the store has to be read again after adding and after deleting.
  const papers = () => platform.store.projectAttachments.list({ prjInfoId: '9', attType: '3' })
  // The amounts are there before anybody knows that they may be changed.
  const budget = page.waitForResponse(/IProjectBudgetInfo$/)
  // Holds the project's details back until the budget has arrived in full, which forces an order
  // that would otherwise depend on chance.
  await page.route('**/PrjDetaile', async (route) => {
    await (await budget).finished()
    await route.continue()
  })
  await page.goto('/#/pages/subItem/settlement?prId=9')
  await shown(page).getByRole('textbox', { name: '运输成本' }).fill('7000')
  const choosing = page.waitForEvent('filechooser')
  await button(page, '添加附件').tap()
  const file = { name: '大修合同.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') }
  await (await choosing).setFiles(file)
  await expect(shown(page).getByText('大修合同.pdf')).toBeVisible()
  // Adding a paper must not reset an amount that was typed but not saved. The pattern leaves open
  // whether decimals follow.
  await expect(shown(page).getByLabel('运输成本')).toHaveValue(/^7,000/)
  expect(papers()).toHaveLength(1)

  await button(page, '删除大修合同.pdf').tap()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).tap()
  await expect(shown(page).getByText('大修合同.pdf')).toHaveCount(0)
  // The paper is gone from the store as well, without the budget being saved.
  expect(papers()).toHaveLength(0)
})
