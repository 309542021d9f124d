/*
 * Checks what gathers around a project once it exists: the place to clock in at, photos and cover,
 * documents, counts of materials, and requirements. The tests share the project `prId` and run as
 * the manager, except for the last block, which switches to a worker. Calls are aborted or lose
 * their replies on purpose, to compare what the user then sees with what `platform.store` holds.
 * Some tests remove records from the store before they open the page, to get the state they start
 * from.
 */
import type { Page, Route } from '@playwright/test'
import { expect, loseReply, shown, test } from './fixtures'

// The browser gives the position to the page only with the permission granted, so the two settings
// belong together.
test.use({
  account: 'manager',
  geolocation: { latitude: 29.94, longitude: 122.325 },
  permissions: ['geolocation'],
})

const prId = '9'
const photo = 'public/static/online/banner.jpg'
/**
 * Playwright refuses to tap when several elements match, so `last()` settles on the last one in
 * the document. It is looked up anew at each use and may be another button once the page has
 * changed.
 */
const button = (page: Page, name: string) => shown(page).getByRole('button', { name, exact: true }).last()
const openProject = (page: Page) => page.goto(`/#/pages/subItem/parent?prId=${prId}`)

/**
 * `file` can be whatever `setInputFiles` takes: the tests pass both a path and a file made in
 * memory. The wait for the chooser starts before the tap, or its event could be missed.
 */
async function chooseFile(page: Page, source: string, file: Parameters<Page['setInputFiles']>[1]) {
  const chooser = page.waitForEvent('filechooser')
  await button(page, source).tap()
  await (await chooser).setFiles(file)
}

test('a place to clock in at is set where the phone is', async ({ page, platform }) => {
  // The project must start without a range, or the page would say from the beginning that one is
  // set.
  for (const { id } of platform.store.clockRanges.list({ prjInfoId: prId }))
    platform.store.clockRanges.remove(id)
  await openProject(page)
  await expect(shown(page).getByText('未设置打卡范围')).toBeVisible()
  await button(page, '更多').tap()
  await button(page, '打卡范围').tap()
  await button(page, '新增').tap()
  await button(page, '当前手机定位').tap()
  // The street's name shows that the position has been turned into an address. Confirming before
  // that could come too early.
  await expect(shown(page).getByText('滨港路').first()).toBeVisible()
  await button(page, '确定').tap()
  await expect(shown(page).getByText('有效打卡范围：2公里')).toBeVisible()
  await button(page, '返回').tap()
  await expect(shown(page).getByText('已设置打卡范围')).toBeVisible()
})

test('who tries again after a failure gets the tools of the page, too', async ({ page }) => {
  // Calls to the platform fail until the route is taken off, so the first load can't succeed, and
  // the retry has to bring the page's button along with its data.
  await page.route('**/platform/**', (route) => route.abort())
  await page.goto(`/#/pages/subItem/urDemMaterials?prjInfoId=${prId}`)
  await expect(button(page, '重新加载')).toBeVisible()
  await page.unroute('**/platform/**')
  await button(page, '重新加载').tap()
  await expect(button(page, '增加')).toBeVisible()
})

test('a snapshot stands under its day, with the texts of its project, and becomes the cover', async ({
  page,
  platform,
}) => {
  await page.goto(`/#/pages/subItem/atlasImg?prId=${prId}`)
  await button(page, '随拍').tap()
  await chooseFile(page, '手机相册', photo)
  await expect(page.getByText('上传成功')).toBeVisible()
  const { prjCode, prjName } = platform.store.projects.get(prId)
  // `at(-1)` means the newest file, provided that the store lists files in the order of their
  // arrival. Further texts besides these three are allowed.
  expect(platform.store.files.list().at(-1)!.textList).toEqual(
    expect.arrayContaining([prjCode, prjName, '项目随拍']),
  )

  await openProject(page)
  await button(page, '更换封面').tap()
  const today = shown(page).locator('section').first()
  // The short Chinese date has no leading zeros, so the replacement adds them: 2024/3/5 becomes
  // 2024/03/05. In 2024/12/25 the lookahead finds a second digit after each slash and leaves the
  // date as it is.
  await expect(today.getByRole('heading')).toHaveText(
    new Date().toLocaleDateString('zh-CN', { dateStyle: 'short' }).replace(/\/(\d)(?!\d)/g, '/0$1'),
  )
  await today.getByRole('button', { name: '照片 1' }).tap()
  // Photo 1 of today has to be the one stored last, and its path has to become the source of the
  // cover.
  const { path } = platform.store.photos.list({ prjInfoId: prId }).at(-1)!
  await expect(button(page, '更换封面').locator('img')).toHaveAttribute('src', path)
})

test('a document is uploaded, and stands with the project', async ({ page, platform }) => {
  await openProject(page)
  await button(page, '更多').tap()
  await button(page, '项目附件').tap()
  await button(page, '上传附件').tap()
  // Fails the first attempt only, so the retry further down gets through.
  await page.route('**/PrjDocumentDetailAdd', (route) => route.abort(), { times: 1 })
  await chooseFile(page, '其他', {
    name: '验收单.pdf',
    mimeType: 'application/pdf',
    buffer: Buffer.from('%PDF-1.4'),
  })
  const failed = button(page, '重新上传照片 1')
  await expect(failed).toBeVisible()
  // The next one may be of another kind.
  await button(page, '上传附件').tap()
  // A file that failed blocks the next upload until it is sent or deleted.
  await expect(page.getByText('有文件未上传，请重试或删除')).toBeVisible()
  // The retry sends the file chosen before: it asks for a confirmation, but opens no chooser.
  await failed.tap()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('附件上传成功')).toBeVisible()
  // A document gets none of the texts a snapshot gets. A missing list counts as an empty one.
  expect(platform.store.files.list().at(-1)!.textList ?? []).toEqual([])
  await button(page, '返回').tap()
  await expect(shown(page).getByText('验收单.pdf')).toBeVisible()
})

test('counts of materials stay from 1 to 999, and as the server has them', async ({ page, platform }) => {
  await page.goto(`/#/pages/subItem/urDemMaterials?prjInfoId=${prId}`)
  const field = shown(page).getByLabel('推力轴承的数量')
  const add = shown(page).getByRole('button', { name: '增加' }).first()
  // A function, because `expect.poll` has to read the count afresh on each try. The field, the
  // first 增加 button and the first stored material of the project must all mean the same material.
  const stored = () => platform.store.projectMaterials.find({ prjInfoId: prId })!.count

  await add.tap()
  await expect(field).toHaveValue('3')
  await expect.poll(stored).toBe(3)
  // Zero is below the range, so leaving the field brings back 3, the last valid count.
  await field.fill('0')
  await field.blur()
  await expect(field).toHaveValue('3')

  // The first reply gets lost while the user goes on.
  const sending = new Promise<Route>((resolve) =>
    page.route('**/PrjMateriaCountUpdate', resolve, { times: 1 }),
  )
  await add.tap()
  const call = await sending
  // The second tap comes while the first call still hangs. Both have to count, although one gets
  // no reply: 3 + 1 + 1 = 5.
  await add.tap()
  await loseReply(call)
  await expect.poll(stored).toBe(5)
  await expect(field).toHaveValue('5')

  // From here on each update fails, so 12 never reaches the store, and the field has to go back to
  // 5.
  await page.route('**/PrjMateriaCountUpdate', (route) => route.abort())
  await field.fill('12')
  await field.blur()
  await expect(field).toHaveValue('5')
  expect(stored()).toBe(5)

  // It was stored: who leaves meanwhile has nothing to lose.
  await page.unroute('**/PrjMateriaCountUpdate')
  await page.route('**/PrjMateriaCountUpdate', loseReply, { times: 1 })
  await add.tap()
  await button(page, '返回').tap()
  // Leaving has to work without a question in between, and the store must have 5 + 1 = 6.
  await expect(page).toHaveURL(/home/)
  expect(stored()).toBe(6)
})

test('a material of the catalogue is planned once', async ({ page }) => {
  await page.goto(`/#/pages/subItem/urDemMaterials?prjInfoId=${prId}`)
  await button(page, '新增').tap()
  // This material is in the plan already, so it is refused and the catalogue stays open for the
  // next choice. A new one starts with a count of 1.
  await shown(page)
    .getByRole('button', { name: /推力轴承/ })
    .tap()
  await expect(page.getByText('该材料已添加,请返回添加数量')).toBeVisible()
  await shown(page)
    .getByRole('button', { name: /聚氨酯面漆/ })
    .tap()
  await expect(shown(page).getByLabel('聚氨酯面漆的数量')).toHaveValue('1')
})

test('a project without requirements gets some; one that is being typed outlasts a removal', async ({
  page,
  platform,
}) => {
  // All but the first are removed, so that a single deletion on the page leads to the empty state.
  const [, ...others] = platform.store.projectRequirements.list({ prjInfoId: prId })
  for (const { id } of others) platform.store.projectRequirements.remove(id)
  const openEditor = () => shown(page).getByRole('button', { name: '设置' }).first().tap()
  await openProject(page)
  await openEditor()
  await button(page, '删除第1条').tap()
  await expect(shown(page).getByText('暂无项目要求')).toBeVisible()
  await button(page, '返回').tap()
  await expect(shown(page).getByText('暂无要求')).toBeVisible()

  await openEditor()
  const text = shown(page).getByPlaceholder('请添加项目要求')
  await text.fill('每日清理现场')
  await button(page, '确认添加').tap()
  await expect(text).toHaveValue('')
  await text.fill('动火前检测气体')
  await button(page, '删除第1条').tap()
  await expect(shown(page).getByText('每日清理现场')).toHaveCount(0)
  await button(page, '返回').tap()
  // Going back with a text not yet added brings up a question. Cancelling it has to leave the
  // editor open and the text in place.
  await page.getByRole('button', { name: '取消' }).tap()
  await expect(text).toHaveValue('动火前检测气体')
  await shown(page).getByRole('checkbox').tap()
  await button(page, '确认添加').tap()
  // The number is 1 again, since the earlier requirement is gone, and the asterisk comes from the
  // checkbox.
  await expect(shown(page).getByText('*1、动火前检测气体')).toBeVisible()
})

test.describe('a worker', () => {
  test.use({ account: 'worker' })

  test('looks at photos, but chooses no cover', async ({ page }) => {
    await page.goto(`/#/pages/subItem/atlasImg?prId=${prId}&code=2`)
    await shown(page).getByRole('button', { name: '照片 1' }).first().tap()
    const previewer = page.getByRole('dialog', { name: '预览' })
    await expect(previewer.getByRole('button', { name: '保存' })).toBeVisible()
    // Checked only after the save button is visible, since a previewer still opening would lack
    // this button anyway.
    await expect(previewer.getByRole('button', { name: '设为封面' })).toHaveCount(0)
  })
})
