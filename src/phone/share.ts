import type { ShareOptions } from '@capacitor/share'

/** Hands something to another app of the user's choice; false when the user chooses none. */
export async function handOver(options: ShareOptions) {
  const { Share } = await import('@capacitor/share')
  try {
    await Share.share({ ...options, dialogTitle: '分享' })
    return true
  } catch (error) {
    if (/cancel/i.test(String(error))) return false
    throw error
  }
}

/** Hands a link to another app; where the phone can't, the link is copied. */
export async function shareLink(link: { title?: string; url: string }) {
  const { Share } = await import('@capacitor/share')
  if ((await Share.canShare()).value) return (await handOver(link)) ? 'shared' : 'cancelled'
  await navigator.clipboard.writeText(link.url)
  return 'copied'
}
