/*
 * Lists recruiting posts, tells whether a project has one, and publishes or changes it. Both list
 * calls end in listPosts, which joins a post with its project and the caller's registration, then
 * filters, reverses and pages. Publishing checks the role first, then the dates, and writes last,
 * so a refused post leaves the store as it was. Whether a post is open is not stored but worked
 * out by isOpen from status and deadline, and the registration calls use the same test.
 */
import type { PageResult } from '@/core/records'
import type { PublishedPost, RecruitPost } from '@/features/recruitment/records'
import { isWithin, timeText } from '../../core/dates'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { checkRole, managers, seenProject } from '../projects/rights'

interface PostQuery extends PageQuery {
  /** "1" open, "0" closed; none for all. */
  reCruitStatus?: string | null
  registerStatus?: RecruitPost['registerStatus']
}

export const posts: Calls = ({ on, store }) => {
  on<PostQuery>('POST api/Recruit/RecruitPrjList', ({ body, user }) => listPosts(store, user, body))

  on<PostQuery>('POST api/Recruit/PrjReCruitList', ({ body, user }) => {
    const managed = store.teamMembers.list(
      ({ userId, identity }) => userId === user.id && managers.includes(identity),
    )
    // A set, because a user can hold several managing roles in one project, which must still count
    // once.
    const projects = new Set(managed.map(({ prjInfoId }) => prjInfoId))
    // Who asks for no state wants to know for which projects the user can recruit.
    if (!body.reCruitStatus)
      return paged(
        [...projects].map((prjInfoId) => ({ prjInfoId })),
        body,
      )
    // With a state given, the answer has full posts instead of bare project ids, limited to the
    // managed projects.
    return listPosts(store, user, body, ({ prjInfoId }) => projects.has(prjInfoId))
  })

  on<{ prjInfoId: string }>('POST api/Recruit/PrjRecruitDetail', ({ body }) =>
    store.recruitPosts.find({ prjInfoId: body.prjInfoId }),
  )

  on<{ prjInfoId: string }>('POST api/Recruit/PrjIsRecruit', ({ body, user }) => {
    const { prjInfoId } = seenProject(store, user, body.prjInfoId)
    return !!store.recruitPosts.find({ prjInfoId })
  })

  on<PublishedPost>('POST api/Recruit/ReCruitAdd', ({ body, user }) => {
    const { prjInfoId, startTime, endTime } = body
    checkRole(store, user, prjInfoId, managers)
    // The days are compared as text, which follows the calendar as long as both share one
    // zero-padded format with the year first. Equal days pass, for work of a single day.
    if (endTime < startTime) throw new Refusal('用工结束不能早于用工开始')
    // Stored deadlines share one form: "2030-01-05" becomes "2030-01-05 00:00:00". An empty or
    // missing deadline stays as it came.
    const deadline = body.deadline && `${body.deadline.slice(0, 10)} 00:00:00`
    const post = { ...body, deadline }
    // Status 1 is put in so that isOpen tests the deadline alone. Status 2 skips the test, so a
    // post whose deadline has passed can still be closed. Number() is there because the status may
    // arrive as text.
    if (Number(post.dispatchStatus) !== 2 && !isOpen({ ...post, dispatchStatus: 1 }))
      throw new Refusal('招工截止不能早于今天')
    // A project keeps a single post: publishing again changes the known one, and its registrations
    // stay tied to the same id.
    const known = store.recruitPosts.find({ prjInfoId })
    if (known) store.recruitPosts.change(known.id, post)
    else store.recruitPosts.add(post)
  })
}

/** One can register until the end of the last day. */
export const isOpen = ({ dispatchStatus, deadline }: PublishedPost) =>
  dispatchStatus === 1 && isWithin(deadline, timeText().slice(0, 10))

function listPosts(
  store: Store,
  user: User,
  { reCruitStatus, registerStatus, ...query }: PostQuery,
  isWanted: (post: PublishedPost) => boolean = () => true,
): PageResult<RecruitPost> {
  // Text and registerStatus are filtered after the join, since project names and the caller's
  // status are not part of the stored post.
  const found = store.recruitPosts
    .list((post) => isWanted(post) && (!reCruitStatus || isOpen(post) === (String(reCruitStatus) === '1')))
    .flatMap((post): RecruitPost[] => {
      // A post whose project is gone drops out of the list instead of failing the whole call.
      const project = projectOf(store, post.prjInfoId)
      if (!project) return []
      const registrations = store.recruitRegistrations.list({ postId: post.id })
      // The status comes from the caller's own registration: 0 for none, 1 for registered, 2 for
      // admitted.
      const own = registrations.find(({ userId }) => userId === user.id)
      return [
        {
          ...post,
          ...project,
          dispatchId: post.id,
          regCount: registrations.length,
          registerStatus: own ? (own.isAdmitted ? 2 : 1) : 0,
        },
      ]
    })
    .filter(
      (post) =>
        (registerStatus ?? post.registerStatus) === post.registerStatus &&
        hasText([post.jobTitle, post.prjName, post.prjCode, post.detailedAddress], query.searchValue),
    )
  return paged(found.toReversed(), query)
}

/** Undefined when the project was removed. */
function projectOf(store: Store, id: string) {
  // The id of a post may belong to either kind of project, so both tables are tried, and type
  // tells the caller which one matched: 2 for epoxy, 1 for the other.
  const epoxy = store.epoxyProjects.find({ id })
  const project = epoxy ?? store.projects.find({ prjInfoId: id })
  if (!project) return
  const { prjName, prjCode, planDeliverTime } = project
  const serviceOwner = 'ownerCompany' in project ? project.ownerCompany : project.serviceOwner
  return { type: epoxy ? (2 as const) : (1 as const), prjName, prjCode, planDeliverTime, serviceOwner }
}
