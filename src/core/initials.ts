/** An entry with the letter under which it stands: "A" to "Z", or "#" for all else. */
export type Filed<Entry> = Entry & { initial: string }

interface Named {
  customerName: string
}

/** The readings of all characters are many: they come while the list itself is on its way. */
export async function addInitials<Entry extends Named>(
  list: Entry[] | Promise<Entry[] | undefined>,
): Promise<Filed<Entry>[]> {
  const [{ getFirstLetter }, entries = []] = await Promise.all([import('./pinyin'), list])
  return entries.map((entry) => ({ initial: getFirstLetter(entry.customerName), ...entry }))
}

const names = new Intl.Collator('zh-Hans-CN')

/** The order of an address book: "A" to "Z", then "#". */
export const byPinyin = (a: Filed<Named>, b: Filed<Named>) =>
  Number(a.initial === '#') - Number(b.initial === '#') ||
  a.initial.localeCompare(b.initial) ||
  names.compare(a.customerName, b.customerName)
