import { computed, ref, watch } from 'vue'

/** Pages add fields of their own, such as what the server calls the tab, and read them from `change`. */
export interface TabItem {
  value: string | number
  text: string
  /** A picture, shown in the drawer of tabs that don't fit. */
  url?: string
  /** Does something instead of showing a part of the page: it is reported, but doesn't become active. */
  show?: boolean
}

/** The value of the active tab: the first one as long as no tab has the wanted value. */
export function useActiveTab(tabs: () => readonly TabItem[], wanted: () => TabItem['value']) {
  const chosen = ref(wanted())
  watch(wanted, (value) => (chosen.value = value))
  return computed({
    get: () => (tabs().find(({ value }) => value === chosen.value) ?? tabs()[0])?.value,
    set: (value = '') => (chosen.value = value),
  })
}

/** How many tabs stand in a strip. If not all of them do, a button that shows the others takes 37 px. */
export function tabsThatFit(count: number, width: number) {
  const room = Math.max(0, Math.floor((width - 37) / 70))
  return count > room ? room : count
}
