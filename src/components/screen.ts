/** Pages add fields of their own, such as a number of days, and find them again in what was chosen. */
export interface ScreenOption {
  name: string
  /** What the page sends to the server for it. */
  key: string | number
  /** Chosen. */
  show?: boolean
  /** Chosen again by "重置". */
  default?: boolean
}

export interface ScreenGroup<Option extends ScreenOption = ScreenOption> {
  name: string
  key: string
  /** At most one option can be chosen. */
  show: boolean
  list: Option[]
}

export interface SortOption {
  name: string
  key: string | number
  /** The order that "重置" goes back to. */
  default?: boolean
}

type Keys = ScreenOption['key'][]
/** What the user has chosen so far, by the key of the group. */
export type Picks = Record<string, Keys>

const keysOf = (options: ScreenOption[] = [], mark: 'show' | 'default' = 'show') =>
  options.filter((option) => option[mark]).map(({ key }) => key)

/** The keys of the options that are chosen in the group with this key. */
export const chosenKeys = (groups: ScreenGroup[], key: string) =>
  keysOf(groups.find((group) => group.key === key)?.list)

export const defaultPicks = (groups: ScreenGroup[]): Picks =>
  Object.fromEntries(groups.map(({ key, list }) => [key, keysOf(list, 'default')]))

/** What a group's changed chips mean: of a single choice the new one stays, and none when it was given up. */
export const keysFromChips = ({ show, list }: ScreenGroup, chips: Keys) =>
  show ? chips.filter((key) => !keysOf(list).includes(key)) : chips

/** Groups in which nothing was picked stay as the page has them. */
export const withPicks = <Option extends ScreenOption>(groups: ScreenGroup<Option>[], picks: Picks) =>
  groups.map((group) => {
    const keys = picks[group.key]
    if (!keys) return group
    return { ...group, list: group.list.map((option) => ({ ...option, show: keys.includes(option.key) })) }
  })
