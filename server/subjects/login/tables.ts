import { Table } from '../../core/table'

export const tables = () => ({
  logins: new Table<Login, 'userId'>('userId'),
  smsCodes: new Table<SmsCode, 'phone'>('phone'),
  provenPhones: new Table<ProvenPhone, 'phone'>('phone'),
  passwordChanges: new Table<PasswordChange, 'userId'>('userId'),
  proofs: new Table<Proof, 'proof'>('proof'),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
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

/** A user who entered the right SMS code may set a new password. */
export interface PasswordChange {
  userId: string
  forgetCode: string
  until: number
}

/** The word of an outside company that an id or a phone number is the user's. */
export interface Proof {
  proof: string
  provenId: string
  until: number
}
