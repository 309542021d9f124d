/*
 * Sums up recruiting for one project: quota, people registered, people admitted, status and
 * deadline. The project is read through the rights check of its kind before post and registrations
 * are looked up. A project without a post gets zeros and no deadline.
 */
import type { RecruitCounts } from '@/features/recruitment/records'
import type { Calls } from '../../core/subject'
import { seenEpoxyProject, seenProject } from '../projects/rights'

export const recruitCounts: Calls = ({ on, store }) => {
  on<{ prjInfoId: string }>('POST api/Recruit/PrjWorkNumber', ({ body, user }): RecruitCounts => {
    const { prjInfoId } = body
    // The two kinds of project have separate checks, so the table that holds the id decides which
    // one runs.
    const see = store.projects.find({ prjInfoId }) ? seenProject : seenEpoxyProject
    const { prjCode, prjName, createBy } = see(store, user, prjInfoId)
    const post = store.recruitPosts.find({ prjInfoId })
    const registrations = post ? store.recruitRegistrations.list({ postId: post.id }) : []
    return {
      prjCode,
      prjName,
      createBy,
      recruitmentQuota: post?.recruitmentQuota ?? 0,
      applyNumber: registrations.length,
      enrollNumber: registrations.filter(({ isAdmitted }) => isAdmitted).length,
      dispatchStatus: post?.dispatchStatus ?? 0,
      deadline: post?.deadline,
    }
  })
}
