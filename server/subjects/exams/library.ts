import type { KnowledgeCounts, KnowledgePoint } from '@/features/exams/records'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { toQuestion } from './questions'
import type { LibraryPoint, LibraryQuestion } from './tables'

interface PointQuery {
  /** Empty: all of them. */
  category?: string | null
  content?: string | null
}

interface ListQuery extends PointQuery, PageQuery {
  status: number
  /** Empty: read or not. */
  readed?: boolean | '' | null
}

export const isPublished = ({ status }: LibraryQuestion) => status === 1

/** A knowledge point of the company for which the user is at work. */
export function pointOf(store: Store, { corpId }: User, id: string) {
  const point = store.knowledgePoints.find({ id, corpId })
  if (!point) throw new Refusal('没有这个知识点')
  return point
}

export const library: Calls = ({ on, store }) => {
  on('GET PROC api/kpCategory', () => store.knowledgeCategories.list())

  /** Points have the state of their questions: those that wait for their audit, those that are published. */
  function pointsOf(user: User, { category, content }: PointQuery, status: number) {
    return store.knowledgePoints.list(
      (point) =>
        point.corpId === user.corpId &&
        (!category || point.categoryId === String(category)) &&
        hasText([point.content], content ?? '') &&
        !!store.questions.find({ pointId: point.id, status }),
    )
  }

  const toPoint = ({ categoryId, corpId: _corpId, ...point }: LibraryPoint): KnowledgePoint => ({
    ...point,
    categories: [store.knowledgeCategories.get(categoryId)],
  })

  const readBy = ({ id: userId }: User) =>
    new Set(store.knowledgeReads.list({ userId }).map(({ pointId }) => pointId))

  on<ListQuery>('POST PROC api/kp/listAll', ({ body, user }) => {
    const read = readBy(user)
    const isWanted = ({ id }: LibraryPoint) =>
      typeof body.readed !== 'boolean' || read.has(id) === body.readed
    return paged(pointsOf(user, body, Number(body.status)).filter(isWanted).map(toPoint), body)
  })

  on<PointQuery>('GET PROC api/kp/count', ({ body, user }): KnowledgeCounts => {
    const read = readBy(user)
    const points = pointsOf(user, body, 1)
    const doneCount = points.filter(({ id }) => read.has(id)).length
    return { doneCount, todoCount: points.length - doneCount }
  })

  on<{ id: string; status: string }>('GET PROC api/kp/:id/question', ({ body, user }) => {
    const { id: pointId } = pointOf(store, user, body.id)
    return store.questions.list({ pointId, status: Number(body.status) }).map(toQuestion)
  })

  on<{ id: string }>('PUT PROC api/kp/:id/read', ({ body, user }) => {
    const mark = { pointId: pointOf(store, user, body.id).id, userId: user.id }
    if (!store.knowledgeReads.find(mark)) store.knowledgeReads.add(mark)
  })

  on<PointQuery & PageQuery>('GET PROC api/kp/audit/:page', ({ body, user }) =>
    paged(pointsOf(user, body, 0).map(toPoint), body),
  )
}
