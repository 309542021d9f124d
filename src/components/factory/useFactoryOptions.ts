import { shallowRef } from 'vue'
import { onShow } from '@/phone/pages'
import { smartFactoryApi } from './smartFactoryApi'

/** The factories, for a filter. What did not load is asked for again when the page shows again. */
export function useFactoryOptions() {
  const options = shallowRef<{ text: string; value: string }[]>([])
  onShow(async () => {
    if (options.value.length) return
    const { data } = await smartFactoryApi.getFactoryListALL<{ name: string; value: string }[]>()
    options.value = (data ?? []).map(({ name, value }) => ({ text: name, value }))
  })
  return options
}
