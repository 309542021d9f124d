/*
 * Rewrites the server's JSON replies on their way to the page and checks that the screens still
 * show something sensible. One helper intercepts the API calls, fetches the real reply and passes
 * its data and result through a function chosen by the test. The interception must be in place
 * before the first navigation, or the first replies arrive unchanged. The helpers stand below the
 * tests, which works because test bodies run after the module has been evaluated.
 */
import type { Page } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({ account: 'manager' })

/** Addresses with a text that stands there only once their records do. */
const pages = {
  '/pages/home/home': '水泵装配钳工',
  '/pages/subItem/parent?prId=9': '东礁船厂有限公司',
  '/pages/subItem/urConstructionPlan?prId=9': '拆卸',
  '/pages/suborder/setup?code=9': '1、停机隔离',
  '/pages/suborder/dispose?planId=53&prId=9&code=1': '注满润滑脂并盘车检查',
  '/pages/subItem/planDetail?planId=53&prId=9': '注满润滑脂并盘车检查',
  '/pages/suborder/construction?prjId=9': '叶轮修复',
  '/pages/subItem/config/config?prId=9': '施工管理',
  '/pages/subItem/my_group/index': '船厂客户',
  '/pages/workCalendar/detail?id=2': '叶轮堆焊交底会',
  '/pages/workReport/workReport/index?type=2': '汇报给',
  '/pages/suborder/reservation/region/details?id=rent-3': 'B区大件解体区',
}

for (const [way, absent] of [
  ['has null in place of', null],
  ['leaves out', undefined],
] as const) {
  test(`pages show what there is when the server ${way} all lists in its records`, async ({ page }) => {
    test.slow()
    const errors: string[] = []
    page.on('pageerror', (error) => errors.push(`${page.url()} ${error}`))
    await changePayloads(page, (payload) => withoutLists(payload, absent))
    await page.goto('/#/dev/stack')
    await expect(shown(page)).toHaveAttribute('data-path', '/dev/stack')
    for (const [address, text] of Object.entries(pages)) {
      // Changing the hash keeps the app loaded, so going back must end on the stack page before
      // the next address is tried.
      await page.evaluate((hash) => (location.hash = hash), address)
      // A soft expectation records the failure and goes on, so one run names every address whose
      // text does not show.
      await expect.soft(shown(page).getByText(text).first()).toBeVisible()
      await page.evaluate(() => history.back())
      await expect(shown(page)).toHaveAttribute('data-path', '/dev/stack')
    }
    expect(errors).toEqual([])
  })
}

for (const [address, text] of [
  ['/pages/subItem/my_group/index', '没有分组'],
  ['/pages/suborder/construction?prjId=9', '没有更多了'],
  ['/pages/industrial/industry', '没有工单'],
  // The first report can be made.
  ['/pages/industrial/work/report?prId=10001&planId=1', '生成报告'],
] as const) {
  test(`${address} says that it is empty when the server has null in place of the whole list`, async ({
    page,
  }) => {
    await changePayloads(page, withoutWholeList)
    await page.goto(`/#${address}`)
    await expect(shown(page).getByText(text)).toBeVisible()
  })
}

test('places to clock in at come all at once, even if the server promises more', async ({ page }) => {
  await changePayloads(page, (payload) =>
    payload && typeof payload === 'object' ? { ...payload, hasNextPage: true, hasNextPages: true } : payload,
  )
  let calls = 0
  page.on('request', (request) => request.url().endsWith('ClockingRangeList') && calls++)
  await page.goto('/#/pages/subItem/position?prId=9&soure=1')
  await expect(shown(page).getByText('有效打卡范围：2公里')).toBeVisible()
  // Waiting for a quiet network gives a request for a second page time to be counted before the
  // number is checked.
  await page.waitForLoadState('networkidle')
  expect(calls).toBe(1)
})

const changePayloads = (page: Page, change: (payload: unknown) => unknown) =>
  page.route('**/platform/{api,proc}/**', async (route) => {
    const response = await route.fetch()
    // Either field may be undefined; it then drops out of the JSON again instead of turning into
    // null.
    const { data, result, ...reply } = await response.json()
    await route.fulfill({ json: { ...reply, data: change(data), result: change(result) } })
  })

/** Some lists are the payload, others a page within it. */
function withoutWholeList(payload: unknown) {
  if (!payload || typeof payload !== 'object') return payload
  if (Array.isArray(payload)) return null
  // A field counts as a page if its items are truthy, so an empty page, {list: {items: []}}, also
  // becomes {list: null}.
  const fields = Object.entries(payload).map(([key, field]) => [key, field?.items ? null : field])
  return Object.fromEntries(fields)
}

/** Rows of a list stay, but have none of their own. */
function withoutLists(value: unknown, absent: null | undefined): unknown {
  if (Array.isArray(value)) return value.map((row) => withoutLists(row, absent))
  if (!value || typeof value !== 'object') return value
  // With null, {items: [{files: [1]}], tags: []} becomes {items: [{files: null}], tags: null}.
  // With undefined, files and tags vanish once the reply is written as JSON.
  const fields = Object.entries(value).map(([key, field]) => [
    key,
    Array.isArray(field) && key !== 'items' ? absent : withoutLists(field, absent),
  ])
  return Object.fromEntries(fields)
}
