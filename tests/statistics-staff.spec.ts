/*
 * Counts the staff at work in one company, switches to another where nobody is, and follows a
 * person's button to a project; the board has to change along with the company.
 */
import { expect, shown, test } from './fixtures'

test.use({ account: 'manager' })

test('an administrator sees who works where, in one company and the other', async ({ page }) => {
  await page.goto('/#/pages/extend/panel')
  const board = shown(page)
  await expect(board.getByText('施工中 2 人')).toBeVisible()
  await board.getByText('切换').tap()
  await shown(page).getByText('东港船舶工程有限公司').tap()
  await shown(page).getByRole('button', { name: '确认' }).tap()
  await expect(board.getByText('施工中 0 人')).toBeVisible()
  await expect(board.getByText('东港船舶工程有限公司')).toBeVisible()
  await board
    .getByRole('button', { name: /陈志远/ })
    .first()
    .tap()
  await expect(page).toHaveURL(/parent\?prId=/)
})
