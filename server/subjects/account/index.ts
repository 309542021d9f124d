/*
 * Gathers the account subject's calls and passes on its tables; its seed adds nothing.
 */
import { companies } from './companies'
import { faceChecks } from './faceChecks'
import { feedback } from './feedback'
import { invitations } from './invitations'
import { profile } from './profile'

export { tables } from './tables'
export const calls = [companies, faceChecks, feedback, invitations, profile]
export const seed = () => {}
