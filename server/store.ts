import type { Corp, UserInfo } from '@/core/records'
import type { FaceCheckTokens } from '@/features/account/records'
import type { CrmCustomer, CrmCustomerGroup, TianyanchaCompany } from '@/features/contacts/records'
import type { EpoxyPlan, EpoxyPlanPerson, EpoxyPrjInfo } from '@/features/epoxy/records'
import type { MessageItem } from '@/features/messages/records'
import type { PrjInfo } from '@/features/projects/records'
import type { RecruitPost } from '@/features/recruitment/records'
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
  faceChecks: new Table<FaceCheck, 'verifyToken'>('verifyToken'),

  companies: new Table<Corp, 'corpId'>('corpId'),
  memberships: new Table<Membership>(),
  joinApplications: new Table<JoinApplication>(),

  contacts: new Table<Contact>(),
  contactGroups: new Table<ContactGroup>(),
  groupRecords: new Table<GroupRecord>(),
  registryCompanies: new Table<RegistryCompany>(),
  corvelAccounts: new Table<CorvelAccount, 'phone'>('phone'),

  projects: new Table<Project, 'prjInfoId'>('prjInfoId'),
  teamMembers: new Table<TeamMember, 'teamId'>('teamId'),
  plans: new Table<Plan, 'planId'>('planId'),
  workOrders: new Table<WorkOrder>(),

  // Some lists hold projects of both kinds and know them by their id alone.
  epoxyProjects: new Table<EpoxyPrjInfo>('id', 10_000),
  epoxyPlans: new Table<EpoxyPlan>(),
  epoxyPlanPersons: new Table<EpoxyPlanPerson>(),

  photoMarks: new Table<PhotoMark>(),
  clockRanges: new Table<ClockRange>(),

  messages: new Table<Message>(),
  approvals: new Table<Approval>(),
  recruitPosts: new Table<PublishedPost>(),
  recruitRegistrations: new Table<RecruitRegistration>(),
  balanceEntries: new Table<BalanceEntry>(),
  withdrawals: new Table<Withdrawal>(),

  files: new Table<StoredFile>(),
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

/** Begun when the user opens the check; its two tokens count once. */
export interface FaceCheck extends FaceCheckTokens {
  userId: string
  /** The face service has seen the user. */
  isPassed: boolean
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

export interface Contact extends CrmCustomer {
  /** Who added the contact. */
  ownerId: string
  /** The company for which the owner did so; its people share the contact. */
  ownerCorpId: string
  /** The account manager, who docked the contact; empty while nobody has. */
  contactBy: string
}

export interface ContactGroup extends CrmCustomerGroup {
  userId: string
}

/** A contact's membership in a group. */
export interface GroupRecord {
  id: string
  groupId: string
  contactId: string
}

export interface RegistryCompany extends TianyanchaCompany {
  /** The platform holds the company itself; the others are found in the outside registry alone. */
  isHeld: boolean
}

/** An account of the sibling app Corvel. */
export interface CorvelAccount {
  phone: string
}

export interface Project extends PrjInfo {
  /** 1 open to everybody in the company that does the work, 2 to the team alone. */
  prjOpen: 1 | 2
  /** Codes of the dictionaries "A1004" and "A1005". */
  invoiceStatus: string
  settlesStatus: string
  /** Visits after the delivery have been arranged. */
  hasAfterSale: boolean
}

/** A user's role in a project; one user may have several. */
export interface TeamMember {
  teamId: string
  prjInfoId: string
  userId: string
  /** A code of dictionary "A007"; "1" manages the project. */
  identity: string
}

/** A task of a project's plan. */
export interface Plan {
  planId: string
  prjInfoId: string
  planCode: string
  planName: string
}

/** A task as it was given to one of its executors. */
export interface WorkOrder {
  id: string
  planId: string
  userId: string
  /** 0 refused, 1 not accepted yet, 2 accepted, 3 executing, 4 completed, 5 closed, 6 stopped. */
  workStatus: '0' | '1' | '2' | '3' | '4' | '5' | '6'
  /** 0 never clocked, 1 signed in, 2 signed out. */
  clockStatus: 0 | 1 | 2
  createTime: string
}

/** A user's mark on a photo. */
export interface PhotoMark {
  id: string
  imageId: string
  userId: string
  /** 1 an up mark, 0 a down mark. */
  opType: 0 | 1
  /** The reason of a down mark. */
  content: string
}

/** Where the people of a project may clock in; the project is of either kind. */
export interface ClockRange {
  id: string
  prjInfoId: string
  longitude: number
  latitude: number
  rangeName: string
  /** In km. */
  range: number
}

export interface Message extends MessageItem {
  userId: string
  /** The company in which it concerns the user. */
  corpId: string
  /** 1 work reports, 2 work news, 3 new projects, 4 system notices. */
  noticeCategory: number
}

/** An application that somebody has to decide. */
export interface Approval {
  id: string
  title: string
  userId: string
  approverId: string
  /** 0 waiting, 1 approved, 2 rejected, 3 withdrawn. */
  applyStatus: 0 | 1 | 2 | 3
}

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

export interface BalanceEntry {
  id: string
  userId: string
  /** In yuan; below zero when it was paid out. */
  changeMoney: number
}

export interface Withdrawal {
  id: string
  userId: string
  changeMoney: number
  /** 1 approved, 2 refused, 3 under review, 4 paid out. */
  approverStatus: 1 | 2 | 3 | 4
}

/** An uploaded file; who knows its id may see it. */
export interface StoredFile {
  id: string
  type: string
  /** The texts that came with a photo, to be printed on it. */
  textList?: string[]
  content: ArrayBuffer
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
