/*
 * Plays through the work calendar as a phone user would and checks the result on the screen, in
 * the server's store or in both. The helpers find fields, rows and editors by their visible
 * labels, so the tests depend on the wording of the app. Several tests drop a reply or abort a
 * request to fix what the app offers when it can't know whether something was saved. Such routes
 * and event waits are set up before the tap that triggers them, because a later one would miss the
 * request.
 */
import type { Page } from '@playwright/test'
import { dateFromNow } from '../server/core/dates'
import { button, expect, loseReply, openPhone, shown, test } from './fixtures'

test.use({ account: 'manager' })

const field = (page: Page, label: string) => shown(page).getByLabel(label)
/**
 * The title matches as a part of the button's name, so a row is found whatever else it shows. Two
 * rows that contain the same title would make a tap fail.
 */
const taskRow = (page: Page, title: string) => shown(page).getByRole('button', { name: title })

const content = '请输入任务要求、日程及会议主要内容'
const result = '请输入任务执行情况、日程及会议纪要'

/**
 * The button that opens the editor is labelled with the placeholder while the field is empty, and
 * with the text once there is some. To replace a text, pass the present one as `written`.
 */
async function write(page: Page, placeholder: string, text: string, written = placeholder) {
  await button(page, written).tap()
  await shown(page).getByPlaceholder(placeholder).fill(text)
  await button(page, '确定').tap()
}

test('a task is written and sent to a colleague', async ({ page, platform }) => {
  await page.goto('/#/pages/home/home')
  // The home page has several buttons with this label. The last one leads to the calendar, which
  // the check of the path confirms.
  await shown(page).getByRole('button', { name: '查看更多' }).last().tap()
  await expect(shown(page)).toHaveAttribute('data-path', '/pages/workCalendar/index')
  await button(page, '日程').tap()
  await button(page, '项目').tap()
  await button(page, '会议').tap()
  await shown(page).getByPlaceholder('请输入任务、日程、会议主题').fill('吊装方案讨论')
  await write(page, content, '确认2号泵的吊装顺序')
  await field(page, '参与人').tap()
  await button(page, '新增').tap()
  await shown(page).getByRole('checkbox', { name: '王建国' }).tap()
  await button(page, '确定').tap()
  await button(page, '确认').tap()
  await expect(field(page, '参与人')).toHaveText('2/2')
  await button(page, '保存发送').tap()
  await expect(page.getByText('保存成功')).toBeVisible()
  await expect(taskRow(page, '吊装方案讨论')).toBeVisible()

  // The success message has been seen by now, so the new task is in the store and is the last of
  // the list.
  const { id: taskId, startDate } = platform.store.calendarTasks.list().at(-1)!
  await expect(button(page, startDate).getByLabel('发出的任务')).toBeVisible()
  // One colleague was ticked, yet there are two executors: the sender is one as well. This is also
  // why the field reads 2/2.
  expect(platform.store.taskExecutors.list({ taskId }).map(({ userId }) => userId)).toEqual(['1', '3'])
})

test('a task is carried out, liked and followed by the next step', async ({ page, browser, platform }) => {
  // The second phone talks to the same platform, so what one user saves shows up for the other.
  const worker = await openPhone(browser, platform, '13800000003')
  await worker.goto(`${platform.url}/#/pages/workCalendar/index`)
  await taskRow(worker, '坞修项目晨会').tap()
  // 24 characters are one short of the limit and are refused; 25 pass below. Together they pin the
  // limit from both sides.
  await write(worker, result, '字'.repeat(24))
  await button(worker, '任务结束').tap()
  await expect(worker.getByText('任务执行情况内容不能低于25字')).toBeVisible()
  // The refused text is still in the field, so the button now carries those 24 characters as its
  // label.
  await write(worker, result, '字'.repeat(25), '字'.repeat(24))
  await button(worker, '任务结束').tap()
  await expect(worker.getByText('保存成功')).toBeVisible()

  await page.goto('/#/pages/workCalendar/index')
  await taskRow(page, '坞修项目晨会').tap()
  const report = shown(page).getByRole('article', { name: '王建国' })
  await expect(report).toContainText('字'.repeat(25))
  await report.getByRole('button', { name: '点赞' }).tap()
  await expect(page.getByText('点赞成功')).toBeVisible()
  await expect(report.getByRole('button', { name: '点赞' })).toHaveText('1')

  await taskRow(worker, '坞修项目晨会').tap()
  await button(worker, '下一步计划').tap()
  // The next step keeps the subject of the task it follows, so the title can't be edited.
  await expect(shown(worker).getByPlaceholder('请输入任务、日程、会议主题')).toBeDisabled()
  await field(worker, '执行时间').tap()
  await button(worker, '起始日期').tap()
  // The first day that there is.
  await button(worker, '确认').tap()
  // The Swedish locale writes a date as year-month-day in local time, the form that the button
  // shows. An ISO string would be in UTC and could name another day.
  const tomorrow = new Date(Date.now() + 86_400_000).toLocaleDateString('sv-SE')
  await expect(button(worker, tomorrow)).toBeVisible()
})

test('a task that got no answer is offered again, but not as if it were unsaved', async ({ page }) => {
  await page.goto('/#/pages/workCalendar/index')
  await button(page, '日程').tap()
  await shown(page).getByPlaceholder('请输入任务、日程、会议主题').fill('备件盘点')
  // The `$` limits the route to the request that saves a task. Addresses that go on after
  // `worktime`, such as the one for reports, are answered as usual.
  await page.route(/worktime$/, loseReply)
  await button(page, '保存草稿').tap()
  await expect(page.getByText('系统异常')).toBeVisible()
  await page.goBack()
  // The row proves that the server stored the task although the page was told of an error.
  await expect(taskRow(page, '备件盘点')).toBeVisible()
  await button(page, '日程').tap()
  // The wording matters: the input may have been saved already, so the app must not call it merely
  // unfinished, as it does for input that was never sent.
  await expect(page.getByText('内容可能已经保存，是否继续编辑？')).toBeVisible()
})

test('a draft whose sending got no answer is no draft any more', async ({ page }) => {
  await page.goto('/#/pages/workCalendar/index')
  await taskRow(page, '月度安全检查').tap()
  await page.route(/worktime$/, loseReply)
  await button(page, '保存发送').tap()
  await expect(page.getByText('系统异常')).toBeVisible()
  await page.goBack()
  await taskRow(page, '月度安全检查').tap()
  await page.getByRole('button', { name: '确认' }).tap()
  // Waiting for this button first shows that the form is there. Otherwise the check for the hidden
  // draft button could pass on a page that is still empty.
  await expect(button(page, '保存发送')).toBeVisible()
  await expect(button(page, '保存草稿')).toBeHidden()
})

test('a report that has arrived without an answer shows after the next try', async ({ page, platform }) => {
  const { id: taskId } = platform.store.calendarTasks.find({ taskTitle: '核对机械密封到货' })!
  await page.goto(`/#/pages/workCalendar/detail?id=${taskId}`)
  await write(page, result, '字'.repeat(25))
  // Just the first report loses its reply, so the second try gets a real one.
  await page.route(/worktime\/report$/, loseReply, { times: 1 })
  // The load of the task that follows the lost reply fails too. The page therefore can't find out
  // by itself that the report has arrived, and still offers to send it.
  await page.route(new RegExp(`worktime/${taskId}$`), (route) => route.abort(), { times: 1 })
  const load = page.waitForEvent('requestfailed', (request) => request.url().endsWith(taskId))
  await button(page, '任务结束').tap()
  // The second tap must come after the failed load, or it would not test a page that is still out
  // of date.
  await load
  await button(page, '任务结束').tap()
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(shown(page).getByRole('article')).toContainText('字'.repeat(25))
  await expect(button(page, '下一步计划')).toBeVisible()
})

test('unsaved input is offered for the task that it belongs to, and only to who typed it', async ({
  page,
  platform,
}) => {
  const question = page.getByText('有编辑未完成的任务，是否继续？')
  const title = shown(page).getByPlaceholder('请输入任务、日程、会议主题')
  const addTask = () => button(page, '日程').tap()
  /** A question would lie over the field. */
  const isNotAsked = async () => {
    // A tap waits until the field is visible and uncovered. That proves the form is open before
    // the next line looks for the question, which would also count as hidden on a page not yet
    // drawn.
    await title.tap()
    await expect(question).toBeHidden()
  }
  // Waits until the typed text has reached localStorage. Going back earlier could leave nothing to
  // offer later.
  const stored = (text: string) =>
    page.waitForFunction((wanted) => localStorage.getItem('workTimeTaskInput')?.includes(wanted), text)

  await page.goto('/#/pages/workCalendar/index')
  await addTask()
  await title.fill('备件盘点')
  await stored('备件盘点')
  await page.goBack()

  await taskRow(page, '月度安全检查').tap()
  await expect(title).toHaveValue('月度安全检查')
  await button(page, '检查项目：吊具、临时用电、消防器材。').tap()
  await shown(page).getByPlaceholder(content).fill('检查项目：吊具')
  // The old text starts with the same words, so these alone would match too early. With the
  // closing quote of the JSON string, only the shortened text matches.
  await stored('检查项目：吊具"')
  // The text comes along.
  await page.goBack()
  await expect(button(page, '检查项目：吊具')).toBeVisible()
  await expect(title).toHaveValue('月度安全检查')
  await page.goBack()

  // The input kept last belongs to the safety check, so a new task must not ask about it. Opening
  // the new form must not discard it either, which the next steps confirm.
  await addTask()
  await isNotAsked()
  await page.goBack()
  await taskRow(page, '月度安全检查').tap()
  await expect(question).toBeVisible()
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(button(page, '检查项目：吊具')).toBeVisible()
  await page.goBack()

  await addTask()
  await title.fill('备件盘点')
  await stored('备件盘点')
  const { accessToken } = await platform.signIn('13800000003')
  // Swaps the signed-in user but leaves the unsaved input in localStorage, so that the next user
  // finds the input of somebody else there. The token is stored as JSON, hence the quoting.
  await page.evaluate((token) => {
    localStorage.removeItem('userInfo')
    localStorage.setItem('token', JSON.stringify(token))
  }, accessToken)
  await page.goto('/#/pages/workCalendar/index')
  // Going to an address that differs only after the `#` doesn't load the document again. The
  // reload makes the app start with the new token.
  await page.reload()
  await expect(taskRow(page, '整理焊工证书复印件')).toBeVisible()
  await addTask()
  await isNotAsked()
})

test('a project names a task only as long as the user has not, and an end can be taken back', async ({
  page,
}) => {
  await page.goto('/#/pages/workCalendar/detail')
  const title = shown(page).getByPlaceholder('请输入任务、日程、会议主题')
  const chooseProject = async (name: string) => {
    await field(page, '涉及项目').tap()
    await shown(page).getByRole('radio', { name }).tap()
    await button(page, '完成').tap()
  }
  // Two projects in a row are needed: the second shows that a title taken from a project is
  // replaced by the next one, while the typed title below stays.
  for (const name of ['太仓取水泵站4号主电机维修', '普陀东礁船厂3号坞排水泵大修']) {
    await chooseProject(name)
    await expect(title).toHaveValue(name)
  }
  await title.fill('吊装方案讨论')
  await chooseProject('太仓取水泵站4号主电机维修')
  await expect(title).toHaveValue('吊装方案讨论')

  await field(page, '执行时间').tap()
  await button(page, '截止日期').tap()
  await button(page, '确认').tap()
  await button(page, '清空截止日期').tap()
  await button(page, '确定').tap()
  // The `~` stands between start and end, so without it the end is gone.
  await expect(button(page, '执行时间:')).not.toContainText('~')
})

test('documents go with a task, by the ending of their names', async ({ page, platform }) => {
  await page.goto('/#/pages/workCalendar/detail')
  await shown(page).getByPlaceholder('请输入任务、日程、会议主题').fill('资料')
  const choose = async (name: string) => {
    const chooser = page.waitForEvent('filechooser')
    await button(page, '+添加附件').tap()
    await button(page, 'pdf').tap()
    // Type and content are those of a PDF whatever the name is, so the name alone decides whether
    // the file is taken.
    await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
  }
  // This name contains `pdf` but doesn't end with it. The capital letters of `REPORT.PDF` below
  // check that the case of the ending doesn't matter.
  await choose('pdf-list.exe')
  await expect(page.getByText('只能上传PDF格式')).toBeVisible()
  await button(page, '取消').tap()
  for (const name of ['REPORT.PDF', '方案.pdf']) {
    await choose(name)
    await expect(shown(page).getByText(name)).toBeVisible()
  }
  // Photo 1 is the file chosen first, `REPORT.PDF`, so only the second one is left to be stored.
  await button(page, '删除照片 1').tap()
  await button(page, '保存草稿').tap()
  await expect(page.getByText('保存成功')).toBeVisible()
  const { id: taskId } = platform.store.calendarTasks.list().at(-1)!
  expect(platform.store.taskFiles.list({ taskId }).map(({ name }) => name)).toEqual(['方案.pdf'])
})

test('a search leads to its first day once; marks that fail to come leave the list as it is', async ({
  page,
  platform,
}) => {
  // The clock must be set before the page opens, because the calendar starts with today. On 20
  // March there are matches earlier in the month, later in it and in the month before.
  await page.clock.setFixedTime('2026-03-20T09:00:00')
  // A task is added together with its executor. The task comes first because the executor needs
  // its id.
  const add = (startDate: string, taskTitle: string) =>
    platform.store.taskExecutors.add({
      taskId: platform.store.calendarTasks.add({ startDate, taskTitle, createBy: '1', status: 1 }).id,
      userId: '1',
      createTime: '',
      readTime: '',
    })
  for (const day of ['2026-02-27', '2026-03-05', '2026-03-24']) add(day, `吊装${day}`)
  const day = (name: string) => button(page, name)

  await page.goto('/#/pages/workCalendar/index')
  await expect(day('2026-03-20')).toHaveAttribute('aria-pressed', 'true')
  await shown(page).getByRole('textbox').fill('吊装')
  await page.keyboard.press('Enter')
  // The search goes to the first match within the month shown: not to 27 February, which is
  // earlier, nor to 24 March, which is the next one after today.
  await expect(day('2026-03-05')).toHaveAttribute('aria-pressed', 'true')
  await expect(taskRow(page, '吊装2026-03-05')).toBeVisible()

  await shown(page).getByRole('button', { name: '展开' }).tap()
  // Another day can be chosen while the search is still in place. The jump to the first match must
  // not happen again and pull the user back to the 5th.
  await day('2026-03-24').tap()
  await expect(taskRow(page, '吊装2026-03-05')).toBeHidden()
  await expect(taskRow(page, '吊装2026-03-24')).toBeVisible()

  await page.route(/worktime\/ym/, (route) => route.abort())
  const failure = page.waitForEvent('requestfailed')
  await day('2026-03-05').tap()
  await failure
  // The tap on the 5th failed to get its marks, so the tasks of the 24th stay instead of an empty
  // or half-changed list.
  await expect(taskRow(page, '吊装2026-03-24')).toBeVisible()
  await expect(taskRow(page, '吊装2026-03-05')).toBeHidden()
})

test('who comes back from a task far down finds it in its place', async ({ page, platform }) => {
  const { calendarTasks, taskExecutors } = platform.store
  const add = (taskTitle: string) =>
    calendarTasks.add({ startDate: dateFromNow(1), taskTitle, createBy: '1', status: 1 })
  const tasks = Array.from({ length: 20 }, (_, number) => add(`巡检${number}`))
  for (const { id: taskId } of tasks) taskExecutors.add({ taskId, userId: '1', createTime: '', readTime: '' })
  await page.goto('/#/pages/workCalendar/index')
  const { id } = tasks.at(-1)!
  // Names match in part, but `巡检9` is not contained in `巡检19`, so this finds a single row.
  await taskRow(page, '巡检9').scrollIntoViewIfNeeded()
  await taskRow(page, '巡检19').tap()
  await expect(shown(page).getByPlaceholder('请输入任务、日程、会议主题')).toHaveValue('巡检19')
  // The title changes in the store while the task is open. The new title on the way back proves
  // that the list was loaded again and still kept its place.
  calendarTasks.change(id, { taskTitle: '巡检完成' })
  await page.goBack()
  await expect(taskRow(page, '巡检完成')).toBeInViewport()
})

test('the way back from a task of the time axis leads to the calendar', async ({ page }) => {
  await page.goto('/#/pages/workCalendar/index')
  await taskRow(page, '坞修项目晨会').tap()
  await shown(page).getByAltText('项目时间轴').tap()
  await shown(page).getByRole('link').filter({ hasText: '叶轮堆焊交底会' }).tap()
  await expect(shown(page)).toContainText('会议 | 叶轮堆焊交底会')
  // One step back skips both the time axis and the first task.
  await page.goBack()
  await expect(shown(page)).toHaveAttribute('data-path', '/pages/workCalendar/index')
})
