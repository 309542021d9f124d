import type { UserInfo } from '@/core/records'
import type { PublishedPost } from '../records'

type PostFields = Omit<PublishedPost, 'id' | 'recruitmentQuota'> & { recruitmentQuota: number | null }

/** What the form of a post starts with: its fields as they were published, or those of a new one. */
export function toFields(
  prjInfoId: string,
  { name = '', phone = '' }: Partial<UserInfo>,
  published: Partial<PublishedPost> = {},
): PostFields {
  const fields: PostFields = {
    prjInfoId,
    jobTitle: '',
    recruitmentQuota: null,
    startTime: '',
    endTime: '',
    deadline: '',
    contactName: name,
    telephone: phone,
    workLocation: '',
    detailedAddress: '',
    certificate: '',
    recruitBlurb: '',
    dispatchStatus: 1,
  }
  const known = Object.entries(published).filter(([field, value]) => field in fields && value)
  return { ...fields, ...Object.fromEntries(known) }
}

/** The server takes the days of the work with "/", and the last day to register with "-". */
export const toRequest = (fields: PostFields) => ({
  ...fields,
  startTime: fields.startTime.replaceAll('-', '/'),
  endTime: fields.endTime.replaceAll('-', '/'),
  deadline: fields.deadline.slice(0, 10).replaceAll('/', '-'),
})
