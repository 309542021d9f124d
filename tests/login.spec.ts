/*
 * Tests the ways into the app and what later happens to a session. The page is driven as by a
 * user, while `platform` gives direct access to the server behind it: tests read the code that was
 * sent, let tokens expire, end sessions and push messages. The tests at the top begin without a
 * session, and those in the last group have one from the start. Replies and requests are usually
 * awaited from before the action that causes them, since they could otherwise be missed.
 */
import { trialPassword } from '../server/subjects/account/people'
import { endSession } from '../server/core/sessions'
import { phoneOwner } from '../server/outside/outside'
import { expect, shown, test } from './fixtures'

const manager = '13800000001'
/**
 * Anchored at the end, so it matches the log-in page only when no query follows.
 */
const login = /login\/login$/

test('a launch without a session leads through the log-in to the page it asked for', async ({
  page,
  platform,
}) => {
  // `%26` is an encoded "&", so the value is `7&5`. If it were decoded once too often on the way
  // through the log-in, the address would break into two parameters.
  await page.goto('/#/pages/subItem/parent?prId=7%265')
  await expect(page).toHaveURL(login)
  await page.getByPlaceholder('请输入手机号').fill(manager)
  await page.getByRole('button', { name: '获取验证码' }).click()
  await expect(page.getByText('60 S')).toBeVisible()
  // The countdown can show before the server has made its code, so the code is polled for.
  await expect.poll(() => platform.codeOf(manager)).toBeTruthy()
  await page.getByPlaceholder('请输入验证码').fill(platform.codeOf(manager))
  await page.getByRole('button', { name: '登录', exact: true }).click()
  // The checkbox that the password tests tick is left alone here, so the log-in asks by a dialog
  // first and goes on after "确认".
  await expect(page.getByRole('dialog')).toContainText('温馨提示')
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page).toHaveURL(/subItem\/parent\?prId=7%265$/)
})

test('who was invited registers, and enters the chosen company', async ({ page, platform }) => {
  await page.goto('/#/pages/subhead/interpage?userId=MTAwMDAz')
  await page.getByRole('button', { name: '立即体验' }).click()
  await page.getByPlaceholder('请输入手机号').fill('13900000000')
  await page.getByRole('checkbox').click()
  await page.getByRole('button', { name: '获取验证码' }).click()
  await expect.poll(() => platform.codeOf('13900000000')).toBeTruthy()
  await page.getByPlaceholder('请输入验证码').fill(platform.codeOf('13900000000'))
  await page.getByRole('button', { name: '登录', exact: true }).click()

  const button = (name: string) => shown(page).getByRole('button', { name })
  await shown(page).getByLabel('真实姓名').fill('周敏')
  // The company is still missing, so the name alone must not be enough.
  await button('下一步').click()
  await expect(page.getByText('请填写完整')).toBeVisible()
  await shown(page).getByLabel('公司').click()
  await shown(page).getByText('蓝海工业服务有限公司').click()
  await button('确认').click()
  // What has succeeded is not done twice.
  for (const call of ['GetUserInfo', 'ChangeCorpByApp']) {
    // Each round lets one call fail a single time, first `GetUserInfo` and then `ChangeCorpByApp`.
    // The next tap has to resume after the steps that went through, and the tap after the loop
    // completes the registration.
    await page.route(`**/${call}`, (route) => route.abort(), { times: 1 })
    const failure = page.waitForEvent('requestfailed')
    await button('下一步').click()
    await failure
  }
  await button('下一步').click()
  await expect(page).toHaveURL(/home\/home$/)
  // The page reaches home in any case, so the store is asked whether the user really belongs to
  // the chosen company.
  const user = platform.store.users.find({ phone: '13900000000' })!
  expect(platform.store.companies.get(user.corpId).corpName).toBe('蓝海工业服务有限公司')
})

test('a wrong password is refused, the right one leads home', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: '密码登录' }).click()
  const phone = page.getByPlaceholder('请输入手机号')
  await phone.focus()
  // A made-up paste event inserts nothing by itself, so the value below comes from the page's own
  // handling. It drops the country prefix, the space and the hyphens and keeps the 11 digits.
  await phone.evaluate((field) => {
    const clipboardData = new DataTransfer()
    clipboardData.setData('text', '+86 138-0000-0001')
    field.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
  })
  await expect(phone).toHaveValue(manager)
  await page.getByPlaceholder('请输入密码').fill('wrong')
  await page.getByRole('checkbox').click()
  const logIn = page.getByRole('button', { name: '登录', exact: true })
  await logIn.click()
  await expect(page.getByText('手机号或密码错误')).toBeVisible()
  // The checkbox stays ticked after the refusal, so the second try needs only the other password.
  await page.getByPlaceholder('请输入密码').fill(trialPassword)
  await logIn.click()
  await expect(page).toHaveURL(/home\/home$/)
  await expect(shown(page).getByRole('tablist').last().getByRole('tab')).toHaveText([
    '首页',
    '工单',
    '通讯录',
    '我的',
  ])
})

test('a phone that stores nothing for the app lets the user in all the same', async ({ page }) => {
  // The script runs before those of the page in each document, so even reading
  // `window.localStorage` throws, as it does in browsers that block storage.
  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('Access is denied', 'SecurityError')
      },
    }),
  )
  await page.goto('/')
  await page.getByRole('button', { name: '密码登录' }).click()
  await page.getByPlaceholder('请输入手机号').fill(manager)
  await page.getByPlaceholder('请输入密码').fill(trialPassword)
  await page.getByRole('checkbox').click()
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await expect(page).toHaveURL(/home\/home$/)
  // Only the hash changes, so the document lives on, and with it what the app could keep nowhere
  // but in memory.
  await page.goto('/#/pages/workCalendar/detail')
  const content = '请输入任务要求、日程及会议主要内容'
  // The text serves twice, as the name of the button while nothing is entered and as the
  // placeholder of the field it opens. Afterwards the button is named after what was typed.
  await shown(page).getByRole('button', { name: content }).click()
  await shown(page).getByPlaceholder(content).fill('确认吊装顺序')
  await shown(page).getByRole('button', { name: '确定' }).click()
  await expect(shown(page).getByRole('button', { name: '确认吊装顺序' })).toBeVisible()
})

test('the phone number of the carrier logs in with its proof', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: '本机号码登录' }).click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page).toHaveURL(/home\/home$/)
})

test('without a network a call says so', async ({ page, context }) => {
  await page.goto('/')
  await page.getByPlaceholder('请输入手机号').fill(manager)
  // The network goes away after the page has loaded, so it is the call that fails and not the
  // page.
  await context.setOffline(true)
  await page.getByRole('button', { name: '获取验证码' }).click()
  await expect(page.getByText('当前网络不流畅，请检查网络后再试')).toBeVisible()
  // The button keeps its name instead of counting down, so the user can try again at once.
  await expect(page.getByRole('button', { name: '获取验证码' })).toBeVisible()
})

test.describe('signed in', () => {
  test.use({ account: 'worker' })

  test('sets a new password, and ties WeChat to the account anew', async ({ page, platform }) => {
    const button = (name: string) => shown(page).getByRole('button', { name, exact: true })
    const phone = '13800000003'
    await page.goto('/#/pages/submy/word')
    await button('发送验证码').click()
    await expect(shown(page).getByText(`验证码已发送至 ${phone}`)).toBeVisible()
    // The caret stands ready in each step, also after a wrong code.
    const code = platform.codeOf(phone)
    const field = shown(page).getByLabel('验证码')
    await expect(field).toBeFocused()
    // The wrong code must differ from the true one, which could by chance be the first choice.
    await page.keyboard.type(code === '000000' ? '111111' : '000000')
    await expect(page.getByText('验证码错误')).toBeVisible()
    await expect(field).toHaveValue('')
    await button('重发短信验证码').click()
    // The button disappears when the new code is under way, so the code read below is that of the
    // second message.
    await expect(button('重发短信验证码')).toBeHidden()
    await expect(field).toBeFocused()
    await page.keyboard.type(platform.codeOf(phone))
    // Nothing was tapped after the last digit: a complete code is checked at once and leads to the
    // next step.
    await expect(shown(page).getByPlaceholder(/^8-16位/)).toBeFocused()
    await page.keyboard.type('geheim-2026')
    await expect(shown(page).getByRole('list', { name: '强' })).toBeVisible()
    await button('确认').click()
    await expect(page.getByText('修改成功')).toBeVisible()
    await expect(page).toHaveURL(/home\/home$/)

    // Both rounds open the same address. Which of the two buttons is offered depends on the state
    // that the round before has left, so the order matters.
    for (const action of ['解绑微信', '绑定微信']) {
      await page.evaluate(() => (location.hash = '#/pages/submy/wechat?code=1'))
      await button(action).click()
      await expect(page).toHaveURL(/home\/home$/)
    }
    expect(platform.store.logins.find({ unionId: phoneOwner.unionId })).toBeDefined()
  })

  test('an expired token is renewed once and nobody notices', async ({ page, platform }) => {
    for (const { token } of platform.store.accessTokens.list())
      platform.store.accessTokens.change(token, { until: 0 })
    // The name is changed in the store behind the app's back. When the page has the new one, it
    // must have come from a reply after the renewal and not from the copy stored in the browser.
    platform.store.users.find({ name: '王建国' })!.name = '王建军'
    const refreshes: string[] = []
    page.on('request', (request) => {
      if (request.url().includes('RefreshTokenByApp')) refreshes.push(request.url())
    })
    await page.goto('/')
    // Before anything is stored this gives undefined, and the poll goes on.
    const user = () => page.evaluate(() => JSON.parse(localStorage.getItem('userInfo') ?? '{}').name)
    await expect.poll(user).toBe('王建军')
    // Several calls can meet the expired token at the start, but they have to share one renewal.
    expect(refreshes).toHaveLength(1)
    await expect(page.locator('.van-toast')).toHaveCount(0)
  })

  test('two tabs with an expired token stay signed in', async ({ page, context, platform }) => {
    // Pages of one context share their `localStorage`, so both tabs work with the same pair of
    // tokens.
    const second = await context.newPage()
    for (const tab of [page, second]) {
      await tab.goto('/')
      await expect(shown(tab).getByRole('tab', { name: '首页' })).toBeVisible()
    }
    // The tokens expire only after both tabs have loaded, so that neither has renewed them yet.
    for (const { token } of platform.store.accessTokens.list())
      platform.store.accessTokens.change(token, { until: 0 })
    const tabs = [page, second]
    const replies = tabs.map((tab) =>
      tab.waitForResponse(async (reply) => {
        // A refusal of the expired token also comes from this address, so only a reply with code
        // 200 counts.
        return reply.url().includes('GetUserInfo') && (await reply.json()).code === 200
      }),
    )
    // The event makes a tab ask for its user again. Sending it to both at once lets them compete
    // for the renewal.
    await Promise.all(
      tabs.map((tab) => tab.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))),
    )
    await Promise.all(replies)
    for (const tab of tabs) await expect(tab).toHaveURL(/home\/home$/)
    // A tab may hear late of what the other has stored, and ask in vain; the stored pair must be the valid one.
    const stored = await page.evaluate(() => JSON.parse(localStorage.getItem('refreshToken')!) as string)
    expect(platform.store.sessions.find({ refreshToken: stored })).toBeDefined()
  })

  test('a session that the server has ended leads to the log-in page', async ({ page, platform }) => {
    // Here the session itself is ended, so there is nothing left to renew, unlike with the expired
    // tokens above.
    for (const { id } of platform.store.sessions.list()) endSession(platform.store, id)
    await page.goto('/')
    await expect(page).toHaveURL(login)
  })

  test('a push message opens its page, but none that the app does not have', async ({ page, platform }) => {
    const stranger = page.waitForRequest(/BindCid/)
    await page.goto('/')
    const { id } = platform.store.users.find({ name: '王建国' })!
    // The reply is awaited because the server has to know this device before a message can reach
    // it.
    await (await stranger).response()
    // `push` gives 0 while no one is listening, so it is repeated until the message has a
    // receiver. The unknown page comes first, and the app must still follow the next message.
    await expect.poll(() => platform.push(id, { url: '/pages/nowhere' })).toBeGreaterThan(0)
    // The "&" belongs to the value, so it has to arrive encoded as `%26`.
    platform.push(id, { url: '/pages/subItem/parent', query: { prId: 'a&b' } })
    await expect(page).toHaveURL(/subItem\/parent\?prId=a%26b$/)
  })

  test('push messages come again after an answer that was an error', async ({ page, platform }) => {
    // The first request for messages fails once and the route is then gone. The message below can
    // arrive only if the app asks again.
    await page.route(/outside\/push/, (route) => route.fulfill({ status: 502 }), { times: 1 })
    await page.goto('/')
    const { id } = platform.store.users.find({ name: '王建国' })!
    await expect.poll(() => platform.push(id, { url: '/pages/subItem/parent' })).toBeGreaterThan(0)
    await expect(page).toHaveURL(/subItem\/parent$/)
  })

  test('a missing real name leaves the page and offers the face check once', async ({ page }) => {
    // The route stays in place, so the reply is the same at the start and after the page becomes
    // visible again. There may still be no more than one dialog.
    await page.route(/GetUserInfo/, (route) =>
      route.fulfill({ json: { code: 200, data: { errorCode: '666' } } }),
    )
    await page.goto('/#/dev/stack')
    await shown(page).getByText('再开一页').click()
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
    await expect(page.getByText('改功能需要实名认证后才可以使用')).toHaveCount(1)
    await expect(page).toHaveURL(/dev\/stack$/)
  })

  test('the word of a missing real name leaves only the page that asked', async ({ page }) => {
    const reload = () => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
    const first = page.waitForResponse(/GetUserInfo/)
    await page.goto('/#/dev/stack')
    await shown(page).getByText('再开一页').click()
    // The first reply has to be in before the route is set, or the route would be used up by the
    // call of the start.
    await first

    let answer!: () => void
    const left = new Promise<void>((resolve) => (answer = resolve))
    const asked = page.waitForRequest(/GetUserInfo/)
    await page.route(
      /GetUserInfo/,
      async (route) => {
        await left
        await route.fulfill({ json: { code: 200, data: { errorCode: '666' } } })
      },
      { times: 1 },
    )
    await reload()
    // The request must be under way before the form is opened, so that the page below is the one
    // that asked.
    await asked
    await shown(page).getByText('打开表单').click()
    await expect(page).toHaveURL(/dev\/form$/)
    // Resolving the promise does not run the waiting route at once. The wait on the next line is
    // therefore in place before the held reply goes out.
    answer()
    await page.waitForResponse(/GetUserInfo/)

    // The route was good for one call, so this one gets the server's true reply. By the time it is
    // in, an effect of the late word would have shown: the form must still be open, with no dialog
    // above it.
    const next = page.waitForResponse(/GetUserInfo/)
    await reload()
    await next
    await expect(page).toHaveURL(/dev\/form$/)
    await expect(page.getByRole('dialog')).toHaveCount(0)
  })
})
