import { expect, test } from 'vitest'
import type { MessageCategory } from '@/features/messages/records'
import { daysFromNow } from '../../core/dates'
import { startPlatform } from '../../testClient'

const worker = '13800000003'

test('messages come as one line for each kind and project, the newest first', async () => {
  const { call, signIn, store } = startPlatform()
  const { accessToken } = await signIn(worker)
  const { id: userId, corpId } = store.users.find({ phone: worker })!
  const { prjInfoId: prjId, prjName, prjCode } = store.projects.list()[0]!
  for (const { id } of store.messages.list()) store.messages.remove(id)

  const message = { userId, corpId, noticeCategory: 2, noticeTitle: '', readed: 0 as const, prjId }
  store.messages.add({ ...message, noticeContent: '后来', noticeTime: daysFromNow(-1) })
  store.messages.add({ ...message, noticeContent: '先前', noticeTime: daysFromNow(-3) })
  store.messages.add({ ...message, noticeContent: '读过', noticeTime: daysFromNow(-2), readed: 1 })
  store.messages.add({
    ...message,
    noticeContent: '通知',
    noticeTime: daysFromNow(0),
    noticeCategory: 4,
    prjId: '',
  })
  store.messages.add({ ...message, noticeContent: '他人', noticeTime: daysFromNow(0), userId: '1' })
  store.messages.add({ ...message, noticeContent: '别的企业', noticeTime: daysFromNow(0), corpId: '2' })

  const query = { companyName: '东港船舶工程有限公司' }
  const { data } = await call<MessageCategory[]>('GET api/Inform/GetNewMessage', query, accessToken)
  expect(data).toMatchObject([
    { type: 4, title: '系统通知', content: '通知', prjName: null, count: 1 },
    { type: 2, title: '工作动态', content: '后来', prjName, prjId, bussinessID: prjCode, count: 2 },
  ])
})
