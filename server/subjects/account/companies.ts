/*
 * Handles finding a company, joining it and switching to it. A join creates a membership at once
 * for somebody fresh from registration; otherwise it stores an application that an administrator
 * of the company decides later. Both ways end in `enter`. Membership is what switching asks for,
 * and its `isAdmin` flag settles who sees and decides applications. Joining does not select the
 * company: `user.corpId` is set by the switch, which also renews the session.
 */
import { timeText } from '../../core/dates'
import { hasText } from '../../core/search'
import { renewSession } from '../../core/sessions'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { paged, Refusal } from '../../core/subject'
import type { PageQuery, Calls } from '../../core/subject'

interface Decision {
  corpId: string
  userId: string
  /** 1 grants, 2 refuses. */
  auditType: number
}

export const companies: Calls = (platform) => {
  const { on, onPublic, store, tell } = platform
  const companiesNamed = (text?: string) => store.companies.list(({ corpName }) => hasText([corpName], text))

  onPublic<PageQuery>('POST USER authApi/QelSysCorp/GetQelSysCorpList', ({ body }) => {
    // The spelling `cropName` is part of the reply that callers read, so renaming it would break
    // them.
    const entries = companiesNamed(body.searchValue).map(({ corpId, corpName }) => ({
      id: corpId,
      cropName: corpName,
    }))
    return paged(entries, body)
  })

  on<PageQuery>('POST authApi/QelSysCorp/GetQelSysCorpListByZinnet', ({ body }) =>
    paged(companiesNamed(body.searchValue), body),
  )

  on<PageQuery>('POST USER authApi/CorpUser/GetUserAdminAuthCorpList', ({ body, user }) => {
    const found = companiesNamed(body.searchValue).filter(({ corpId }) => administers(store, user.id, corpId))
    // Returns the bare items of the page, unlike the other lists here, which return the whole page
    // result.
    return paged(found, body).items
  })

  on<{ corpId: string }>('POST USER authApi/auth/ChangeCorpByApp', ({ body, user, session }) => {
    if (!store.memberships.find({ corpId: body.corpId, userId: user.id }))
      throw new Refusal('您不是该企业的成员')
    user.corpId = body.corpId
    return renewSession(platform, session)
  })

  on<{ corpId: string }>('POST USER authApi/CorpUser/JoinCorp', ({ body, user, session }) => {
    const { corpId } = store.companies.get(body.corpId)
    const userId = user.id
    if (store.memberships.find({ corpId, userId })) {
      // Who registers may have missed the reply, and tries again.
      if (session.isRegistration && !user.corpId) return
      throw new Refusal('您已是该企业的成员')
    }

    // Who registers enters the company named in the registration form; every other one is asked first.
    if (session.isRegistration && !store.memberships.find({ userId })) {
      enter(store, userId, corpId)
      return
    }
    // Only a waiting application blocks a new one; after a refusal the user may apply again.
    if (store.joinApplications.find({ corpId, userId, applyStatus: '0' }))
      throw new Refusal('您的申请正在审批中')
    tell('joinAsked', applyToJoin(store, user, corpId))
  })

  on<PageQuery>('POST apiauth/CorpUserApply/GetUserApplyList', ({ body, user }) =>
    paged(store.joinApplications.list({ userId: user.id }).toReversed(), body),
  )

  on<PageQuery>('POST apiauth/CorpUserApply/GetApplyList', ({ body, user }) =>
    paged(
      store.joinApplications.list(({ corpId }) => administers(store, user.id, corpId)).toReversed(),
      body,
    ),
  )

  on<Decision>('POST authApi/CorpUser/JoinCorpByApply', ({ body, user }) => {
    const { corpId, userId, auditType } = body
    if (!administers(store, user.id, corpId)) throw new Refusal('您没有审批权限')
    // Looking for status '0' alone makes a decision final: a second one finds nothing and is
    // refused, whichever way the first went.
    const application = store.joinApplications.find({ corpId, userId, applyStatus: '0' })
    if (!application) throw new Refusal('该申请已处理')

    // Accepts 1 as a number or as text. Every other value, a missing one included, refuses the
    // application.
    const isGranted = Number(auditType) === 1
    application.applyStatus = isGranted ? '1' : '2'
    if (isGranted) enter(store, userId, corpId)
    // Told last, when the application has its final status and a granted user is already a member.
    tell('joinDecided', application)
  })
}

/**
 * The search for earlier members runs before `add`, so the new membership does not count itself:
 * in an empty company it finds none and `isAdmin` becomes true.
 */
function enter(store: Store, userId: string, corpId: string) {
  // The first one in a company decides who follows.
  store.memberships.add({ corpId, userId, isAdmin: !store.memberships.find({ corpId }) })
  // Templates for everybody still name their writers one by one, so a new member has to be added
  // to each of them.
  for (const { id, writers } of store.reportTemplates.list({ corpId, isForAll: true }))
    store.reportTemplates.change(id, { writers: [...writers, userId] })
}

/**
 * Somebody without a membership in the company gets false, just like an ordinary member.
 */
export const administers = (store: Store, userId: string, corpId: string) =>
  !!store.memberships.find({ userId, corpId })?.isAdmin

/**
 * Copies the company's fields into the application as they are at this moment. Callers may pass a
 * time of their own; without one, the current time serves for both creation and application.
 */
export function applyToJoin(store: Store, user: User, corpId: string, time = timeText()) {
  return store.joinApplications.add({
    ...store.companies.get(corpId),
    userId: user.id,
    name: user.name,
    account: user.account,
    createTime: time,
    applyTime: time,
    applyStatus: '0',
    applyResult: '',
  })
}
