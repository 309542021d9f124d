/*
 * Tells whether a project has a recruiting post, after seenProject has checked the project for the
 * caller.
 */
import type { Calls } from '../../core/subject'
import { seenProject } from '../projects/rights'

export const recruiting: Calls = ({ on, store }) => {
  on<{ prjInfoId: string }>('POST api/Recruit/PrjIsRecruit', ({ body, user }) => {
    const { prjInfoId } = seenProject(store, user, body.prjInfoId)
    return !!store.recruitPosts.find({ prjInfoId })
  })
}
