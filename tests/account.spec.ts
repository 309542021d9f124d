/*
 * Checks what a manager meets around the account: an update, a message from the server, a changed
 * name, feedback and the invitation. The tests prepare or change the server's data through
 * `platform`, act on the page, and compare what is shown, downloaded or stored. Two of them change
 * data while the app is running, to see what the open page makes of it.
 */
import { expect, loseReply, shown, test } from './fixtures'

test.use({ account: 'manager' })

test('a newer version is offered at the start, loaded, and offered again from 我的', async ({
  page,
  platform,
}) => {
  // Both the file and the version that points to it must be in place before the page opens, as the
  // first offer comes at the start.
  platform.store.files.put({
    id: 'new.apk',
    type: 'application/vnd.android.package-archive',
    content: new ArrayBuffer(300_000),
  })
  platform.store.appVersions.change('1', {
    versioncode: '99.0',
    versionname: '99',
    apkurl: '/platform/files/new.apk',
    desmess: '打卡更快',
  })
  await page.goto('/')
  const dialog = page.getByRole('dialog').filter({ hasText: '版本99更新' })
  await expect(dialog).toContainText('打卡更快')
  await page.getByRole('button', { name: '稍后进行' }).tap()
  await expect(page).toHaveURL(/home\/home$/)

  await page.getByText('我的', { exact: true }).tap()
  await shown(page).getByText('版本更新').tap()
  // The wait begins before the tap, or a quick download could be over before anyone listens.
  const download = page.waitForEvent('download')
  await dialog.getByRole('button', { name: '立即更新' }).tap()
  expect((await download).suggestedFilename()).toBe('Quorrin.apk')
  await expect(page).toHaveURL(/home\/home$/)
})

test('neither a newer version nor a message takes away what the user is writing', async ({
  page,
  platform,
}) => {
  const { id, name } = platform.store.users.get('1')
  const bound = page.waitForResponse(/BindCid/)
  await page.goto('/#/dev/form')
  const field = shown(page).getByLabel('姓名')
  await expect(field).toHaveValue(name)
  await field.fill('王')
  // The push further down needs a bound device, so the test goes on only after the reply to the
  // binding.
  await bound

  platform.store.appVersions.change('1', { versioncode: '99.0', isUpdate: '0' })
  const version = page.waitForResponse(/GetAppVersion/)
  // The page never really went to the back. The event alone makes the app act as if it had come to
  // the front, and ask for the version again.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await (await version).finished()
  // Each try sends another push, until one reports more than zero receivers.
  await expect.poll(() => platform.push(id)).toBeGreaterThan(0)
  await expect(page.getByText('未保存的内容将会丢失，是否继续？')).toBeVisible()
  await page.getByRole('button', { name: '取消' }).tap()
  await expect(field).toHaveValue('王')
  await expect(page).toHaveURL(/dev\/form$/)
})

test('a new name shows though its reply got lost, and so does one that was changed elsewhere', async ({
  page,
  platform,
}) => {
  await page.goto('/#/pages/user/user')
  await page.route('**/updateUser', loseReply)
  await shown(page).getByRole('button', { name: '陈志远' }).tap()
  await page.getByPlaceholder('请输入修改的姓名').fill('陈远')
  await page.getByRole('button', { name: '完成' }).tap()
  await expect(shown(page).getByText('陈远')).toBeVisible()

  await page.getByRole('tab', { name: '首页' }).tap()
  await expect(page).toHaveURL(/home\/home$/)
  // Changed in the store while another tab of the app is open, so the name can only come from a
  // fresh request when the user returns.
  platform.store.users.change('1', { name: '陈立' })
  await page.getByRole('tab', { name: '我的' }).tap()
  await expect(shown(page).getByText('陈立')).toBeVisible()
})

test('feedback needs a text and is sent once; the invitation can be saved as a picture', async ({
  page,
  platform,
}) => {
  await page.goto('/#/pages/submy/feedback')
  const send = shown(page).getByRole('button', { name: '提交' })
  await send.tap()
  await expect(page.getByText('请输入反馈问题')).toBeVisible()
  await shown(page).getByPlaceholder('请输入您要反馈的问题').fill('照片上传很慢')
  await send.dblclick()
  await expect(page.getByText('提交成功')).toBeVisible()
  // An array must match in length too, so a second entry from the double tap would fail here.
  expect(platform.store.feedback.list()).toMatchObject([{ content: '照片上传很慢' }])

  await page.goto('/#/pages/submy/promotion/promotion')
  const download = page.waitForEvent('download')
  await shown(page).getByText('保存图片').tap()
  expect((await download).suggestedFilename()).toBe('Vandrel.png')
  await expect(page.getByText('截屏成功')).toBeVisible()
})
