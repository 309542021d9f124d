/*
 * Follows contacts through the address book: adding, docking to an account manager, editing,
 * deleting, searching and taking over from the phone. The book is grouped into regions by letter,
 * and the tests check that it is up to date after each return from a detail. Lost replies are part
 * of this, because the server may have stored a change that the page believes has failed. One test
 * fills the store with 2,000 people to check the jump by letter.
 */
import type { Page } from '@playwright/test'
import { expect, loseReply, shown, test } from './fixtures'

test.use({ account: 'manager' })

/**
 * Picks the dialog by its question, so a reply can't go to another dialog by mistake. The exact
 * name keeps a short reply such as 是 from matching a longer label.
 */
const answer = (page: Page, question: string, reply: string) =>
  page
    .getByRole('dialog')
    .filter({ hasText: question })
    .getByRole('button', { name: reply, exact: true })
    .click()

test('a contact is added, docked, seen by a colleague and deleted', async ({ page, platform, browser }) => {
  // A locator is looked up anew at each use, so it can be made before the page opens and still
  // holds after each change of page.
  const top = shown(page)
  await page.goto('/#/pages/contact/contact')
  await top.getByText('添加朋友').click()
  await top.getByText('手动添加').click()

  await top.getByLabel('姓名').fill('曾雨')
  await top.getByRole('radio', { name: '女' }).click()
  await top.getByLabel('手机号').fill('13912345678')
  // Sent without a company on purpose. The form must refuse and keep what was typed, because name
  // and number aren't entered again.
  await top.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('请选择单位')).toBeVisible()
  await top.getByLabel('单位').click()
  await top.getByPlaceholder('请输入你的关键词').fill('沧澜')
  await top.getByPlaceholder('请输入你的关键词').press('Enter')
  await top.getByText('点我查看更多').click()
  await top.getByRole('button', { name: '沧澜船务工程有限公司' }).click()
  await top.getByLabel('行业类型').click()
  await top.getByRole('button', { name: '港口物流' }).click()
  await top.getByLabel('我的分组').click()
  await top.getByRole('button', { name: '船厂客户' }).click()
  // This closes the choice of groups. The same label two lines below sends the form.
  await top.getByRole('button', { name: '确认' }).click()
  await expect(top.getByLabel('我的分组')).toHaveText('船厂客户')
  await top.getByRole('button', { name: '确认' }).click()

  await expect(page).toHaveURL(/contact\/contact$/)
  await top.getByRole('region', { name: 'Z' }).getByText('曾雨').click()
  await expect(top.getByText('沧澜船务工程有限公司')).toBeVisible()
  await expect(top.getByRole('button', { name: '我的分组' })).toContainText('船厂客户')
  await top.getByText('对接客户').click()
  await answer(page, '是否对接该客户？', '是')
  await expect(page.getByText('对接成功')).toBeVisible()
  await expect(top.getByRole('button', { name: '客户经理' })).toContainText('陈志远')
  // Kept so that the colleague can open the same contact directly.
  const address = page.url()

  const colleague = await signInElsewhere()
  await colleague.goto(address)
  await shown(colleague).getByRole('button', { name: '客户经理' }).click()
  await expect(colleague.getByText('该用户已被陈志远对接')).toBeVisible()

  await page.goBack()
  await top.getByText('我的客户').click()
  await top.getByRole('region', { name: '沧澜船务工程有限公司' }).getByText('曾雨').click()
  await top.getByRole('button', { name: '删除' }).click()
  await answer(page, '是否删除？', '确认')
  await expect(page).toHaveURL(/contact\/contact$/)
  // A known contact must be visible first. The zero count below could otherwise come from a list
  // that hasn't loaded.
  await expect(top.getByText('安文斌')).toBeVisible()
  await expect(top.getByText('曾雨')).toHaveCount(0)

  async function signInElsewhere() {
    const { accessToken, refreshToken } = await platform.signIn('13800000002')
    // The tokens are placed in localStorage as JSON before the first page opens, so the colleague
    // starts signed in without the login form.
    const localStorage = Object.entries({ token: accessToken, refreshToken }).map(([name, value]) => ({
      name,
      value: JSON.stringify(value),
    }))
    const storageState = { cookies: [], origins: [{ origin: platform.url, localStorage }] }
    return (await browser.newContext({ storageState })).newPage()
  }
})

test('what the server has stored without an answer is in the book', async ({ page }) => {
  const top = shown(page)
  await page.goto('/#/pages/contact/contact')
  await top.getByText('安文斌').tap()
  await top.getByRole('button', { name: '编辑' }).tap()
  await top.getByLabel('姓名').fill('曾雨')
  await page.route('**/AddOrUpdateCrmCustomer', loseReply)
  await top.getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('系统异常')).toBeVisible()
  await page.goBack()
  // The page still regards the edit as unsaved and asks before leaving, although the server has
  // it.
  await answer(page, '离开数据将不会保存', '确认')
  await expect(top.getByRole('heading', { name: '曾雨' })).toBeVisible()
  await page.goBack()
  // The new surname belongs under Z, so the contact must move to another region and not just
  // change its name.
  await expect(top.getByRole('region', { name: 'Z' }).getByText('曾雨')).toBeVisible()
  await expect(top.getByText('安文斌')).toHaveCount(0)
})

test('among 2,000 contacts a letter leads to its people at once', async ({ page, platform }) => {
  const [contact] = platform.store.contacts.list()
  for (let number = 0; number < 2000; number++) {
    // The last digit picks the surname, which gives 200 people for each of ten. Number 1996 has
    // the digit 6 and becomes 韩1996, which the search below looks for.
    const customerName = `${'安白程丁方龚韩江孔吕'[number % 10]}${number}`
    platform.store.contacts.add({ ...contact!, customerName })
  }
  const top = shown(page)
  const letter = (name: string) => top.getByRole('navigation').getByRole('button', { name, exact: true })
  await page.goto('/#/pages/contact/contact')
  // The exact number depends on the contacts already in the store, so the pattern accepts 2000 to
  // 2099.
  await expect(top.getByText(/^20\d\d位联系人$/)).toBeAttached()

  await letter('J').click()
  await expect(top.getByText(/^江\d/).first()).toBeInViewport()
  await letter('B').click()
  await expect(top.getByText(/^白\d/).first()).toBeInViewport()
  // Nobody's surname starts with E, so its letter leads nowhere and is disabled.
  await expect(letter('E')).toBeDisabled()

  // After a lost reply the book loads anew. What can't be loaded stays in it.
  await letter('L').click()
  const last = top.getByText(/^吕\d/).first()
  await last.tap()
  await top.getByRole('button', { name: '客户经理' }).tap()
  await page.route('**/CancelCrmCustomerConnection', loseReply)
  await answer(page, '是否取消对接？', '是')
  await expect(page.getByText('操作成功')).toBeVisible()
  // Pages after the sixth fail, so the book can be renewed only in part. People further down must
  // remain from the earlier load.
  await page.route('**/NewCrmCustomerList', (route) =>
    route.request().postDataJSON().PageNo > 6 ? route.abort() : route.continue(),
  )
  await page.goBack()
  await expect(page.getByText('内容未更新')).toBeVisible()
  await expect(last).toBeInViewport()
  await page.unroute('**/NewCrmCustomerList')

  await top.getByPlaceholder('搜索').fill('韩1996')
  await page.keyboard.press('Enter')
  await expect(top.getByText('1位联系人')).toBeVisible()
  await expect(top.getByText('添加朋友')).toBeInViewport()
  // The letters follow the search result: H has the one match, and J has lost its people.
  await expect(letter('H')).toBeEnabled()
  await expect(letter('J')).toBeDisabled()
})

test('people of the phone’s address book are added with their number', async ({ page }) => {
  // The script runs before those of the page, so the app finds a contact picker in a browser that
  // may not have one.
  await page.addInitScript(() => {
    const people = [
      { name: ['周敏'], tel: ['139 1234 5678'] },
      { name: ['安文斌'], tel: ['138 0000 2716'] },
      { name: [], tel: ['10086'] },
    ]
    Object.assign(navigator, { contacts: { select: async () => people } })
  })
  const top = shown(page)
  await page.goto('/#/pages/extend/contact/addtact')
  await top.getByRole('button', { name: '去授予' }).click()
  await answer(page, '是否授权使用手机通讯录？', '是')
  // The list checks the number and order of the regions too. An entry without a name is filed
  // under # and shows its number, and a person already in the book is marked as added.
  await expect(top.getByRole('region')).toHaveText([
    /^A.*安文斌.*已添加$/,
    /^Z.*周敏.*[^已]添加/,
    /^#10086.*添加/,
  ])

  await top.getByRole('region', { name: 'Z' }).getByRole('button', { name: '添加' }).click()
  await expect(top.getByLabel('姓名')).toHaveValue('周敏')
  // The spaces of the phone's entry are gone when the number reaches the form.
  await expect(top.getByLabel('手机号')).toHaveValue('13912345678')
})
