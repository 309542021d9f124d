import type { RecruitPost } from '@/features/recruitment/records'
import { Table } from '../../core/table'

export const tables = () => ({
  recruitPosts: new Table<PublishedPost>(),
  recruitRegistrations: new Table<RecruitRegistration>(),
})

/** What its project and its registrations tell of a post is looked up. */
export type PublishedPost = Omit<
  RecruitPost,
  'dispatchId' | 'prjName' | 'prjCode' | 'serviceOwner' | 'planDeliverTime' | 'regCount' | 'registerStatus'
>

export interface RecruitRegistration {
  id: string
  postId: string
  userId: string
  isAdmitted: boolean
}
