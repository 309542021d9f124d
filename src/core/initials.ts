/** An entry with the letter under which it stands: "A" to "Z", or "#". */
export type Filed<Entry> = Entry & { initial: string }

/** The readings of all characters are many: they come while the list itself is on its way. */
export async function addInitials<Entry extends { customerName: string }>(
  list: Entry[] | Promise<Entry[] | undefined>,
): Promise<Filed<Entry>[]> {
  const [{ getFirstLetter }, entries = []] = await Promise.all([import('./pinyin'), list])
  return entries.map((entry) => ({ initial: getFirstLetter(entry.customerName), ...entry }))
}
