import { hasText } from './search'
import { paged } from './subject'
import type { PageQuery, Subject } from './subject'

/** The public company registry: what the platform holds of it, and the search outside. */
export const registry: Subject = ({ on, store }) => {
  const search = ({ searchValue }: PageQuery) =>
    store.registryCompanies.list(({ companyName }) => hasText([companyName], searchValue))

  on<PageQuery>('POST authApi/TianyanchaCompany/GetList', ({ body }) =>
    paged(
      search(body).filter(({ isHeld }) => isHeld),
      body,
    ),
  )

  on<PageQuery>('POST authApi/TianyanchaCompany/GetListForTianYanCha', ({ body }) =>
    paged(search(body), body),
  )
}
