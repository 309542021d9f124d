/** Downloads a file and shows it in the browser's viewer; what it can't show is saved. */
export async function openDocument(url: string) {
  const reply = await fetch(url, { signal: AbortSignal.timeout(60000) }).catch(() => undefined)
  if (!reply?.ok) return
  const file = URL.createObjectURL(await reply.blob())
  const link = document.createElement('a')
  Object.assign(link, { href: file, target: '_blank' })
  link.click()
  setTimeout(() => URL.revokeObjectURL(file), 60000)
}
