/*
 * Each exported function shows a loading notice, fetches a file to the phone, passes it on to the
 * album or to sharing, and takes the notice away in `finally`. A failed transfer ends in a toast
 * instead of a rejection, so a caller that awaits one can't tell failure from success.
 */
import { download, downloadMedia, saveToAlbum, shareFile } from '@/phone/files'
import { hideLoading, showLoading, showToast } from '@/phone/notices'
import { fileType } from './fileType'

const loadMedia = (url: string) => downloadMedia(url, fileType(url) === 'video')

export async function savePhoto(url: string) {
  showLoading('大图提取中')
  try {
    // A falsy answer from `saveToAlbum` shows no toast at all; only a throw counts as failure.
    if (await saveToAlbum(await loadMedia(url))) showToast('已保存至相册', { duration: 1000 })
  } catch {
    showToast('图片下载失败', { duration: 1000 })
  } finally {
    hideLoading()
  }
}

export async function sharePhoto(url: string) {
  showLoading('分享中···')
  try {
    await shareFile(await loadMedia(url))
  } catch {
    showToast('下载失败')
  } finally {
    hideLoading()
  }
}

/** Shares a document of the server. */
export async function appShare(url: string, extension = 'pdf') {
  showLoading()
  try {
    await shareFile(await download(url, `${Date.now()}.${extension}`))
  } catch {
    showToast('分享失败，请稍后再试')
  } finally {
    hideLoading()
  }
}
