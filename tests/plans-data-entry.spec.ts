/*
 * Edits the tables of measured values and checks that nothing typed gets lost or stored twice. A
 * changed cell is sent when it loses the focus, while new rows wait until the table is completed.
 * The tests hold, refuse or cut off these requests and compare the cells with the rows in the
 * platform's store. Cells are found by a label made of type, row number and column.
 */
import type { Route } from '@playwright/test'
import { expect, loseReply, pullDown, shown, test } from './fixtures'

test.use({ account: 'manager' })

test('each edited row of a table is sent, and new rows fit its columns', async ({ page, platform }) => {
  const { realizeId, planId } = platform.store.dataEntries.find({})!
  await page.goto(`/#/pages/suborder/repair?planId=${planId}&realizeId=${realizeId}`)
  const cell = (name: string) => shown(page).getByLabel(name)
  await expect(cell('导轴承间隙 1 修后(mm)')).toHaveValue('0.18')

  let answer!: () => void
  const answered = new Promise<void>((resolve) => (answer = resolve))
  // The first update hangs until answer is called, so the other two cells are edited while it is
  // under way.
  const hold = async (route: Route) => {
    await answered
    await route.continue()
  }
  await page.route(/DateRequireUpdate/, hold, { times: 1 })
  await cell('导轴承间隙 1 修后(mm)').fill('0.19')
  await cell('导轴承间隙 2 修后(mm)').fill('0.21')
  await cell('叶轮外圆跳动 1 修后(mm)').fill('0.07')
  // Filling the next cell takes the focus from the one before. The last cell has no successor and
  // needs this call.
  await cell('叶轮外圆跳动 1 修后(mm)').blur()
  answer()
  // The edited column is the last one, so the final value of each row is enough.
  const stored = () => platform.store.dataEntryRows.list({ realizeId }).map(({ values }) => values.at(-1))
  await expect.poll(stored).toEqual(['0.19', '0.21', '0.07'])

  // This update fails and 0.06 stays in the cell alone. Completing the table below has to send it
  // along, which the check on the third row proves.
  await page.route(/DateRequireUpdate/, (route) => route.abort(), { times: 1 })
  const refused = page.waitForEvent('requestfailed')
  await cell('叶轮外圆跳动 1 修后(mm)').fill('0.06')
  await cell('叶轮外圆跳动 1 修后(mm)').blur()
  await refused

  await shown(page).getByLabel('新增').tap()
  const form = page.getByRole('dialog', { name: '添加数据' })
  // Zero lies just outside the allowed 1 to 9, so the dialog has to stay open with its message.
  await form.getByLabel('行数').fill('0')
  await form.getByRole('button', { name: '完成' }).tap()
  await expect(page.getByText('请输入1到9之间的数')).toBeVisible()
  await form.getByLabel('类型').fill('叶轮外圆跳动')
  await form.getByLabel('行数').fill('1')
  await form.getByRole('button', { name: '完成' }).tap()
  // The type already has a row 1, so the new row gets number 2.
  await cell('叶轮外圆跳动 2 部位').fill('2号叶片')
  await shown(page).getByRole('button', { name: '完成' }).last().tap()
  await expect(page.getByText('操作成功')).toBeVisible()
  expect(stored().at(2)).toBe('0.06')
  // The table has three columns: one was filled in, and the other two are stored as empty texts.
  expect(platform.store.dataEntryRows.list({ realizeId }).at(-1)).toMatchObject({
    typetContent: '叶轮外圆跳动',
    values: ['2号叶片', '', ''],
  })
})

test('what was typed survives when the table is pulled down, and when it is left at once', async ({
  page,
  platform,
}) => {
  const { realizeId, planId } = platform.store.dataEntries.find({})!
  // The home page comes first so that going back later stays within the app.
  await page.goto('/#/pages/home/home')
  await expect(shown(page).getByRole('tab', { name: '首页' })).toBeVisible()
  await page.goto(`/#/pages/suborder/repair?planId=${planId}&realizeId=${realizeId}`)
  await shown(page).getByLabel('新增').tap()
  const form = page.getByRole('dialog', { name: '添加数据' })
  await form.getByLabel('类型').fill('密封环间隙')
  await form.getByRole('button', { name: '完成' }).tap()
  await shown(page).getByLabel('密封环间隙 1 部位').fill('进口侧')

  let refusals = 0
  await page.route(/DateRequireUpdate/, (route) => {
    refusals++
    // The request itself succeeds and the refusal is in the code of the reply, unlike a connection
    // that breaks.
    return route.fulfill({ json: { code: 400, message: '记录已被删除' } })
  })
  await shown(page).getByLabel('叶轮外圆跳动 1 修后(mm)').fill('0.08')
  await shown(page).getByLabel('叶轮外圆跳动 1 修后(mm)').blur()
  await pullDown(page)
  // One refusal comes from leaving the cell and the second from pulling down, which sends the
  // value again.
  await expect.poll(() => refusals).toBe(2)
  await page.unroute(/DateRequireUpdate/)

  const loading = page.waitForResponse(/DateRequireDetaile/)
  await pullDown(page)
  await loading
  // The table has been loaded anew, yet the row that exists only on the page keeps its text.
  await expect(shown(page).getByLabel('密封环间隙 1 部位')).toHaveValue('进口侧')

  await shown(page).getByLabel('导轴承间隙 1 修后(mm)').fill('0.17')
  // The cell is left without a blur of its own, so going back has to send the value. The page
  // doesn't tell when that is done, hence the polling.
  await page.goBack()
  await expect
    .poll(() => platform.store.dataEntryRows.find({ realizeId })!.values)
    .toEqual(['上导轴承', '0.42', '0.17'])
})

test('new rows whose reply got lost are there once, and leave no question about the next ones', async ({
  page,
  platform,
}) => {
  const { realizeId, planId } = platform.store.dataEntries.find({})!
  await page.goto(`/#/pages/suborder/repair?planId=${planId}&realizeId=${realizeId}`)
  await shown(page).getByLabel('新增').tap()
  const form = page.getByRole('dialog', { name: '添加数据' })
  await form.getByLabel('类型').fill('密封环间隙')
  await form.getByLabel('行数').fill('2')
  await form.getByRole('button', { name: '完成' }).tap()
  await shown(page).getByLabel('密封环间隙 1 部位').fill('进口侧')

  await page.route('**/RealizeAdd', loseReply, { times: 1 })
  const loading = page.waitForResponse(/DateRequireDetaile/)
  await shown(page).getByRole('button', { name: '完成' }).last().tap()
  await loading
  // The dot stands for the row number. Two rows were added, so four would mean that the page shows
  // its own beside the stored ones.
  await expect(shown(page).getByLabel(/^密封环间隙 . 部位/)).toHaveCount(2)
  await expect(shown(page).getByLabel('密封环间隙 1 部位')).toHaveValue('进口侧')
  expect(platform.store.dataEntryRows.list({ typetContent: '密封环间隙' })).toHaveLength(2)

  await shown(page).getByLabel('新增').tap()
  await form.getByLabel('类型').fill('轴套间隙')
  await form.getByRole('button', { name: '完成' }).tap()
  // No dialog is answered here. A question left over from the lost reply would keep the new row
  // from being stored.
  await shown(page).getByRole('button', { name: '完成' }).last().tap()
  await expect.poll(() => platform.store.dataEntryRows.list({ typetContent: '轴套间隙' }).length).toBe(1)
})

test('a changed cell that can’t be stored is not lost without a question', async ({ page, platform }) => {
  const { realizeId, planId } = platform.store.dataEntries.find({})!
  await page.goto(`/#/pages/suborder/repair?planId=${planId}&realizeId=${realizeId}`)
  // Without a limit on its uses the route stops the attempts made on leaving too.
  await page.route(/DateRequireUpdate/, (route) => route.abort())
  await shown(page).getByLabel('导轴承间隙 1 修后(mm)').fill('0.17')
  await shown(page).getByRole('button', { name: '返回' }).tap()
  await expect(page.getByText('离开数据将不会保存')).toBeVisible()
})
