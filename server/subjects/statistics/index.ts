import { dashboard } from './dashboard/calls'

export const tables = () => ({})
export const calls = [dashboard]
export const seed = () => {}
