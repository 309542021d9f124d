/*
 * Checks that the form opened from `/#/dev/stack` keeps what a worker typed, whether the user goes
 * back, a request fails or the server pushes another page. `openForm` gets there over a second
 * page of the stack, so an address ending in `depth=2` tells that the form was left. The tests
 * record or hold `GetUserInfo` and `updateUser` requests to see what is sent and when.
 */
import type { Page, Route } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({ account: 'worker' })

const question = '离开数据将不会保存，是否离开 ?'

async function openForm(page: Page) {
  await page.goto('/#/dev/stack')
  await shown(page).getByText('再开一页').click()
  await shown(page).getByText('打开表单').click()
  return shown(page).getByLabel('姓名')
}

for (const way of ['arrow', 'key']) {
  test(`the back ${way} asks before unsaved input is lost`, async ({ page }) => {
    const name = await openForm(page)
    await expect(name).toHaveValue('王建国')
    const goBack = () =>
      way === 'key' ? page.goBack() : shown(page).getByRole('button', { name: '返回' }).click()

    await name.fill('王建军')
    await goBack()
    await expect(page.getByText(question)).toBeVisible()
    await page.getByRole('button', { name: '取消' }).click()
    await expect(name).toHaveValue('王建军')

    await goBack()
    await page.getByRole('button', { name: '确认' }).click()
    await expect(page).toHaveURL(/depth=2$/)
  })
}

test('input stays when the user goes back twice in a moment', async ({ page }) => {
  const name = await openForm(page)
  await name.fill('王建军')
  const address = page.url()
  // The user tries it again and again, with a pause between.
  await page.evaluate(async () => {
    for (let tries = 0; tries < 4; tries++) {
      history.back()
      // The timer makes this a separate step that follows the first at once. Four tries make eight
      // steps, more than there are pages below, so steps that got through would change the
      // address.
      setTimeout(() => history.back())
      await new Promise((resolve) => setTimeout(resolve, 600))
    }
  })
  await expect(page).toHaveURL(address)
  await expect(name).toHaveValue('王建军')
})

test('unchanged input is left without a question', async ({ page }) => {
  await expect(await openForm(page)).toHaveValue('王建国')
  await page.goBack()
  await expect(page).toHaveURL(/depth=2$/)
})

test('nothing is sent before the record is there, and a failed save can be tried again', async ({
  page,
  platform,
}) => {
  let isDown = true
  await page.route(/GetUserInfo/, (route) => (isDown ? route.abort() : route.continue()))
  const saved: unknown[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('updateUser')) saved.push(request.postDataJSON())
  })
  const name = await openForm(page)
  const save = shown(page).getByRole('button', { name: '保存' })
  await expect(page.getByText('系统异常')).toBeVisible()
  await expect(page.getByText('系统异常')).toBeHidden()
  isDown = false
  // This click comes while the form has no record. It loads the record again and sends nothing,
  // which the empty `saved` shows.
  await save.click()
  await expect(name).toHaveValue('王建国')
  expect(saved).toEqual([])

  await page.route(/updateUser$/, (route) => route.fulfill({ json: { code: 500, message: '系统繁忙' } }), {
    times: 1,
  })
  await name.fill('王建军')
  await save.click()
  await expect(page.getByText('系统繁忙')).toBeVisible()
  await expect(page.getByText('系统繁忙')).toBeHidden()
  await save.dblclick()
  await expect(page.getByText('保存成功')).toBeVisible()
  await expect(page).toHaveURL(/depth=2$/)
  // One entry is from the refused save and one from the double click, whose second click must send
  // nothing.
  expect(saved).toEqual([{ Name: '王建军' }, { Name: '王建军' }])
  expect(platform.store.users.find({ phone: '13800000003' })!.name).toBe('王建军')
})

test('a save without an answer is sent again only when the user wants it', async ({ page }) => {
  const saved: unknown[] = []
  await page.route(/updateUser$/, async (route) => {
    saved.push(route.request().postDataJSON())
    if (saved.length > 1) return route.continue()
    // The server carries out the first save, but the app sees a broken connection and can't tell
    // this from a save that failed.
    await route.fetch()
    await route.abort()
  })
  const name = await openForm(page)
  const save = shown(page).getByRole('button', { name: '保存' })
  await expect(name).toHaveValue('王建国')
  await name.fill('王建军')
  await save.click()
  await expect(page.getByText('系统异常')).toBeVisible()
  await expect(page.getByText('系统异常')).toBeHidden()

  const doubt = page.getByText('上次提交没有收到答复，内容可能已经保存，是否再次提交？')
  await save.click()
  await expect(doubt).toBeVisible()
  await page.getByRole('button', { name: '取消' }).click()
  await expect(doubt).toBeHidden()
  expect(saved).toHaveLength(1)

  // An empty name is turned down before the question about the lost answer is asked. The doubt
  // outlasts this and comes back with the next valid save.
  await name.fill('')
  await save.click()
  await expect(page.getByText('请输入姓名')).toBeVisible()
  await name.fill('王建军')
  await save.click()
  await expect(doubt).toBeVisible()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page).toHaveURL(/depth=2$/)
  expect(saved).toEqual([{ Name: '王建军' }, { Name: '王建军' }])
})

test('while a form loads or saves, its fields take no input, and it stays until it is done', async ({
  page,
  platform,
}) => {
  // Each held request leaves its resolver here, so the length counts the requests under way, and
  // `answers.pop()!()` lets one go on.
  const answers: (() => void)[] = []
  const hold = async (route: Route) => {
    await new Promise<void>((resolve) => answers.push(resolve))
    await route.continue()
  }
  await page.goto('/#/dev/stack')
  await shown(page).getByText('再开一页').click()
  // Requests of the pages below must be over before `hold` is set, or they could be held and
  // counted too.
  await page.waitForLoadState('networkidle')
  await page.route(/GetUserInfo|updateUser$/, hold)
  await shown(page).getByText('打开表单').click()
  const name = shown(page).getByLabel('姓名')
  // `fill` would wait until the field is editable. A click at its place and raw keys try it as it
  // is.
  const type = async (text: string) => {
    const { x, y } = (await name.boundingBox())!
    await page.mouse.click(x + 20, y + 10)
    await page.keyboard.type(text)
  }
  await type('早')
  await shown(page).getByText('保存').click({ force: true })
  expect(answers).toHaveLength(1)
  answers.pop()!()
  await expect(name).toHaveValue('王建国')

  await name.fill('王建军')
  await shown(page).getByRole('button', { name: '保存' }).click()
  await expect.poll(() => answers.length).toBe(1)
  await type('晚')
  await page.goBack()
  await expect(name).toHaveValue('王建军')
  // The held save hasn't reached the server, so the user is still found under the old name. The
  // pushed page has to wait until the save is answered, and then takes the form's place: one step
  // back leads to `depth=2`.
  platform.push(platform.store.users.find({ name: '王建国' })!.id, { url: '/pages/submy/update' })
  await expect(page).toHaveURL(/form$/)
  answers.pop()!()
  await expect(page).toHaveURL(/submy\/update$/)
  await page.goBack()
  await expect(page).toHaveURL(/depth=2$/)
  await expect(page.getByText(question)).toHaveCount(0)
})
