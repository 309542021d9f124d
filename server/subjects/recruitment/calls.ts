/*
 * Answers one call with a page of recruiting posts, each joined with its project and with the
 * caller's own registration. The handler filters the stored posts by state, reverses them, and
 * sends each through toPost before paging. toPost reads the registrations from the store on each
 * call, so counts and status are not kept on the post.
 */
import type { RecruitPost } from '@/features/recruitment/records'
import { isWithin, timeText } from '../../core/dates'
import type { PublishedPost } from './tables'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { paged } from '../../core/subject'
import type { PageQuery, Calls } from '../../core/subject'

interface PostQuery extends PageQuery {
  /** "1" open, "0" closed; none for all. */
  reCruitStatus?: string | null
}

export const recruitment: Calls = ({ on, store }) => {
  on<PostQuery>('POST api/Recruit/RecruitPrjList', ({ body, user }) => {
    const wanted = body.reCruitStatus
    // Comparing two booleans serves both states: "1" keeps posts where isOpen is true, "0" those
    // where it is false.
    const posts = store.recruitPosts.list((post) => !wanted || isOpen(post) === (String(wanted) === '1'))
    return paged(
      posts.toReversed().map((post) => toPost(store, user, post)),
      body,
    )
  })
}

/** One can register until the end of the last day. */
const isOpen = ({ dispatchStatus, deadline }: PublishedPost) =>
  dispatchStatus === 1 && isWithin(deadline, timeText().slice(0, 10))

function toPost(store: Store, user: User, post: PublishedPost): RecruitPost {
  const { prjName, prjCode, serviceOwner, planDeliverTime } = store.projects.get(post.prjInfoId)
  const registrations = store.recruitRegistrations.list({ postId: post.id })
  const own = registrations.find(({ userId }) => userId === user.id)
  return {
    ...post,
    dispatchId: post.id,
    prjName,
    prjCode,
    serviceOwner,
    planDeliverTime,
    regCount: registrations.length,
    registerStatus: own ? (own.isAdmitted ? 2 : 1) : 0,
  }
}
