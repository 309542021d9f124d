import { computed, inject, onBeforeUnmount, provide, reactive, ref } from 'vue'
import type { InjectionKey, Ref } from 'vue'
import { ask, hideToast, showToast } from '@/phone/notices'
import { back, currentPage, onBackPress, onReload, onShow, pressBack } from '@/phone/pages'
import { $t } from './texts'
import { useAction } from './useAction'

interface Options<Fields> {
  /**
   * Loads the record that is to be changed. Nothing can be typed or saved before it is there. What the server doesn't have
   * stays as it was.
   */
  load?: () => Promise<Partial<Fields> | undefined>
  /** Loads anew each time that the page is shown. Fields that the user has changed keep their values. */
  reloadsOnShow?: boolean
  /** Names the first fault, for a toast. */
  findFault?: (record: Fields) => string | undefined
  /** Names what may be a mistake: the user is asked before the record is saved. */
  findDoubt?: (record: Fields) => string | undefined
  /** Shows the faults under their rows: the `validate` of the page's `UrForm`. */
  validate?: () => boolean
  /**
   * Sends the record, and leaves the page if saving ends there. A new record's id goes into `record` as soon as the server
   * gives it, so that another try changes the record instead of adding it again.
   */
  save: (record: Fields) => Promise<unknown>
  /** Shows what the server has, after each try, where saving doesn't leave the page. */
  reload?: () => Promise<unknown>
  /** false: what was typed is kept when the page is left. */
  asksToLeave?: boolean
  /** Another try of `save` stores nothing twice, so it needs no question after one without an answer. */
  isRepeatable?: boolean
}

/** Whether the record of the page's form is there: until then its `UrForm` takes no input. */
export const formIsReady: InjectionKey<Readonly<Ref<boolean>>> = Symbol('form is ready')

type FindFault = () => string | undefined
const partFaults: InjectionKey<Set<FindFault>> = Symbol('faults of the parts of a form')

/** Lets a part of a form name what it lacks: until then the form isn't saved. */
export function usePartFault(findFault: FindFault) {
  const faults = inject(partFaults, undefined)
  faults?.add(findFault)
  onBeforeUnmount(() => faults?.delete(findFault))
}

/** The record of a form, from its first value until it is stored. */
export function useForm<Fields extends object>(
  start: Fields,
  {
    load,
    reloadsOnShow,
    findFault,
    findDoubt,
    validate,
    save,
    reload,
    asksToLeave = true,
    isRepeatable,
  }: Options<Fields>,
) {
  const record = reactive(start) as Fields
  const isReady = ref(!load)
  const isLoading = ref(false)
  const stored = ref(JSON.stringify(record))
  const isChanged = computed(() => JSON.stringify(record) !== stored.value)
  provide(formIsReady, isReady)
  const faults = new Set<FindFault>()
  provide(partFaults, faults)

  async function loadRecord() {
    if (isLoading.value) return
    isLoading.value = true
    try {
      take((await load!()) ?? {})
      isReady.value = true
    } finally {
      isLoading.value = false
    }
  }
  if (load && reloadsOnShow) onShow(loadRecord)
  else if (load) void loadRecord()

  /** Shows what the server has, or what the app can tell by itself. Fields that the user has changed keep their values. */
  function take(values: Partial<Fields>) {
    const known = Object.entries(values).filter(([, value]) => value !== undefined)
    if (!known.length) return
    const changes = isReady.value ? changedFields() : {}
    Object.assign(record, Object.fromEntries(known))
    stored.value = JSON.stringify(record)
    Object.assign(record, changes)
  }

  function changedFields() {
    const before = JSON.parse(stored.value) as Fields
    const isChangedHere = (key: string) =>
      JSON.stringify(record[key as keyof Fields]) !== JSON.stringify(before[key as keyof Fields])
    return Object.fromEntries(Object.entries(record).filter(([key]) => isChangedHere(key)))
  }

  if (asksToLeave) useUnsaved(() => isChanged.value)
  else onReload(() => isChanged.value)

  const saving = useAction(
    async () => {
      await save(record)
      stored.value = JSON.stringify(record)
    },
    { reload, isRepeatable },
  )
  /** Saves the record, or loads it again after that has failed. */
  async function submit() {
    if (!isReady.value) return loadRecord()
    if (validate?.() === false) return
    const fault = findFault?.(record) ?? [...faults].map((find) => find()).find(Boolean)
    if (fault) return showToast(fault)
    const doubt = findDoubt?.(record)
    if (doubt && !(await ask(doubt))) return
    await saving.run()
  }
  const isBusy = computed(() => saving.isRunning || isLoading.value)

  return reactive({ record, isReady, isBusy, isChanged, take, submit })
}

/** Asks before the page is left, or the app loads anew, with input that nothing else keeps. */
export function useUnsaved(losesInput: () => boolean, question?: string) {
  onBackPress(() => {
    const asks = losesInput()
    if (asks) void askToLeave(question)
    return asks
  })
  onReload(losesInput)
}

/** Stores what was changed before the page is left, so that the page below shows it. */
export function useStoreOnLeave(isStored: () => boolean, store: () => Promise<unknown>) {
  const storing = useAction(store, { isRepeatable: true })
  onBackPress(() => {
    const waits = !isStored()
    if (waits)
      storing.run().then(
        () => pressBack(),
        () => askToLeave(),
      )
    return waits
  })
}

/** Goes back if the user doesn't mind losing what is not stored yet. */
async function askToLeave(question = $t('stsyem.content')) {
  hideToast()
  // What was begun before the question came leads back by itself.
  if ((await ask(question)) && !currentPage()?.running.value) await back()
}

/** Says that it is done, or why there is nothing to do, and goes back once that could be read, unless the user already has. */
export async function leaveWith(message: string, { success = true } = {}) {
  const page = currentPage()
  showToast(message, { success, mask: !success })
  await new Promise((resolve) => setTimeout(resolve, success ? 1000 : 1500))
  if (page === currentPage()) await back()
}
