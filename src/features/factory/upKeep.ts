import type { FactoryInfo } from './records'

type UpKeep = Pick<FactoryInfo, 'upKeepStartTime' | 'upKeepEndTime'>

/** When a factory or one of its areas is under maintenance. */
export const upKeepText = ({ upKeepStartTime = '', upKeepEndTime = '' }: UpKeep) =>
  `维护时间： ${upKeepStartTime}-${upKeepEndTime}`
