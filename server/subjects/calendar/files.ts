import type { TaskAttachment, TaskInput } from '@/features/calendar/records'
import { extname } from 'node:path'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import type { TaskFile } from './tables'

type Owner = Pick<TaskFile, 'taskId'> | Pick<TaskFile, 'reportId'>

export const filesOf = (store: Store, owner: Owner): TaskAttachment[] =>
  store.taskFiles.list(owner).map(({ id, name }) => ({ id, name, extension: extname(name).slice(1) }))

/** Gives a saved task or report the files that its writer has uploaded for it, and takes away those that were removed. */
export function attachFiles(
  store: Store,
  user: User,
  {
    attachmentIds = [],
    removedAttachIds = [],
  }: Partial<Pick<TaskInput, 'attachmentIds' | 'removedAttachIds'>>,
  owner: Owner,
) {
  const isFree = ({ taskId, reportId, createBy }: TaskFile) => !taskId && !reportId && createBy === user.id
  for (const id of attachmentIds ?? [])
    for (const file of store.taskFiles.list({ id }).filter(isFree)) Object.assign(file, owner)
  for (const id of removedAttachIds ?? []) removeFiles(store, { ...owner, id })
}

export function removeFiles(store: Store, which: Partial<TaskFile>) {
  for (const { id } of store.taskFiles.list(which)) {
    store.taskFiles.remove(id)
    store.files.remove(id)
  }
}
