import { epoxyContacts } from './contacts'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [epoxyContacts]
