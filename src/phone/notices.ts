import {
  closeDialog,
  closeNotify,
  closeToast,
  showConfirmDialog,
  showNotify,
  showToast as showVantToast,
} from 'vant'
import type { DialogOptions } from 'vant'
import { watch } from 'vue'
import 'vant/es/dialog/style/index'
import 'vant/es/notify/style/index'
import 'vant/es/toast/style/index'
import { currentPage } from './pages'

interface ToastOptions {
  success?: boolean
  duration?: number
  /** Nothing can be tapped while the toast shows. */
  mask?: boolean
  /** It tells of a call that has failed: that may be only the load after an action that has worked. */
  isFailure?: boolean
}

interface Question {
  title?: string
  confirmText?: string
  cancelText?: string
  /** false: there is only one answer. */
  showCancel?: boolean
}

let isLoading = false

/** When the last message has been read: after its time, or as soon as the user goes on. */
let readAt = 0
for (const act of ['pointerdown', 'keydown']) addEventListener(act, () => (readAt = 0), { capture: true })
const isUnread = () => Date.now() < readAt
/** What the last action has led to, as long as that is not read. */
let outcome = ''
let isOutdated = false
const untilRead = () => new Promise((resolve) => setTimeout(resolve, Math.max(0, readAt - Date.now())))

export function showToast(
  message: string,
  { success = false, duration = 2000, mask = false, isFailure = false }: ToastOptions = {},
) {
  if (isFailure && isOutdated && isUnread()) return
  isOutdated = false
  if (!isFailure || !isUnread()) outcome = success ? message : ''
  isLoading = false
  readAt = Date.now() + duration
  showVantToast({
    message,
    duration,
    forbidClick: mask,
    type: success ? 'success' : 'text',
    wordBreak: 'normal',
  })
}

/** Says what has become of an action though the page can't show it: the load that has failed must not speak for the action. */
export function showOutdated(done = isUnread() ? outcome : '') {
  showToast([done, '内容未更新，请下拉刷新'].filter(Boolean).join('，'), { duration: 3000 })
  outcome = done
  isOutdated = true
}

/** Shows the loading indicator until `hideLoading`. */
export function showLoading(message = '', mask = false) {
  isLoading = true
  showVantToast({ type: 'loading', message, duration: 0, forbidClick: mask })
}

/** Leaves a message that has taken the indicator's place. */
export function hideLoading() {
  if (isLoading) closeToast()
  isLoading = false
}

/** Shows a push message above the page, as phones do; a tap opens what it is about. */
export function showPushNotice({ title, body }: { title: string; body: string }, open: () => void) {
  showNotify({
    message: `${title}\n${body}`,
    className: 'push-notice',
    duration: 6000,
    onClick() {
      closeNotify()
      open()
    },
  })
}

/** Takes away a message that a page puts into words of its own, or that would cover what the user has asked for. */
export function hideToast() {
  readAt = 0
  closeToast()
}

/** Puts a question to the user: true when it is confirmed, undefined when it is left by the phone's back key. */
export function ask(message: string, question: Question = {}) {
  const { title = '提示', confirmText = '确认', cancelText = '取消', showCancel = true } = question
  return showQuestion({
    title,
    message,
    confirmButtonText: confirmText,
    cancelButtonText: cancelText,
    showCancelButton: showCancel,
  })
}

let lastAnswer: Promise<unknown> = Promise.resolve()

/** Each question waits until the one before it is answered and the message of the moment is read. */
export function showQuestion(dialog: DialogOptions): Promise<boolean | undefined> {
  const page = currentPage()
  const answer = lastAnswer.then(async () => {
    await untilRead()
    // Who has left the page meanwhile can't be asked about it.
    return page === currentPage() ? settleQuestion(dialog) : undefined
  })
  lastAnswer = answer
  return answer
}

function settleQuestion(dialog: DialogOptions): Promise<boolean | undefined> {
  const keys = currentPage()?.listeners.backPress
  return new Promise((resolve) => {
    const settle = (answer?: boolean) => {
      keys?.delete(dismiss)
      stopWatching()
      resolve(answer)
    }
    const dismiss = () => {
      closeDialog()
      settle()
      return true
    }
    keys?.add(dismiss)
    // Over a page that a message opens meanwhile, the answer would seem to be about that one.
    const stopWatching = watch(currentPage, dismiss)
    showConfirmDialog({ ...dialog, closeOnPopstate: false }).then(
      () => settle(true),
      () => settle(false),
    )
  })
}
