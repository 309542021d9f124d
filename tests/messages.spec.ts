/*
 * Checks the message centre, the to-do list and the message search, above all what they show when
 * a request fails. Routes make chosen requests fail, and the badges, toasts and store then tell
 * whether the action itself went through. The tests act as the manager, and steps within a test
 * build on each other: a group has to keep or lose its badge before the next step makes sense.
 */
import type { Page } from '@playwright/test'
import { button, expect, loseReply, shown, swipeLeft, test } from './fixtures'

test.use({ account: 'manager' })

const group = (page: Page, name: string) => shown(page).getByRole('button', { name })
/** What stands behind the right end of a row. */
const action = (page: Page, row: string, name: string) =>
  shown(page).locator('.van-swipe-cell', { hasText: row }).getByRole('button', { name, exact: true })
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

test('a group opens at once, whether or not it can be marked as read', async ({ page }) => {
  await page.goto('/#/pages/subhead/messageSet/messageCenter')
  const returned = group(page, '江岸热电1号机凝结水泵返修')
  const announced = group(page, '北仑码头装卸臂液压站检修')
  await expect(returned.locator('.van-badge')).toHaveText('1')

  // Only the first attempt to mark the group as read fails. The group must open all the same, and
  // its badge must still say 1 afterwards, as nothing was marked.
  await page.route('**/ReadMessageAll', (route) => route.abort(), { times: 1 })
  await returned.tap()
  await expect(heading(page, '江岸热电1号机凝结水泵返修')).toBeVisible()
  await expect(shown(page).getByText('王建国退回了工单【02】拆卸')).toBeVisible()
  await button(page, '返回').tap()
  await expect(returned.locator('.van-badge')).toHaveText('1')

  // The reload is set to fail only once the marking request is on its way, so an earlier load
  // cannot use up the single abort. The marking succeeds and the refresh after it fails, hence the
  // toast that tells of both.
  await page.route('**/ReadNoticeAll', async (route) => {
    await page.route('**/GetNewMessage*', (load) => load.abort(), { times: 1 })
    await route.continue()
  })
  await swipeLeft(page, '系统通知')
  await action(page, '系统通知', '标记已读').tap()
  await expect(page.getByText('操作成功，内容未更新')).toBeVisible()

  await page.route('**/ReadMessageAll', loseReply)
  await swipeLeft(page, '北仑码头装卸臂液压站检修')
  await action(page, '北仑码头装卸臂液压站检修', '标记已读').tap()
  await expect(announced.locator('.van-badge')).toBeHidden()
  await announced.tap()
  await shown(page).getByText('项目详情').tap()
  await expect(page).toHaveURL(/subItem\/parent\?prId=/)
})

test('to-dos show though many newer ones are done', async ({ page, platform }) => {
  const { store } = platform
  const open = store.agenda.find({ status: 0 })!
  // The id is taken out so that the copies do not carry that of the open entry. The year 2999
  // makes all 25 newer than it, so a list that simply took the newest entries would be filled with
  // done ones.
  const { id: _id, ...done } = { ...open, status: 1 as const, createTime: '2999-01-01 08:00:00' }
  for (let count = 0; count < 25; count++) store.agenda.add(done)
  await page.goto('/#/pages/subhead/messageSet/signforList')
  await expect(shown(page).getByRole('article')).toHaveCount(2)
  await expect(button(page, '去签收')).toBeVisible()
})

test('messages are found, read, deleted and cleared', async ({ page, platform }) => {
  await page.goto('/#/pages/subhead/messageSet/searchCenter')
  await shown(page).getByPlaceholder('请输入你的关键词').fill('日报')
  await page.keyboard.press('Enter')
  await expect(shown(page).getByText('没有更多了')).toHaveCount(2)
  // Reading the message works and only the reload of the list fails, so the store must show it as
  // read even though the page could not refresh.
  await page.route('**/GetMessageList', (route) => route.abort(), { times: 1 })
  await shown(page).getByText('日报待审阅').tap()
  await expect(page.getByText('操作成功，内容未更新')).toBeVisible()
  expect(platform.store.messages.find({ noticeTitle: '日报待审阅' })!.readed).toBe(1)
  await button(page, '全部（1）').tap()

  await expect(heading(page, '消息')).toBeVisible()
  await swipeLeft(page, '日报待审阅')
  await action(page, '日报待审阅', '删除').tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await expect(page.getByText('删除成功')).toBeVisible()
  await expect(shown(page).getByText('日报待审阅')).toBeHidden()

  await button(page, '清空').tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await expect(page.getByText('清空全部消息成功')).toBeVisible()
  // With nothing left, the same button answers at once with a hint, and there is no dialog to
  // confirm.
  await button(page, '清空').tap()
  await expect(page.getByText('没有消息可以清空啦！')).toBeVisible()
})
