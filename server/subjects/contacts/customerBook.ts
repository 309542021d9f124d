/*
 * Offers the shared contacts under other field names, with corpName and corpId for the company and
 * customerId for the contact. Bodies pass through readContact on the way in, rows through
 * toBookContact on the way out, and the records are the same ones the address book uses. Rights
 * come from contactOf and contactsOf.
 */
import type { PageResult } from '@/core/records'
import type { BookContact } from '@/features/projects/records'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { accountsOf, contactOf, contactsOf, listPeople } from './addressBook'
import type { Person } from './addressBook'

/** The address book's customers, as older pages know them. */
export const customerBook: Calls = ({ on, store }) => {
  on<PageQuery>('POST api/Equipment/ICrmCustomerList', ({ body, user }): PageResult<BookContact> =>
    listPeople(contactsOf(store, user), body, (contact) => toBookContact(store, user, contact)),
  )

  on<BookContact>('POST api/Equipment/IAppCrmCustomer', ({ body, user }) => {
    store.contacts.add({ ...readContact(body), ownerId: user.id, ownerCorpId: user.corpId })
  })

  on<BookContact & { id: string }>('POST api/Equipment/IUpdateCrmCustomer', ({ body, user }) => {
    // contactOf runs first, so a contact out of the user's reach is refused before the body is
    // read.
    store.contacts.change(contactOf(store, user, body.id).id, readContact(body))
  })

  on<{ customerId: string; operationType: 1 | 2 }>(
    'POST PROC api/Equipment/IConnectionStatus',
    ({ body, user }) => {
      const contact = contactOf(store, user, body.customerId)
      // A contact held by someone else can be neither taken nor released; the present account
      // manager may repeat the call freely.
      if (contact.contactBy && contact.contactBy !== user.id)
        throw new Refusal(`该用户已被${store.users.get(contact.contactBy).name}对接`)
      // Number lets "1" count as 1. Other values release the contact.
      contact.contactBy = Number(body.operationType) === 1 ? user.id : ''
    },
  )

  function readContact({ customerName, mobilePhone, corpName, ...fields }: BookContact) {
    if (!customerName || !mobilePhone || !corpName) throw new Refusal('请填写姓名、手机号和单位')
    const { sex, department, position, email } = fields
    // The company id is looked up by the exact name and stays empty when the registry has no such
    // company.
    const crmCorpId = store.registryCompanies.find({ companyName: corpName })?.id ?? ''
    return { customerName, mobilePhone, crmCorpName: corpName, crmCorpId, sex, department, position, email }
  }
}

function toBookContact(store: Store, user: User, contact: Person): BookContact {
  const { id, customerName, mobilePhone, sex, department, position, email, contactBy } = contact
  // The type follows from this lookup. For user 2, a contact held by 2 gives 1, one held by 5
  // gives 2, and one with no manager found gives 0.
  const manager = store.users.find({ id: contactBy })
  return {
    customerId: id,
    customerName,
    mobilePhone,
    sex,
    corpName: contact.crmCorpName,
    corpId: contact.crmCorpId,
    department,
    position,
    email,
    connectionType: !manager ? 0 : manager.id === user.id ? 1 : 2,
    contactByName: manager?.name,
    contactByAccount: manager?.account,
    companyUserId: accountsOf(store, contact).userId,
  }
}
