/*
 * Follows work reports through the screens of a worker and a manager: writing, scoring, planning,
 * reminders and the calendar of weeks. Both phones talk to one platform, whose store the tests use
 * to prepare records before a page loads and to check what was saved. Requests are aborted, held
 * back or robbed of their reply to see how the screens recover. Such routes have to be set before
 * the tap that sends the request.
 */
import type { Page, Route } from '@playwright/test'
import { expect, loseReply, openPhone, shown, test } from './fixtures'

test.use({ account: 'worker' })

/**
 * A string must match the whole name, so that a short label does not also find longer ones. A
 * pattern may match a part, which suits buttons whose names carry the text of an entry.
 */
const button = (page: Page, name: string | RegExp) =>
  shown(page).getByRole('button', { name, exact: typeof name === 'string' })
const reports = '/#/pages/workReport/workReport/index?type=1'

test('a report is written, submitted, scored and ranked; then it can only be read', async ({
  page,
  browser,
  platform,
}) => {
  await page.goto('/#/pages/workReport/index')
  await button(page, '写汇报').tap()
  await button(page, '新增执行内容').tap()
  await button(page, '保存').tap()
  await expect(page.getByText('执行内容不能为空')).toBeVisible()
  await button(page, '内部业务').tap()
  await shown(page).getByPlaceholder('请输入执行情况').fill('整理焊条领用记录')
  await button(page, '保存').tap()
  await expect(page.getByText('保存成功')).toBeVisible()
  const reminder = page.getByRole('dialog').filter({ hasText: '今日汇报还未提交' })
  await reminder.getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('提交成功')).toBeVisible()
  await expect(reminder).toBeHidden()

  // Nothing else waits for the manager.
  const { workReports, reportEvaluations } = platform.store
  // An evaluation is added for each report of user 2 that has none, so that the dot seen below
  // depends on the worker's report alone and can vanish once that one is scored.
  for (const { id, userId } of workReports.list())
    if (userId === '2' && !reportEvaluations.find({ reportId: id }))
      reportEvaluations.add({ reportId: id, evaluatorId: '1', score: 4, content: '' })
  // The second phone logs in as somebody else while the worker's page stays open. It is given full
  // addresses, built from the platform's own.
  const manager = await openPhone(browser, platform, '13800000001')
  await manager.goto(`${platform.url}/#/pages/workReport/index`)
  const dot = shown(manager).locator('.van-badge--dot')
  await expect(dot).toBeVisible()
  await button(manager, '评汇报').tap()
  await button(manager, /王建国.*待评/).tap()

  // A comment on one entry is typed in a pop-up.
  await button(manager, /整理焊条领用记录/).tap()
  await button(manager, '评论 (0)').tap()
  const comment = shown(manager).getByPlaceholder('评论')
  await comment.fill('字迹清楚')
  // The first step back closes the pop-up and the second tries to leave the entry, which brings
  // the question about unsaved data. After the refusal the comment is published without being
  // typed again, so the draft must have outlived the closed pop-up.
  await manager.goBack()
  await expect(comment).toBeHidden()
  await manager.goBack()
  await expect(manager.getByText('离开数据将不会保存，是否离开 ?')).toBeVisible()
  await manager.getByRole('button', { name: '取消' }).tap()
  await button(manager, '评论 (0)').tap()
  await button(manager, '发布').tap()
  await expect(button(manager, '评论 (1)')).toBeVisible()
  // Once more one step closes the pop-up and another leaves the entry, this time without a
  // question, as the comment has been published.
  await manager.goBack()
  await expect(comment).toBeHidden()
  await manager.goBack()

  await button(manager, '提交').tap()
  await expect(manager.getByText('评分数不能为0')).toBeVisible()
  // The index starts at zero, so this is the fourth radio, a score of 4.
  await shown(manager).getByRole('radio').nth(3).tap()
  await shown(manager).getByPlaceholder('评论').fill('记录清楚')
  // The score arrives without its comment: that can be sent again, but the score stays.
  await manager.route('**/comment', (route) => route.abort(), { times: 1 })
  await button(manager, '提交').tap()
  await expect(manager.getByText('系统异常')).toBeVisible()
  // The second radio is tapped before the retry to try to change a score that the server already
  // has.
  await shown(manager).getByRole('radio').nth(1).tap()
  await button(manager, '提交').tap()
  await manager.getByRole('button', { name: '确认' }).tap()
  await expect(manager.getByText('提交成功')).toBeVisible()
  await manager.goBack()
  // The list and the dot are looked at after going back, so both must have taken in the new
  // evaluation without a reload.
  await expect(button(manager, /王建国/).first()).toContainText('已评')
  await manager.goBack()
  await expect(button(manager, '汇报统计')).toBeVisible()
  await expect(dot).toBeHidden()
  await button(manager, '汇报统计').tap()
  // The text has to end in 41 although the second radio was tapped before the retry: the 4 of the
  // first attempt has held.
  await expect(shown(manager).getByRole('link', { name: '王建国' })).toHaveText(/王建国\d+41$/)

  // The worker's page was loaded before the evaluation, so it needs a reload to show it.
  await page.reload()
  await expect(shown(page)).toContainText('记录清楚')
  await button(page, /整理焊条领用记录/).tap()
  // The entry now has a heading where the input was. Waiting for it first proves that the page is
  // drawn, so the hidden save button means something.
  await expect(shown(page).getByRole('heading', { name: '执行情况' })).toBeVisible()
  await expect(button(page, '保存')).toBeHidden()
})

test('an evaluation and a deletion that got no answer are shown as the server has them', async ({
  page,
  browser,
  platform,
}) => {
  const { workReports, reportEntries } = platform.store
  // The Swedish locale writes a local date as 2025-09-17, the form in which the store keeps report
  // dates. An ISO string would be in UTC and could name the neighbouring day around midnight.
  const reportDate = new Date().toLocaleDateString('sv-SE')
  const { id: reportId } = workReports.find({ userId: '3', reportDate })!
  const { id } = reportEntries.add({ reportId, content: '整理焊条领用记录', createBy: '3' })
  await page.goto(reports)
  // The open report brings up its reminder, which has to be put off before the entry beneath can
  // be tapped.
  await page.getByRole('button', { name: '下次' }).tap()
  await button(page, /整理焊条领用记录/).tap()
  // The pattern ends in the id of the new entry, so requests for other entries keep their replies.
  await page.route(new RegExp(`detail/${id}$`), loseReply)
  await button(page, '删除').tap()
  await page.getByRole('button', { name: '确认' }).tap()
  // The button for a new entry shows that the list is back; only then does the absence of the
  // deleted entry count.
  await expect(button(page, '新增执行内容')).toBeVisible()
  await expect(button(page, /整理焊条领用记录/)).toBeHidden()

  const manager = await openPhone(browser, platform, '13800000001')
  await manager.goto(`${platform.url}/#/pages/workReport/list`)
  await button(manager, /待评/).first().tap()
  await shown(manager).getByRole('radio').nth(3).tap()
  await shown(manager).getByPlaceholder('评论').fill('记录清楚')
  await manager.route('**/comment', loseReply)
  await button(manager, '提交').tap()
  // The submit button goes and the comment appears although the reply was lost, so the page has to
  // show what the server stored.
  await expect(button(manager, '提交')).toBeHidden()
  await expect(shown(manager)).toContainText('记录清楚')
  await manager.goBack()
  await expect(button(manager, '筛选')).toBeVisible()
})

test('the reminder of an open report comes again until it is put off', async ({ page, platform }) => {
  const { workReports, reportEntries } = platform.store
  const reportDate = new Date().toLocaleDateString('sv-SE')
  const { id: reportId } = workReports.find({ userId: '3', reportDate })!
  reportEntries.add({ reportId, content: '整理焊条领用记录', createBy: '3' })
  await page.goto('/#/pages/workReport/index')
  await button(page, '写汇报').tap()
  const reminder = page.getByRole('dialog').filter({ hasText: '今日汇报还未提交' })
  // Opens the entry and returns. The wait for the reply is set up before going back, as a quick
  // reply could otherwise slip by, and is awaited so that the list has its fresh data before the
  // reminder is judged.
  const lookAtEntry = async () => {
    await button(page, /整理焊条领用记录/).tap()
    await expect(shown(page).getByPlaceholder('请输入执行情况')).toBeVisible()
    const reload = page.waitForResponse(/workreport\/mine/)
    await page.goBack()
    await reload
  }
  await expect(reminder).toBeVisible()
  // Going back closes the reminder without putting it off, so it has to return after the next look
  // at the entry.
  await page.goBack()
  await expect(reminder).toBeHidden()
  await lookAtEntry()
  await reminder.getByRole('button', { name: '下次' }).tap()
  await expect(reminder).toBeHidden()
  await lookAtEntry()
  // The second round begins with a tap on the entry, which a reminder brought back by the first
  // round would block. Two rounds thus prove that it stays away.
  await lookAtEntry()
})

test('a reviewer plans the day of a colleague, also after deleting a plan for it', async ({
  browser,
  platform,
}) => {
  const manager = await openPhone(browser, platform, '13800000001')
  await manager.goto(`${platform.url}/#/pages/workReport/ranking`)
  await shown(manager).getByRole('link', { name: '王建国' }).tap()
  const tomorrow = new Date(Date.now() + 86_400_000).toLocaleDateString('sv-SE')
  await button(manager, '展开').tap()
  // The name is matched from its start because a day's button may carry more than its date.
  await button(manager, new RegExp(`^${tomorrow}`)).tap()
  await button(manager, /上午领取新导轴承/).tap()
  await button(manager, '删除').tap()
  await manager.getByRole('button', { name: '确认' }).tap()
  await expect(manager.getByText('删除成功')).toBeVisible()

  // The new plan is written straight after the deletion, without leaving the day, to show that the
  // page can still save to that day's report.
  await button(manager, '内部业务').tap()
  await shown(manager).getByPlaceholder('请输入计划内容').fill('参加安全培训')
  await button(manager, '保存').tap()
  await expect(button(manager, /参加安全培训/)).toContainText('计划下达：陈志远')
  // The newest entry is the plan just saved. Its report must belong to user 3 and to tomorrow, not
  // to the manager who typed it or to today.
  const { reportId } = platform.store.reportEntries.list().at(-1)!
  expect(platform.store.workReports.get(reportId)).toMatchObject({ userId: '3', reportDate: tomorrow })
})

test('tomorrow is planned even if the report of today is closed; plans may come without their lists', async ({
  page,
}) => {
  // A deadline long past closes today's report whatever the day of the test run.
  await page.route('**/template/deadline/**', (route) =>
    route.fulfill({ json: { code: 200, data: '2020-01-01 00:00:00' } }),
  )
  await page.route('**/plan/mine/**', async (route) => {
    const { data, ...reply } = await (await route.fetch()).json()
    // Undefined fields are dropped from the JSON, so the plans arrive without these two keys, and
    // the reply likewise without its result.
    const plans = data.map((plan: object) => ({ ...plan, evaluates: undefined, attachments: undefined }))
    await route.fulfill({ json: { ...reply, data: plans, result: undefined } })
  })
  const tomorrow = new Date(Date.now() + 86_400_000).toLocaleDateString('sv-SE')
  await page.goto(`${reports}&date=${tomorrow}`)
  // A plan without evaluations has to count as having no comments.
  await expect(button(page, /上午领取新导轴承/)).toContainText('评论 (0)')
  await expect(button(page, '新增工作计划')).toBeVisible()
  await expect(button(page, '新增执行内容')).toHaveCount(0)
})

test('an execution takes over what its plan names, with projects, people and files of its own', async ({
  page,
  platform,
}) => {
  await page.goto(reports)
  await button(page, /叶轮静平衡试验/).tap()
  await expect(shown(page).getByText('欧阳俊')).toBeVisible()
  // Two buttons share this name: the first one adds projects, the last one people.
  await button(page, '+添加').first().tap()
  await shown(page).getByRole('checkbox', { name: '6.4万吨散货船主机环氧浇注' }).tap()
  await button(page, '完成').tap()
  // The person came with the plan. Removing them leaves nobody, so that the save below has to be
  // refused.
  await button(page, '删除欧阳俊').tap()
  await shown(page).getByPlaceholder('请输入执行情况').fill('静平衡合格')
  await button(page, '保存').tap()
  await expect(page.getByText('请选择拜访人员')).toBeVisible()
  await button(page, '+添加').last().tap()
  await shown(page).getByRole('checkbox', { name: '毕晓燕' }).tap()
  await button(page, '完成').tap()
  await shown(page).getByLabel('拜访方式').tap()
  await page.getByRole('button', { name: '视频会议' }).tap()
  // The first upload fails, which leaves the file waiting for another try and lets the test see
  // that saving is refused until then.
  await page.route('**/workreport/attach', (route) => route.abort(), { times: 1 })
  // The wait for the chooser starts before the tap that opens it, or the event could be over too
  // soon.
  const chooser = page.waitForEvent('filechooser')
  await button(page, '+添加pdf').tap()
  await (
    await chooser
  ).setFiles({
    name: 'REPORT.PDF',
    mimeType: 'application/pdf',
    buffer: Buffer.from('%PDF-1.4'),
  })
  await expect(button(page, '重新上传照片 1')).toBeVisible()
  await button(page, '保存').tap()
  await expect(page.getByText('有文件未上传')).toBeVisible()
  await button(page, '重新上传照片 1').tap()
  await expect(button(page, /^REPORT.PDF/)).toBeVisible()
  await button(page, '保存').tap()
  await expect(page.getByText('保存成功')).toBeVisible()

  const entry = platform.store.reportEntries.list().at(-1)!
  // Arrays must match in length too: the plan's project and the added one are there, and the one
  // person is the new one, so the removed one was not saved.
  expect(entry).toMatchObject({
    content: '静平衡合格',
    projects: [{ projectType: 2 }, { projectName: '6.4万吨散货船主机环氧浇注', projectType: 1 }],
    customs: [{ userName: '毕晓燕', contactWay: '视频会议' }],
  })
  expect(entry.planId).toBeTruthy()
  // The file was uploaded before the entry was saved and must now belong to it, once in spite of
  // the two attempts.
  expect(platform.store.taskFiles.list({ entryId: entry.id })).toMatchObject([{ name: 'REPORT.PDF' }])
})

test('a calendar of weeks chooses their Sundays; arrows and a search lead to the first week with a report', async ({
  page,
  platform,
}) => {
  // This is a Wednesday, whose week ends on Sunday 2025-09-21. The days below hang on it, and it
  // is set before the page loads.
  await page.clock.setFixedTime('2025-09-17T09:00:00')
  const template = platform.store.reportTemplates.find({ type: 2 })!
  // The three dates are Sundays, the days under which weekly reports are kept. The word in two of
  // them tells the two searches below apart.
  for (const [reportDate, content] of [
    ['2025-08-17', '检查吊具'],
    ['2025-09-07', '动火作业'],
    ['2025-09-14', '检查吊具'],
  ] as const) {
    const { id } = platform.store.workReports.add({
      templateId: template.id,
      userId: '3',
      reportDate,
      submitTime: reportDate,
    })
    platform.store.reportEntries.add({ reportId: id, content, reportCategory: 2, createBy: '3' })
  }
  // A week counts as chosen when the button of its Sunday is pressed. The expectation is returned,
  // so callers must await it.
  const isChosen = (sunday: string) =>
    expect(button(page, new RegExp(`^${sunday}`))).toHaveAttribute('aria-pressed', 'true')

  await page.goto(reports)
  await button(page, '工程日报').tap()
  await page.getByRole('button', { name: template.name }).tap()
  await isChosen('2025-09-21')
  // The first search is answered when the second is under way.
  const searches: Route[] = []
  await page.route('**/workreport/ym/**', (route) => void searches.push(route))
  for (const text of ['动火', '检查']) {
    await shown(page).getByRole('textbox').fill(text)
    await page.keyboard.press('Enter')
  }
  await expect.poll(() => searches.length).toBe(2)
  // The replies go out in the order of the questions. The first would lead to 2025-09-07, so
  // landing on 2025-09-14 shows that the later search decides.
  for (const search of searches) await search.fulfill({ response: await search.fetch() })
  // The handler only collects routes, so leaving it on would let the requests of the arrows below
  // hang.
  await page.unroute('**/workreport/ym/**')
  await isChosen('2025-09-14')
  await expect(button(page, /检查吊具/)).toBeVisible()
  await button(page, '上个月').tap()
  // The search still holds, and in August it finds the report of the 17th alone.
  await isChosen('2025-08-17')
  await button(page, '下个月').tap()
  await isChosen('2025-09-14')

  // The marks that come late don't take the place of what the user has chosen meanwhile.
  await button(page, '展开').tap()
  // With the first request for the month's marks aborted, the arrow has no report to go to and
  // falls back on the first Sunday, 2025-08-03.
  await page.route('**/workreport/ym/**', (route) => route.abort(), { times: 1 })
  await button(page, '上个月').tap()
  await isChosen('2025-08-03')
  await button(page, '2025-08-05').tap()
  // The mark on the 17th proves that the reports are known by now, yet the week of Tuesday the
  // 5th, which ends on the 10th, must stay chosen.
  await expect(button(page, /^2025-08-17/).getByRole('img')).toBeVisible()
  await isChosen('2025-08-10')
  await button(page, '下个月').tap()
  await isChosen('2025-09-14')

  await button(page, '2025-09-30').tap()
  // Tuesday 2025-09-30 belongs to a week that ends in the next month. Its Monday, the 29th, is
  // pressed as well, as the whole week is marked.
  await isChosen('2025-10-05')
  await expect(button(page, '2025-09-29')).toHaveAttribute('aria-pressed', 'true')
})
