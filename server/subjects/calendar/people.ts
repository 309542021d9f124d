/*
 * Lists the people whom a task can be sent to, from a project's members or from all users, and
 * shapes users for the calendar. `toCandidate` serves both lists, while `toPerson` shows the
 * holder of a copy and whether it was read.
 */
import type { TaskPerson } from '@/features/calendar/records'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { seenProject } from '../projects/rights'
import { membersOf } from '../team/members'
import type { Reader } from './tables'

interface PeopleQuery extends PageQuery {
  /** The search text. */
  extra?: string
  /** "true": colleagues alone. */
  limitCorp?: string
}

export const people: Calls = ({ on, store }) => {
  on<PeopleQuery & { projectId: string }>(
    'GET PROC api/common/project/user/:projectId/:page',
    ({ body, user }) => {
      // Comes before the members are looked up, so that the right to see the project is settled
      // first.
      const { prjInfoId } = seenProject(store, user, body.projectId)
      const members = membersOf(store, prjInfoId).map(({ userId }) => store.users.get(userId))
      return paged(members.map(toCandidate), body)
    },
  )

  on<PeopleQuery>('GET PROC api/common/user/all/:page', ({ body, user }) => {
    const colleagues = new Set(store.memberships.list({ corpId: user.corpId }).map(({ userId }) => userId))
    // The limit is a text, so only "true" narrows the list to the user's company; "false" or
    // nothing leaves all users in.
    const found = store.users.list(
      ({ id, name, phone }) =>
        (body.limitCorp !== 'true' || colleagues.has(id)) && hasText([name, phone], body.extra),
    )
    return paged(found.map(toCandidate), body)
  })
}

const toCandidate = ({ id, name, phone, head }: User): TaskPerson => ({
  id,
  realName: name,
  phone,
  avatar: head,
})

/** Somebody who has a copy of a task or of a report, and whether they have read it. */
export function toPerson(store: Store, { userId, createTime, readTime }: Reader): TaskPerson {
  const { name, head } = store.users.get(userId)
  // An empty `readTime` gives status 0.
  return { id: userId, userId, userName: name, avatar: head, createTime, readTime, status: readTime ? 1 : 0 }
}
