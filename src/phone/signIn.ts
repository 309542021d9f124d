/** What an outside company says of the user, and its proof for the server. */
export interface OutsideAccount {
  /** The user's id with that company, or the phone number for a carrier. */
  id: string
  proof: string
}

export class SignInFailure extends Error {
  constructor(
    message: string,
    readonly code?: number,
  ) {
    super(message)
  }
}

const noNetwork = 30005

/** Signs the user in with WeChat, Apple, or by the phone number that the carrier knows. */
export async function signInWith(
  provider: 'weixin' | 'apple' | 'carrier',
  service: string,
): Promise<OutsideAccount> {
  if (!service) throw new SignInFailure('')
  const reply = await fetch(service + provider, { method: 'POST' }).catch(() => {
    throw new SignInFailure('', noNetwork)
  })
  if (!reply.ok) throw new SignInFailure(await reply.text())
  return reply.json()
}
