import { personalRecords } from './personalRecords'
import { photoCalls } from './photos'
import { profileCalls } from './profile'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [personalRecords, photoCalls, profileCalls]
