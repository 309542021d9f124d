/*
 * Answers with the details of a customer named in reports. The person comes from the caller's
 * address book through contactOf, and visit figures come from the account with the same mobile
 * phone. Without such an account visitTimes is 0 and lastLoginTime is missing.
 */
import type { CustomerDetail } from '@/features/reports/records'
import type { Calls } from '../../core/subject'
import { contactOf } from '../contacts/addressBook'

/** The people whom reports name as visited. */
export const customers: Calls = ({ on, store }) => {
  on<{ id: string }>('GET PROC api/common/customer/detail/:id', ({ body, user }): CustomerDetail => {
    const { customerName, mobilePhone, crmCorpName, ...contact } = contactOf(store, user, body.id)
    const { sex, department, position, address, email } = contact
    const account = store.corvelAccounts.find({ phone: mobilePhone })
    return {
      name: customerName,
      sex,
      phone: mobilePhone,
      corpName: crmCorpName,
      department,
      position,
      address,
      email,
      lastLoginTime: account?.lastLoginTime,
      visitTimes: account?.visitTimes ?? 0,
    }
  })
}
