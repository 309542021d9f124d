import { agenda } from './agenda'
import { messages } from './calls'
import { inbox } from './inbox'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [messages, inbox, agenda]
