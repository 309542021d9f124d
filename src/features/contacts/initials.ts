/** An entry with the letter under which it stands: "A" to "Z", or "#". */
export type Filed<Entry> = Entry & { initial: string }

// The readings are many: a page shows without them, and they come while its first list is on its way.
const loadReadings = () => import('@/core/pinyin')
loadReadings().catch(() => {})

export async function addInitials<Entry extends { customerName: string }>(
  entries: Entry[],
): Promise<Filed<Entry>[]> {
  const { getFirstLetter } = await loadReadings()
  return entries.map((entry) => ({ initial: getFirstLetter(entry.customerName), ...entry }))
}
