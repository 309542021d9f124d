import { hasText } from '../../core/search'
import { paged } from '../../core/subject'
import type { PageQuery, Calls } from '../../core/subject'

/** The public company registry: what the platform holds of it, and the search outside. */
export const registry: Calls = ({ on, store }) => {
  const search = ({ searchValue }: PageQuery) =>
    store.registryCompanies.list(({ companyName }) => hasText([companyName], searchValue))

  on<PageQuery>('POST USER authApi/TianyanchaCompany/GetList', ({ body }) =>
    paged(
      search(body).filter(({ isHeld }) => isHeld),
      body,
    ),
  )

  on<PageQuery>('POST USER authApi/TianyanchaCompany/GetListForTianYanCha', ({ body }) =>
    paged(search(body), body),
  )
}
