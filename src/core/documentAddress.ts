/** The address of a document that a message or another app names, if it is one of the web; it may come percent-encoded. */
export function documentAddress(text: string) {
  try {
    const { protocol, href } = new URL(/^https?%3A/i.test(text) ? decodeURIComponent(text) : text)
    return ['http:', 'https:'].includes(protocol) ? href : undefined
  } catch {
    return undefined
  }
}
