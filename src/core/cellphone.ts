import { dial } from '@/phone/telephone'

/** Calls a number, once the user confirms it in the phone's dialler. */
export function cellphone({ phoneNumber }: { phoneNumber?: string | null }) {
  if (phoneNumber) dial(phoneNumber)
}
