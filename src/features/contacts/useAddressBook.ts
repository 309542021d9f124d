import { computed, ref, toRaw } from 'vue'
import { $httpApi } from '@/core/httpApi'
import { addInitials } from '@/core/initials'
import type { Filed } from '@/core/initials'
import type { PageResult } from '@/core/records'
import { $store } from '@/core/store'
import type { CrmCustomerEntry } from './records'

type Entry = Filed<CrmCustomerEntry>

const pageSize = 100
/** A browser has no more connections to one server. */
const callsAtOnce = 6

/** The contacts in the app's state. They come page by page until all are there, so that every letter leads to its people. */
export function useAddressBook() {
  const contacts = computed(() => toRaw($store.contactList) as Entry[])
  const isLoading = ref(false)
  const isComplete = ref(false)
  const total = ref(0)
  const searchValue = ref('')
  let nextPage = 1
  let latest = 0

  async function loadPage(pageNo: number) {
    const query = { pageNo, pageSize, searchValue: searchValue.value }
    return (await $httpApi.newCrmCustomerList<PageResult<CrmCustomerEntry>>(query)).data
  }

  async function loadRest() {
    const mine = ++latest
    isLoading.value = true
    try {
      while (!isComplete.value) {
        // The first reply tells how many there are. Loaded again, they come together: until then the old ones stay in view.
        const pagesLeft = Math.ceil(total.value / pageSize) - nextPage + 1
        const pageCount = Math.max(1, nextPage === 1 ? pagesLeft : Math.min(pagesLeft, callsAtOnce))
        const load = Promise.all(Array.from({ length: pageCount }, (_, index) => loadPage(nextPage + index)))
        const entries = await addInitials(load.then((pages) => pages.flatMap(({ items }) => items)))
        if (mine !== latest) return
        $store.contactListAction(nextPage === 1 ? entries : joined(contacts.value, entries))
        total.value = (await load)[0]!.total
        isComplete.value = entries.length < pageCount * pageSize
        nextPage += pageCount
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
    total.value = 0
    await restart()
  }

  /** Other pages add and delete contacts, too. */
  const count = computed(() => (isComplete.value ? contacts.value.length : total.value))

  return { contacts, count, isLoading, isComplete, searchValue, loadRest, restart, search }
}

/** A contact that was added while its page was on the way is in both lists. */
const joined = (known: Entry[], entries: Entry[]) => [
  ...new Map([...known, ...entries].map((entry) => [entry.id, entry])).values(),
]
