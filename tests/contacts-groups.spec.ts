/*
 * Checks the groups that contacts are sorted into: creating one, choosing groups for a contact,
 * and adding, removing or releasing members. A choice made for a stored contact is saved and shown
 * in its detail, while for a contact still being added it goes back to the form. The group of
 * colleagues is the exception, as it can be looked at but not dissolved.
 */
import { button, expect, shown, swipeLeft, test } from './fixtures'

test.use({ account: 'manager' })

/**
 * The parameter names just the part of the platform that is used here. A missing contact fails at
 * once on `id`.
 */
const contactId = (platform: { store: { contacts: { find(fields: object): { id: string } | undefined } } }) =>
  platform.store.contacts.find({ customerName: '白杨' })!.id

test('a contact joins a new group, and the detail shows it', async ({ page, platform }) => {
  await page.goto(`/#/pages/extend/contact/details?id=${contactId(platform)}`)
  await shown(page).getByText('我的分组').tap()
  await button(page, '+ 新建分组').tap()
  const question = page.getByRole('dialog')
  // `&` and `%` have a meaning of their own in addresses, so a name that is passed on without
  // encoding would arrive damaged.
  await question.getByPlaceholder('请输入分组名称').fill('纸厂 & 50%')
  await question.getByRole('button', { name: '完成' }).tap()
  await button(page, '纸厂 & 50%').tap()
  await button(page, '船厂客户').tap()
  await button(page, '确认').tap()
  await expect(shown(page).getByText('船厂客户/纸厂 & 50%')).toBeVisible()

  await shown(page).getByText('我的分组').tap()
  // A chosen group carries an X after its name, and a tap on it takes the choice back.
  await button(page, '纸厂 & 50% X').tap()
  await button(page, '船厂客户 X').tap()
  await button(page, '确认').tap()
  // Waits for the detail to be back. On a page still loading, a count of zero would prove nothing.
  await expect(shown(page).getByRole('heading', { name: '详细信息' })).toBeVisible()
  await expect(shown(page).getByText('船厂客户')).toHaveCount(0)
})

test('the choice for a contact that is still being added goes to its form', async ({ page }) => {
  await page.goto('/#/dev/people')
  await shown(page).getByText('选分组').tap()
  await shown(page).getByPlaceholder('选择或搜索分组').fill('泵站')
  await page.keyboard.press('Enter')
  await expect(button(page, '船厂客户')).toHaveCount(0)
  await button(page, '泵站客户').tap()
  await button(page, '确认').tap()
  await expect(shown(page).getByLabel('分组', { exact: true })).toHaveText('泵站客户')
  await shown(page).getByText('选分组').tap()
  await expect(button(page, '泵站客户 X')).toBeVisible()
})

test('members are added, removed and left by a dissolved group', async ({ page }) => {
  await page.goto('/#/pages/subItem/my_group/index')
  await expect(shown(page).getByText('我的同事')).toHaveCount(0)
  await shown(page).getByText('泵站客户（7）').tap()
  await button(page, '添加组员').tap()

  const tick = (name: string) => shown(page).getByRole('checkbox', { name })
  await expect(tick('孟雪')).toBeChecked()
  // The box is locked because this person is already a member. `force` skips the wait for an
  // enabled element, so the tap really is tried.
  await tick('孟雪').tap({ force: true })
  await expect(tick('孟雪')).toBeChecked()
  await expect(button(page, '确认添加')).toBeDisabled()
  await tick('白杨').tap()
  await shown(page).getByPlaceholder('搜索').fill('金曜')
  await page.keyboard.press('Enter')
  await expect(tick('白杨')).toHaveCount(0)
  // The first pick is filtered out by the search now, but must still be added along with this one.
  await tick('马骏').tap()
  await button(page, '确认添加').tap()

  await expect(shown(page).getByText('马骏')).toBeVisible()
  await swipeLeft(page, '白杨')
  await button(page, '移出').first().tap()
  // The question names the person, which shows that the first button belongs to the row that was
  // swiped.
  await expect(page.getByText('是否将 白杨 从 泵站客户 中移出？')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(shown(page).getByText('白杨')).toHaveCount(0)

  await page.goBack()
  // 7 members, plus 2 added, minus 1 removed, make 8.
  await shown(page).getByText('泵站客户（8）').tap()
  await button(page, '解散分组').tap()
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(shown(page).getByText('船厂客户（9）')).toBeVisible()
  await expect(shown(page).getByText('泵站客户')).toHaveCount(0)
})

test('colleagues can be looked up but not changed', async ({ page }) => {
  await page.goto('/#/pages/subItem/my_group/edit?groupId=workmate&groupName=')
  await expect(shown(page).getByText('3位联系人')).toBeVisible()
  await expect(button(page, '解散分组')).toHaveCount(0)
  await shown(page).getByText('林海峰').tap()
  // The address carries the mark of a colleague on to the detail page.
  await expect(page).toHaveURL(/details\?id=\d+&colleague=colleague$/)
})
