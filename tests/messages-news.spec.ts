/*
 * Checks that a change on the server reaches the right people as news, and that a tap on the news
 * opens what it is about. A change comes from an API call, a posted form or a message put into the
 * store; the tests then tap the notice or the message list entry and check the page behind it.
 * Records are looked up in the store first, since their ids and names go into the requests,
 * addresses and texts that follow. Where notices are tapped, a trial push must get through before
 * the change is made, or the notice could be missed.
 */
import type { Page } from '@playwright/test'
import { button, expect, openPhone, shown, test } from './fixtures'

test('people of two companies hear of what concerns them, and of nothing else', async ({
  browser,
  platform,
}) => {
  const { callAs, store, url } = platform
  // The order matters: the names below, and the four pages further down, are taken from this list
  // by position. The third number is skipped here because its id is not needed, though its page is
  // opened as dockManager.
  const numbers = ['13800000001', '13800000003', '13800000006', '13800000007'] as const
  const [managerNumber, workerNumber, , dockWorkerNumber] = numbers
  const idOf = (phone: string) => store.users.find({ phone })!.id

  const openHome = async (phone: string) => {
    const page = await openPhone(browser, platform, phone)
    await page.goto(url)
    // Loading the page does not prove that it can be reached yet. The push is repeated until it
    // returns more than 0, so the real notices later are not sent too early.
    await expect.poll(() => platform.push(idOf(phone), { url: '/pages/nowhere' })).toBeGreaterThan(0)
    return page
  }
  // Promise.all over a mapped array gives a plain Page[], so the cast tells the compiler that
  // there are exactly four, in the order of the numbers.
  const [manager, worker, dockManager, dockWorker] = (await Promise.all(numbers.map(openHome))) as [
    Page,
    Page,
    Page,
    Page,
  ]
  const tapNotice = (page: Page, text: string) => page.locator('.push-notice', { hasText: text }).click()

  const order = store.workOrders.find({ workStatus: '1', userId: idOf(workerNumber) })!
  const refusal = { workOrdeId: order.id, status: 0, reason: '时间冲突' }
  await callAs(workerNumber, 'POST api/WorkOrder/WorkOrderStatusUpdate', refusal)
  await tapNotice(manager, '原因：时间冲突')
  // There the order is given to somebody else.
  await expect(shown(manager).getByText('原因：时间冲突')).toBeVisible()
  await button(manager, '返回').tap()
  await expect(shown(manager).getByText(/王建国拒绝了工单/)).toBeVisible()

  const delivery = store.confirmations.find({ status: 0 })!
  await manager.request.post(`${url}/outside/receipts`, { form: { id: delivery.id, answer: 'confirm' } })
  await tapNotice(manager, '客户已签收')
  await expect(manager).toHaveURL(new RegExp(`subItem/parent\\?prId=${delivery.prjInfoId}$`))

  const { corpId } = store.users.find({ phone: dockWorkerNumber })!
  const form = store.approvalForms.find({ formName: '请假申请', corpId })!
  // The form is left without fields, so that the empty list sent as formData fits it whatever the
  // form asked for before.
  form.formContent = '{"fields":[]}'
  const leave = { flowId: form.flowId, formData: '[]' }
  await callAs(dockWorkerNumber, 'POST WORK api/WorkFlowInstance/CreateInstanceAsync', leave)
  await tapNotice(dockManager, '高翔的请假申请')
  await button(dockManager, '同意').tap()
  await tapNotice(dockWorker, '您的请假申请已通过')
  await expect(shown(dockWorker).getByText('高翔的请假申请')).toBeVisible()

  const post = store.recruitPosts.find(({ jobTitle }) => jobTitle === '防腐衬层施工员')!
  const { id } = store.recruitRegistrations.find({ postId: post.id, userId: idOf(workerNumber) })!
  // Both decisions go through one call: 0 hires the worker and 1 takes that back, as the two
  // notices and the selected tabs show.
  const decide = (operate: 0 | 1) => callAs(managerNumber, 'POST api/Recruit/PrjReCruitHire', { id, operate })
  await decide(0)
  await tapNotice(worker, '已录取')
  await expect(shown(worker).getByRole('tab', { name: '已录取', selected: true })).toBeVisible()
  await decide(1)
  await tapNotice(worker, '已取消录取')
  await expect(shown(worker).getByRole('tab', { name: '已报名', selected: true })).toBeVisible()

  const groups = async (page: Page) => {
    await page.goto(`${url}/#/pages/subhead/messageSet/messageCenter`)
    await expect(shown(page).getByText('系统通知')).toBeVisible()
    return (await shown(page).getByRole('button').allInnerTexts()).join()
  }
  // The two entries may come in either order, so the pattern allows both. [^]* also runs across
  // line breaks, which a dot would not.
  expect(await groups(manager)).toMatch(/签收了签收单[^]*拒绝了工单|拒绝了工单[^]*签收了签收单/)
  expect(await groups(worker)).toContain('已取消录取')
  // The people at the dock had news of their own, so their list is not simply empty; it must hold
  // no word of work orders, receipts or hiring.
  for (const page of [dockManager, dockWorker]) expect(await groups(page)).not.toMatch(/工单|签收|录取/)
})

test('news opens what it is about, and reading one project leaves the others unread', async ({
  browser,
  platform,
}) => {
  const { store, tell, url } = platform
  const phone = '13800000003'
  const { id: userId } = store.users.find({ phone })!
  const person = store.epoxyPlanPersons.find({ userId })!
  const { prjId } = store.epoxyPlans.get(person.planId)
  tell('epoxyOrderGiven', person)
  // Some platforms tell no more than the project.
  store.messages.add({ ...store.messages.list().at(-1)!, noticeContent: '项目有新动态', page: undefined })
  const page = await openPhone(browser, platform, phone)
  await page.goto(`${url}/#/pages/subhead/messageSet/messageCenter`)

  const group = (prjName: string) => shown(page).getByRole('button', { name: prjName })
  await group(store.epoxyProjects.get(prjId).prjName).tap()
  const news = (text: string) => shown(page).getByRole('link').filter({ hasText: text })
  await news('新派工单').click()
  await expect(page).toHaveURL(new RegExp(`work/epoxyWork\\?planId=${person.id}$`))
  await page.goBack()
  // This message has no page of its own, so the tap has to fall back to the project's address.
  await news('项目有新动态').click()
  await expect(page).toHaveURL(new RegExp(`industrial/parent\\?prId=${prjId}$`))
  await page.goBack()
  await button(page, '返回').tap()
  await expect(group(store.epoxyProjects.get(prjId).prjName).locator('.van-badge')).toBeHidden()
  // Only the group that was opened loses its badge; the other project still counts its 1 unread
  // message.
  await expect(group('普陀东礁船厂3号坞排水泵大修').locator('.van-badge')).toHaveText('1')

  await shown(page).getByRole('link', { name: '搜索' }).tap()
  await shown(page).getByText('全部').last().tap()
  await button(page, '清空').tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await expect(shown(page).getByText('没有更多了')).toBeVisible()
  // Two steps back are needed: the first leads from the full list to the search page, the second
  // to the message centre.
  await page.goBack()
  await expect(page).toHaveURL(/searchCenter$/)
  await page.goBack()
  await expect(group('系统通知')).toBeVisible()
  await expect(group('普陀东礁船厂3号坞排水泵大修')).toBeHidden()
})

test('a tap on the news of a withdrawal shows it, though it no longer waits', async ({
  browser,
  platform,
}) => {
  const { store, push, url } = platform
  const { id: userId, phone } = store.users.find({ phone: '13800000003' })!
  // The withdrawal starts with status 3 and the post below sets it to 2, which the page shows as
  // refused. The number is read now because it names the link that is checked at the end.
  const { id, businessNumber } = store.withdrawals.find({ userId, approverStatus: 3 })!
  const page = await openPhone(browser, platform, phone)
  await page.goto(url)
  await expect.poll(() => push(userId, { url: '/pages/nowhere' })).toBeGreaterThan(0)
  await page.request.post(`${url}/outside/withdrawals`, {
    form: { id, approverStatus: '2', remark: '银行卡已注销' },
  })
  await page.locator('.push-notice', { hasText: '银行卡已注销' }).tap()
  await expect(shown(page).getByRole('link', { name: businessNumber })).toContainText('拒绝')
})
