import { onShow, open } from '@/phone/pages'
import { takeList } from './globalData'

type Answer = '0' | '1'

/**
 * Lets the user choose something on another page, which hands it to the `updateUserVm` that this page exposes. Where a
 * picker knows the method by another name, expose it under that one.
 */
export function usePicker<Picked>() {
  let receive: ((picked: never) => Promise<Answer>) | undefined

  /**
   * Opens the picker and waits for what is chosen there; never settles when the user comes back without.
   * The picker stays open until `take` is done, and tells the user that it failed when it throws or gives `false`.
   */
  function pick<Value = Picked>(
    url: string,
    query?: Parameters<typeof open>[1],
    take?: (picked: Value) => unknown,
  ) {
    return new Promise<Value>((resolve, reject) => {
      receive = async (picked: Value) => {
        try {
          if ((await take?.(picked)) === false) return '0'
          resolve(picked)
          return '1'
        } catch (error) {
          reject(error)
          return '0'
        }
      }
      void open(url, query)
    })
  }

  /** Answers "1" when the value was taken, "0" when it was not. */
  const updateUserVm = async (picked: unknown): Promise<Answer> => receive?.(picked as never) ?? '0'

  onShow(() => {
    // The contact picker leaves the people here, unless it adds them to a team.
    const people = receive ? takeList('peopleList') : []
    if (people.length) void updateUserVm(people)
    receive = undefined
  })

  return { pick, updateUserVm }
}
