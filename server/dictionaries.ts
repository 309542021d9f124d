/*
 * Serves the code tables in two shapes: several at once, each paired with its code, or the bare
 * entries of one.
 */
import type { DictGroup } from '@/core/records'
import { codeTables } from './codeTables'
import type { Subject } from './subject'

export const dictionaries: Subject = ({ on }) => {
  on<{ code: string[] }>('POST api/sysDictData/postDataList', ({ body }): DictGroup[] =>
    Object.entries(codeTables)
      .filter(([dictCode]) => body.code.includes(dictCode))
      .map(([dictCode, sysDictDatas]) => ({ dictCode, sysDictDatas })),
  )

  // An unknown code gives an empty list.
  on<{ code: string }>('GET api/sysDictData/DataList/:code', ({ body }) => codeTables[body.code] ?? [])
}
