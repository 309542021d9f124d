import type { Corp } from '@/core/records'
import type { FaceCheckTokens, Feedback, JoinApplication } from '@/features/account/records'
import { Table } from '../../core/table'

export const tables = () => ({
  faceChecks: new Table<FaceCheck, 'verifyToken'>('verifyToken'),
  companies: new Table<Corp, 'corpId'>('corpId'),
  memberships: new Table<Membership>(),
  joinApplications: new Table<JoinApplication>(),
  feedback: new Table<StoredFeedback>(),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

/** Begun when the user opens the check; its two tokens count once. */
export interface FaceCheck extends FaceCheckTokens {
  userId: string
  /** The face service has seen the user. */
  isPassed: boolean
}

export interface StoredFeedback extends Feedback {
  id: string
  userId: string
  createTime: string
}

export interface Membership {
  id: string
  corpId: string
  userId: string
  /** Decides who may join the company. */
  isAdmin: boolean
}
