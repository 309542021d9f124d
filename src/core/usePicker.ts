import { onShow, open } from '@/phone/pages'

/** What the user chooses on a page, by its path; who builds the pages declares it. */
export interface Pickers {}

type Answer = '0' | '1'

interface Options<Value> {
  /** The picker gets a copy from `usePageRecord`. */
  record?: object
  /** Uses what was chosen while the picker is still open: it stays so when this throws, or gives `false`, which it tells the user. */
  take?: (picked: Value) => unknown
}

/**
 * Lets the user choose something on another page, which hands it to the `updateUserVm` that this page exposes. Where a
 * picker knows the method by another name, expose it under that one.
 */
export function usePicker() {
  let receive: ((picked: never) => Promise<Answer>) | undefined

  /** Opens the picker and waits for what is chosen there; never settles when the user comes back without. */
  function pick<Path extends keyof Pickers>(
    url: Path,
    query?: Parameters<typeof open>[1],
    { record, take }: Options<Pickers[Path]> = {},
  ) {
    return new Promise<Pickers[Path]>((resolve) => {
      receive = async (picked: Pickers[Path]) => {
        if ((await take?.(picked)) === false) return '0'
        resolve(picked)
        return '1'
      }
      void open(url, query, { record })
    })
  }

  /** Answers "1" when the value was taken, "0" when it was not. */
  const updateUserVm = async (picked: unknown): Promise<Answer> => receive?.(picked as never) ?? '0'

  onShow(() => (receive = undefined))

  return { pick, updateUserVm }
}
