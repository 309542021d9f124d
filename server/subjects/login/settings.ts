/*
 * Lets a signed-in user set a new password and bind or unbind outside accounts. A new password
 * takes three calls in order: the first sends an SMS code to the user's own phone, the second
 * trades it for a random forgetCode, and the third trades that for the new hash. The table
 * passwordChanges carries the state between the last two. Passwords and bindings end up in the
 * user's row in logins, which logging in reads.
 */
import { randomUUID } from 'node:crypto'
import { endSession } from '../../core/sessions'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import { takeProof } from '../../outside/outside'
import { hashPassword } from './passwords'
import { sendSmsCode, takeSmsCode } from './smsCodes'
import type { Login } from './tables'

const timeToChoose = 10 * 60_000
/**
 * Digits, Latin letters and whatever is neither, Chinese characters included. "abcd1234" matches
 * two of them and passes, "12345678" matches one and is refused.
 */
const classes = [/\d/, /[a-z]/i, /[^\da-z]/i]

/** How a user who is signed in will log in from now on. */
export const settings: Calls = (platform) => {
  const { on, store } = platform

  on('GET USER authApi/auth/GetVerificationCodeByForget', ({ user }) => sendSmsCode(platform, user.phone))

  on<{ code: string }>('POST USER authApi/user/checkForgetUserPasswordCode', ({ body, user }) => {
    takeSmsCode(store, user.phone, body.code)
    const forgetCode = randomUUID()
    store.passwordChanges.put({ userId: user.id, forgetCode, until: Date.now() + timeToChoose })
    return forgetCode
  })

  on<{ forgetCode: string; passWord: string }>(
    'POST USER authApi/user/forgetUserPassword',
    ({ body, user, session }) => {
      const { forgetCode, passWord = '' } = body
      const change = store.passwordChanges.find({ userId: user.id, forgetCode })
      if (!change || change.until <= Date.now()) throw new Refusal('验证已失效，请重新获取验证码')
      const isMixed = classes.filter((kind) => kind.test(passWord)).length > 1
      if (!/^.{8,16}$/u.test(passWord) || !isMixed)
        throw new Refusal('密码须为8-16位，至少包含数字、字母和字符中的两类')
      // The forgetCode serves for one change. It goes only after the checks above, so a password
      // that was refused can be tried again with the same code.
      store.passwordChanges.remove(user.id)
      store.logins.change(user.id, { passwordHash: hashPassword(passWord) })
      // Whoever had the old one is out.
      for (const { id } of store.sessions.list({ userId: user.id }))
        if (id !== session.id) endSession(store, id)
    },
  )

  // The account holds a single key, unionId or openId, so its first value is the id that the proof
  // has to vouch for. Binding again what is already the user's own passes; an id that belongs to
  // somebody else is refused.
  const bind = (userId: string, account: Pick<Login, 'unionId' | 'openId'>, proof: string) => {
    takeProof(store, Object.values(account)[0]!, proof)
    const owner = store.logins.find(account)
    if (owner && owner.userId !== userId) throw new Refusal('该账号已绑定其他用户')
    store.logins.change(userId, account)
  }

  on<{ unionId: string; proof: string }>('POST USER authApi/user/bindWx', ({ body, user }) =>
    bind(user.id, { unionId: body.unionId }, body.proof),
  )
  on<{ openId: string; proof: string }>('POST USER authApi/user/bindIOSInput', ({ body, user }) =>
    bind(user.id, { openId: body.openId }, body.proof),
  )
  // `void` drops what change returns, so the handler gives no result.
  on(
    'POST USER authApi/user/relieveWx',
    ({ user }) => void store.logins.change(user.id, { unionId: undefined }),
  )
  on(
    'POST USER authApi/user/relieveIOSOpenId',
    ({ user }) => void store.logins.change(user.id, { openId: undefined }),
  )
}
