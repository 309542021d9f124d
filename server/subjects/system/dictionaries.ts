/*
 * Answers requests for code lists out of codeTables: several lists at once, in the order of the
 * tables and without unknown codes, or one list, empty for an unknown code.
 */
import type { DictGroup } from '@/core/records'
import { codeTables } from './codeTables'
import type { Calls } from '../../core/subject'

export const dictionaries: Calls = ({ on }) => {
  on<{ code: string[] }>('POST PROC api/sysDictData/postDataList', ({ body }): DictGroup[] =>
    Object.entries(codeTables)
      .filter(([dictCode]) => body.code.includes(dictCode))
      .map(([dictCode, sysDictDatas]) => ({ dictCode, sysDictDatas })),
  )

  on<{ code: string }>('GET PROC api/sysDictData/DataList/:code', ({ body }) => codeTables[body.code] ?? [])
}
