/*
 * Gathers the six groups of record calls into one list and passes on the seed and tables.
 */
import { attachments } from './attachments'
import { hardness } from './hardness'
import { photos } from './photos'
import { processItems } from './processItems'
import { receipts } from './receipts'
import { reports } from './reports'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [attachments, hardness, photos, processItems, receipts, reports]
