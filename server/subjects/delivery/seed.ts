import type { ConfirmContact } from '@/features/delivery/records'
import type { Store } from '../../core/store'
import type { People } from '../account/people'
import { addUser } from '../account/users'
import { setConfirmation } from './confirmations'
import { attachReceipt, writeReceipt } from './reports'

/** What the customer has answered, by the status of a project that was handed over. */
const answers: Record<string, ConfirmContact['status']> = { 3: 0, 4: 2, 5: 1, 9: 1 }

/** The first contact of each customer uses the app, too. */
export function seed(store: Store, { manager }: People) {
  for (const { prjInfoId, prjStatus, listContacts, actDeliverTime } of store.projects.list()) {
    const [contact] = listContacts
    if (!contact) continue
    const { name, phone } = contact
    const { id: userId } = store.users.find({ phone }) ?? addUser(store, { name, phone })
    const status = answers[prjStatus]
    if (status === undefined) continue
    writeReceipt(store, prjInfoId, manager.name, actDeliverTime)
    setConfirmation(store, prjInfoId, 4, userId, status)
    if (status === 1) attachReceipt(store, prjInfoId)
  }
}
