/*
 * Follows the records of an epoxy work day, from the check before leaving to the report the
 * customer signs for, and then the manager's documents and cover. `orderIn` picks a fitting order
 * from the store, and the id it returns for the lead person opens the work day. Tests then act on
 * the page while changing rows in the store behind its back, or making calls fail, to see that
 * typed values survive and those of others are not overwritten. Several compare row objects
 * fetched before the save, which works because the store changes its rows in place.
 */
import type { Page } from '@playwright/test'
import { expect, loseReply, shown, test } from './fixtures'

// Grants the location beforehand, so a page that asks for it gets these coordinates without a
// prompt.
test.use({
  account: 'worker',
  geolocation: { latitude: 31.3586, longitude: 121.7412 },
  permissions: ['geolocation'],
})

/**
 * Takes the type from the fixtures themselves: the third argument of `test` is the body, the first
 * argument of that body holds the fixtures, and `platform` is one of them.
 */
type Platform = Parameters<Parameters<typeof test>[2]>[0]['platform']

const photo = 'public/static/online/banner.jpg'
/**
 * Also takes a pattern, for buttons whose label is known in part; `exact` has no effect on a
 * pattern.
 */
const button = (page: Page, name: string | RegExp) =>
  shown(page).getByRole('button', { name, exact: true }).last()
const answer = (page: Page, text: string) => page.getByRole('button', { name: text, exact: true }).tap()

/** The worker's own order in that state, which the worker leads. */
function orderIn({ store }: Platform, planStatus: string, constructionType = 2) {
  // Wants the status, the type of work and the lead to match together. If no plan fits, the result
  // is undefined despite the `!`, and the next lookup by its id throws.
  const plan = store.epoxyPlans.list({ planStatus }).find(
    ({ id: planId, prjId }) =>
      store.epoxyProjects.get(prjId).constructionType === constructionType &&
      store.epoxyPlanPersons.find({
        planId,
        isMain: true,
        userId: store.users.find({ name: '王建国' })!.id,
      }),
  )!
  // Two ids leave here: `id` is the plan, for lookups in the store, and `personId` is the lead's
  // row in that plan, for the addresses of pages.
  return { ...plan, personId: store.epoxyPlanPersons.find({ planId: plan.id, isMain: true })!.id }
}

/**
 * The address calls it `planId`, but the tests pass the `personId` from `orderIn`.
 */
const openWorkDay = (page: Page, planId: string) =>
  page.goto(`/#/pages/industrial/work/epoxyWork?planId=${planId}`)

test('who leaves without something is told what; with all of it the work day says so', async ({
  page,
  platform,
}) => {
  const { id, personId } = orderIn(platform, '2')
  await openWorkDay(page, personId)
  await shown(page).getByText('出发检查').tap()
  const boxes = shown(page).getByRole('checkbox')
  // Waits for the six boxes, because `all()` below takes those present at that moment and does not
  // wait.
  await expect(boxes).toHaveCount(6)
  // Leaves out the first box, so five of six are ticked and the message has exactly one thing to
  // name.
  for (const box of (await boxes.all()).slice(1)) await box.tap()
  await button(page, '保存').tap()
  await expect(page.getByText('请检查是否携带 身份证 证件或者物品')).toBeVisible()
  expect(platform.store.epoxyPlans.get(id).beginExamineStatus).toBe(1)

  await boxes.first().tap()
  await button(page, '保存').tap()
  await expect(shown(page).getByText('检查完毕')).toBeVisible()
})

test('a typed value outlasts a visit to the photos, which are counted', async ({ page, platform }) => {
  const { id: planId, planCode, personId } = orderIn(platform, '6')
  // Clears the photos of this kind, so the upload becomes photo 1 and the form can be expected to
  // count 1张.
  for (const { id } of platform.store.epoxyPhotos.list({ commonBusName: 'qel_Epoxy_ProcessInfo' }))
    platform.store.epoxyPhotos.remove(id)
  await openWorkDay(page, personId)
  await shown(page).getByText('工艺信息').tap()
  const batch = shown(page).getByLabel('环氧批号')
  await batch.fill('EP-NEW')
  await button(page, '浇注照片').tap()
  await expect(shown(page).getByText('工艺信息浇注照片')).toBeVisible()
  // The end of the list shows that it has loaded, so the photo that appears later is the uploaded
  // one.
  await expect(shown(page).getByText('没有更多了')).toBeVisible()
  await button(page, '拍照').tap()
  // The wait starts before the tap, since the chooser opens at once and its event would otherwise
  // be missed.
  const chooser = page.waitForEvent('filechooser')
  await button(page, '手机相册').tap()
  await (await chooser).setFiles(photo)
  await expect(shown(page).getByRole('button', { name: '照片 1' })).toBeVisible()
  // The newest file carries the code of the plan among the texts sent along with it.
  expect(platform.store.files.list().at(-1)!.textList).toContain(planCode)
  await shown(page).getByRole('button', { name: '照片 1' }).tap()
  const previewer = page.getByRole('dialog', { name: '预览' })
  await expect(previewer.getByRole('button', { name: '删除' })).toBeVisible()
  await expect(previewer.getByRole('button', { name: '设为封面' })).toHaveCount(0)
  // Going back in the history closes the preview; the button after it leaves the page of the
  // photos.
  await page.goBack()
  await button(page, '返回').tap()

  await expect(button(page, '浇注照片')).toContainText('1张')
  await expect(batch).toHaveValue('EP-NEW')
  // Changed while the form is open with the older value. A save that sent the untouched fields too
  // would put that value back, and since `weather` is the stored row itself, the last line would
  // see it.
  const weather = platform.store.epoxyProcessItems.find({ planId, stepInfoName: '现场天气' })!
  platform.store.epoxyProcessItems.change(weather.id, { stepContent: '4' })
  await button(page, '保存').tap()
  await expect(shown(page).getByText('施工数据')).toBeVisible()
  expect(platform.store.epoxyProcessItems.find({ planId, stepContent: 'EP-NEW' })).toBeTruthy()
  // Somebody else has stored it meanwhile.
  expect(weather.stepContent).toBe('4')
})

test('the page of the hardness stays until both calls have succeeded', async ({ page, platform }) => {
  const { id: planId, personId } = orderIn(platform, '6')
  await openWorkDay(page, personId)
  await shown(page).getByText('硬度信息').tap()
  const value = shown(page).getByLabel('左侧垫块第1行硬度值')
  // Emptied on purpose: the row must end up as null in the store, not as zero or an empty text.
  await value.fill('')
  await shown(page).getByRole('radio', { name: '巴氏硬度 45' }).tap()
  // The reply arrives normally but carries an error code, so the page has to look into the body to
  // notice. It happens once, and the second press on 完成 gets through.
  await page.route(
    /updateHardnessShipData$/,
    (route) => route.fulfill({ json: { code: 500, message: '系统繁忙' } }),
    { times: 1 },
  )
  await button(page, '完成').tap()
  await expect(page.getByText('系统繁忙')).toBeVisible()
  // Still empty after the failure, so the page has neither closed nor loaded the old value again.
  await expect(value).toHaveValue('')
  await button(page, '完成').tap()
  await expect(shown(page).getByText('施工数据')).toBeVisible()
  const { id: hardnessId, minHardnessValue } = platform.store.epoxyHardness.find({ planId })!
  // The radio button is stored by its key, as the text 3, and not by the 45 in its label.
  expect(minHardnessValue).toBe('3')
  expect(platform.store.epoxyHardnessRows.find({ hardnessId })!.dataValue).toBe(null)
})

test('typed rows outlast a visit to the video, and leave what others have stored meanwhile', async ({
  page,
  platform,
}) => {
  const { id: planId, personId } = orderIn(platform, '6')
  const { id: hardnessId } = platform.store.epoxyHardness.find({ planId })!
  // These are the stored rows themselves, so the checks at the end read what the save has made of
  // them.
  const [first, second] = platform.store.epoxyHardnessRows.list({ hardnessId })
  await openWorkDay(page, personId)
  await shown(page).getByText('硬度信息').tap()
  await shown(page).getByLabel('左侧垫块第1行硬度值').fill('51')
  await button(page, '报验视频').tap()
  await expect(shown(page).getByText('视频上传硬度数据（船舶环氧）')).toBeVisible()
  // Somebody else's reading arrives while the video page is open. Saving must send the typed 51
  // for the first row and leave this 60 alone.
  platform.store.epoxyHardnessRows.change(second!.id, { dataValue: 60 })
  await button(page, '返回').tap()
  await button(page, '完成').tap()
  await expect(shown(page).getByText('施工数据')).toBeVisible()
  expect(first!.dataValue).toBe(51)
  expect(second!.dataValue).toBe(60)
})

test('readings of liquid epoxy are added and changed', async ({ page, platform }) => {
  // Asks for type 1 instead of the default 2, because the readings of liquid epoxy have a form of
  // their own, with a name and a value.
  const { personId } = orderIn(platform, '5', 1)
  await openWorkDay(page, personId)
  await shown(page).getByText('硬度信息').tap()
  await button(page, '新增').tap()
  const form = page.getByRole('dialog', { name: '新增硬度数据（液灌环氧）' })
  await form.getByRole('button', { name: '完成' }).tap()
  await expect(form.getByText('请输入硬度值')).toBeVisible()
  await form.getByLabel('硬度名称').fill('后机座')
  await form.getByLabel('硬 度 值').fill('45')
  await form.getByRole('button', { name: '完成' }).tap()
  // The label of the button joins name and value, so the change from 45 to 47 can be read from it.
  await button(page, '后机座 45').tap()
  await page.getByRole('dialog', { name: /^编辑/ }).getByLabel('硬 度 值').fill('47')
  await page.getByRole('dialog', { name: /^编辑/ }).getByRole('button', { name: '完成' }).tap()
  await expect(button(page, '后机座 47')).toBeVisible()
})

test('a report needs a signature; then the customer is asked to sign for it', async ({ page, platform }) => {
  const { personId } = orderIn(platform, '6')
  await openWorkDay(page, personId)
  await shown(page).getByText('环氧施工报告').tap()
  // Needed twice: the first attempt stops for want of a signature, the second goes through.
  const generate = async () => {
    await button(page, '生成报告').tap()
    await expect(page.getByText('是否重新生成环氧施工报告？')).toBeVisible()
    await answer(page, '确认')
  }
  await generate()
  await expect(page.locator('.van-dialog').getByText('您还没有手写签名，请先签名')).toBeVisible()
  // The dialog alone may speak here; a message beside it would tell the worker two things at once.
  await expect(page.locator('.van-toast')).toBeHidden()
  await answer(page, '确认')
  // Hovering puts the mouse on the middle of the signature area, so that the press begins inside
  // it.
  await shown(page).getByRole('img', { name: '签名区' }).hover()
  await page.mouse.down()
  // Moves in five steps, which gives the area several points to draw through instead of a single
  // jump.
  await page.mouse.move(150, 300, { steps: 5 })
  await page.mouse.up()
  await button(page, '确定签名').tap()

  await generate()
  await expect(page.getByRole('dialog').getByText('环氧施工报告已生成')).toBeVisible()
  await expect(shown(page).getByText('已生成', { exact: true })).toBeVisible()

  await button(page, '发起签收').tap()
  await shown(page).getByRole('checkbox').first().tap()
  await button(page, '确认').tap()
  await expect(page.getByText('发起成功')).toBeVisible()
  expect(platform.store.epoxyReceipts.list({ planPersonId: personId, status: 1 })).toHaveLength(1)
  // The report exists now, so the button offers to generate it again.
  await expect(button(page, '重新生成')).toBeVisible()
  await button(page, '返回').tap()
  await expect(shown(page).getByText('已生成')).toBeVisible()
})

test('a report whose reply got lost is there', async ({ page, platform }) => {
  const { personId } = orderIn(platform, '6')
  // With a signature already stored, generating does not stop at the dialog seen in the test
  // before.
  platform.store.users.change('3', { sign: '/sign.png' })
  await openWorkDay(page, personId)
  await shown(page).getByText('环氧施工报告').tap()
  // The page never learns from this call that the report was made, and must report success all the
  // same.
  await page.route('**/createEpoxyReport/**', loseReply)
  await button(page, '生成报告').tap()
  await answer(page, '确认')
  await expect(page.locator('.van-toast')).toHaveText('环氧施工报告已生成')
})

test('a customer who was asked is not asked again when the reply got lost', async ({ page, platform }) => {
  const { id: planId, personId } = orderIn(platform, '6')
  // Sets the state of the report directly, which saves generating one before the customer can be
  // asked.
  platform.store.epoxyPlans.change(planId, { reportStatus: 1 })
  await page.goto(`/#/pages/industrial/work/initiate?planId=${personId}`)
  await shown(page).getByRole('checkbox').first().tap()
  await page.route(/initiateReceipt$/, loseReply, { times: 1 })
  const contacts = /getEpoxyConfirmContacts$/
  // Set up after a contact was ticked, because the list has to load first. With the reply lost and
  // this call failing too, the page has no means of finding out whether the request arrived.
  await page.route(contacts, (route) => route.abort())
  await button(page, '确认').tap()
  const message = page.locator('.van-toast')
  await expect(message).toHaveText('系统异常')
  // Once the button can be pressed again the attempt is over. The message is then read a second
  // time, to see that nothing else has replaced it.
  await expect(button(page, '确认')).toBeEnabled()
  // Nobody knows yet that it has failed.
  await expect(message).toHaveText('系统异常')

  // From here the page can look again. It must recognise the request that had arrived, since
  // sending another would leave two receipts instead of one.
  await page.unroute(contacts)
  await button(page, '确认').tap()
  await expect(page.getByText('发起成功')).toBeVisible()
  expect(platform.store.epoxyReceipts.list({ planPersonId: personId, status: 1 })).toHaveLength(1)
})

test.describe('the manager', () => {
  test.use({ account: 'manager' })

  test('uploads several documents at once, and says what they are', async ({ page, platform }) => {
    const { prjId } = orderIn(platform, '6')
    await page.goto(`/#/pages/industrial/annex?prId=${prjId}`)
    async function upload(...names: string[]) {
      // Registered before the tap, like the other choosers; the question about the kind of
      // document comes after the files are chosen.
      const chooser = page.waitForEvent('filechooser')
      await button(page, '上传附件').tap()
      const buffer = Buffer.from('%PDF-1.4')
      const files = names.map((name) => ({ name: `${name}.pdf`, mimeType: 'application/pdf', buffer }))
      await (await chooser).setFiles(files)
      await expect(page.getByRole('button', { name: '验收报告' })).toBeVisible()
    }
    await upload('选错的文件')
    await answer(page, '取消')
    await expect(page.getByRole('button', { name: '验收报告' })).toBeHidden()

    await upload('验收单', '船级社意见')
    // One answer names the kind for both files.
    await answer(page, '验收报告')
    await expect(page.getByText('附件上传成功')).toBeVisible()
    await expect(shown(page).getByText('验收单')).toBeVisible()
    await expect(shown(page).getByText('船级社意见')).toBeVisible()
    // Checked last, when the list already shows the other two, so its absence is not just a list
    // that is still loading.
    await expect(shown(page).getByText('选错的文件')).toBeHidden()
  })

  test('chooses another cover for the project', async ({ page, platform }) => {
    const { prjId } = orderIn(platform, '6')
    await page.goto(`/#/pages/industrial/parent?prId=${prjId}`)
    await button(page, /封面/).tap()
    await button(page, '修改封面').tap()
    await shown(page).getByRole('button', { name: '照片 1' }).first().tap()
    await page.getByRole('dialog', { name: '预览' }).getByRole('button', { name: '设为封面' }).tap()
    // The photo shown first on the page is the last one in the store, hence `at(-1)`.
    const { filePath } = platform.store.epoxyPhotos.list({ prjId, commonId: '' }).at(-1)!
    await expect(shown(page).getByAltText('项目封面')).toHaveAttribute('src', filePath)
    expect(platform.store.epoxyProjects.get(prjId).coverImg).toBe(filePath)
  })
})
