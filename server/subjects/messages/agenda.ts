/*
 * Answers one call, the list of what waits for a user in the present company. Rows are sorted by
 * time, joined with their projects, searched and then cut into pages. The search has to follow the
 * join, because the project's name and code are not in the agenda row.
 */
import type { PageResult } from '@/core/records'
import type { AgendaItem } from '@/features/messages/records'
import { latestBy } from '../../core/dates'
import { hasText } from '../../core/search'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'

/** What waits for a user, the newest first. */
export const agenda: Calls = ({ on, store }) => {
  on<PageQuery>('POST api/Agenda/GetAgendaList', ({ body, user }): PageResult<AgendaItem> => {
    const rows = store.agenda
      .list({ userId: user.id, corpId: user.corpId })
      .toSorted(latestBy('createTime'))
      .map(({ id, prjInfoId, planCode, createTime, interactivityType, status }) => {
        const { prjCode, prjName, service } = store.projects.get(prjInfoId)
        // Picks the fields by name, so that userId and corpId stay out of the reply.
        const known = { id, prjInfoId, planCode, createTime, interactivityType, status }
        return { ...known, prjCode, prjName, serviceSeller: service }
      })
      .filter(({ prjName, prjCode, planCode }) => hasText([prjName, prjCode, planCode], body.searchValue))
    return paged(rows, body)
  })
}
