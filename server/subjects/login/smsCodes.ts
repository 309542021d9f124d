/*
 * Sends six-digit codes to phones and takes them back, with one row in smsCodes for each phone in
 * between.
 */
import { randomInt } from 'node:crypto'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Platform } from '../../core/subject'

const life = 5 * 60_000
const attemptsAllowed = 5

export function sendSmsCode({ store, options }: Platform, phone: string) {
  if (!/^\d{11}$/.test(phone)) throw new Refusal('请输入正确的手机号')
  // Padding keeps the length at six: 42 becomes "000042".
  const code = String(randomInt(1_000_000)).padStart(6, '0')
  store.smsCodes.put({ phone, code, until: Date.now() + life, wrongAttempts: 0 })
  options.onCode(phone, code)
}

/** Takes the code that was sent to a phone; it counts once. */
export function takeSmsCode(store: Store, phone: string, code: string) {
  const sent = store.smsCodes.find({ phone })
  if (!sent || sent.until <= Date.now()) throw new Refusal('验证码已失效，请重新获取')
  if (sent.code === code) return store.smsCodes.remove(phone)
  // The fifth wrong code removes the row, after which even the right one is refused as expired.
  // The count must outlast the refusal, hence keepsChanges.
  if (++sent.wrongAttempts === attemptsAllowed) store.smsCodes.remove(phone)
  throw new Refusal('验证码错误', { keepsChanges: true })
}
