/*
 * Adds users together with their login record, and puts together the record that a user gets of
 * themselves from the tables of users, logins, memberships and companies.
 */
import type { UserInfo } from '@/core/records'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'

export function addUser(store: Store, known: Pick<User, 'name' | 'phone'> & Partial<User>) {
  // The count gives the numbers: the first user gets account 100001 and code GH0001. Values in
  // known come later in the record and replace these.
  const number = store.users.list().length + 1
  const user = store.users.add({
    account: String(100000 + number),
    userCode: `GH${String(number).padStart(4, '0')}`,
    ...known,
  })
  // Logins are looked up by user id later, as in toUserInfo, so a user needs this record from the
  // start.
  store.logins.put({ userId: user.id })
  return user
}

/** A user's record as the user gets it. */
export function toUserInfo(store: Store, user: User): UserInfo {
  const { unionId, openId } = store.logins.get(user.id)
  const corpUserList = store.memberships
    .list({ userId: user.id })
    .map(({ corpId }) => store.companies.get(corpId))
  return {
    ...user,
    corpName: corpUserList.find(({ corpId }) => corpId === user.corpId)?.corpName ?? '',
    corpUserList,
    isBindWX: unionId ? 1 : 0,
    isBindIOS: openId ? 1 : 0,
  }
}
