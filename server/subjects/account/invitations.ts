/*
 * Lists the users who registered with the caller's account number as their invitation code,
 * searched by name or phone and given in pages.
 */
import type { InvitedUser } from '@/features/account/records'
import type { PageResult } from '@/core/records'
import { hasText } from '../../core/search'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'

export const invitations: Calls = ({ on, store }) => {
  on<PageQuery>('POST authApi/user/InvitedUserList', ({ body, user }): PageResult<InvitedUser> => {
    const invited = store.users
      .list({ invitationCode: user.account })
      .filter(({ name, phone }) => hasText([name, phone], body.searchValue))
      .map(({ id, name, head, phone, corpId }) => {
        // An invited user without a known company gets an empty company name.
        const corpName = store.companies.find({ corpId })?.corpName ?? ''
        return { id, name, head, phone, corpName }
      })
    // Search and reversal come before paging, so pages are cut from the final order.
    return paged(invited.toReversed(), body)
  })
}
