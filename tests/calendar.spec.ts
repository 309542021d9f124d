import type { Browser, Page } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({ account: 'manager' })

const button = (page: Page, name: string) => shown(page).getByRole('button', { name, exact: true })
const field = (page: Page, label: string) => shown(page).getByLabel(label)
const taskRow = (page: Page, title: string) => shown(page).getByRole('button', { name: title })

type Platform = Parameters<Parameters<typeof test>[2]>[0]['platform']

/** The phone of a colleague. */
async function openPhone(browser: Browser, platform: Platform, phoneNumber: string) {
  const pair = await platform.signIn(phoneNumber)
  const localStorage = [
    { name: 'token', value: JSON.stringify(pair.accessToken) },
    { name: 'refreshToken', value: JSON.stringify(pair.refreshToken) },
  ]
  const origins = [{ origin: platform.url, localStorage }]
  const context = await browser.newContext({ storageState: { cookies: [], origins } })
  return context.newPage()
}

async function write(page: Page, placeholder: string, text: string) {
  await button(page, placeholder).tap()
  await shown(page).getByRole('textbox').fill(text)
  await button(page, '确定').tap()
}

test('a task is sent, carried out, liked and followed by the next step', async ({
  page,
  browser,
  platform,
}) => {
  await page.goto('/#/pages/home/home')
  await shown(page).getByRole('button', { name: '查看更多' }).last().tap()
  await button(page, '日程').tap()
  await button(page, '项目').tap()
  await button(page, '会议').tap()
  await shown(page).getByPlaceholder('请输入任务、日程、会议主题').fill('吊装方案讨论')
  await write(page, '请输入任务要求、日程及会议主要内容', '确认2号泵的吊装顺序')
  await field(page, '参与人').tap()
  await button(page, '新增').tap()
  await shown(page).getByRole('checkbox', { name: '王建国' }).tap()
  await button(page, '确定').tap()
  await button(page, '确认').tap()
  await expect(field(page, '参与人')).toHaveText('2/2')
  await button(page, '保存发送').tap()
  await expect(page.getByText('保存成功')).toBeVisible()
  await expect(taskRow(page, '吊装方案讨论')).toBeVisible()
  const { startDate } = platform.store.calendarTasks.list().at(-1)!
  await expect(button(page, startDate).getByLabel('发出的任务')).toBeVisible()

  const worker = await openPhone(browser, platform, '13800000003')
  await worker.goto(`${platform.url}/#/pages/workCalendar/index`)
  await taskRow(worker, '吊装方案讨论').tap()
  await write(worker, '请输入任务执行情况、日程及会议纪要', '字'.repeat(24))
  await button(worker, '任务结束').tap()
  await expect(worker.getByText('任务执行情况内容不能低于25字')).toBeVisible()
  await button(worker, '字'.repeat(24)).tap()
  await shown(worker).getByRole('textbox').fill('字'.repeat(25))
  await button(worker, '确定').tap()
  await button(worker, '任务结束').tap()
  await expect(worker.getByText('保存成功')).toBeVisible()

  await taskRow(page, '吊装方案讨论').tap()
  await expect(shown(page)).toContainText('汇报内容:')
  await button(page, '点赞').tap()
  await expect(page.getByText('点赞成功')).toBeVisible()
  await expect(button(page, '点赞')).toHaveText('1')

  await taskRow(worker, '吊装方案讨论').tap()
  await button(worker, '下一步计划').tap()
  await expect(shown(worker).getByPlaceholder('请输入任务、日程、会议主题')).toBeDisabled()
  await field(worker, '执行时间').tap()
  await button(worker, '起始日期').tap()
  const [, month, day] = startDate.split('-').map(Number)
  const tomorrow = new Date(Number(startDate.slice(0, 4)), month! - 1, day! + 1)
  await shown(worker).getByRole('button', { name: '确认', exact: true }).last().tap()
  await expect(button(worker, tomorrow.toLocaleDateString('sv-SE'))).toBeVisible()
})
