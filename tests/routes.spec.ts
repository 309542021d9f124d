/*
 * Opens the app's routes one by one from the stack page and fails if a page throws or logs an
 * error. The addresses come from the route table, so a new route is covered without a change here.
 */
import { routes } from '../src/features/routes'
import { expect, shown, test } from './fixtures'

test.use({ account: 'manager' })

// Without the number that was proven at the log-in, it leads back there.
const registration = '/pages/submy/perfect'
const pages = routes.filter(({ path }) => path !== registration)
/**
 * Rounding up leaves no route out: ten pages give parts of 3, 3, 3 and 1.
 */
const share = Math.ceil(pages.length / 4)
for (const part of [0, 1, 2, 3]) {
  test(`every page opens without an error, ${part + 1} of 4`, async ({ page }) => {
    test.slow()
    const errors: string[] = []
    page.on('pageerror', (error) => errors.push(`${page.url()} ${error}`))
    page.on('console', (message) => {
      if (message.type() === 'error') errors.push(`${page.url()} ${message.text()}`)
    })
    await page.goto('/#/dev/stack')
    await expect(shown(page)).toHaveAttribute('data-path', '/dev/stack')
    for (const { path } of pages.slice(part * share, (part + 1) * share)) {
      await page.evaluate((address) => (location.hash = address), path)
      await expect(shown(page)).toHaveAttribute('data-path', path)
      await page.evaluate(() => history.back())
      await expect(shown(page)).toHaveAttribute('data-path', '/dev/stack')
    }
    expect(errors).toEqual([])
  })
}
