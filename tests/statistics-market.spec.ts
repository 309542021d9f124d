/*
 * Reads the market shares by shipyard and by brand, checks the period the page asks for and opens
 * one brand to see its shipyards.
 */
import { expect, shown, test } from './fixtures'

test.use({ account: 'worker' })

test('the market is shown by shipyards and brands, for some months, and leads to what a share is made of', async ({
  page,
}) => {
  const bodies: Record<string, unknown>[] = []
  page.on('request', (request) => {
    if (request.url().includes('SalesLeads')) bodies.push(request.postDataJSON() as Record<string, unknown>)
  })
  await page.goto('/#/pages/subhead/epoxyBazaar/epoxy_barIndex')
  const row = (name: string) => shown(page).getByRole('row').filter({ hasText: name })
  await expect(row('东礁船厂')).toContainText(/[\d,]+ ?[\d.]+%/)
  const thisYear = new Date().getFullYear()
  // Months count from zero in JavaScript. In September 2025 the page must ask for 2024-9 to
  // 2025-9, without a leading zero.
  const month = new Date().getMonth() + 1
  expect(bodies).toContainEqual(
    expect.objectContaining({ StarDate: `${thisYear - 1}-${month}`, EndDate: `${thisYear}-${month}` }),
  )

  await shown(page).getByRole('tab', { name: '品牌市场占有' }).tap()
  await row('磐石').tap()
  await expect(shown(page).getByRole('columnheader').first()).toHaveText('船厂')
  await expect(shown(page).getByRole('heading', { level: 1 })).toHaveText('磐石')
  await expect(row('北洋修船')).toBeVisible()
  await expect(row('东礁船厂')).toBeHidden()
})
