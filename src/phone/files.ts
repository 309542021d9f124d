import type { StoredFile } from './installedFiles'
import { fetchContent } from './network'
import { ask, hideLoading } from './notices'
import { withinApp } from './presence'
import { isInstalled, isWebKit } from './system'

interface Choice {
  /** The media types to choose from; all without it. */
  accept?: string
  multiple?: boolean
  /** Opens the phone's camera in place of its files. */
  camera?: boolean
}

const isActive = () => navigator.userActivation.isActive
/** After a download, WebKit opens none however quick it was. */
const opensWindows = () => !isWebKit && isActive()

/** Browsers open choosers, windows and other apps only within seconds of a tap: what has taken longer needs another one. */
async function isTapped(question: string, confirmText: string, isInTime = isActive()) {
  if (isInTime) return true
  hideLoading()
  return !!(await ask(question, { confirmText }))
}

/** Lets the user choose files; none when the choice is cancelled. */
export async function pickFiles({ accept = '', multiple = false, camera = false }: Choice) {
  if (!(await isTapped('请选择文件', '选择'))) return []

  const input = Object.assign(document.createElement('input'), { type: 'file', accept, multiple })
  if (camera) input.capture = 'environment'
  input.hidden = true
  // Outside the document some web views forget it before the answer comes.
  document.body.append(input)
  const choice = new Promise((resolve) => {
    input.addEventListener('change', resolve)
    input.addEventListener('cancel', resolve)
    input.click()
  })
  await withinApp(choice)
  input.remove()
  return [...input.files!]
}

/** An address for a file on the phone, for pictures and uploads. It ends in the file's name, so that its kind can be told. */
export const fileUrl = (file: File) => `${URL.createObjectURL(file)}#/${file.name}`

/** Fetches a file, by default under the name in its address. */
export async function download(url: string, name?: string) {
  const content = await fetchContent(url)
  return new File([content], name ?? nameOf(url, content.type), { type: content.type })
}

/** Other apps tell a file's kind by its extension. */
function nameOf(url: string, type: string) {
  const name = decodeURIComponent(new URL(url, location.href).pathname.split('/').at(-1)!)
  return name.includes('.') ? name : `${name}.${type.split('/')[1]}`
}

/**
 * What the browser shows without running anything in it. All else could read what the app keeps, as a file is shown under the
 * app's own address.
 */
const shownTypes =
  /^(application\/pdf|text\/plain|image\/(png|jpeg|gif|webp|bmp|avif)|audio\/[\w.-]+|video\/[\w.-]+)(;|$)/

/** Shows a file of the server in the phone's viewer; what that can't show is saved. */
export async function openDocument(url: string) {
  const file = await download(url)
  if (isInstalled) await (await import('./installedFiles')).openStored(file)
  else if (!shownTypes.test(file.type)) keepFile(file)
  else if (await isTapped('文件已下载', '打开', opensWindows()))
    follow({ href: URL.createObjectURL(file), target: '_blank' })
}

/** Fetches a photo or a video. In an installed app the phone itself loads the videos of the web. */
export async function downloadMedia(url: string, isVideo: boolean) {
  const { href } = new URL(url, location.href)
  if (!isInstalled || !isVideo || !href.startsWith('http')) return download(url)
  return (await import('./installedFiles')).loadVideo(href)
}

/** Saves a photo or a video in the phone's album, or among the browser's downloads; false when the album doesn't take it. */
export async function saveToAlbum(file: File | StoredFile) {
  if (isInstalled || 'uri' in file) return (await import('./installedFiles')).saveStored(file)
  keepFile(file)
  return true
}

/** Hands a file to another app of the user's choice; false when the user chooses none. */
export async function shareFile(file: File | StoredFile) {
  if (isInstalled || 'uri' in file) return (await import('./installedFiles')).shareStored(file)
  try {
    if (!navigator.canShare?.({ files: [file] })) keepFile(file)
    else if (await isTapped('文件已下载', '分享')) await navigator.share({ files: [file] })
    else return false
    return true
  } catch (error) {
    if (/cancel|abort/i.test(String(error))) return false
    throw error
  }
}

/** Puts a file among the browser's downloads. */
export const keepFile = (file: File) => follow({ href: URL.createObjectURL(file), download: file.name })

function follow(link: { href: string; target?: string; download?: string }) {
  Object.assign(document.createElement('a'), link).click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}
