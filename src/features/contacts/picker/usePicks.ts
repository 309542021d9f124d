import { computed, reactive } from 'vue'
import type { CrmCustomerEntry, PickedPerson } from '../records'

/** A person is known by the phone number; people without one are told apart by their entries. */
const keyOf = ({ mobilePhone, id }: CrmCustomerEntry) => mobilePhone || `entry ${id}`

/** The picked people, in the order of their picking, whatever the list shows meanwhile. */
export function usePicks({ single }: { single: boolean }) {
  const picks = reactive(new Map<string, CrmCustomerEntry>())

  function toggle(person: CrmCustomerEntry) {
    const key = keyOf(person)
    if (single) picks.clear()
    else if (picks.delete(key)) return
    picks.set(key, person)
  }

  return reactive({
    people: computed(() => [...picks.values()].map((person): PickedPerson => ({ ...person, check: true }))),
    has: (person: CrmCustomerEntry) => picks.has(keyOf(person)),
    toggle,
  })
}
