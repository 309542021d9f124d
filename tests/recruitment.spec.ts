/*
 * Plays both sides of hiring for a project: a manager publishes a post, and a worker registers for
 * it, in the first test on a second phone beside the manager's page. The two sides meet only
 * through the shared `platform`, so a step on one side has to be seen to finish before the other
 * side looks for it. The other tests deal with calls that fail or lose their reply, and with a
 * post that exists already.
 */
import { button, expect, loseReply, openPhone, shown, test } from './fixtures'

test.use({ account: 'manager' })

const fieldsOfDays = ['用工开始', '用工结束', '报名截止']

test('a post is published, answered, and brings the worker into the team', async ({
  page,
  platform,
  browser,
}) => {
  const { prjInfoId } = platform.store.projects.find({ prjName: '丰穗粮油输送风机更换' })!
  await page.goto('/#/pages/subhead/identity')
  await expect(shown(page).getByText('请选择您的身份')).toBeVisible()
  await page.goto(`/#/pages/subhead/recruitInDetail?prjId=${prjInfoId}&codeNum=8`)
  await button(page, '确认发布').tap()
  await expect(shown(page).getByText('用工日期不能为空')).toHaveCount(2)
  await shown(page).getByLabel('招工标题').fill('风机安装工')
  await shown(page).getByLabel('招工人数').fill('3')
  await shown(page).getByLabel('详细地址').fill('层林路88号')
  await shown(page).getByLabel('招工详情').fill('需要登高作业')
  for (const field of fieldsOfDays) {
    // The day that the picker offers is taken as it stands.
    await button(page, field).tap()
    await button(page, '确认').tap()
    // The picker has to be gone before the next one opens, or the next tap on 确认 could hit the one
    // that is closing.
    await expect(button(page, '确认')).toBeHidden()
  }
  await button(page, '持证要求').tap()
  for (const name of ['电工证', '焊工证']) await shown(page).getByText(name).tap()
  await button(page, '完成').tap()
  // Tapped in the opposite order, so the order of tapping doesn't decide how the certificates are
  // listed.
  await expect(shown(page).getByText('焊工证/电工证')).toBeVisible()
  await button(page, '确认发布').tap()
  await expect(page.getByText('保存成功')).toBeVisible()

  const phone = await openPhone(browser, platform, '13800000003')
  // This page gets the full address, whereas `page` makes do with relative ones.
  await phone.goto(`${platform.url}/#/pages/subhead/application?code=3`)
  await shown(phone).getByText('风机安装工').tap()
  await shown(phone).getByLabel('报名描述').fill('五年风机检修经验')
  await button(phone, '我要报名').tap()
  await expect(shown(phone).getByRole('heading', { name: '已报名' })).toBeVisible()

  await button(page, '我要招工').tap()
  await shown(page).getByText('风机安装工').tap()
  await button(page, '录取').tap()
  await expect(page.getByText('录取成功,将通知当前报名人')).toBeVisible()
  // A reply that was left by the phone's back key, or could not be sent, is there for another try.
  await page.route('**/PrjRegisterReply', (route) => route.fulfill({ status: 500 }), { times: 1 })
  await button(page, '回复').tap()
  await page.getByPlaceholder('请输入回复').fill('明早八点见')
  await page.goBack()
  await expect(page.getByRole('dialog', { name: '回复' })).toBeHidden()
  await button(page, '回复').tap()
  // The first pass sends from the dialog opened just above and gets the 500, the second opens it
  // again and succeeds. Nothing is typed in between, so the text has to survive both the back key
  // and the failure.
  for (const isAgain of [false, true]) {
    if (isAgain) await button(page, '回复').tap()
    await page.getByRole('dialog').getByRole('button', { name: '回复' }).tap()
    await expect(page.getByRole('dialog', { name: '回复' })).toBeHidden()
  }
  await expect(shown(page).getByText('回复：明早八点见')).toBeVisible()

  await phone.goBack()
  await shown(phone).getByRole('tab', { name: '已录取' }).tap()
  await shown(phone).getByText('风机安装工').tap()
  await expect(shown(phone).getByText('明早八点见')).toBeVisible()
  // No step adds the worker to the team by hand: being accepted has to do it.
  const { id: userId } = platform.store.users.find({ phone: '13800000003' })!
  expect(platform.store.teamMembers.find({ prjInfoId, userId })).toMatchObject({ identity: '3', source: 0 })
})

test('who can not be told whether there are projects is led to the posts', async ({ page }) => {
  // Fails once, which leaves open whether there are projects. The tap below must lead on all the
  // same.
  await page.route('**/PrjReCruitList', (route) => route.abort(), { times: 1 })
  await page.goto('/#/pages/subhead/identity')
  await button(page, '我要招工').tap()
  await expect(shown(page).getByText('水泵装配钳工')).toBeVisible()
  await shown(page).getByRole('tab', { name: '已截止' }).tap()
  await expect(shown(page).getByText('停止招工')).toBeVisible()
})

test('who publishes where a post has appeared meanwhile changes that one', async ({ page, platform }) => {
  const post = platform.store.recruitPosts.find({ jobTitle: '电机维修电工' })!
  // The address has the same form as that for a new post, but this project has one already, so its
  // values have to be filled in.
  await page.goto(`/#/pages/subhead/recruitInDetail?prjId=${post.prjInfoId}&codeNum=8`)
  await expect(shown(page).getByLabel('招工标题')).toHaveValue('电机维修电工')
  await shown(page).getByLabel('招工人数').fill('5')
  await button(page, '确认发布').tap()
  await expect(page.getByText('保存成功')).toBeVisible()
  // `post` was taken before saving, so this relies on the store changing the record in place. The
  // description wasn't edited and has to be kept.
  expect(post).toMatchObject({ recruitmentQuota: 5, recruitBlurb: '10kV立式同步电机解体大修，包食宿。' })
})

test('a worker whose registration got no answer sees that it has arrived', async ({ page }) => {
  // A server may have an empty record of who has not registered.
  await page.route('**/GetPrjRegistrationinfo', (route) => route.fulfill({ json: { code: 200, data: {} } }), {
    times: 1,
  })
  await page.goto('/#/pages/subhead/application?code=3')
  await shown(page).getByText('电机维修电工').tap()
  await shown(page).getByLabel('报名描述').fill('持电工证')
  // With no limit on the number of times, a second try would get no reply either. The empty record
  // above was served only once, so the page can still learn from the server that the registration
  // is there.
  await page.route('**/PrjReCruitRegister', loseReply)
  await button(page, '我要报名').tap()
  await expect(shown(page).getByRole('heading', { name: '已报名' })).toBeVisible()
  await expect(shown(page).getByText('持电工证')).toBeVisible()
})
