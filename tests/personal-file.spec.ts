/*
 * Drives the pages of a worker's personal records by touch: education, certificates, basic data,
 * addresses, contacts and medical reports. Small helpers work the popups, pickers and file
 * choosers, so that a test reads as a list of steps. Records made in a test go through the forms,
 * and failures are staged by routes that abort an upload or lose a reply. The account set at the
 * top holds until a group replaces it, first with one that has records, then with a manager who
 * looks at somebody else's file.
 */
import type { Page } from '@playwright/test'
import { button, expect, loseReply, shown, test } from './fixtures'

test.use({ account: 'secondWorker' })

/** Answers the question for the text of a row. */
async function type(page: Page, label: string, text: string) {
  await shown(page).getByLabel(label).tap()
  const popup = page.getByRole('dialog', { name: '提示' })
  await popup.getByRole('textbox').fill(text)
  await popup.getByRole('button', { name: '完成' }).tap()
  // The dialog has to be gone before the helper returns, or the next tap could meet a popup that
  // is still closing.
  await expect(popup).toBeHidden()
}

/**
 * Opens the picker of a row and taps one entry. The name must match exactly, so a short entry
 * can't also hit a longer one that contains it.
 */
async function choose(page: Page, label: string, entry: string) {
  await shown(page).getByLabel(label).tap()
  await page.getByRole('button', { name: entry, exact: true }).tap()
}

/**
 * The same picture is given count times, so 2 yields two files with equal content. The wait for
 * the chooser starts before the tap that opens it, as an event that fired earlier would be missed.
 */
async function addPhotos(page: Page, count: number) {
  await button(page, '图片').tap()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '从相册获取' }).tap()
  await (await chooser).setFiles(Array.from({ length: count }, () => 'public/static/online/banner.jpg'))
}

/**
 * The dialog is found by its question, so a different dialog that happens to be open is not
 * confirmed by mistake.
 */
const answer = (page: Page, question: string) =>
  page.getByRole('dialog').filter({ hasText: question }).getByRole('button', { name: '确认' }).tap()

test('a school is added, changed and deleted', async ({ page }) => {
  await page.goto('/#/pages/user/user')
  await expect(shown(page).getByText('赵小磊')).toBeVisible()
  await shown(page).getByText('个人档案').tap()
  await shown(page).getByText('教育经历').tap()
  await expect(shown(page).getByText('暂无数据')).toBeVisible()
  await button(page, '新增').tap()
  await expect(page.getByRole('heading', { name: '新增教育经历' })).toBeVisible()

  await type(page, '毕业院校', '舟山技师学院')
  await choose(page, '学历', '中专')
  // The entry tapped here is the picker's own confirm button, which accepts the date it proposes.
  for (const label of ['入学时间', '毕业时间']) await choose(page, label, '确认')
  await button(page, '保存').tap()
  await expect(page.getByText('请填写专业')).toBeVisible()
  // Nothing is tapped between these two checks, so the message has to disappear by itself.
  await expect(page.getByText('请填写专业')).toBeHidden()
  await type(page, '专业', '船舶机械维修')
  await button(page, '保存').tap()

  const card = shown(page).getByRole('link')
  await expect(card).toContainText('舟山技师学院')
  await card.tap()
  await expect(page.getByRole('heading', { name: '修改教育经历' })).toBeVisible()
  await type(page, '描述', '二等奖')
  // The description is typed but not saved, so leaving asks first. Cancelling must keep both the
  // form and the text.
  await button(page, '返回').tap()
  const question = page.getByRole('dialog').filter({ hasText: '离开数据将不会保存，是否离开 ?' })
  await question.getByRole('button', { name: '取消' }).tap()
  await expect(button(page, '描述')).toHaveText('二等奖')

  await page.route('**/delete', loseReply)
  await button(page, '删除').tap()
  const removal = page.getByRole('dialog').filter({ hasText: '是否删除当前教育经历？' })
  await removal.getByRole('button', { name: '确认' }).tap()
  await expect(shown(page).getByText('暂无数据')).toBeVisible()
  // Nobody says that it has failed.
  await expect(page.getByText('系统异常')).toBeVisible()
})

test('a certificate is added once though its photos fail at first, and keeps what is typed while photos go', async ({
  page,
}) => {
  await page.goto('/#/pages/submy/skill')
  await button(page, '新增').tap()
  await expect(page.getByRole('heading', { name: '新增资格证书' })).toBeVisible()
  await choose(page, '证书类型', '焊工证')
  await type(page, '证书名称', '熔化焊接作业证')
  await type(page, '证书编号', 'T330902')
  // All texts are filled in by now, so the missing attachment is what stops this attempt.
  await button(page, '保存').tap()
  await expect(page.getByText('请上传附件')).toBeVisible()

  await addPhotos(page, 2)
  await expect(button(page, '照片 2')).toBeVisible()
  const uploads = '**/sysFile/uploadFiles'
  await page.route(uploads, (route) => route.abort(), { times: 1 })
  // The second save has to wait for the first upload to fail. Tapped earlier, it would meet a save
  // still under way instead of one that can be repeated.
  const failure = page.waitForEvent('requestfailed')
  await button(page, '保存').tap()
  await failure
  await button(page, '保存').tap()
  await answer(page, '是否再次提交？')
  // A locator searches anew at each use, so this one still finds the card after the form has
  // changed its content.
  const card = shown(page).getByRole('link')
  await expect(card).toHaveCount(1)
  await expect(card.getByRole('button', { name: /^照片/ })).toHaveCount(2)

  await card.getByText('熔化焊接作业证').tap()
  await expect(page.getByRole('heading', { name: '修改资格证书' })).toBeVisible()
  await type(page, '证书等级', '中级')
  await button(page, '删除照片 1').tap()
  await answer(page, '是否删除当前附件？')
  // Of two photos the first is gone and the other moves up to number 1, so no number 2 is left.
  await expect(button(page, '照片 2')).toBeHidden()
  // The photo arrives, but the answer gets lost.
  await page.route(uploads, loseReply, { times: 1 })
  await addPhotos(page, 1)
  // The added photo takes number 2. The route above was good for one request, so this second
  // attempt gets its answer.
  await button(page, '重新上传照片 2').tap()
  await expect(button(page, '照片 2')).toBeVisible()
  // The level was typed before the photos were changed and is not saved yet, so it would be lost
  // if an upload reloaded the form.
  await expect(button(page, '证书等级')).toHaveText('中级')
  await button(page, '保存').tap()
  await expect(page.getByText('保存成功')).toBeVisible()
  await expect(card).toContainText('中级')
  // Two photos less one deleted plus one added make two. A third would mean that the repeated
  // upload was stored twice.
  await expect(card.getByRole('button', { name: /^照片/ })).toHaveCount(2)
})

test('a first profile is saved with a photo of the identity document', async ({ page }) => {
  await page.goto('/#/pages/submy/basic')
  await expect(button(page, '性别')).toHaveText('请选择')
  await expect(button(page, '保存')).toBeHidden()
  await choose(page, '性别', '女')
  await button(page, '点击上传人像面').tap()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '从相册获取' }).tap()
  await (await chooser).setFiles('public/static/online/banner.jpg')
  const photo = button(page, '人像面').locator('img')
  // The picture must come from the server's address, not from a local preview, before that address
  // is worth comparing after the reload.
  await expect(photo).toHaveAttribute('src', /platform\/files/)
  const address = await photo.getAttribute('src')
  await button(page, '保存').tap()
  await expect(page.getByText('保存成功')).toBeVisible()

  await page.reload()
  await expect(photo).toHaveAttribute('src', address!)
  await expect(button(page, '性别')).toHaveText('女')
})

test.describe('with records', () => {
  test.use({ account: 'worker' })

  test('an address finds its region again, and says under each row what is missing', async ({ page }) => {
    await page.goto('/#/pages/submy/address')
    await shown(page).getByRole('link').filter({ hasText: '默认' }).tap()
    await expect(shown(page).getByLabel('所在地区')).toHaveText('浙江省/舟山市/岱山县')
    await shown(page).getByLabel('收货人').fill('')
    await button(page, '确认').tap()
    // Given a list, the check wants exactly these alerts, so a complaint under another row fails
    // it too.
    await expect(shown(page).getByRole('alert')).toHaveText(['姓名不能为空'])
    await shown(page).getByLabel('收货人').fill('李秀兰')
    const sending = page.waitForRequest(/qel_Hr_Addresses\/update$/)
    await button(page, '确认').tap()
    // The row shows the region as three names, while the request carries one code for each of the
    // three levels.
    expect((await sending).postDataJSON()).toMatchObject({ Region: ['330000', '330900', '330921'] })
    await expect(shown(page).getByRole('link').filter({ hasText: '李秀兰' })).toBeVisible()
  })

  test('a tap on the number of a contact calls, and opens no form', async ({ page }) => {
    await page.goto('/#/pages/submy/contact')
    // The number lies within the contact's entry. If the tap got through to that entry, the form
    // would open and the address would change.
    await shown(page).getByRole('button', { name: '13905801127' }).tap()
    // A browser with windows now asks about the dialler, and takes no more taps.
    await expect(page).toHaveURL(/submy\/contact$/)
  })

  test('another contact can become the default', async ({ page }) => {
    await page.goto('/#/pages/submy/contact')
    await shown(page).getByRole('link').filter({ hasText: '李秀兰' }).getByText('妻子').tap()
    await expect(page.getByRole('heading', { name: '修改紧急联系人' })).toBeVisible()
    await shown(page).getByText('默认联系人').tap()
    await expect(shown(page).getByRole('checkbox')).not.toBeChecked()
  })

  test('a medical report says under each row what is missing, and asks before anything goes', async ({
    page,
  }) => {
    await page.goto('/#/pages/submy/examination')
    await button(page, '新增').tap()
    await button(page, '确认').tap()
    // Each label becomes a message, 附件 for example 附件不能为空. All five must appear in this order.
    await expect(shown(page).getByRole('alert')).toHaveText(
      ['体检类别', '体检日期', '体检结论', '体检医院', '附件'].map((label) => `${label}不能为空`),
    )
    await button(page, '返回').tap()

    await shown(page).getByRole('link').filter({ hasText: '入职体检' }).getByText('未见异常').tap()
    await expect(button(page, '体检类别')).toHaveText('入职体检')
    await button(page, '删除照片 1').tap()
    await answer(page, '是否删除当前附件？')
    await expect(page.getByText('删除成功')).toBeVisible()
    await button(page, '删除').tap()
    await answer(page, '是否删除当前体检报告？')
    await expect(shown(page).getByRole('link')).toHaveCount(1)
  })
})

test.describe("a worker's certificates", () => {
  test.use({ account: 'manager' })

  test('can be looked at by a manager, not changed', async ({ page, platform }) => {
    const { id } = platform.store.users.find({ name: '王建国' })!
    await page.goto(`/#/pages/submy/personal?code=1&userId=${id}`)
    await shown(page).getByText('资格证书').tap()
    await expect(shown(page).getByText('装配钳工职业技能等级证书')).toBeVisible()
    // The certificate is awaited first, because a count of zero would also hold on a page that has
    // not loaded yet.
    await expect(shown(page).getByRole('link')).toHaveCount(0)
    await expect(button(page, '新增')).toHaveCount(0)
    const marks: string[] = []
    // The listener is in place before the preview opens, so a request sent at once is recorded as
    // well.
    page.on('request', (request) => request.url().endsWith('Image_Comment') && marks.push(request.url()))
    await button(page, '照片 1').first().tap()
    await expect(page.getByRole('dialog', { name: '预览' }).getByRole('presentation')).toBeVisible()
    // Only the photos of a project have marks.
    expect(marks).toEqual([])
  })
})
