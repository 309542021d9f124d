const mobileNumber = /^(13\d|14[014-9]|15[0-35-9]|16[2567]|17[0-8]|18\d|19[0-35-9])\d{4}(\d{4})$/

/** Hides the middle of what others should not read in full. */
export const Desensitized = {
  /** 138****5678; what is no mobile number stays as it is. */
  desensitizedPhone(phone: string | null | undefined): string {
    return phone ? phone.replace(mobileNumber, '$1****$2') : '***'
  },

  /** Keeps `front` characters at the start and `back` at the end. */
  desensitizedCommon(text: string | null | undefined, front: number, back: number): string {
    if (!text || text.length <= front + back) return '***'
    const hidden = '*'.repeat(text.length - front - back)
    return text.slice(0, front) + hidden + (back > 0 ? text.slice(-back) : '')
  },
}
