/**
 * The address of something on the web, or on the server itself, that a record, a message or another app names; it may come
 * percent-encoded. Undefined for any other: that could run as a part of the app.
 */
export function webAddress(text = '') {
  try {
    const plain = /^https?%3A/i.test(text) ? decodeURIComponent(text) : text
    const { protocol, href } = new URL(plain.startsWith('/') ? location.origin + plain : plain)
    return ['http:', 'https:'].includes(protocol) ? href : undefined
  } catch {
    return undefined
  }
}
