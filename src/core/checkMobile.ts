/** Where a mobile phone's number is asked for and nothing else. */
export const isMobileNumber = (text: string) => /^1[3-9]\d{9}$/.test(text)

/** Of a mobile phone or an office, which may come without its area code. */
export const isPhoneNumber = (text: string) => isMobileNumber(text) || /^(0\d{2,3}-?)?\d{7,8}$/.test(text)

/** True when the phone field must be refused. Only the length counts: the field also takes user names. */
export const checkMobile = (phone: string): boolean => phone.length !== 11
