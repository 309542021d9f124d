/** A project looks for workers. */
export interface RecruitPost {
  id: string
  /** The same id, in lists for workers. */
  dispatchId: string
  /** An ordinary or an epoxy project. */
  prjInfoId: string
  /** 2: of an epoxy project. */
  type?: 1 | 2
  prjName: string
  prjCode: string
  serviceOwner: string
  planDeliverTime: string
  jobTitle: string
  recruitmentQuota: number
  /** First and last day of the work: "2026/03/05". */
  startTime: string
  endTime: string
  /** The last day to register, as a time. */
  deadline: string
  contactName: string
  telephone: string
  workLocation: string
  detailedAddress: string
  /** The certificates that the work asks for, joined by "/". */
  certificate: string
  recruitBlurb: string
  /** 1 recruiting, 2 stopped. */
  dispatchStatus: 1 | 2
  /** How many have registered. */
  regCount: number
  /** The user: 0 not registered, 1 registered, 2 admitted. */
  registerStatus: 0 | 1 | 2
}

/** What is stored of a post; its project and its registrations tell the rest. */
export type PublishedPost = Omit<
  RecruitPost,
  | 'dispatchId'
  | 'type'
  | 'prjName'
  | 'prjCode'
  | 'serviceOwner'
  | 'planDeliverTime'
  | 'regCount'
  | 'registerStatus'
>

/** A worker has registered for a post. */
export interface RecruitRegistration {
  id: string
  userId: string
  userName: string
  telephone: string
  /** Address of the worker's picture. */
  userHeadImg: string
  /** 0 admitted, 1 not. */
  status: 0 | 1
  /** What the worker says of themselves. */
  describe: string
  /** What the recruiter has answered. */
  reply: string
}

/** How the recruiting for a project goes. */
export interface RecruitCounts {
  prjCode: string
  prjName: string
  /** People who are looked for, who have registered, and who were admitted. */
  recruitmentQuota: number
  applyNumber: number
  enrollNumber: number
  /** 0 the project has no post, 1 recruiting, 2 stopped. */
  dispatchStatus: 0 | 1 | 2
  /** The last day to register, as a time. */
  deadline?: string
  /** The user who has set the project up. */
  createBy: string
}
