import { openDocument } from '@/phone/files'
import { ask, hideLoading, showLoading, showToast } from '@/phone/notices'
import { currentPage, open, setPageTitle } from '@/phone/pages'
import type { Page } from '@/phone/pages'
import { storage } from '@/phone/storage'

const guarded = new WeakSet<Page>()

/** Small helpers that pages share. */
export const $js = {
  /** The callback runs as soon as the toast shows. */
  showToast(title: string, success = false, callback?: () => void, duration = 2000) {
    showToast(title, { success, duration: duration || 2000 })
    callback?.()
  },

  showLoading,
  hideLoading,

  /** True when the user confirms. */
  showModal: (
    content: string,
    title = '提示',
    showCancel = true,
    confirmText = '确认',
    cancelText = '取消',
  ) => ask(content, { title, showCancel, confirmText, cancelText }),

  /** Opens a page that slides in from the "right", "left", "top" or "bottom". */
  async navTo(url: string, animation = 'right', callback?: () => void, duration = 500) {
    await open(url, {}, { entrance: { from: animation, duration } })
    callback?.()
  },

  setTitle: setPageTitle,

  /** The first tap on a page runs; further ones within a second are dropped. */
  noMultipleClicks<Argument = object>(action: (argument: Argument) => unknown, argument = {} as Argument) {
    const page = currentPage()
    if (!page || guarded.has(page)) return
    guarded.add(page)
    setTimeout(() => guarded.delete(page), 1000)
    action(argument)
  },

  async previewImg(urls: string[], index = 0) {
    const { showImagePreview } = await import('./imagePreview')
    showImagePreview({ images: urls, startPosition: index })
  },

  /** Fails when nothing is stored under the key. */
  async getStorage<Value>(key: string) {
    const value = storage.get<Value>(key)
    if (value === undefined) throw new Error(`Nothing is stored under ${key}`)
    return value
  },

  setStorage: async (key: string, value: unknown) => storage.set(key, value),

  /** Opens a document of the server in the phone's viewer. */
  async webview({ url }: { url: string }) {
    showLoading('打开中')
    try {
      await openDocument(url)
    } catch {
      showToast('文件打开失败')
    } finally {
      hideLoading()
    }
  },
}

export const $noClick = $js.noMultipleClicks
