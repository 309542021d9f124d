/** What a text holds as JSON; nothing when it is another text, as addresses, messages and stored records may have. */
export function readJson<Value>(text?: string | null): Value | undefined {
  try {
    return (JSON.parse(text ?? '') as Value | null) ?? undefined
  } catch {
    return undefined
  }
}
