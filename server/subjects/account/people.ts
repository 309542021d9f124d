/*
 * Fills a new store with the people and companies to try the app with. The accounts come from one
 * list, which also makes the text that describes them. seedPeople adds the users first, because
 * logins, invitations, memberships and applications refer to their ids or account numbers, and
 * returns the people by role for other code to use.
 */
import { applyToJoin } from './companies'
import { daysFromNow } from '../../core/dates'
import { phoneOwner } from '../../outside/outside'
import { hashPassword } from '../login/passwords'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { addUser } from './users'

/** The accounts to try the app with; they share one password. */
export const trialPassword = 'Quorrin123'
// Hashing is slow on purpose, and each test has a platform with these accounts.
const passwordHash = hashPassword(trialPassword)
/**
 * The order matters: seedPeople names the users by their position here, and addUser numbers them
 * in this order. A new account needs a place in SeededUsers and in that destructuring too.
 */
export const trialAccounts = [
  { name: '陈志远', phone: '13800000001', role: '项目经理，两家企业的管理员' },
  { name: '林海峰', phone: '13800000002', role: '施工经理，企业管理员' },
  { name: '王建国', phone: phoneOwner.phone, role: '施工人员' },
  { name: '赵小磊', phone: '13800000004', role: '施工人员' },
  { name: '孙丽', phone: '13800000005', role: '尚未加入企业' },
  { name: '何志明', phone: '13800000006', role: '第二家企业的项目经理，企业管理员' },
  { name: '高翔', phone: '13800000007', role: '第二家企业的施工人员' },
] as const

export const describeTrialAccounts = () =>
  [
    `试用账号（密码均为 ${trialPassword}）：`,
    ...trialAccounts.map(({ phone, name, role }) => `  ${phone}  ${name}  ${role}`),
    '',
    '客户在 /outside/receipts 签收项目。',
    '短信验证码会显示在这里。',
  ].join('\n')

/**
 * Seven places, one for each trial account; map gives a plain array, whose length the compiler
 * doesn't know.
 */
type SeededUsers = [User, User, User, User, User, User, User]

export type People = ReturnType<typeof seedPeople>

export function seedPeople(store: Store) {
  const users = trialAccounts.map(({ name, phone }) => {
    const user = addUser(store, { name, phone })
    store.logins.change(user.id, { passwordHash })
    return user
  })
  const [manager, constructionManager, worker, secondWorker, newcomer, dockManager, dockWorker] =
    users as SeededUsers
  // The worker's login gets the ids of the outside phone owner, whose number this account has as
  // well.
  store.logins.change(worker.id, { unionId: phoneOwner.unionId, openId: phoneOwner.openId })

  // The code is the inviter's account number, which is what the list of invited users searches
  // for.
  for (const user of [worker, secondWorker, newcomer]) user.invitationCode = constructionManager.account
  constructionManager.invitationCode = manager.account

  const company = store.companies.add({ corpName: '蓝海工业服务有限公司' })
  const secondCompany = store.companies.add({ corpName: '东港船舶工程有限公司' })
  // This is the manager's second membership. The loop below sets corpId from the first company
  // alone, so that one stays the manager's current company.
  store.memberships.add({ corpId: secondCompany.corpId, userId: manager.id, isAdmin: true })
  const admins = [manager, constructionManager, dockManager]
  for (const [{ corpId }, staff] of [
    [company, [manager, constructionManager, worker, secondWorker]],
    [secondCompany, [dockManager, dockWorker]],
  ] as const)
    for (const user of staff) {
      // The current company and the membership are set together, since toUserInfo finds the
      // company's name through the memberships.
      user.corpId = corpId
      store.memberships.add({ corpId, userId: user.id, isAdmin: admins.includes(user) })
    }

  // The two workers are members already, so their old applications, 610 and 422 days back, get
  // status '1'. The newcomer's application from yesterday keeps the status that applyToJoin gives
  // it.
  for (const [user, days] of [
    [worker, -610],
    [secondWorker, -422],
  ] as const)
    applyToJoin(store, user, company.corpId, daysFromNow(days, '08:45:00')).applyStatus = '1'
  applyToJoin(store, newcomer, secondCompany.corpId, daysFromNow(-1, '16:20:00'))

  return {
    company,
    secondCompany,
    manager,
    constructionManager,
    worker,
    secondWorker,
    newcomer,
    dockManager,
    dockWorker,
  }
}
