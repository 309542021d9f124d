/*
 * Checks that a page with a record survives failed loads and hands each picked value to the right
 * field. Opening a picker and going back makes the page load again, which the first test uses for
 * one reload that fails and one that succeeds. The second test picks companies for two fields and
 * makes sure that neither choice ends up in the other.
 */
import type { Page } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({ account: 'worker' })

const row = (page: Page, text: string) => shown(page).locator('.van-cell', { hasText: text })
const companies = (page: Page) => shown(page).getByRole('button', { name: '公司' })

async function openCompaniesAndReturn(page: Page) {
  await row(page, '业主单位').click()
  await expect(companies(page).first()).toBeVisible()
  await page.goBack()
}

test('a record can be asked for again after a failure, and stays in view while it reloads', async ({
  page,
  platform,
}) => {
  let isDown = true
  // Reads the flag at each call, so flipping `isDown` is enough to cut off the server or bring it
  // back.
  await page.route(/GetUserInfo/, (route) => (isDown ? route.abort() : route.continue()))
  await page.goto('/#/dev/record')
  const retry = page.getByRole('button', { name: '重新加载' })
  await expect(retry).toBeVisible()
  isDown = false
  await retry.click()
  await expect(row(page, '姓名')).toContainText('王建国')

  isDown = true
  // The old name is in view anyway, so the check means something only after the reload has really
  // failed.
  const failure = page.waitForEvent('requestfailed')
  await openCompaniesAndReturn(page)
  await failure
  await expect(row(page, '姓名')).toContainText('王建国')

  isDown = false
  // A changed name tells a fresh reply from the record that was kept.
  platform.store.users.find({ name: '王建国' })!.name = '王建军'
  await openCompaniesAndReturn(page)
  await expect(row(page, '姓名')).toContainText('王建军')
})

test('each picker gives its value to the field that asked, also over the search of the registry', async ({
  page,
}) => {
  await page.goto('/#/dev/record')
  // The picker of the other field is opened and left without a choice, so a request left over from
  // it would show up below.
  await openCompaniesAndReturn(page)
  await row(page, '委托单位').click()
  const company = companies(page).first()
  const name = (await company.textContent())!.trim()
  await company.click()
  await expect(row(page, '委托单位')).toContainText(name)
  await expect(row(page, '业主单位')).not.toContainText(name)

  await row(page, '业主单位').click()
  await shown(page).getByText('点我查看更多').click()
  await companies(page).getByText('古渡泵业有限公司').click()
  await expect(row(page, '业主单位')).toContainText('古渡泵业有限公司')
  await expect(row(page, '委托单位')).toContainText(name)
})
