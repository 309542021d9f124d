import { reactive } from 'vue'
import { onPullDownRefresh } from '@/phone/pages'
import { CallFailure } from './http'
import type { ServerReply } from './records'
import { reloadOnShow } from './reloadOnShow'
import { repeatable } from './repeatable'

export interface LoadedRecord<Data> {
  /** Undefined until it is there, and when the server has none. The page may change its fields in place. */
  data: Data | undefined
  isLoading: boolean
  /** The last load has failed; what was there before stays, unless the server refuses to give it. */
  hasFailed: boolean
  refresh: () => Promise<void>
}

export interface RecordOptions {
  /** Loads anew each time that the page is shown, and not only when a reply got lost meanwhile. */
  reloadsOnShow?: boolean
}

/** One record of a page, for its `RecordView`. `load` gives the server's reply, or what the page made of several. */
export function useRecord<Data>(
  load: () => Promise<ServerReply<Data> | Data>,
  { reloadsOnShow = false }: RecordOptions = {},
) {
  let request = 0
  let newest: Promise<void>

  /** Loads again; the record stays in view until the new one is there. Who waits for an overtaken load gets the newest. */
  const refresh = () => (newest = loadRecord())

  async function loadRecord() {
    const mine = ++request
    record.isLoading = true
    try {
      const loaded = await repeatable(load())
      if (mine !== request) return newest
      record.data = isReply(loaded) ? loaded.result : loaded
      record.hasFailed = false
    } catch (error) {
      if (mine !== request) return newest
      record.hasFailed = true
      // Deleted or withdrawn meanwhile: nothing can be done with it any more.
      if (error instanceof CallFailure && error.code === 400) record.data = undefined
      throw error
    } finally {
      if (mine === request) record.isLoading = false
    }
  }

  const record = reactive({
    data: undefined,
    isLoading: true,
    hasFailed: false,
    refresh,
  }) as LoadedRecord<Data>

  onPullDownRefresh(refresh)
  if (!reloadsOnShow) void refresh()
  reloadOnShow(refresh, reloadsOnShow, () => !!record.data)

  return record
}

const isReply = <Data>(loaded: ServerReply<Data> | Data): loaded is ServerReply<Data> =>
  typeof loaded === 'object' && loaded !== null && 'code' in loaded && 'result' in loaded
