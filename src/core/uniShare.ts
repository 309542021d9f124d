import { hideLoading, showLoading, showToast } from '@/phone/notices'
import { shareLink } from '@/phone/share'
import { isInstalled } from '@/phone/system'
import { appConfig } from './config'

interface Card {
  share?: { title?: string }
  /** The page that the link opens. */
  path?: string
  /** Of a document, which goes instead of a page. */
  address?: string
}

/** Sends a link to a chat. */
export async function uniShareMethod({ share = {}, path = 'pages/home/home', address }: Card) {
  showLoading('分享中', true)
  const timer = setTimeout(hideLoading, 2000)
  // A packed app has no address of its own that others could open.
  const app = isInstalled ? appConfig.BASE_API : '/'
  const url = new URL(address ?? `${app}#/${path.replace(/^\//, '')}`, location.href).href
  const outcome = await shareLink({ title: share.title, url }).catch(() => 'failed' as const)
  clearTimeout(timer)
  hideLoading()
  if (outcome !== 'cancelled') showToast(messages[outcome])
}

const messages = { shared: '分享成功！', copied: '链接已复制，可以粘贴到聊天中', failed: '分享失败！' }
