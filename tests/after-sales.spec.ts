/*
 * Takes delivered projects through what follows: a warranty period with planned visits, the report
 * or cancelling of each visit, and a receipt with its papers. The first test stays on the pages
 * and counts the requests they send. The second also reads the stored receipt, to see that the
 * words chosen on the form arrive as the server's codes. Both begin at the list of projects and
 * check there that the entry has changed.
 */
import type { Page } from '@playwright/test'
import { button, expect, shown, test } from './fixtures'

test.use({ account: 'manager' })

const card = (page: Page, title: string) => shown(page).locator('section').filter({ hasText: title })

test('the service of a delivered project is set up, and its visits are reported or cancelled', async ({
  page,
}) => {
  await page.goto('/#/pages/subhead/aftersale')
  const project = shown(page).getByRole('link').filter({ hasText: '崇明船坞' })
  await project.getByText('未设置售后').tap()
  await shown(page).getByLabel('质保周期').fill('365')
  await button(page, '完成').tap()
  await expect(shown(page).getByRole('alert')).toHaveText('回访日期')
  // Years ahead of today keep both visits in the future whenever the test runs, so that days
  // remain until the first.
  const nextYear = new Date().getFullYear() + 1
  for (const year of [nextYear, nextYear + 1].map(String)) {
    await button(page, '添加回访日期').tap()
    await shown(page).locator('.van-picker-column').first().getByText(year).tap()
    // The column needs a moment to settle on the tapped year. Confirming earlier could take the
    // year that was selected before.
    await expect(shown(page).locator('.van-picker-column__item--selected').first()).toHaveText(year)
    await button(page, '确认').tap()
    // In the next round the same button is looked for again, so the old picker has to be gone by
    // then.
    await expect(button(page, '确认')).toBeHidden()
  }

  // What was typed stays after a failure, and is sent once however often the button is tapped.
  await page.route('**/UpdateGuaranteePeriodAtSaleAfter', (route) => route.fulfill({ status: 500 }), {
    times: 1,
  })
  await button(page, '完成').tap()
  await expect(page.locator('.van-toast')).toBeVisible()
  // Listening starts after the failed attempt, so that one isn't counted. Of the two taps that
  // follow, just one may send an update.
  const calls: string[] = []
  page.on('request', (request) => calls.push(request.url().split('/').at(-1)!))
  await button(page, '完成').dblclick()
  await expect(project).toContainText(/365 天\(\d{4}-\d\d-\d\d至\d{4}-\d\d-\d\d\)/)
  expect(calls.filter((name) => name.startsWith('Update'))).toHaveLength(1)
  // The earlier of the two dates is the next visit, with its remaining days.
  await expect(project).toContainText(new RegExp(`下次回访 ?${nextYear}.*剩余 \\d+ 天`))

  await project.tap()
  const [first, second] = [card(page, '第1次回访'), card(page, '第2次回访')]
  await first.getByRole('button', { name: '完成' }).tap()
  // A list of texts also fixes number and order: exactly these two fields complain, though the
  // second card has the same ones.
  await expect(first.getByRole('alert')).toHaveText(['回访人员', '回访记录'])
  await first.getByLabel('回访人员').fill('王建国')
  await first.getByLabel('回访记录').fill('涂层完好')
  await first.getByRole('button', { name: '完成' }).tap()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(first).toContainText('已回访')
  // A slip of the finger beside "完成" costs no typed report.
  await second.getByLabel('回访人员').fill('王建国')
  await second.getByRole('button', { name: '取消回访' }).tap()
  await expect(page.getByText('已填写的内容不会保存')).toBeVisible()
  // Without `exact` the name would also match longer ones that contain it, such as "确认修改".
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await expect(second.getByText('已取消')).toBeVisible()

  await first.getByRole('button', { name: '修改记录' }).tap()
  await shown(page).getByLabel('回访记录').fill('涂层完好，无返锈')
  await button(page, '确认修改').tap()
  await expect(first).toContainText('涂层完好，无返锈')
})

test('a receipt is added with its papers, and moves the state of the project', async ({ page, platform }) => {
  await page.goto('/#/pages/subhead/aftersale')
  await shown(page).getByRole('tab', { name: '开票回款' }).tap()
  const project = shown(page).getByRole('link').filter({ hasText: '北塘污水厂' })
  await expect(project).toContainText('未回款')
  await project.tap()

  await button(page, '新增').tap()
  await shown(page).getByLabel('发票号').fill('312')
  await shown(page).getByRole('button', { name: '类型', exact: true }).tap()
  await button(page, '回款').tap()
  await shown(page).getByLabel('回款方式').tap()
  await button(page, '商务兑换').tap()
  await shown(page).getByLabel('回款时间').tap()
  await button(page, '确认').tap()
  await shown(page).getByLabel('回款类型').tap()
  await button(page, '部分回款').tap()
  await shown(page).getByLabel('回款金额').fill('12345.6')
  // What was typed is still there the next time.
  await button(page, '取消').tap()
  await button(page, '新增').tap()
  const chooser = page.waitForEvent('filechooser')
  await button(page, '添加附件').tap()
  const paper = (name: string) => ({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
  await (await chooser).setFiles([paper('回单.pdf'), paper('合同.pdf')])
  // Two papers were chosen and one is taken out again before sending, so a single entry is left in
  // `filePathList` below.
  await button(page, '删除合同.pdf').tap()
  await button(page, '完成').tap()

  // The typed 12345.6 is shown with a separator for thousands and two decimals.
  await expect(shown(page).getByText('￥ 12,345.60 元')).toBeVisible()
  const receipt = platform.store.receipts.list().at(-1)!
  // "商务兑换" is stored as 2 and "部分回款" as 0. The empty object stands for one paper with whatever
  // fields it has.
  expect(receipt).toMatchObject({ returnedWay: 2, isReturned: 0, filePathList: [{}] })
  await button(page, '返回').tap()
  await expect(project).toContainText('部分回款')
})
