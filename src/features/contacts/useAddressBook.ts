import { computed, ref, toRaw } from 'vue'
import { $httpApi } from '@/core/httpApi'
import type { PageResult } from '@/core/records'
import { $store } from '@/core/store'
import { addInitials } from './initials'
import type { Filed } from './initials'
import type { CrmCustomerEntry } from './records'

type Entry = Filed<CrmCustomerEntry>

const pageSize = 100

/** The contacts in the app's state. They come page by page until all are there, so that every letter leads to its people. */
export function useAddressBook() {
  const contacts = computed(() => toRaw($store.contactList) as Entry[])
  const isLoading = ref(false)
  const isComplete = ref(false)
  const total = ref(0)
  const searchValue = ref('')
  let nextPage = 1
  let latest = 0

  async function loadRest() {
    const mine = ++latest
    isLoading.value = true
    try {
      while (!isComplete.value) {
        const query = { pageNo: nextPage, pageSize, searchValue: searchValue.value }
        const { data } = await $httpApi.newCrmCustomerList<PageResult<CrmCustomerEntry>>(query)
        const entries = await addInitials(data.items)
        if (mine !== latest) return
        $store.contactListAction(nextPage === 1 ? entries : joined(contacts.value, entries))
        total.value = data.total
        isComplete.value = entries.length < pageSize
        nextPage++
      }
    } finally {
      if (mine === latest) isLoading.value = false
    }
  }

  function restart() {
    nextPage = 1
    isComplete.value = false
    return loadRest()
  }

  async function search(text = '') {
    if (text === searchValue.value) return
    searchValue.value = text
    await restart()
  }

  /** Other pages add and delete contacts, too. */
  const count = computed(() => (isComplete.value ? contacts.value.length : total.value))

  return { contacts, count, isLoading, isComplete, loadRest, restart, search }
}

/** A contact that was added while its page was on the way is in both lists. */
const joined = (known: Entry[], entries: Entry[]) => [
  ...new Map([...known, ...entries].map((entry) => [entry.id, entry])).values(),
]
