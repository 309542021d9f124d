/*
 * Joins the log-in and settings calls; its seed adds nothing.
 */
import { login } from './login'
import { settings } from './settings'

export { tables } from './tables'
export const calls = [login, settings]
export const seed = () => {}
