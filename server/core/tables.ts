import type { UserInfo } from '@/core/records'
import { RecordTable } from './recordTable'
import { Table } from './table'

export const tables = () => ({
  users: new RecordTable<User>('id', () => ({
    name: '',
    phone: '',
    head: '',
    account: '',
    userCode: '',
    corpId: '',
    sign: '',
    isRealNameCheck: 0,
    manHourSum: 0,
    invitationCode: '',
  })),
  sessions: new Table<Session>(),
  accessTokens: new Table<AccessToken, 'token'>('token'),
  pushClients: new Table<PushClient, 'cid'>('cid'),
  files: new Table<StoredFile>(),
})

/** What others may see of a user, too. Companies and ways to log in stand in tables of their own. */
export interface User extends Omit<UserInfo, 'corpName' | 'corpUserList' | 'isBindWX' | 'isBindIOS'> {
  /** The account of the user who invited this one. */
  invitationCode: string
}

export interface Session {
  id: string
  userId: string
  refreshToken: string
  /** The one before, until the pair that took its place is used: its reply may have been lost. */
  lastRefreshToken?: string
  refreshUntil: number
  /** Opened by a registration, not by a log-in. */
  isRegistration: boolean
}

export interface AccessToken {
  token: string
  /** The other one of its pair. */
  refreshToken: string
  sessionId: string
  until: number
}

export interface PushClient {
  cid: string
  userId: string
  sessionId: string
}

/** An uploaded file; who knows its id may see it. */
export interface StoredFile {
  id: string
  type: string
  /** The texts that came with a photo, to be printed on it. */
  textList?: string[]
  content: ArrayBuffer
}
