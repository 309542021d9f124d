import { pinyin } from 'pinyin-pro'

/** The letter under which lists file a person: "A" to "Z", or "#" for a name that begins with no letter. */
export function getFirstLetter(name: string | null | undefined): string {
  if (!name) return '#'
  // As a surname, 曾 reads Zeng and not Ceng.
  const [initial = ''] = pinyin(name.trim(), {
    surname: 'head',
    pattern: 'first',
    toneType: 'none',
    type: 'array',
  })
  return /^[a-z]$/i.test(initial) ? initial.toUpperCase() : '#'
}
