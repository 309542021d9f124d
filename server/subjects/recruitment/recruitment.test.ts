/*
 * Tests recruiting through the calls a client makes, from registering to admission and publishing.
 * Each test starts its own platform with startRecruiting and gets helpers bound to one seeded
 * post. Some steps change or read that post directly in the store, so the tests depend on find
 * giving out the stored record itself and not a copy.
 */
import { expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { RecruitPost, RecruitRegistration } from '@/features/recruitment/records'
import { daysFromNow } from '../../core/dates'
import { startPlatform } from '../../testClient'

const [manager, worker, secondWorker] = ['13800000001', '13800000003', '13800000004'] as const

/** A post that nobody has answered, and the calls of its manager and of two workers. */
function startRecruiting() {
  const { callAs, store } = startPlatform()
  // The seed gives this post no answers, and its deadline lies six days ahead, so it starts out
  // open with a count of 0.
  const post = store.recruitPosts.find(({ jobTitle }) => jobTitle === '电机维修电工')!
  const ask = <Data>(phone: string, name: string, fields: object) =>
    callAs<Data>(phone, `POST api/Recruit/${name}`, fields)
  const register = (phone: string, describe = '持证上岗') =>
    ask(phone, 'PrjReCruitRegister', { disId: post.id, describe })
  // Gives the test post as a user sees it in a list, or undefined when the filters leave it out.
  const listed = async (phone: string, query: object, name = 'RecruitPrjList') => {
    // The large page keeps the post from being missed because it stands on a later page.
    const { data } = await ask<PageResult<RecruitPost>>(phone, name, { pageSize: 99, ...query })
    return data.items.find(({ id }) => id === post.id)
  }
  const rolesOf = (phone: string) =>
    store.teamMembers.list({
      prjInfoId: post.prjInfoId,
      userId: store.users.find({ phone })!.id,
    })
  return { store, post, ask, register, listed, rolesOf }
}

test('a post can be answered until the end of its last day, once', async () => {
  const { post, register, listed } = startRecruiting()
  // Today at midnight is already past as a moment, yet registering must still work, because the
  // deadline counts as a whole day.
  post.deadline = daysFromNow(0, '00:00:00')
  // A blank description is trimmed to nothing and refused, and it must not use up the worker's one
  // registration.
  expect(await register(worker, ' ')).toMatchObject({ code: 400 })
  expect(await register(worker)).toMatchObject({ code: 200 })
  expect(await register(worker)).toMatchObject({ code: 400, message: '您已经报名' })
  expect(await listed(worker, { registerStatus: 1 })).toMatchObject({ regCount: 1, registerStatus: 1 })
  expect(await listed(worker, { registerStatus: 0 })).toBeUndefined()
  expect(await listed(secondWorker, { registerStatus: 0, reCruitStatus: '1' })).toBeDefined()

  // With yesterday as the last day the post is closed, though its dispatchStatus is still 1.
  post.deadline = daysFromNow(-1, '00:00:00')
  expect(await register(secondWorker)).toMatchObject({ code: 400, message: '该招工已停止报名' })
  expect(await listed(secondWorker, { reCruitStatus: '1' })).toBeUndefined()
  // The state matches for both users below; the manager finds the post and the worker does not,
  // because this list is limited to projects the caller manages.
  expect(await listed(manager, { reCruitStatus: '0' }, 'PrjReCruitList')).toBeDefined()
  expect(await listed(worker, { reCruitStatus: '0' }, 'PrjReCruitList')).toBeUndefined()
})

test('who is admitted is in the team until the admission is cancelled; who was there before stays', async () => {
  const { post, ask, register, rolesOf, listed, store } = startRecruiting()
  const { id: assigned } = store.users.find({ phone: secondWorker })!
  // The second worker is in the team before any admission, so this role must outlast the
  // cancelling below.
  store.teamMembers.add({ prjInfoId: post.prjInfoId, userId: assigned, identity: '3' })
  for (const phone of [worker, secondWorker]) await register(phone)
  const { data } = await ask<PageResult<RecruitRegistration>>(manager, 'PrjRegistrationList', {
    disId: post.id,
  })
  expect(data.items).toMatchObject([{ telephone: worker, status: 1, describe: '持证上岗' }, { status: 1 }])

  const decide = async (phone: string, operate: number) => {
    for (const { id } of data.items) await ask(phone, 'PrjReCruitHire', { id, operate })
  }
  // Operate 0 admits. A worker may not decide, so the team must be unchanged afterwards.
  await decide(worker, 0)
  expect(rolesOf(worker)).toEqual([])
  await decide(manager, 0)
  expect(rolesOf(worker)).toMatchObject([{ identity: '3', source: 0 }])
  expect(await listed(worker, { registerStatus: 2 })).toBeDefined()
  // Operate 1 cancels. It takes back the roles that came from recruiting, which leaves 0 for the
  // first worker and the earlier 1 for the second.
  await decide(manager, 1)
  expect([rolesOf(worker).length, rolesOf(secondWorker).length]).toEqual([0, 1])
})

test('a project has one post, which its managers alone publish and see the answers to', async () => {
  const { post, ask, store } = startRecruiting()
  const posts = store.recruitPosts.list().length
  // The foreign id checks that the post is found by its project. The status goes in as the text
  // "2" and is expected back as the number 2.
  const changed = { ...post, id: '1', jobTitle: '电工', deadline: '2030-01-05', dispatchStatus: '2' }
  expect(await ask(worker, 'ReCruitAdd', changed)).toMatchObject({ code: 400 })
  expect(await ask(worker, 'PrjRegistrationList', { disId: post.id })).toMatchObject({ code: 400 })
  // Reading the stored post shows that the refused call changed nothing.
  expect(post.jobTitle).toBe('电机维修电工')
  expect(await ask(manager, 'ReCruitAdd', { ...post, deadline: '2020-01-05' })).toMatchObject({ code: 400 })
  await ask(manager, 'ReCruitAdd', changed)
  expect(post).toMatchObject({ jobTitle: '电工', deadline: '2030-01-05 00:00:00', dispatchStatus: 2 })
  // An equal count proves that publishing again changed the post and added no second one.
  expect(store.recruitPosts.list().length).toBe(posts)
})
