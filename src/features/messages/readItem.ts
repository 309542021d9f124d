/** The entry that a push message hands to the page that it opens, as JSON; nothing when it is no such text. */
export function readItem<Item extends object>(text = ''): Partial<Item> {
  try {
    return (JSON.parse(text) as Item | null) ?? {}
  } catch {
    return {}
  }
}
