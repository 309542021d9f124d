import type { Identity, PayTerms, PersonPayChange } from '@/features/team/records'
import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'

export const noPay: Required<PayTerms> = {
  calcType: 0,
  shareRadio: 0,
  fixedPrice: 0,
  hourPrice: 0,
  clockUnitPrice: 0,
  clockCost: 0,
}

const newRole = (): Omit<TeamRole, 'teamId'> => ({
  prjInfoId: '',
  userId: '',
  identity: '3',
  source: 1,
  shareStatus: 0,
  ...noPay,
})

export const tables = () => ({
  teamMembers: new RecordTable<TeamRole, 'teamId'>('teamId', newRole),
  earlierRoles: new RecordTable<EarlierRole>('id', () => ({ ...newRole(), until: '' })),
  teamGroups: new RecordTable<TeamGroup>('id', () => ({
    prjInfoId: '',
    identity: '1',
    calcType: 1,
    commonDecimal: 0,
    status: 1,
  })),
  payDrafts: new RecordTable<PayDraft>('id', () => ({ configCode: '', teamId: '', ...noPay })),
  payLog: new RecordTable<PayChange>('id', () => ({
    prjInfoId: '',
    userId: '',
    createTime: timeText(),
    remark: '',
  })),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

/** A user's role in a project of either kind, with its pay. One user may have several. */
export interface TeamRole extends Required<PayTerms> {
  teamId: string
  prjInfoId: string
  userId: string
  identity: Identity
  /** 0 recruited, 1 assigned. */
  source: 0 | 1
  /** 0 no pay set, 1 the user has to agree to it, 2 agreed. */
  shareStatus: 0 | 1 | 2
}

/** A role as it was until its pay changed, or its user left the team: what was earned in it stays. */
export interface EarlierRole extends Omit<TeamRole, 'teamId'> {
  id: string
  /** Empty as long as it holds, because the user has not agreed to the new pay yet. */
  until: string
}

/** What all people of one role share. */
export interface TeamGroup {
  id: string
  prjInfoId: string
  identity: Identity
  calcType: PayTerms['calcType']
  /** What there is to share: per cent of the profit, or yuan for the supervisors. */
  commonDecimal: number
  /** 0 to be confirmed, 1 confirmed. */
  status: 0 | 1
}

/** New pay for a role, as long as the member was not told. */
export interface PayDraft extends Required<PayTerms> {
  id: string
  /** Holds together what one manager changes before it is sent. */
  configCode: string
  teamId: string
}

/** A change of somebody's pay in a project. */
export interface PayChange extends PersonPayChange {
  id: string
  prjInfoId: string
  userId: string
}
