import { computed, reactive, ref, shallowRef, toValue, watch } from 'vue'
import type { MaybeRefOrGetter } from 'vue'
import { onPullDown, onPullDownRefresh, onShow } from '@/phone/pages'
import { isGranted } from '@/phone/permissions'
import type { Position } from '@/phone/position'
import { distance } from './distance'
import { $http } from './http'
import { addressOf, phonePosition, positioning } from './positioning'
import type { PageResult } from './records'

/** Where one may clock in; `range` is in kilometres. */
interface ClockPlace {
  longitude: number
  latitude: number
  range: number
}

/** How the user stands to the places of a project; empty while that is not known. */
export type RangeCode = '' | '1' | '2' | '3' | '4' | '5'

const texts: Record<RangeCode, string> = {
  '': '打卡范围获取失败',
  1: '已进入打卡范围',
  2: '超出打卡范围',
  3: '未设置打卡范围',
  4: '定位获取失败',
  5: '禁止签到打卡',
}

interface Options {
  isEpoxy?: boolean
  /** Why nobody may clock in the present state of the order. */
  reasons?: () => string[]
}

export type ClockRange = ReturnType<typeof useClockRange>

/**
 * Whether one may clock in here. It is judged once the project is known, each time that the user comes back to the page, on
 * pull-down, and anew as somebody clocks. The phone asks for its position only at a tap or a pull that needs it.
 */
export function useClockRange(
  prId: MaybeRefOrGetter<string | undefined>,
  { isEpoxy = false, reasons = () => [] }: Options = {},
) {
  /** Undefined until the server has answered: only an empty answer means that the project has none. */
  const places = shallowRef<ClockPlace[]>()
  /** Null when the phone has no position. */
  const location = shallowRef<Position | null>()
  const isLoading = ref(false)
  let fixes = 0

  const clockErrList = computed(reasons)
  const rangeCode = computed(() => judge(location.value))
  const describeText = computed(() => {
    if (rangeCode.value) return texts[rangeCode.value]
    if (isLoading.value) return '正在获取打卡范围'
    return places.value ? '点击获取打卡范围' : texts['']
  })

  function judge(position: Position | null | undefined): RangeCode {
    if (clockErrList.value.length) return '5'
    if (position === null) return '4'
    if (!position || !places.value) return ''
    if (!places.value.length) return '3'
    const here = { lat: position.latitude, lng: position.longitude }
    const isInside = places.value.some(
      ({ latitude, longitude, range }) => distance({ lat: latitude, lng: longitude }, here) <= range,
    )
    return isInside ? '1' : '2'
  }

  async function loadPlaces() {
    const id = toValue(prId)
    if (!id) throw new Error('Nobody can clock in before the project is known')
    const page = { page: 1, pageSize: 100 }
    const { result } = await $http.post<PageResult<ClockPlace> | undefined>({
      ...(isEpoxy
        ? { method: 'api/qel_Epoxy_PrjClockRange/page', data: { prjId: id, ...page } }
        : { method: 'api/Project/ClockingRangeList', data: { prjInfoId: id, ...page } }),
      baseURL: 'PROC',
    })
    if (id === toValue(prId)) places.value = result?.items ?? []
  }

  async function takePosition<Found extends Position>(find: () => Promise<Found>) {
    const mine = ++fixes
    const position = await find().catch(() => null)
    if (mine === fixes) location.value = position
    return position
  }

  const findPosition = async (mayAsk: boolean) =>
    (mayAsk || (await isGranted('geolocation'))) && takePosition(phonePosition)

  const refresh = () => judgeAnew(true)

  async function judgeAnew(mayAsk: boolean) {
    if (!toValue(prId)) return
    isLoading.value = true
    try {
      await Promise.all([loadPlaces(), findPosition(mayAsk)])
    } finally {
      isLoading.value = false
    }
    // It is there by the time that somebody clocks.
    if (location.value) void addressOf(location.value)
  }

  /**
   * Judges the position of this moment, and gives what a clock record says of it; a phone without a position counts as
   * outside. Fails when the places can't be had, as then nobody knows whether one may clock in.
   */
  async function locate() {
    const [position] = await Promise.all([takePosition(positioning), places.value ?? loadPlaces()])
    const code = judge(position)
    return {
      rangeCode: code,
      isScope: code === '1' ? 0 : 1,
      longitude: position?.longitude ?? null,
      latitude: position?.latitude ?? null,
      rangeName: position?.formatted_Address ?? '',
    }
  }

  let isPulled = false
  onPullDown(() => (isPulled = true))
  onPullDownRefresh(() => judgeAnew(isPulled).finally(() => (isPulled = false)))
  onShow(() => places.value && findPosition(false))
  watch(
    () => toValue(prId),
    () => {
      places.value = undefined
      void judgeAnew(false)
    },
    { immediate: true },
  )

  return reactive({ rangeCode, describeText, clockErrList, location, refresh, locate })
}
