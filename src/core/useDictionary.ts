import { shallowReactive } from 'vue'
import { sysDictData } from './dictionary'
import type { DictItem } from './records'

/** Tables that were loaded before show at once, while they are loaded anew. */
const tables = shallowReactive(new Map<string, DictItem[]>())

const items = (dictCode: string) => tables.get(dictCode) ?? []

/** The text of a code; empty as long as it is not known. */
const text = (dictCode: string, code: string | number | null | undefined) =>
  items(dictCode).find((item) => item.code === String(code))?.value ?? ''

/** Loads the code tables that a page needs. Look texts up when drawing: a table can arrive after the records. */
export function useDictionary(...dictCodes: string[]) {
  void loadTables(dictCodes)
  return { items, text }
}

async function loadTables(dictCodes: string[]) {
  const { result } = await sysDictData({ data: dictCodes })
  for (const { dictCode, sysDictDatas } of result) tables.set(dictCode, sysDictDatas)
}
