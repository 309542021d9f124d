/*
 * Checks how `useClockRange` turns places, position and the reasons of an order into a range code,
 * and when it looks for each of them. The functions given to the page hooks are caught in
 * `comeBack`, `pull` and `refreshPage`, so that a test can play the page's events itself. Creating
 * the range starts a load that nobody can await, which is why the tests poll with `vi.waitFor`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { ref } from 'vue'

const positioning = vi.fn()
const post = vi.fn()
const isGranted = vi.fn()
let comeBack!: () => unknown
let pull!: () => unknown
let refreshPage!: () => unknown
vi.mock('@/phone/pages', () => ({
  onPullDown: (run: () => unknown) => (pull = run),
  onPullDownRefresh: (run: () => unknown) => (refreshPage = run),
  onShow: (run: () => unknown) => (comeBack = run),
}))
vi.mock('@/phone/permissions', () => ({ isGranted }))
// One mock stands for both ways to find the position, so a check that it wasn't called covers
// both. `distance` is the real one.
vi.mock('./positioning', () => ({ positioning, phonePosition: positioning, addressOf() {} }))
vi.mock('./http', () => ({ $http: { post } }))

const { useClockRange } = await import('./useClockRange')

const at = (latitude: number) => ({ latitude, longitude: 121.5, accuracy: 5, formatted_Address: '码头' })
const place = { latitude: 31.2, longitude: 121.5, range: 2 }
const reply = (items: object[] | null) => ({ result: { items } })

beforeEach(() => {
  positioning.mockReset().mockResolvedValue(at(31.2))
  post.mockReset().mockResolvedValue(reply([place]))
  isGranted.mockResolvedValue(true)
})

// A hundredth of a degree of latitude is about 1.1 km: 31.21 lies within the 2 km around 31.2,
// while 31.22 is about 2.2 km away and outside. In the first case the place at latitude 40 doesn't
// fit, but one fitting place is enough.
test.each([
  ['in a place', [{ ...place, latitude: 40 }, place], at(31.21), '1'],
  ['outside all', [place], at(31.22), '2'],
  ['without places', [], at(31.2), '3'],
  ['where the server has null for no places', null, at(31.2), '3'],
  ['without a position', [place], undefined, '4'],
])('%s', async (_, places, position, rangeCode) => {
  post.mockResolvedValue(reply(places))
  if (position) positioning.mockResolvedValue(position)
  else positioning.mockRejectedValue(new Error('off'))
  const range = useClockRange('7')
  // Loading is marked before the first await, so this text is there as soon as the range is
  // created.
  expect(range).toMatchObject({ rangeCode: '', describeText: '正在获取打卡范围' })
  await vi.waitFor(() => expect(range.rangeCode).toBe(rangeCode))
})

test('the phone asks for its position only at a tap or a pull', async () => {
  isGranted.mockResolvedValue(false)
  const range = useClockRange('7')
  await vi.waitFor(() => expect(range.describeText).toBe('点击获取打卡范围'))
  // Without `pull` before it, the reload may not ask for the permission, and the position is left
  // alone.
  await refreshPage()
  expect(positioning).not.toHaveBeenCalled()
  await range.refresh()
  expect(range.rangeCode).toBe('1')
  positioning.mockResolvedValue(at(31.3))
  pull()
  await refreshPage()
  expect(range.rangeCode).toBe('2')
})

test('who walks into the range with the phone in the pocket finds it so', async () => {
  positioning.mockResolvedValue(at(31.3))
  const range = useClockRange('7')
  await vi.waitFor(() => expect(range.rangeCode).toBe('2'))
  positioning.mockResolvedValue(at(31.2))
  // Coming back takes only a new position; the places are those of the first load.
  await comeBack()
  expect(range.rangeCode).toBe('1')
})

test('who clocks is judged by where they are now', async () => {
  const range = useClockRange('7')
  await vi.waitFor(() => expect(range.rangeCode).toBe('1'))
  positioning.mockResolvedValue(at(31.3))
  expect(await range.locate()).toMatchObject({ rangeCode: '2', isScope: 1, latitude: 31.3 })
  expect(range.describeText).toBe('超出打卡范围')
  positioning.mockRejectedValue(new Error('off'))
  expect(await range.locate()).toMatchObject({ rangeCode: '4', isScope: 1, latitude: null, rangeName: '' })
})

test('places that could not be had are asked for again by the next tap, and open no fence', async () => {
  // The load at creation never ends and the one that `locate` starts fails, so no places are
  // known. Only the third request gets the reply set in `beforeEach`.
  post.mockReturnValueOnce(new Promise(() => {})).mockRejectedValueOnce(new Error('offline'))
  const range = useClockRange('7')
  await expect(range.locate()).rejects.toThrow('offline')
  // Unknown places give the empty code, not '3', which would mean that the project has none.
  expect(range.rangeCode).toBe('')
  expect(await range.locate()).toMatchObject({ rangeCode: '1', isScope: 0, rangeName: '码头' })
})

test('nobody clocks in before the project is known', async () => {
  const prId = ref<string>()
  const range = useClockRange(prId)
  // The missing id fails before any request is made; setting it below sets off the watcher, which
  // loads the places.
  await expect(range.locate()).rejects.toThrow()
  expect(post).not.toHaveBeenCalled()
  prId.value = '7'
  await vi.waitFor(() => expect(range.rangeCode).toBe('1'))
})

test('the state of the order comes before any place', async () => {
  const reasons = ref(['【执行完成】不能打卡'])
  const range = useClockRange('7', { reasons: () => reasons.value })
  // Reasons are judged first, so '5' is there at once, before places or position have arrived.
  expect(range).toMatchObject({ rangeCode: '5', clockErrList: reasons.value })
  reasons.value = []
  await vi.waitFor(() => expect(range.rangeCode).toBe('1'))
})
