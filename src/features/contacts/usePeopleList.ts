import { addInitials } from '@/core/initials'
import { usePagedList } from '@/core/usePagedList'

/** People who come page by page, each with the letter of the section. A page that is not full is the last one. */
export const usePeopleList = <Person extends { customerName: string }>(
  pageSize: number,
  load: (page: { pageNo: number; pageSize: number }) => Promise<Person[]>,
  options?: Parameters<typeof usePagedList>[1],
) =>
  usePagedList(async (pageNo) => {
    const rows = await addInitials(load({ pageNo, pageSize }))
    return { rows, more: rows.length >= pageSize }
  }, options)
