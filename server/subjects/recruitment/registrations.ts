/*
 * Handles the answers to recruiting posts: a user registers once per post, and the project's
 * managers list, answer, admit or cancel. Manager calls go through ownPost, which finds the
 * project by the post and checks the role there. Admission lives in two places, the registration's
 * isAdmitted and the team roles with source 0, and PrjReCruitHire changes both together. The team
 * is changed first, so a refusal there leaves the registration as it was.
 */
import type { PageResult } from '@/core/records'
import type { RecruitRegistration } from '@/features/recruitment/records'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { checkRole, managers } from '../projects/rights'
import { checkManagerStays, joinTeam, leaveTeam } from '../team/members'
import { isOpen } from './posts'
import type { Registration } from './tables'

export const registrations: Calls = ({ on, store, tell }) => {
  /** Gives a post to who recruits for its project. */
  const ownPost = (user: User, id: string) => {
    const post = store.recruitPosts.get(id)
    checkRole(store, user, post.prjInfoId, managers)
    return post
  }

  on<{ disId: string; describe?: string }>('POST api/Recruit/PrjReCruitRegister', ({ body, user }) => {
    const post = store.recruitPosts.get(body.disId)
    // Trimming comes before the test, so a description of spaces counts as empty.
    const describe = body.describe?.trim()
    if (!describe) throw new Refusal('报名描述不能为空')
    if (!isOpen(post)) throw new Refusal('该招工已停止报名')
    // This check keeps one registration per user and post, which the find calls for a user's own
    // registration count on.
    if (store.recruitRegistrations.find({ postId: post.id, userId: user.id })) throw new Refusal('您已经报名')
    store.recruitRegistrations.add({ postId: post.id, userId: user.id, describe })
  })

  on<{ disId: string }>('POST api/Recruit/GetPrjRegistrationinfo', ({ body, user }) => {
    const own = store.recruitRegistrations.find({ postId: body.disId, userId: user.id })
    return own && toRegistration(own)
  })

  on<PageQuery & { disId: string }>(
    'POST api/Recruit/PrjRegistrationList',
    ({ body, user }): PageResult<RecruitRegistration> => {
      const { id: postId } = ownPost(user, body.disId)
      const found = store.recruitRegistrations.list({ postId })
      // Without a pageSize in the body all registrations fit on one page; one that is sent wins,
      // as the body is spread last.
      return paged(found.map(toRegistration), { pageSize: found.length, ...body })
    },
  )

  on<{ id: string; reply: string }>('POST api/Recruit/PrjRegisterReply', ({ body, user }) => {
    const { id, postId } = store.recruitRegistrations.get(body.id)
    ownPost(user, postId)
    tell('registrationAnswered', store.recruitRegistrations.change(id, { reply: body.reply }))
  })

  /** Who is admitted works in the project's team, until the admission is cancelled. */
  on<{ id: string; operate: 0 | 1 }>('POST api/Recruit/PrjReCruitHire', ({ body, user }) => {
    const registration = store.recruitRegistrations.get(body.id)
    const { id, postId, userId } = registration
    const { prjInfoId } = ownPost(user, postId)
    // The numbers run against intuition: 0 admits and 1 cancels.
    const isAdmitted = Number(body.operate) === 0
    // Repeating a decision does nothing, so nobody joins twice or is told twice.
    if (isAdmitted === registration.isAdmitted) return
    if (isAdmitted) {
      joinTeam(store, prjInfoId, userId, '3', { source: 0 })
    } else {
      // Source 0 marks roles that came from an admission. Roles the user got in another way are
      // not listed here and stay.
      const recruited = store.teamMembers.list({ prjInfoId, userId, source: 0 })
      // Someone recruited may since hold identity "1". The check runs before the first role is
      // removed, so if it refuses, team and admission are both unchanged.
      if (recruited.some(({ identity }) => identity === '1')) checkManagerStays(store, prjInfoId, userId)
      for (const role of recruited) leaveTeam({ store, tell }, role)
    }
    store.recruitRegistrations.change(id, { isAdmitted })
    tell(isAdmitted ? 'admitted' : 'admissionCancelled', registration)
  })

  function toRegistration({ id, userId, isAdmitted, describe, reply }: Registration): RecruitRegistration {
    const { name: userName, phone: telephone, head: userHeadImg } = store.users.get(userId)
    // Status follows the numbering of operate, 0 for admitted and 1 for not, unlike registerStatus
    // in the post lists, where admitted is 2.
    return { id, userId, userName, telephone, userHeadImg, status: isAdmitted ? 0 : 1, describe, reply }
  }
}
