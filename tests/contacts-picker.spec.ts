/*
 * Checks the picker for people through a development page that opens it in its different modes and
 * shows what was taken. Picks live in the picker until they are confirmed, and only then does the
 * form receive them. Modes that send the picks to the server keep the picker open with its picks
 * when the server refuses. The last test counts the requests that a long list makes.
 */
import type { Page } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({ account: 'manager' })
test.beforeEach(({ page }) => page.goto('/#/dev/people'))

/**
 * The match is exact because one entry's label is the start of another's, as with the two for team
 * members.
 */
const row = (page: Page, text: string) => shown(page).getByText(text, { exact: true })
const person = (page: Page, name: string) => shown(page).getByRole('checkbox', { name })
const confirm = (page: Page) => shown(page).getByRole('button', { name: '确认', exact: true })
const taken = (page: Page) => shown(page).getByLabel('人员')

test('of one person the last tap counts', async ({ page }) => {
  await row(page, '选一人').tap()
  await expect(confirm(page)).toBeDisabled()
  // The third tap hits the person already chosen and must not clear the choice. The second has
  // replaced the first person.
  for (const name of ['安文斌', '白杨', '白杨']) await person(page, name).tap()
  await expect(person(page, '安文斌')).not.toBeChecked()
  await confirm(page).tap()
  await expect(taken(page)).toHaveText('白杨')
})

test('picks outlast searches and tabs, and are greyed only for the form that has them', async ({ page }) => {
  await row(page, '选多人').tap()
  // With several people allowed, a second tap does clear: the first person is ticked and unticked,
  // which leaves one pick.
  for (const name of ['安文斌', '白杨', '安文斌']) await person(page, name).tap()
  await shown(page).getByPlaceholder('请输入关键字').fill('龚')
  await page.keyboard.press('Enter')
  await expect(person(page, '白杨')).toHaveCount(0)
  await person(page, '龚德福').tap()
  await row(page, '我的分组').click()
  await row(page, '泵站客户').click()
  // The person was ticked in a search result and is found ticked in a group, so the pick belongs
  // to the person and not to the list.
  await expect(person(page, '龚德福')).toBeChecked()
  await confirm(page).tap()
  await expect(taken(page)).toHaveText('白杨，龚德福')

  await row(page, '再选其他人').tap()
  // `force` is needed to tap a disabled box. The person is already in the form, so the tap must
  // change nothing.
  await person(page, '白杨').tap({ force: true })
  await expect(person(page, '白杨')).toBeDisabled()
  await expect(person(page, '白杨')).not.toBeChecked()
  await page.goBack()
  await expect(taken(page)).toHaveText('白杨，龚德福')
  await row(page, '选多人').tap()
  await expect(person(page, '白杨')).toBeEnabled()
})

test('two people without a number are two people', async ({ page, platform }) => {
  // Both records get the same number before the picker loads them. If people were told apart by
  // number, ticking one would tick the other.
  for (const name of ['白杨', '毕晓燕'])
    platform.store.contacts.find({ customerName: name })!.mobilePhone = ''
  await row(page, '选多人').tap()
  await person(page, '白杨').tap()
  await expect(person(page, '白杨')).toBeChecked()
  await expect(person(page, '毕晓燕')).not.toBeChecked()
})

test('a team takes people with an account, and its answer is told', async ({ page }) => {
  await row(page, '选团队成员').tap()
  await person(page, '毕晓燕').tap()
  await expect(page.getByText('该用户未注册Quorrin，是否邀请注册？')).toBeVisible()
  await page.getByRole('button', { name: '暂不邀请' }).tap()
  // Declining the invitation leaves the person unticked, since a team needs an account.
  await expect(person(page, '毕晓燕')).not.toBeChecked()
  await person(page, '孙丽').tap()
  await confirm(page).tap()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(taken(page)).toHaveText('孙丽')

  await row(page, '选团队成员，添加失败').tap()
  await person(page, '孙丽').tap()
  await confirm(page).tap()
  await expect(page.getByText('操作失败')).toBeVisible()
  await expect(person(page, '孙丽')).toBeChecked()
})

test('people who sign for an order are added before the picker closes', async ({ page }) => {
  // The route reads this variable at each request, so changing it later switches the answer from
  // refusal to success.
  let fails = true
  await page.route(/addSignForContacts/, (route) =>
    route.fulfill({ json: fails ? { code: 400, message: '派工单已签收' } : { code: 200 } }),
  )
  await row(page, '选签收人').tap()
  await person(page, '孙丽').tap()
  await confirm(page).tap()
  await expect(page.getByText('派工单已签收')).toBeVisible()
  await expect(person(page, '孙丽')).toBeChecked()

  fails = false
  // Set up after the refused request, so it catches the second one.
  const request = page.waitForRequest(/addSignForContacts/)
  await expect(page.getByText('派工单已签收')).toBeHidden()
  await confirm(page).tap()
  expect((await request).postDataJSON()).toEqual({
    AddSignForContactsInputs: [
      { userId: expect.any(String), customerName: '孙丽', mobilePhone: '13800000005' },
    ],
    PlanId: '9',
    PrjId: '7',
  })
  await expect(row(page, '选签收人')).toBeVisible()
})

test('a long address book comes page by page', async ({ page, platform }) => {
  // The id is left out so that the copies don't share the one of the original.
  const { id: _, ...record } = platform.store.contacts.find({ customerName: '白杨' })!
  for (let count = 0; count < 100; count++)
    platform.store.contacts.add({ ...record, customerName: `赵${count}`, mobilePhone: `139${count}` })
  const pages: number[] = []
  page.on('request', (request) => {
    if (request.url().includes('ExternalCallCrm')) pages.push(request.postDataJSON().PageNo)
  })
  await row(page, '选多人').tap()
  await person(page, '毕晓燕').tap()
  // Before any scrolling, just the first page has been asked for.
  expect(pages).toEqual([1])
  // The wheel acts on what lies under the pointer, so the pointer must be over the list.
  await page.mouse.move(200, 400)
  // One turn of the wheel ends at the last row loaded so far. It is repeated until the next pages
  // have come and the last entry is in view.
  await expect(async () => {
    await page.mouse.wheel(0, 9999)
    await expect(person(page, '24小时值班室')).toBeInViewport({ timeout: 100 })
  }).toPass()
  // Three pages, in order and none twice, however often the wheel was turned.
  expect(pages).toEqual([1, 2, 3])
})
