import type { Corp, UserInfo } from '@/core/records'
import { Table } from './table'

/** All records of the platform; they live as long as it runs. */
export const createStore = () => ({
  users: new Table<User>(),
  logins: new Table<Login, 'userId'>('userId'),
  sessions: new Table<Session>(),
  accessTokens: new Table<AccessToken, 'token'>('token'),
  smsCodes: new Table<SmsCode, 'phone'>('phone'),
  provenPhones: new Table<ProvenPhone, 'phone'>('phone'),
  proofs: new Table<Proof, 'proof'>('proof'),
  pushClients: new Table<PushClient, 'cid'>('cid'),

  companies: new Table<Corp, 'corpId'>('corpId'),
  memberships: new Table<Membership>(),
  joinApplications: new Table<JoinApplication>(),

  appVersions: new Table<AppVersion, 'versionType'>('versionType'),
})

export type Store = ReturnType<typeof createStore>

/** What others may see of a user, too. Companies and ways to log in stand in tables of their own. */
export interface User extends Omit<UserInfo, 'corpName' | 'corpUserList' | 'isBindWX' | 'isBindIOS'> {
  /** The account of the user who invited this one. */
  invitationCode: string
}

/** The ways in that a user has besides the phone number. */
export interface Login {
  userId: string
  passwordHash?: string
  /** The WeChat account. */
  unionId?: string
  /** The Apple account. */
  openId?: string
}

export interface Session {
  id: string
  userId: string
  refreshToken: string
  refreshUntil: number
  /** Opened by a registration, not by a log-in. */
  isRegistration: boolean
}

export interface AccessToken {
  token: string
  sessionId: string
  until: number
}

export interface SmsCode {
  phone: string
  code: string
  until: number
  wrongAttempts: number
}

/** A phone without an account whose owner entered the right code: it may register. */
export interface ProvenPhone {
  phone: string
  until: number
}

/** The word of an outside company that an id or a phone number is the user's. */
export interface Proof {
  proof: string
  provenId: string
  until: number
}

export interface PushClient {
  cid: string
  userId: string
  sessionId: string
}

export interface Membership {
  id: string
  corpId: string
  userId: string
  /** Decides who may join the company. */
  isAdmin: boolean
}

export interface JoinApplication extends Corp {
  id: string
  userId: string
  name: string
  account: string
  createTime: string
  applyTime: string
  /** Waiting, granted or refused. */
  applyStatus: '0' | '1' | '2'
  applyResult: string
}

export interface AppVersion {
  /** "1" Android, "2" iOS. */
  versionType: string
  versioncode: string
  versionname: string
  /** Empty while there is no package to offer. */
  apkurl: string
  desmess: string
  /** "0" forces the update. */
  isUpdate: '0' | '1'
  shareMiddlePage: string
}
