/** Hands a link to another app of the user's choice; where the phone can't, the link is copied. */
export async function shareLink(link: { title?: string; url: string }) {
  const { Share } = await import('@capacitor/share')
  if (!(await Share.canShare()).value) {
    await navigator.clipboard.writeText(link.url)
    return 'copied'
  }
  try {
    await Share.share(link)
    return 'shared'
  } catch (error) {
    if (/cancel/i.test(String(error))) return 'cancelled'
    throw error
  }
}
