/*
 * Takes exams, practises and reviews questions as a worker, mostly under bad conditions: failed or
 * slow calls, no network, a phone that slept. `planExam` puts a running exam into the store and
 * returns its questions in the order in which they are asked, and `openExam` walks from the hub
 * into it. Tests about time replace the clock of the page, which has to happen before the page
 * loads or reloads. Others hold a request back and let it go at a chosen moment, so the order of
 * events is fixed and does not depend on speed.
 */
import type { Page, Route } from '@playwright/test'
import type { PlannedExam } from '../server/subjects/exams/tables'
import { daysFromNow } from '../server/core/dates'
import type { Store } from '../server/core/store'
import { expect, shown, test } from './fixtures'

test.use({ account: 'worker' })

const button = (page: Page, name: string) => shown(page).getByRole('button', { name, exact: true }).last()
/**
 * Matches an option by any part of its text, so a short text has to be unique among the options
 * shown.
 */
const option = (page: Page, name: string) => shown(page).getByRole('listitem').filter({ hasText: name })

/** A running exam with the first questions of the library. */
function planExam({ exams, questions, users }: Store, count: number, fields: Partial<PlannedExam> = {}) {
  // Keeps the order of the store. Tests name options such as 120℃ directly, so they depend on
  // which questions come first.
  const asked = questions.list({ status: 1 }).slice(0, count)
  exams.add({
    name: '消防考试',
    type: 1,
    status: 0,
    startTime: daysFromNow(-1),
    endTime: daysFromNow(1),
    corpId: users.find({ phone: '13800000003' })!.corpId,
    questionIds: asked.map(({ id }) => id),
    ...fields,
  })
  return asked
}

/**
 * Expects `planExam` to have run, since it looks for the exam by the name given there.
 */
async function openExam(page: Page) {
  await page.goto('/#/pages/exam/exam')
  await shown(page).getByText('消防考试').tap()
  await shown(page)
    .getByRole('button', { name: /^答题进行中/ })
    .tap()
}

test('an exam goes on after ten questions, ends with its score, and can be looked through', async ({
  page,
  platform,
}) => {
  // Eleven is one more than the ten after which the exam has to go on.
  const questions = planExam(platform.store, 11)
  await openExam(page)
  for (const [place, { content, items, type }] of questions.entries()) {
    await expect(shown(page).getByText(content)).toBeVisible()
    const wrong = items.find(({ answer }) => !answer)!
    // The place 0 counts as false, so the first question gets one wrong option and the later ones
    // get their right options, several if there are several.
    for (const item of place ? items.filter(({ answer }) => answer) : [wrong])
      await option(page, item.content).getByRole('button').tap()
    // Questions of type 2 have another label on the button that leads on.
    await button(page, type === 2 ? '下一题' : '提交').tap()
  }
  await expect(page.getByText('无更多题目')).toBeVisible()
  await expect(shown(page).getByText('得分: 9分')).toBeVisible()
  await page.goBack()
  await button(page, '交卷').tap()
  await button(page, '确认').tap()
  await expect(shown(page).getByText('考试得分')).toBeVisible()

  await button(page, '考试回放').tap()
  await expect(shown(page).getByText('1 / 11')).toBeVisible()
  // The replay begins with the question answered wrongly, so it must mark the chosen option as
  // wrong and also show the right one.
  await expect(option(page, '80℃')).toContainText('已选')
  await expect(option(page, '80℃').getByRole('img', { name: '错误' })).toBeVisible()
  await expect(option(page, '120℃').getByRole('img', { name: '正确' })).toBeVisible()
  await page.goBack()
  await button(page, '返回首页').tap()
  // The hub has to show the same score as the page after the last question.
  await expect(shown(page).getByRole('button', { name: '最新成绩' })).toContainText('9分')
})

test('a mock exam tells what is right before it sends, and sends no empty answer', async ({
  page,
  platform,
}) => {
  // Type 0 makes it a mock exam; `planExam` uses 1 unless told otherwise.
  const [first, second] = planExam(platform.store, 2, { type: 0 })
  // Collects the bodies as they are sent, which lets the test check when an answer goes out and
  // not just what it says.
  const answers: unknown[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/answer')) answers.push(request.postDataJSON())
  })
  await openExam(page)
  // Pressed without choosing anything: the solution appears, but there is no answer that could be
  // sent.
  await button(page, '确定').tap()
  await expect(shown(page).getByText('答案：')).toBeVisible()
  await button(page, '下一题').tap()
  await expect(shown(page).getByText(second!.content)).toBeVisible()
  await option(page, '错误').getByRole('button').tap()
  await button(page, '确定').tap()
  await expect(shown(page).getByText('答案：')).toBeVisible()
  // Both solutions have been shown by now, and still nothing was sent; the answer goes out with
  // 下一题.
  expect(answers).toEqual([])
  await button(page, '下一题').tap()
  // What was left out is asked again.
  await expect(shown(page).getByText(first!.content)).toBeVisible()
  // One entry for two questions: the one left empty caused no call.
  expect(answers).toEqual([{ QuestionId: second!.id, Answer: '2' }])
})

test('a failed answer hands the exam in with what the server has counted', async ({ page, platform }) => {
  planExam(platform.store, 2)
  await openExam(page)
  await option(page, '120℃').getByRole('button').tap()
  await button(page, '提交').tap()
  await expect(shown(page).getByText('得分: 1分')).toBeVisible()
  // Set up after the first answer was counted, so the server knows of one point when the second
  // call fails.
  await page.route(/\/answer$/, (route) => route.abort())
  await option(page, '错误').getByRole('button').tap()
  await button(page, '提交').tap()
  await expect(shown(page)).toContainText('考试得分1')
})

test('an answer counts in the result though the server has taken longer for it than the phone waits', async ({
  page,
  platform,
}) => {
  planExam(platform.store, 2)
  // Installed before the page opens, so that its timers obey the test.
  await page.clock.install()
  await openExam(page)
  await option(page, '120℃').getByRole('button').tap()
  // The handler just passes the route on and neither continues nor aborts it, which leaves the
  // call hanging until the test decides.
  const answering = new Promise<Route>((resolve) => page.route(/\/answer$/, resolve))
  await button(page, '提交').tap()
  const answer = await answering
  // Has to listen before the clock moves, because the page asks for the score while the eight
  // seconds run.
  const recount = page.waitForResponse(/\/score$/)
  await page.clock.runFor(8000)
  // This first count must be complete before the answer reaches the server. It cannot contain the
  // answer, so the 1 at the end has to come from a later count.
  await (await recount).finished()
  // Sends the answer on to the server without handing the reply to the page.
  await answer.fetch()
  await page.clock.runFor(2000)
  await expect(shown(page)).toContainText('考试得分1')
})

test('an exam ends with its result, also without a network', async ({ page, context, platform }) => {
  planExam(platform.store, 2)
  // The code of the result page and its picture have to arrive while there is still a network. The
  // wait begins before the exam opens, as they may load early.
  const resultPage = Promise.all([/ExamResultPage/, /pass\.svg/].map((file) => page.waitForResponse(file)))
  await openExam(page)
  await expect(shown(page).getByText('滚动轴承')).toBeVisible()
  await resultPage
  await context.setOffline(true)
  await button(page, '交卷').tap()
  await button(page, '确认').tap()
  await expect(shown(page)).toContainText('考试得分0')
  // A picture that could not be loaded has a natural width of 0, even though its element is there.
  const width = (picture: Element) => (picture as HTMLImageElement).naturalWidth
  expect(await shown(page).locator('.page-body img').evaluate(width)).toBeGreaterThan(0)
})

test('an exam that can not show a question leads back to the hub', async ({ page, platform }) => {
  planExam(platform.store, 2)
  // Without a successful start there is no question to show, so the page has to find its own way
  // back.
  await page.route(/\/start$/, (route) => route.abort())
  await openExam(page)
  await expect(page.getByText('剩余时间')).toBeVisible()
  await expect(shown(page).getByText('信心来自于实力')).toBeVisible()
})

test('who took part and comes back after the end gets the result, however late it is counted', async ({
  page,
  platform,
}) => {
  const [, second] = planExam(platform.store, 2)
  await openExam(page)
  await option(page, '120℃').getByRole('button').tap()
  await button(page, '提交').tap()
  // The second question appears after the first answer was taken, so one point is certain before
  // the exam ends.
  await expect(shown(page).getByText(second!.content)).toBeVisible()

  const { id } = platform.store.exams.find({ name: '消防考试' })!
  platform.store.exams.change(id, { endTime: daysFromNow(-1) })
  // The page already runs with real timers; the reload below starts it anew under the installed
  // clock.
  await page.clock.install()
  // Holds the count back until two seconds have passed, to show that the page waits for it instead
  // of giving a result without it.
  const counting = new Promise<Route>((resolve) => page.route(/\/score$/, resolve))
  await page.reload()
  await expect(page.getByText('考试已结束')).toBeVisible()
  await page.clock.runFor(2000)
  await (await counting).continue()
  await expect(shown(page).getByText('得分: 1分')).toBeVisible()
  await page.clock.runFor(2000)
  await expect(shown(page)).toContainText('考试得分1')
})

test('an exam whose time has run out while the phone was asleep is handed in', async ({ page, platform }) => {
  planExam(platform.store, 2)
  await page.clock.install()
  await openExam(page)
  await expect(shown(page).getByText('滚动轴承')).toBeVisible()
  // Jumps ahead and fires a due timer at most once, much as a phone wakes up, whereas `runFor`
  // would play through the ticks in between. The exam ends in one day, so two days are well past
  // it.
  await page.clock.fastForward('48:00:00')
  await expect(page.getByText('答题时间到')).toBeVisible()
  await page.clock.runFor(2000)
  await expect(shown(page).getByText('考试得分')).toBeVisible()
})

test('the hub loads anew every two minutes, until it has led somewhere', async ({ page }) => {
  let loads = 0
  page.on('request', (request) => {
    if (request.url().includes('/exam/mine/1')) loads++
  })
  await page.clock.install()
  await page.goto('/#/pages/exam/exam')
  await expect(shown(page).getByText('有限空间作业专项考试')).toBeVisible()
  await page.clock.runFor(120_000)
  // One load on opening and one after two minutes make two.
  await expect.poll(() => loads).toBe(2)
  await button(page, '历次考试记录').tap()
  await expect(shown(page).getByText('缺考')).toBeVisible()
  await page.goBack()
  await expect.poll(() => loads).toBe(3)
  // Twice the interval passes on the hub. Coming back was the third load, and since the hub has
  // led somewhere by then, the number must stay at 3.
  await page.clock.runFor(240_000)
  await button(page, '历次考试记录').tap()
  await expect(shown(page).getByText('缺考')).toBeVisible()
  expect(loads).toBe(3)
})

test('who may not study now is told when', async ({ page, platform }) => {
  const [ban] = platform.store.practiceBans.list()
  // Bans the seven days from midnight to midnight, so the test holds whenever it runs, and the
  // dialog can sum the days up as 每天.
  Object.assign(ban!, { weekDays: [0, 1, 2, 3, 4, 5, 6], startTime: '00:00', endTime: '24:00' })
  await page.goto('/#/pages/exam/exam')
  await button(page, '学习库').tap()
  await expect(page.getByRole('dialog')).toContainText('每天')
})

test('a point that was read leaves the unread ones', async ({ page }) => {
  await page.goto('/#/pages/exam/exam')
  await button(page, '学习库').tap()
  await button(page, '安全作业').tap()
  await button(page, '未读 4').tap()
  await shown(page).getByText('高处作业').tap()
  // Opening one of the four unread points is enough to count it as read.
  await expect(shown(page).getByText('未阅读 : 3')).toBeVisible()
  await page.goBack()
  await expect(button(page, '未读 3')).toBeVisible()
  await expect(shown(page).getByText('高处作业')).toBeHidden()
})

test('practice sends an answer again whose call has failed, and starts a finished category over', async ({
  page,
}) => {
  await page.goto('/#/pages/exam/learningLibrary/learningLibrary')
  await shown(page).getByText('答题学习').tap()
  await shown(page).getByRole('button', { name: '电气维修' }).last().tap()
  const answer = async () => {
    await shown(page).getByRole('listitem').first().getByRole('button').tap()
    await button(page, '确认').tap()
    await button(page, '下一题').tap()
  }
  // Fails one call. The next press on 下一题 sends the same answer again, without the option being
  // chosen anew.
  await page.route(/api\/practice$/, (route) => route.abort(), { times: 1 })
  await answer()
  await expect(page.getByText('系统异常')).toBeVisible()
  await button(page, '下一题').tap()
  // The category has three questions. The repeated answer leaves 2, the rounds here leave 1 and
  // then none, and the message about the finished category follows.
  for (const left of [2, 1]) {
    await expect(shown(page).getByText(`未学习 : ${left}`)).toBeVisible()
    await answer()
  }
  await expect(page.getByText('电气维修知识点已全部学完')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).last().tap()
  // Confirming has started the category over, so the three are open again.
  await expect(shown(page).getByText('未学习 : 3')).toBeVisible()
})

test('questions are refused with a reason; those whose call has failed stay ticked', async ({
  page,
  platform,
}) => {
  const [first, second, third] = platform.store.questions.list({ status: 0 })
  await page.goto('/#/pages/exam/exam')
  await button(page, '审题').tap()
  await shown(page).getByText('干膜厚度').tap()
  await expect(shown(page).getByText(first!.content)).toBeVisible()
  await button(page, '不通过').tap()
  await expect(page.getByText('选择需要审核的题目')).toBeVisible()
  // Waits until the hint has gone, so it is not in the way of the steps that follow.
  await expect(page.getByText('选择需要审核的题目')).toBeHidden()

  const refuse = async () => {
    await button(page, '不通过').tap()
    await shown(page).getByText('答案有误').tap()
    await button(page, '确认').tap()
  }
  await shown(page).getByRole('checkbox', { name: '全选' }).tap()
  // Of the three refusals, the one for the second question fails, once.
  await page.route(`**/question/audit/${second!.id}`, (route) => route.abort(), { times: 1 })
  await refuse()
  await expect(shown(page).getByText(first!.content)).toBeHidden()
  // The failed one stays ticked, so the second round can refuse it without ticking anything.
  await expect(shown(page).getByRole('checkbox', { name: second!.content })).toBeChecked()
  await refuse()
  await expect(page.getByText('审核完成')).toBeVisible()
  await expect(shown(page).getByText('脚手架搭设完成后应经验收合格')).toBeVisible()
  // The rows were fetched at the start and show what the calls have made of them since, including
  // the one that needed two attempts.
  for (const question of [first, second, third])
    expect(question).toMatchObject({ status: 2, remark: '答案有误' })
})
