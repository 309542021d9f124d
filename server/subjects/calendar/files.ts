import type { TaskInput } from '@/features/calendar/records'
import { extname } from 'node:path'
import { timeText } from '../../core/dates'
import { keepFile } from '../../core/files'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { UserCall } from '../../core/subject'
import type { User } from '../../core/tables'
import type { TaskFile } from './tables'

type Owner = Pick<TaskFile, 'taskId'> | Pick<TaskFile, 'reportId'> | Pick<TaskFile, 'entryId'>

export const filesOf = (store: Store, owner: Owner) =>
  store.taskFiles
    .list(owner)
    .map(({ id, name, createTime }) => ({ id, name, createTime, extension: extname(name).slice(1) }))

/** Keeps a file for what its writer is about to save, and gives its id. */
export async function uploadFile(store: Store, { files: [file], user }: UserCall<object>) {
  if (!file) throw new Refusal('请选择文件')
  const { id, name } = await keepFile(store, file)
  return store.taskFiles.put({ id, name, createBy: user.id, createTime: timeText() }).id
}

/** Gives a saved task, report or entry the files that its writer has uploaded for it, and takes away those that were removed. */
export function attachFiles(
  store: Store,
  user: User,
  {
    attachmentIds = [],
    removedAttachIds = [],
  }: Partial<Pick<TaskInput, 'attachmentIds' | 'removedAttachIds'>>,
  owner: Owner,
) {
  const isFree = ({ taskId, reportId, entryId, createBy }: TaskFile) =>
    !taskId && !reportId && !entryId && createBy === user.id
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
