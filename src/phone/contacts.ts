import { withinApp } from './presence'

export interface PhoneContact {
  name: string
  /** Empty when there is none. */
  mobile: string
}

/** With the sign behind its area code, which belongs to the number. */
const landline = /^\s*0\d{2,3}-\d{7,8}\s*$/

/** A phone number without the signs that part its digits, and without the code of China. */
export function plainNumber(text: string) {
  if (/\p{L}/u.test(text) || landline.test(text)) return text.trim()
  return text.replace(/[^\d+]/g, '').replace(/^(\+86|0086|86(?=1\d{10}$))/, '')
}

interface ContactPicker {
  select(
    properties: ('name' | 'tel')[],
    options: { multiple: boolean },
  ): Promise<{ name?: string[]; tel?: string[] }[]>
}

const picker = (navigator as Navigator & { contacts?: ContactPicker }).contacts

/** Whether a browser lets the user choose contacts of the phone's address book. An installed app reads all of them. */
export const hasContactPicker = !!picker

/** Shows the phone's own address book; gives whom the user chooses there, and nobody when it is closed. */
export async function pickPhoneContacts(): Promise<PhoneContact[]> {
  const picked = await withinApp(picker!.select(['name', 'tel'], { multiple: true }))
  return picked.map(({ name, tel }) => toContact(name?.[0], tel?.[0]))
}

/** Everybody in the phone's address book, for an installed app that may read it. */
export async function readPhoneContacts(): Promise<PhoneContact[]> {
  const { Contacts } = await import('@capacitor-community/contacts')
  const { contacts } = await Contacts.getContacts({ projection: { name: true, phones: true } })
  return contacts.map(({ name, phones }) => toContact(name?.display, phones?.[0]?.number))
}

const toContact = (name?: string | null, number?: string | null) => ({
  name: name ?? '',
  mobile: plainNumber(number ?? ''),
})
