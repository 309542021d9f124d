import type { PrjLogEntry } from '@/features/projects/records'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'

const kinds: Record<string, PrjLogEntry['contentType']> = {
  added: 1,
  changed: 2,
  deleted: 3,
  clocked: 4,
  wrong: 5,
}

/** Writes into the log of a project what a user did there: "修改项目状态为“暂停”". */
export const log = (
  store: Store,
  { name }: User,
  prjInfoId: string,
  kind: 'added' | 'changed' | 'deleted' | 'clocked' | 'wrong',
  details: string,
) => store.projectLog.add({ prjInfoId, contentType: kinds[kind], details, operationName: name })
