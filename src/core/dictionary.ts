import { shallowReactive } from 'vue'
import { CallFailure, $http } from './http'
import type { DictGroup, DictItem } from './records'

/** Loads code tables by their codes. What must not show without them waits for it. */
export async function sysDictData({ data }: { data: string[] }) {
  const reply = await $http.post<DictGroup[]>({
    method: 'api/sysDictData/postDataList',
    data: { code: data },
    baseURL: 'PROC',
  })
  if (!Array.isArray(reply.result)) throw new CallFailure(reply)
  for (const { dictCode, sysDictDatas } of reply.result) {
    asked.add(dictCode)
    tables.set(dictCode, sysDictDatas)
  }
  return reply
}

const tables = shallowReactive(new Map<string, DictItem[]>())
const asked = new Set<string>()
let wanted: string[] = []

/** The entries of a code table, for a template or a computed value: empty until the table is there, which loads by itself. */
export function dictItems(dictCode: string): DictItem[] {
  if (!asked.has(dictCode)) {
    asked.add(dictCode)
    // All that is drawn together is asked for in one call.
    if (wanted.push(dictCode) === 1) queueMicrotask(loadWanted)
  }
  return tables.get(dictCode) ?? []
}

/** The text of a code; empty as long as it is not known. */
export const dictText = (dictCode: string, code: string | number | null | undefined) =>
  dictItems(dictCode).find((item) => item.code === String(code))?.value ?? ''

/** The size of the tables that are kept while the app runs, in bytes. */
export const tablesSize = () => new Blob([...tables.values()].map((items) => JSON.stringify(items))).size

/** What is drawn with them asks for them again. */
export function forgetTables() {
  asked.clear()
  tables.clear()
}

/** Asks again for the tables that did not come, as what is drawn with them waits for them. */
export function askForMissing() {
  for (const [dictCode, items] of tables) {
    if (items.length) continue
    asked.delete(dictCode)
    tables.set(dictCode, [])
  }
}

async function loadWanted() {
  const dictCodes = wanted
  wanted = []
  try {
    await sysDictData({ data: dictCodes })
  } catch (error) {
    for (const dictCode of dictCodes) if (!tables.has(dictCode)) tables.set(dictCode, [])
    // Whatever is drawn later asks again, but not with each key that the user types.
    setTimeout(() => dictCodes.forEach((dictCode) => asked.delete(dictCode)), 3000)
    throw error
  }
}

/** The entries of a code table as choices; what is stored of the chosen one is its code, unless said otherwise. */
export const dictOptions = <Value extends string | number = string>(
  dictCode: string,
  stored = ({ code }: DictItem) => code as Value,
) => dictItems(dictCode).map((item) => ({ text: item.value, value: stored(item) }))
