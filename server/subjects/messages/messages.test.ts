/*
 * Tests the message centre through its calls, and the messages that other actions set off. Each
 * test starts a platform of its own, since nearly all of them change the store. They arrange rows
 * directly in the store, then act either by a call in somebody's name or by telling an event, and
 * compare what the store or the reply holds afterwards. Tests that compare whole lists first
 * remove the seeded messages.
 */
import { expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { MessageCategory, MessageItem, NoticeItem } from '@/features/messages/records'
import { daysFromNow } from '../../core/dates'
import type { Path } from '../../core/subject'
import { startPlatform } from '../../testClient'

const worker = '13800000003'

test('messages come as one line for each kind and project, the newest first', async () => {
  const { callAs, store } = startPlatform()
  const { id: userId, corpId } = store.users.find({ phone: worker })!
  const { prjInfoId: prjId, prjName, prjCode } = store.projects.list()[0]!
  for (const { id } of store.messages.list()) store.messages.remove(id)

  // The fields that the messages below share: unread, of kind 2 and about the first project. Each
  // one overrides just what it is there to show.
  const message = { userId, corpId, noticeCategory: 2, noticeTitle: '', readed: 0 as const, prjId }
  store.messages.add({ ...message, noticeContent: '后来', noticeTime: daysFromNow(-1) })
  store.messages.add({ ...message, noticeContent: '先前', noticeTime: daysFromNow(-3) })
  // Already read, so it belongs to the group without adding to its count.
  store.messages.add({ ...message, noticeContent: '读过', noticeTime: daysFromNow(-2), readed: 1 })
  store.messages.add({
    ...message,
    noticeContent: '通知',
    noticeTime: daysFromNow(0),
    noticeCategory: 4,
    prjId: '',
  })
  // The next two must not show up: one belongs to another user, the other to another company. Both
  // carry today's time, so they would stand near the top if they slipped through.
  store.messages.add({ ...message, noticeContent: '他人', noticeTime: daysFromNow(0), userId: '1' })
  store.messages.add({ ...message, noticeContent: '别的企业', noticeTime: daysFromNow(0), corpId: '2' })

  const query = { companyName: '东港船舶工程有限公司' }
  const { data } = await callAs<MessageCategory[]>(worker, 'GET api/Inform/GetNewMessage', query)
  // Four messages of the worker make two lines. The notice of today leads. The group of kind 2
  // takes its text from 后来, one day old, and counts 2, because 读过 was read. A message without a
  // project has an empty prjName in the code and null in the reply.
  expect(data).toMatchObject([
    { type: 4, title: '系统通知', content: '通知', prjName: null, count: 1 },
    { type: 2, title: '工作动态', content: '后来', prjName, prjId, bussinessID: prjCode, count: 2 },
  ])
})

test('users read, delete and clear what is theirs, and notices stay', async () => {
  const { callAs, store } = startPlatform()
  const { id: userId, corpId } = store.users.find({ phone: worker })!
  for (const { id } of store.messages.list()) store.messages.remove(id)
  const [first, second] = store.projects.list()
  // All messages get the same kind of time, today's, so the order expected below rests on the
  // order of adding: last added, first listed.
  const add = (noticeCategory: number, prjId = '', owner = userId) =>
    store.messages.add({
      userId: owner,
      corpId,
      noticeCategory,
      prjId,
      noticeTitle: '',
      noticeContent: '',
      noticeTime: daysFromNow(0),
      readed: 0,
    }).id
  const ofFirst = add(2, first!.prjInfoId)
  const ofSecond = add(2, second!.prjInfoId)
  const alone = add(1)
  const notice = add(4)
  // Of kind 2 and without a project, but another user's. It should come through all the calls
  // below untouched.
  const foreign = add(2, '', '1')

  const send = (path: string, fields: object = {}) => callAs(worker, `POST api/${path}`, fields)
  const ids = async (path: string, fields = {}) => {
    const { data } = await callAs<PageResult<MessageItem | NoticeItem>>(
      worker,
      `POST api/Inform/${path}`,
      fields,
    )
    return data.items!.map(({ id }) => id)
  }
  // Reads the store and not a reply, so it sees the foreign message too, in the order of adding.
  const unread = () => store.messages.list({ readed: 0 }).map(({ id }) => id)

  expect(await ids('GetMessageList')).toEqual([alone, ofSecond, ofFirst])
  expect(await ids('GetMessageList', { noticeCategory: 2, prjCode: first!.prjCode })).toEqual([ofFirst])
  // An empty prjCode asks for messages about no project. That fits `alone`, while both messages of
  // kind 2 have a project and so the next line finds none.
  expect(await ids('GetMessageList', { noticeCategory: 1, prjCode: '' })).toEqual([alone])
  expect(await ids('GetMessageList', { noticeCategory: 2, prjCode: '' })).toEqual([])
  expect(await ids('GetNoticeList')).toEqual([notice])

  // The list mixes an own message with a foreign one. The call fails as a whole, which is why
  // ofFirst is still among the unread below.
  expect(await send('Inform/ReadMessage', { messageIdList: [ofFirst, foreign] })).toMatchObject({ code: 400 })
  expect(await send('Inform/DeleteMessage', { messageIdList: [foreign] })).toMatchObject({ code: 400 })
  expect(unread()).toEqual([ofFirst, ofSecond, alone, notice, foreign])
  // Changes nothing: the one message of kind 2 without a project is the foreign one.
  await send('Message/ReadMessageAll', { noticeCategory: 2, prjCode: '' })
  expect(unread()).toEqual([ofFirst, ofSecond, alone, notice, foreign])
  await send('Message/ReadMessageAll', { noticeCategory: 2, prjCode: second!.prjCode })
  expect(unread()).toEqual([ofFirst, alone, notice, foreign])
  // null stands for all projects, so this reaches ofFirst, which the two calls before left unread.
  await send('Message/ReadMessageAll', { noticeCategory: 2, prjCode: null })
  expect(unread()).toEqual([alone, notice, foreign])
  await send('Inform/ReadNoticeAll')
  expect(unread()).toEqual([alone, foreign])

  expect(await send('Message/DeleteMessageAll')).toMatchObject({ code: 204 })
  // The notice survives because the call clears messages only, the foreign one because it isn't
  // the worker's.
  expect(store.messages.list().map(({ id }) => id)).toEqual([notice, foreign])
})

test('news of an epoxy project leads to it, until its reader may no longer see it', async () => {
  const { callAs, store, tell } = startPlatform()
  for (const { id } of store.messages.list()) store.messages.remove(id)
  // Starts from an order that the worker already has, so the project is one they can see at first.
  const person = store.epoxyPlanPersons.find({ userId: store.users.find({ phone: worker })!.id })!
  const { prjId, prjCode } = store.epoxyPlans.get(person.planId)
  tell('epoxyOrderGiven', person)
  const group = async () =>
    (await callAs<MessageCategory[]>(worker, 'GET api/Inform/GetNewMessage')).data.map((found) => [
      found.prjId,
      found.prjType,
      found.bussinessID,
    ])
  expect(await group()).toEqual([[prjId, 2, prjCode]])
  // Takes away the worker's view of the project: its open status is changed and the whole team is
  // removed.
  store.epoxyConfigurations.find({ prjId })!.prjOpenStatus = 2
  for (const { teamId } of store.teamMembers.list({ prjInfoId: prjId })) store.teamMembers.remove(teamId)
  // The message itself stays. Projects are looked up anew on each call, so only the link and the
  // code are gone from the line.
  expect(await group()).toEqual([[null, null, null]])
})

test('workers hear that their orders go with a task or a project, unless these were refused or closed', async () => {
  const { callAs, store } = startPlatform()
  const manager = '13800000001'
  const idOf = (phone: string) => store.users.find({ phone })!.id
  const [userId, createBy] = [idOf(worker), idOf(manager)]
  const whoHeard = (noticeTitle: string) =>
    store.messages.list({ noticeTitle }).map((message) => message.userId)

  // A plan without any orders, so that the three added below are the only ones that can cause a
  // message.
  const { planId } = store.plans.find((plan) => !store.workOrders.find({ planId: plan.planId }))!
  store.workOrders.add({ planId, userId, createBy })
  // Orders in these two states belong to another worker, whose id would show up in whoHeard if
  // they were told as well.
  for (const workStatus of ['0', '5'] as const)
    store.workOrders.add({ planId, userId: idOf('13800000004'), createBy, workStatus })
  await callAs(manager, 'POST api/WorkOrder/DeleteConstructionPlan', { planId })
  expect(whoHeard('工单撤回')).toEqual([userId])

  // The crew spans all plans of the project, as the status call below concerns the project as a
  // whole.
  const { prjId } = store.epoxyPlans.find({ planStatus: '2' })!
  const crew = store.epoxyPlans
    .list({ prjId })
    .flatMap((plan) => store.epoxyPlanPersons.list({ planId: plan.id }))
  // Puts the last person in a state in which no message is due; the expected list leaves out
  // exactly this one.
  crew.at(-1)!.status = '2'
  // Sets the state from which the call below moves the project on to -1.
  store.epoxyProjects.change(prjId, { prjStatus: '1' })
  await callAs(manager, 'POST PROC api/qel_Epoxy_PrjInfo/updatePrjStatus', { prjId, prjStatus: -1 })
  expect(whoHeard('派工单撤回')).toEqual(crew.slice(0, -1).map((person) => person.userId))
})

test('who has given out an order hears of it only while in the team', () => {
  const { store, tell } = startPlatform()
  const order = store.workOrders.find({ workStatus: '1' })!
  const { prjInfoId } = store.plans.get(order.planId)
  const { userId } = store.teamMembers.find({ prjInfoId, identity: '2' })!
  // Makes a member of the team the one who gave out the order, so that the refusal has somebody to
  // reach.
  order.createBy = userId
  // Compares the number of messages before and after, since the seed may have left some for this
  // user already.
  const hears = () => {
    const before = store.messages.list({ userId }).length
    tell('orderRefused', order)
    return store.messages.list({ userId }).length > before
  }
  expect(hears()).toBe(true)
  // Goes through all of the user's rows in this project, because one row left over would keep them
  // in the team.
  for (const { teamId } of store.teamMembers.list({ prjInfoId, userId })) store.teamMembers.remove(teamId)
  expect(hears()).toBe(false)
})

/**
 * The ids that a case may need. They are known only once the platform has started, so the table of
 * cases holds functions that build the fields from them.
 */
interface Ids {
  workId: string
  prjId: string
  teamId: string
}
const leave = ({ teamId }: Ids) => ({ id: teamId })
const pause = ({ prjId }: Ids) => ({ prjInfoId: prjId, prjStatus: 8 })
const pauseEpoxy = ({ prjId }: Ids) => ({ prjId, prjStatus: 4, suspendRemark: '台风' })
const signOut = ({ workId }: Ids) => ({ workId, status: 2, isScope: 0 })

// Each case pairs the expected text with the call that brings it about. The text also steers the
// test: when it starts with 派工单, a person on an epoxy plan is signed out, otherwise the holder of
// a work order.
test.each<[text: string, path: Path, fields: (ids: Ids) => object]>([
  ['工单“轴承更换”已被签出（项目停止施工）', 'POST api/Project/PrjStatusUpdate', pause],
  ['工单“轴承更换”已被签出（陈志远操作）', 'POST api/WorkOrder/Clocking', signOut],
  ['工单“轴承更换”已被签出（已离开项目团队）', 'POST api/v2/ProjectTeam/DeleteUser', leave],
  ['派工单PG已被签出（项目停止施工）', 'POST PROC api/qel_Epoxy_PrjInfo/updatePrjStatus', pauseEpoxy],
  ['派工单PG已被签出（已离开项目团队）', 'POST api/v2/ProjectTeam/DeleteUser', leave],
])('who is signed out by somebody else hears why: %s', async (text, path, fields) => {
  const { callAs, store } = startPlatform()
  // Both an order and a person who are clocked in at present, since only these can be signed out.
  const order = store.workOrders.find({ clockStatus: 1 })!
  const person = store.epoxyPlanPersons.find({ clockInStatus: 1 })!
  const plan = store.epoxyPlans.get(person.planId)
  // The message quotes the plan's code, so it is fixed here to match PG in the expected texts.
  plan.planCode = 'PG'
  const [{ id: workId, userId }, prjId] = text.startsWith('派工单')
    ? [person, plan.prjId]
    : [order, store.plans.get(order.planId).prjInfoId]
  // The membership of the very person who is clocked in: the cases that use `leave` take them out
  // of the team by this id.
  const { teamId } = store.teamMembers.find({ prjInfoId: prjId, userId })!
  // The manager makes the call, so the sign-out is done by somebody other than the person who is
  // to hear of it.
  await callAs('13800000001', path, fields({ workId, prjId, teamId }))
  const heard = store.messages.list({ userId, noticeTitle: '已签出' })
  // Compares the whole list, so a second message about the same sign-out would fail the test too.
  expect(heard.map(({ noticeContent }) => noticeContent)).toEqual([`您在${text}`])
})

test('nobody hears of what they do themselves', async () => {
  const { callAs, store } = startPlatform()
  const { id: workId, userId } = store.workOrders.find({ clockStatus: 1 })!
  const { phone } = store.users.get(userId)
  // The same sign-out as in the cases above, but in the worker's own name. The code 200 shows that
  // it went through, so the empty list below can't come from a call that failed.
  expect((await callAs(phone, 'POST api/WorkOrder/Clocking', { workId, status: 2, isScope: 0 })).code).toBe(
    200,
  )
  expect(store.messages.list({ userId, noticeTitle: '已签出' })).toEqual([])
})

test('a call that fails tells nobody', async () => {
  const { callAs, store, app, signIn, call } = startPlatform()
  const manager = '13800000001'
  const { accessToken } = await signIn(manager)
  // Ties the client "phone" to the manager, who is to get the pushes; the stream below is opened
  // for the same cid.
  await call('GET authApi/user/BindCid', { cid: 'phone' }, accessToken)
  // Opened before the orders are refused, so that whatever is pushed meanwhile can be read from
  // it.
  const stream = (await app.request('/outside/push?cid=phone'))
    .body!.pipeThrough(new TextDecoderStream())
    .getReader()
  // An order of the worker whom `refuse` signs in as.
  const order = store.workOrders.find({ workStatus: '1', userId: store.users.find({ phone: worker })!.id })!
  const refuse = (returnReason: string) =>
    callAs(worker, 'POST api/WorkOrder/WorkOrderStatusUpdate', {
      workOrdeId: order.id,
      status: 0,
      returnReason,
    })
  // Fails for want of a reason. The second call gives one and succeeds.
  await refuse('')
  await refuse('时间冲突')
  // Reads the first thing pushed. Had the failed call told anybody, its message would arrive here,
  // without the reason 时间冲突 that is expected below.
  const { value } = await stream.read()
  // A push comes as a line of text with "data: " in front, which has to go before the rest parses
  // as JSON.
  expect(JSON.parse(value!.replace('data: ', ''))).toMatchObject({
    title: '工单被拒绝',
    body: expect.stringContaining('原因：时间冲突'),
    payload: { url: '/pages/suborder/plain/dismantling', query: { planId: order.planId } },
  })
  // Ends the stream, which would otherwise stay open after the test.
  await stream.cancel()
})
