import { $httpApi } from '@/core/httpApi'
import { $store } from '@/core/store'

/** Makes the user the account manager of a customer. */
export async function dock(customerId: string) {
  await $httpApi.addCrmCustomerConnection({ customerId })
  mark(customerId, 1)
}

export async function undock(customerId: string, connectionId: string) {
  await $httpApi.cancelCrmCustomerConnection({ connectionId })
  mark(customerId, 0)
}

/** The address book shows it, too. */
function mark(id: string, isConnection: 0 | 1) {
  const contact = $store.contactList.find((entry) => entry.id === id)
  if (contact) $store.editContactAction(Object.assign({}, contact, { isConnection }))
}
