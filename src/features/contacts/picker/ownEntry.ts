import type { Filed } from '@/core/initials'
import { $store } from '@/core/store'
import type { CrmCustomerEntry } from '../records'

/** The user as one of the people to pick, under a heading of their own; none if another one is searched for. */
export function ownEntry(searchValue: string): Filed<CrmCustomerEntry>[] {
  const { id = '', name = '', phone = '', head = '', corpId = '', corpName = '' } = $store.userInfo
  if (![name, phone].some((text) => text.includes(searchValue))) return []
  return [
    {
      initial: '本人',
      id,
      userId: id,
      companyUserId: id,
      customerName: name,
      mobilePhone: phone,
      head,
      crmCorpId: corpId,
      crmCorpName: corpName,
      isRegister: 1,
      isZinnetRegister: 1,
      isCorvelRegister: 0,
      isConnection: 0,
    },
  ]
}
