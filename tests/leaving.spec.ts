/*
 * Checks what becomes of input when a page or pop-up is left, and of sent data when the reply is
 * lost. For the first, `openAbove` puts a page on top of another, so that there is a place to go
 * back to, and `question` finds the dialog that protects what was typed. For the second,
 * `loseReply` is set on one call just before it is made. The page must then show what the server
 * holds, and must not send the same thing again unasked.
 */
import type { Page } from '@playwright/test'
import { button, expect, loseReply, pullDown, shown, test } from './fixtures'

test.use({ account: 'manager' })

const question = (page: Page) =>
  page.getByRole('dialog').filter({ hasText: '离开数据将不会保存，是否离开 ?' })

/** Opens a page above home. */
async function openAbove(page: Page, path: string) {
  // Setting the hash keeps the document running and adds a step to the history, so going back
  // leads to the page below.
  await page.evaluate((address) => (location.hash = address), path)
  // `data-path` carries no query: for `/pages/subItem/modify?prId=9` it is
  // `/pages/subItem/modify`.
  await expect(shown(page)).toHaveAttribute('data-path', path.split('?')[0]!)
  // A form that loads its record should have it before a test types, or the reply could overwrite
  // the input.
  await page.waitForLoadState('networkidle')
}

test('long forms are left at once when nothing was typed, and else ask', async ({ page }) => {
  // Six forms are opened twice each, which takes more than the usual time; `slow` triples the
  // limit.
  test.slow()
  const below = '/pages/home/home'
  await page.goto(`/#${below}`)
  await expect(shown(page)).toHaveAttribute('data-path', below)
  for (const [path, field] of [
    ['/pages/subItem/approval', '项目名称'],
    ['/pages/subItem/modify?prId=9', '项目名称'],
    ['/pages/industrial/boats', '项目名称'],
    ['/pages/suborder/dispose?planId=53&prId=9&code=1', '任务描述'],
    ['/pages/subItem/othereEpenses?prId=9&code=3', '备注'],
    ['/pages/suborder/reservation/people', '进厂事由'],
  ] as const) {
    // The first visit types nothing and must end without a question. This also catches a form that
    // takes its own loaded values for input.
    await openAbove(page, path)
    await button(page, '返回').tap()
    await expect(shown(page), path).toHaveAttribute('data-path', below)

    await openAbove(page, path)
    await shown(page).getByLabel(field).first().fill('12')
    // The browser's way back and the button of the page are both tried, since either could get
    // past the question. After the first, "取消" must keep both the page and the input.
    await page.goBack()
    await expect(question(page), path).toBeVisible()
    await question(page).getByRole('button', { name: '取消' }).tap()
    await expect(shown(page).getByLabel(field).first(), path).toHaveValue(/12/)
    await button(page, '返回').tap()
    await question(page).getByRole('button', { name: '确认' }).tap()
    await expect(shown(page), path).toHaveAttribute('data-path', below)
  }
})

test('the browser asks before a reload loses input', async ({ page }) => {
  await page.goto('/#/pages/subItem/approval')
  // Browsers show this warning only after a real gesture of the user, so the field is tapped and
  // typed into by keys instead of being filled.
  await shown(page).getByLabel('项目名称').tap()
  await page.keyboard.type('3号坞')
  const warning = page.waitForEvent('dialog')
  // The reload is not awaited here, because it cannot end before the dialog is accepted below.
  const reload = page.reload()
  expect((await warning).type()).toBe('beforeunload')
  await (await warning).accept()
  await reload
})

test('a count that was typed last is stored before its page is left', async ({ page, platform }) => {
  await page.goto('/#/pages/subItem/parent?prId=9')
  await expect(shown(page).getByText('项目要求').first()).toBeVisible()
  await openAbove(page, '/pages/subItem/urDemMaterials?prjInfoId=9')
  await shown(page).getByLabel('推力轴承的数量').fill('37')
  // The field is left by going back, with no tap elsewhere that would end the input first.
  await page.goBack()
  await expect(shown(page)).toHaveAttribute('data-path', '/pages/subItem/parent')
  // The store is read once, without polling, so the count has to be there as soon as the page
  // below shows.
  expect(platform.store.projectMaterials.list({ prjInfoId: '9', count: 37 })).toHaveLength(1)
})

test('a deletion without an answer leads back to the list, which shows what is left', async ({ page }) => {
  await page.goto('/#/pages/home/home')
  await expect(shown(page)).toHaveAttribute('data-path', '/pages/home/home')
  await openAbove(page, '/pages/subItem/othereEpenses?prId=9&code=3&Id=1')
  await page.route('**/qel_Cost_ElseCost/delete', loseReply)
  await button(page, '删除').tap()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).tap()
  // Home lies below the form here, so it takes the place of the list. The form closes although its
  // call failed, since the record is gone.
  await expect(shown(page)).toHaveAttribute('data-path', '/pages/home/home')
})

test('what a page has stored without an answer shows on the page below', async ({ page }) => {
  await page.goto('/#/pages/suborder/plain/dismantling?planId=33&prId=6')
  // The person must be absent at first, or finding the name at the end would prove nothing.
  await expect(shown(page).getByText('王建国')).toHaveCount(0)
  await button(page, '新增').tap()
  await shown(page).getByRole('checkbox', { name: '王建国' }).tap()
  await page.route('**/WorkOderUpdate', loseReply)
  await button(page, '确认').tap()
  await expect(page.getByText('系统异常')).toBeVisible()
  await button(page, '返回').tap()
  await expect(button(page, '新增')).toBeVisible()
  // The page below was loaded before the change, so it has to fetch its data again when it returns
  // to view.
  await expect(shown(page).getByText('王建国')).toBeVisible()
})

test('a row whose deletion got no answer is gone if the server has deleted it', async ({ page }) => {
  await page.goto('/#/pages/suborder/dispose?planId=53&prId=9&code=1')
  const rows = shown(page).getByRole('button', { name: /^删除第.项$/ })
  // Waiting for the three rows first makes sure that two rows later mean a deletion and not a list
  // that is still loading.
  await expect(rows).toHaveCount(3)
  await page.route('**/PlanRequireDelete', loseReply)
  await rows.first().tap()
  await expect(rows).toHaveCount(2)
})

test('what was added without an answer shows, and is not there to be added again', async ({ page }) => {
  for (const { path, call, field, add } of [
    {
      path: '/pages/subItem/urDemandCopy?prjInfoId=9',
      call: '**/PrjRequirementsAdd',
      field: '请添加项目要求',
      add: '确认添加',
    },
    {
      path: '/pages/suborder/dispose?planId=53&prId=9&code=1',
      call: '**/PlanRequireAdd',
      field: '请输入项目要求',
      add: '完成',
    },
  ]) {
    await page.goto(`/#${path}`)
    await page.route(call, loseReply)
    await shown(page).getByPlaceholder(field).fill('先断电')
    await button(page, add).first().tap()
    // A count of one rules out both a missing entry and one that is shown twice. The emptied field
    // then leaves nothing to send again.
    await expect(shown(page).getByText('先断电')).toHaveCount(1)
    await expect(shown(page).getByPlaceholder(field)).toHaveValue('')
  }
})

test('what a pop-up sent without an answer shows behind it, before it is sent again', async ({ page }) => {
  await page.goto('/#/pages/subItem/device?code=99')
  await button(page, '新增').tap()
  const form = page.getByRole('dialog', { name: '添加设备型号' })
  await form.getByLabel('设备型号').fill('ZX-9')
  await form.getByLabel('设备名称').fill('空压机')
  await page.route('**/AppEquipment', loseReply)
  await form.getByRole('button', { name: '完成' }).tap()
  // The pop-up stays open after the lost reply while the list behind it already has the new row.
  await expect(shown(page).getByText('ZX-9')).toBeVisible()
  await form.getByRole('button', { name: '完成' }).tap()
  const doubt = page.getByText('上次提交没有收到答复')
  await expect(doubt).toBeVisible()

  // Another record was never sent.
  await page.getByRole('button', { name: '取消' }).last().tap()
  await form.getByRole('button', { name: '取消' }).tap()
  await page.getByRole('button', { name: '确认' }).tap()
  await page.unroute('**/AppEquipment')
  await button(page, '新增').tap()
  // A different model with the same name must not count as a repetition, so the doubt may not come
  // up again.
  await form.getByLabel('设备型号').fill('ZX-10')
  await form.getByLabel('设备名称').fill('空压机')
  await form.getByRole('button', { name: '完成' }).tap()
  await expect(shown(page).getByText('ZX-10')).toBeVisible()
  await expect(doubt).toBeHidden()
})

test('what was ticked stays so without an answer, and when the list loads anew', async ({ page }) => {
  await page.goto('/#/pages/suborder/plain/work_import?planId=53&prId=9')
  await button(page, '全选').tap()
  await page.route('**/CopyPrjRequire', loseReply)
  await button(page, '确认').tap()
  await expect(page.getByText('系统异常')).toBeVisible()
  // The wait is set before the pull, and `finished` below lets the whole body arrive, so the ticks
  // are judged after the list has been replaced.
  const loaded = page.waitForResponse('**/PrjRequirementsList')
  await pullDown(page)
  await (await loaded).finished()
  // The button has this name only while the ticks are still there. After the tap nothing may
  // remain ticked, which the disabled "确认" shows.
  await button(page, '取消全选').tap()
  await expect(button(page, '确认')).toBeDisabled()
})

test('a template stays chosen when its use got no answer', async ({ page }) => {
  await page.goto('/#/pages/suborder/plain/detection_template?planId=53')
  const tick = shown(page).getByRole('checkbox').first()
  await tick.tap()
  await page.route('**/UsePrjGatherPartTemplate', loseReply)
  // This pattern wants the name right after a slash, so the call to `UsePrjGatherPartTemplate`
  // does not match it. What is awaited is the list that loads again after the failed use.
  const loaded = page.waitForResponse('**/PrjGatherPartTemplate')
  await button(page, '选择模版').tap()
  await (await loaded).finished()
  await expect(tick).toBeChecked()
  await button(page, '选择模版').tap()
  await expect(page.getByText('上次提交没有收到答复')).toBeVisible()
})

test('a tap beside a form in a pop-up asks before its input is lost', async ({ page }) => {
  await page.goto('/#/pages/subItem/contacts?type=1')
  const form = page.getByRole('dialog', { name: '添加联系人' })
  // A point near the upper edge of the screen, outside the form.
  const tapBeside = () => page.touchscreen.tap(195, 60)
  await button(page, '新增').tap()
  await expect(form).toBeVisible()
  await tapBeside()
  await expect(form).toBeHidden()

  await button(page, '新增').tap()
  await form.getByLabel('姓名').fill('梁工')
  await tapBeside()
  await question(page).getByRole('button', { name: '取消' }).tap()
  await expect(form.getByLabel('姓名')).toHaveValue('梁工')
  // The form's own "取消" asks as well, just like the tap beside it.
  await form.getByRole('button', { name: '取消' }).tap()
  await question(page).getByRole('button', { name: '确认' }).tap()
  await expect(form).toBeHidden()
})

test('a question goes with the page that asks it, and so does one that waits for it', async ({ page }) => {
  await page.goto('/#/dev/phone')
  // The page asks two questions at once, so one shows and the other waits. When the page is left
  // both end without an answer, and two undefined answers joined as text give a lone comma.
  await shown(page).getByText('两个问题').tap()
  await expect(page.getByRole('dialog')).toBeVisible()
  await openAbove(page, '/pages/submy/feedback')
  await expect(page.getByRole('dialog')).toBeHidden()
  await page.goBack()
  // Neither has an answer.
  await expect(shown(page).getByText(',', { exact: true })).toBeVisible()
})
