import type { Corp } from '@/core/records'

/** Issued for one face check. */
export interface FaceCheckTokens {
  verifyToken: string
  accessToken: string
}

/** A company in the list of all companies. */
export interface CompanyEntry {
  id: string
  cropName: string
}

/** Somebody has asked to join a company. */
export interface JoinApplication extends Corp {
  id: string
  userId: string
  name: string
  account: string
  createTime: string
  applyTime: string
  /** Waiting, granted or refused. */
  applyStatus: '0' | '1' | '2'
  /** What was said about it. */
  applyResult?: string
}

/** Somebody who has registered with the user's invitation code. */
export interface InvitedUser {
  id: string
  name: string
  head: string
  phone: string
  corpName: string
}

export interface Feedback {
  content: string
  /** How to reach who wrote it. */
  contact?: string
}
