/*
 * Defines the tables for posts and registrations, with the values a new record starts from. The
 * module declaration adds them to the Store type, so other code reaches them as typed fields.
 */
import type { PublishedPost } from '@/features/recruitment/records'
import { RecordTable } from '../../core/recordTable'

/**
 * A function, so that each call builds new tables and stores do not share records.
 */
export const tables = () => ({
  recruitPosts: new RecordTable<PublishedPost>('id', () => ({
    prjInfoId: '',
    jobTitle: '',
    recruitmentQuota: 0,
    startTime: '',
    endTime: '',
    deadline: '',
    contactName: '',
    telephone: '',
    workLocation: '',
    detailedAddress: '',
    certificate: '',
    recruitBlurb: '',
    dispatchStatus: 1,
  })),
  recruitRegistrations: new RecordTable<Registration>('id', () => ({
    postId: '',
    userId: '',
    isAdmitted: false,
    describe: '',
    reply: '',
  })),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

/**
 * Ties one user to one post; the project is found through the post.
 */
export interface Registration {
  id: string
  postId: string
  userId: string
  isAdmitted: boolean
  describe: string
  reply: string
}
