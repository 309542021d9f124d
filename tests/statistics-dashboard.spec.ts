/*
 * Filters the statistics, makes a request fail and moves between tabs to see which filter the
 * figures belong to. Each tab keeps its own filter, named on a chip, until the page is pulled
 * down.
 */
import { daysFromNow } from '../server/core/dates'
import { expect, pullDown, shown, test } from './fixtures'

test.use({ account: 'manager' })

test('another try after a failure keeps the filter', async ({ page }) => {
  const panel = shown(page)
  await page.goto('/#/pages/subhead/data_statistic')
  await panel.getByRole('button', { name: '筛选' }).tap()
  await panel.getByRole('button', { name: '公司项目' }).tap()
  // Set after the page has loaded, the route hits the request that the filter sends; the retry
  // then gets through.
  await page.route(/PrjStatistics$/, (route) => route.abort(), { times: 1 })
  await panel.getByRole('button', { name: '确认' }).tap()
  await panel.getByRole('button', { name: '重新加载' }).tap()
  await expect(panel.getByRole('cell', { name: '12月' })).toBeVisible()
  await expect(panel.getByText('公司的项目').filter({ visible: true })).toBeVisible()
})

test('each tab names what its figures are of, until it is refreshed', async ({ page, platform }) => {
  // In January all the work may have been last year.
  const { id } = platform.store.clockPairs.find({ userId: '1' })!
  platform.store.clockPairs.change(id, { startTime: daysFromNow(0), endTime: daysFromNow(0, '10:00:00') })
  // The picker opens at this month.
  await page.clock.setFixedTime(new Date(new Date().getFullYear(), 2, 10))
  const panel = shown(page)
  // Tabs left behind stay in the document with their chips, so the hidden ones have to be filtered
  // out.
  const chip = (name: string) => panel.getByText(name).filter({ visible: true })
  const tab = (name: string) => panel.getByRole('tab', { name })
  const confirm = () => panel.getByRole('button', { name: '确认' }).tap()
  await page.goto('/#/pages/subhead/data_statistic')
  await expect(panel.getByText('12月')).toBeVisible()

  await panel.getByRole('button', { name: '筛选' }).tap()
  await panel.getByRole('button', { name: '公司项目' }).tap()
  await confirm()
  await expect(chip('公司的项目')).toBeVisible()
  await panel.getByRole('button', { name: /年$/ }).tap()
  await confirm()
  // The clock stands in March, so choosing the month turns the table from months into days, up to
  // the 31st.
  await expect(panel.getByRole('cell', { name: '31日' })).toBeVisible()

  await tab('照片统计').tap()
  await expect(panel.getByText('上传的照片总数')).toBeVisible()
  // The photo tab still has its own default, untouched by the choice in the project tab.
  await expect(chip('我的项目')).toBeVisible()
  await tab('项目统计').tap()
  await expect(panel.getByRole('button', { name: /年3月$/ })).toBeVisible()
  await expect(chip('公司的项目')).toBeVisible()
  await pullDown(page)
  // Pulling down drops both choices: the months are back, and so are the user's own projects.
  await expect(panel.getByRole('cell', { name: '12月' })).toBeVisible()
  await expect(chip('我的项目')).toBeVisible()

  await tab('工时统计').tap()
  await panel.getByRole('button', { name: '筛选' }).tap()
  await panel.getByRole('button', { name: '根据项目' }).tap()
  await confirm()
  await expect(panel.getByRole('cell', { name: '崇明船坞1号坞门防锈涂装' })).toBeVisible()
})
