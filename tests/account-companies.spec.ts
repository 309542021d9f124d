/*
 * Follows a user's tie to companies from three sides: a newcomer applies and is let in, an
 * administrator turns an applicant down, and someone who works for two companies changes from one
 * to the other. Each group of tests chooses its own account. The first one also reads the server's
 * records and calls the server directly, to play the person who decides.
 */
import { button, expect, loseReply, shown, test } from './fixtures'

test.describe('a newcomer', () => {
  test.use({ account: 'newcomer' })

  test('asks to join a company, and works in it once that is granted', async ({ page, platform }) => {
    await page.goto('/#/pages/submy/user_chnageCorpName?code=2')
    await expect(shown(page).getByText('您还没有加入企业')).toBeVisible()
    await button(page, '申请加入新企业').tap()
    await shown(page).getByText('蓝海工业服务有限公司').tap()
    await button(page, '确认').tap()
    await expect(page.getByText(/已进入待审批环节/)).toBeVisible()
    await button(page, '企业申请').tap()
    await expect(shown(page).getByText('待审批')).toHaveCount(2)

    // The application just sent is the last in the store and gives both ids. The decision goes to
    // the server under another sign-in, past the open page, which has to show the new company
    // after going back.
    const { corpId, userId } = platform.store.joinApplications.list().at(-1)!
    const { accessToken } = await platform.signIn('13800000001')
    const decision = { corpId, userId, auditType: 1 }
    await platform.call('POST authApi/CorpUser/JoinCorpByApply', decision, accessToken)
    await page.goBack()
    await shown(page).getByRole('radio', { name: '蓝海工业服务有限公司' }).tap()
    await button(page, '确认').tap()
    await expect(page).toHaveURL(/home\/home$/)
    expect(platform.store.users.get(userId).corpId).toBe(corpId)
  })
})

test.describe('an administrator', () => {
  test.use({ account: 'manager' })

  test('decides on who may join', async ({ page }) => {
    await page.goto('/#/pages/submy/firmPass')
    const application = shown(page).getByRole('article').filter({ hasText: '孙丽' })
    await application.getByRole('button', { name: '拒绝' }).tap()
    await expect(application).toContainText('拒绝')
    await expect(application.getByRole('button')).toHaveCount(0)
  })
})

test.describe('who works for two companies', () => {
  test.use({ account: 'manager' })

  test('finds the people of the one that was changed to in the contacts tab', async ({ page }) => {
    await page.goto('/#/pages/contact/contact')
    await expect(shown(page).getByText('方振华')).toBeVisible()
    await page.getByRole('tab', { name: '我的' }).tap()
    await shown(page).getByText('蓝海工业服务有限公司').tap()
    await shown(page).getByRole('radio', { name: '东港船舶工程有限公司' }).tap()
    await page.route('**/ChangeCorpByApp', loseReply)
    await button(page, '确认').tap()
    await expect(page.getByText('操作成功')).toBeVisible()
    await button(page, '确认').tap()
    await page.getByRole('tab', { name: '通讯录' }).tap()
    await expect(shown(page).getByText('邵海宁')).toBeVisible()
    // This name was on the screen before the change, so a list kept from the first visit would
    // fail here.
    await expect(shown(page).getByText('方振华')).toBeHidden()
  })
})
