/*
 * Turns a password into the text "salt:hash", both in hex, and checks one by hashing it again with
 * the stored salt.
 */
import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto'

export function hashPassword(password: string) {
  const salt = randomBytes(16)
  return `${salt.toString('hex')}:${scryptSync(password, salt, 32).toString('hex')}`
}

export function isPassword(password: string, passwordHash: string) {
  const [salt, hash] = passwordHash.split(':').map((part) => Buffer.from(part, 'hex')) as [Buffer, Buffer]
  // timingSafeEqual throws on unequal lengths, so this 32 must match the one in hashPassword.
  return timingSafeEqual(scryptSync(password, salt, 32), hash)
}
