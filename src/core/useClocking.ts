import { reactive, ref } from 'vue'
import { showToast } from '@/phone/notices'
import { useAction } from './useAction'
import type { ClockRange } from './useClockRange'

/** How the phone stands to the places of the project at the tap, and what a clock record says of that. */
type ClockPlace = Awaited<ReturnType<ClockRange['locate']>>

interface Options {
  isSignedIn: () => boolean
  /** Whether one may sign in or out there; tells the user, or asks, where that is in doubt. */
  allows: (rangeCode: ClockPlace['rangeCode'], isSignIn: boolean) => boolean | Promise<boolean>
  send: (place: Omit<ClockPlace, 'rangeCode'>, isSignIn: boolean) => Promise<unknown>
  /** Loads what `isSignedIn` goes by. */
  reload: () => Promise<unknown>
}

/** Signs the worker in or out, judged by where the phone is at the tap. */
export function useClocking(range: ClockRange, { isSignedIn, allows, send, reload }: Options) {
  /** What is being done at the moment. */
  const step = ref('')

  async function clock(isSignIn: boolean) {
    step.value = '正在定位'
    const { rangeCode, ...place } = await range.locate()
    if (!(await allows(rangeCode, isSignIn))) return

    step.value = isSignIn ? '正在签入' : '正在签出'
    await send(place, isSignIn)
    const done = isSignIn ? '已签入' : '已签出'
    showToast(rangeCode === '4' ? `获取定位失败，${done}` : done, { success: true })
  }

  const clocking = useAction((isSignIn: boolean) => clock(isSignIn).finally(() => (step.value = '')), {
    reload,
    isDone: (isSignIn) => isSignedIn() === isSignIn,
  })
  return reactive({ step, run: () => clocking.run(!isSignedIn()) })
}
