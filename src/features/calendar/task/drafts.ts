import { onMounted, watch } from 'vue'
import { debounce } from '@/core/debounce'
import { $store } from '@/core/store'
import { ask } from '@/phone/notices'
import { storage } from '@/phone/storage'

/** The phone keeps one task and one report that are being written. */
type DraftKey = 'workTimeTaskInput' | 'workReportInput'

/** Drafts outlive a log-out: only who wrote one finds it again. */
export function readDraft<Draft>(key: DraftKey) {
  const stored = storage.get<{ userId: string; draft: Draft }>(key)
  return stored?.userId && stored.userId === $store.userInfo.id ? stored.draft : undefined
}

export const writeDraft = (key: DraftKey, draft: unknown) =>
  storage.set(key, { userId: $store.userInfo.id, draft })

export interface Unsaved {
  /** The last try to save it got no answer. */
  isUnanswered?: boolean
}

interface DraftOptions<Draft> {
  /** Whether a stored draft is of the record that is shown. */
  belongs: (stored: Draft) => boolean
  question: string
  /** Whether there is anything to keep. */
  isFilled: (record: Draft) => boolean
}

/** Keeps what is typed into a record until that is saved, and offers it when the page opens the next time. */
export function useDraft<Draft extends Unsaved>(
  key: DraftKey,
  record: Draft,
  { belongs, question, isFilled }: DraftOptions<Draft>,
) {
  let isSaved = false
  const write = () => writeDraft(key, record)
  const writeLater = debounce(() => {
    if (!isSaved && isFilled(record)) write()
  }, 500)
  watch(record, writeLater, { deep: true })

  onMounted(async () => {
    const stored = readDraft<Draft>(key)
    if (!stored || !isFilled(stored) || !belongs(stored)) return
    const doubt = '上次提交没有收到答复，内容可能已经保存，是否继续编辑？'
    const goesOn = await ask(stored.isUnanswered ? doubt : question)
    if (goesOn) Object.assign(record, stored)
    // Who leaves the question open is asked again the next time.
    else if (goesOn === false) storage.remove(key)
  })

  /** Sends the record, which needs no draft once the server has it. */
  async function send(call: Promise<unknown>) {
    await call.catch((failure) => {
      record.isUnanswered = failure.isUnanswered
      write()
      throw failure
    })
    isSaved = true
    storage.remove(key)
  }

  return { write, send }
}
