/*
 * Lets users in and out: it sends SMS codes, logs in, refreshes sessions, registers and signs out.
 * The ways of logging in all come down to a user id, from which openSession makes the reply. A
 * phone that is proven but has no account leaves a row in provenPhones, and registering needs that
 * row, so a login attempt by SMS code or by proof of the phone has to come first. Handlers under
 * onPublic work from the body alone, while those under on start from the user or the session.
 */
import { takeProof } from '../../outside/outside'
import { isPassword } from './passwords'
import { endSession, openSession, refreshSession } from '../../core/sessions'
import { sendSmsCode, takeSmsCode } from './smsCodes'
import type { Login } from './tables'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import { addUser, toUserInfo } from '../account/users'

interface LogInFields {
  loginType: number
  phone: string
  /** The SMS code, or the user's id at WeChat or Apple. */
  code: string
  password: string
  /** Given out by the company that vouches for the id or the number. */
  proof: string
}

interface Registration {
  phone: string
  name: string
  invitationCode: string
}

/**
 * Ten minutes in milliseconds. A phone proven at 12:00 can register until just before 12:10,
 * because an `until` equal to the present time already counts as over.
 */
const timeToRegister = 10 * 60_000

export const login: Calls = (platform) => {
  const { on, onPublic, store } = platform

  onPublic<{ phone: string }>('GET USER authApi/auth/GetVerificationCode', ({ body }) =>
    sendSmsCode(platform, body.phone),
  )

  onPublic<LogInFields>('POST USER authApi/auth/GetAppAuthCode', ({ body }) =>
    openSession(platform, logIn(store, body)),
  )

  onPublic<{ refreshToken: string }>('POST USER authApi/auth/RefreshTokenByApp', ({ body }) =>
    refreshSession(platform, body.refreshToken),
  )

  onPublic<Registration>('POST USER authApi/auth/RegisterByApp', ({ body }) => {
    const { phone, name, invitationCode } = body
    if (!name) throw new Refusal('请填写真实姓名')
    const proven = store.provenPhones.find({ phone })
    // Who misses the reply tries again, and gets the same account until it has a company.
    const registered = store.users.find({ phone })
    // An account without a membership counts as unfinished, so its owner may register again while
    // the proof lasts. With a membership the call is refused, however fresh the proof.
    const isComplete = registered && store.memberships.find({ userId: registered.id })
    if (!proven || proven.until <= Date.now() || isComplete)
      throw new Refusal('手机号验证已失效，请重新获取验证码登录')
    const { id } = registered ?? addUser(store, { phone, name, invitationCode })
    // Repeats what addUser has just stored for a new account, but for an account found by phone
    // this is the step that brings in the corrected name and invitation code.
    store.users.change(id, { name, invitationCode })
    return openSession(platform, id, { isRegistration: true })
  })

  on('POST USER authApi/auth/GetUserInfo', ({ user }) => toUserInfo(store, user))

  on<{ cid: string }>('GET authApi/user/BindCid', ({ body, user, session }) => {
    store.pushClients.put({ cid: body.cid, userId: user.id, sessionId: session.id })
  })

  on('POST USER authApi/auth/LoginOutPutByApp', ({ session }) => endSession(store, session.id))
}

/** Gives the id of the user who proved to be one. */
function logIn(store: Store, { loginType, phone, code, password, proof }: LogInFields) {
  // Number() lets a type sent as the text "4" match as well; a missing one becomes NaN and ends in
  // the default. In the cases with a code or a proof, that is taken before the account is looked
  // up, so a bad one throws first.
  switch (Number(loginType)) {
    case 0:
      takeSmsCode(store, phone, code)
      return ownerOf(store, phone)
    case 1:
      return userWithPassword(store, phone, password)
    case 4:
      takeProof(store, code, proof)
      return boundUser(store, { unionId: code })
    case 5:
      takeProof(store, phone, proof)
      return ownerOf(store, phone)
    case 6:
      takeProof(store, code, proof)
      return boundUser(store, { openId: code })
    default:
      throw new Refusal('不支持的登录方式')
  }
}

function userWithPassword(store: Store, phone: string, password: string) {
  const user = store.users.find({ phone })
  const passwordHash = user && store.logins.get(user.id).passwordHash
  // An unknown phone, an account without a password and a wrong password get the same answer.
  // String() is there because scryptSync throws on a number.
  if (!passwordHash || !isPassword(String(password), passwordHash)) throw new Refusal('手机号或密码错误')
  return user.id
}

/** The phone is proven to be the caller's. Without an account, its owner may register now. */
function ownerOf(store: Store, phone: string) {
  const user = store.users.find({ phone })
  if (user) return user.id
  // RegisterByApp looks for this row later, so it has to outlast the refusal below, which
  // therefore carries keepsChanges.
  store.provenPhones.put({ phone, until: Date.now() + timeToRegister })
  throw new Refusal('该手机号尚未注册，请完善信息', { errorCode: 'A0010', keepsChanges: true })
}

function boundUser(store: Store, account: Pick<Login, 'unionId' | 'openId'>) {
  const found = store.logins.find(account)
  if (!found) throw new Refusal('该账号尚未绑定用户，请先用手机号登录后绑定')
  return found.userId
}
