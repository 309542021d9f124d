import { companies } from './companies'
import { faceChecks } from './faceChecks'
import { profile } from './profile'

export { tables } from './tables'
export const calls = [companies, faceChecks, profile]
export const seed = () => {}
