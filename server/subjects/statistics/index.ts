import { staffBoard } from './staffBoard'

export const tables = () => ({})
export const calls = [staffBoard]
export const seed = () => {}
