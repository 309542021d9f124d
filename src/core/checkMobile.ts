/** True when the phone field must be refused. Only the length counts: the field also takes user names. */
export const checkMobile = (phone: string): boolean => phone.length !== 11
