import { computed, reactive, ref } from 'vue'
import { ask, showToast } from '@/phone/notices'
import { back, currentPage, onBackPress } from '@/phone/pages'
import { $t } from './texts'

interface Options<Fields> {
  /** Loads the record that is to be changed. Nothing can be saved before it is there. */
  load?: () => Promise<Partial<Fields>>
  /** Names the first fault, for a toast. */
  findFault?: (record: Fields) => string | undefined
  /** Shows the faults under their rows: the `validate` of the page's `UrForm`. */
  validate?: () => boolean
  /**
   * Sends the record, and leaves the page if saving ends there. A new record's id goes into `record` as soon as the server
   * gives it, so that another try changes the record instead of adding it again.
   */
  save: (record: Fields) => Promise<unknown>
  /** false: the page may be left with unsaved input. */
  asksToLeave?: boolean
}

/** The record of a form, from its first value until it is stored. */
export function useForm<Fields extends object>(
  start: Fields,
  { load, findFault, validate, save, asksToLeave = true }: Options<Fields>,
) {
  const record = reactive(start) as Fields
  const isReady = ref(!load)
  const isBusy = ref(false)
  const stored = ref(JSON.stringify(record))
  const isChanged = computed(() => JSON.stringify(record) !== stored.value)
  /** For the navigation bar: back asks first. */
  const prohibit = computed(() => asksToLeave && isChanged.value)

  async function loadRecord() {
    Object.assign(record, await load!())
    stored.value = JSON.stringify(record)
    isReady.value = true
  }
  if (load) void loadRecord()

  async function submit() {
    if (isBusy.value) return
    isBusy.value = true
    try {
      if (!isReady.value) return await loadRecord()
      if (validate?.() === false) return
      const fault = findFault?.(record)
      if (fault) return showToast(fault)
      await save(record)
      stored.value = JSON.stringify(record)
    } finally {
      isBusy.value = false
    }
  }

  async function askToLeave() {
    if (await ask($t('stsyem.content'))) await back()
  }
  onBackPress(() => {
    if (prohibit.value) void askToLeave()
    return prohibit.value
  })

  return reactive({ record, isReady, isBusy, isChanged, prohibit, submit, askToLeave })
}

/** Says that it is done, and goes back once that could be read, unless the user already has. */
export async function leaveWith(message: string) {
  const page = currentPage()
  showToast(message, { success: true })
  await new Promise((resolve) => setTimeout(resolve, 1000))
  if (page === currentPage()) await back()
}
