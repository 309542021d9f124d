interface Filed {
  /** "A" to "Z", or "#" for all else. */
  initial: string
  customerName: string
}

const names = new Intl.Collator('zh-Hans-CN')

/** The order of an address book: "A" to "Z", then "#". */
export const byPinyin = (a: Filed, b: Filed) =>
  Number(a.initial === '#') - Number(b.initial === '#') ||
  a.initial.localeCompare(b.initial) ||
  names.compare(a.customerName, b.customerName)
