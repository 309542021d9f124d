import type { KnowledgeCounts, KnowledgePoint } from '@/features/exams/records'
import { hasText } from '../../core/search'
import { paged } from '../../core/subject'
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

export const library: Calls = ({ on, store }) => {
  on('GET PROC api/kpCategory', () => store.knowledgeCategories.list())

  /** Points have the state of their questions: those that wait, those that are published. */
  function pointsOf({ category, content }: PointQuery, status: number) {
    const questionsOf = store.questions.by('pointId')
    return store.knowledgePoints.list(
      (point) =>
        (!category || point.categoryId === String(category)) &&
        hasText([point.content], content ?? '') &&
        questionsOf(point.id).some((question) => question.status === status),
    )
  }

  const toPoint = ({ categoryId, ...point }: LibraryPoint): KnowledgePoint => ({
    ...point,
    categories: [store.knowledgeCategories.get(categoryId)],
  })

  const readBy = ({ id: userId }: User) =>
    new Set(store.knowledgeReads.list({ userId }).map(({ pointId }) => pointId))

  on<ListQuery>('POST PROC api/kp/listAll', ({ body, user }) => {
    const read = readBy(user)
    const isWanted = ({ id }: LibraryPoint) =>
      typeof body.readed !== 'boolean' || read.has(id) === body.readed
    return paged(pointsOf(body, Number(body.status)).filter(isWanted).map(toPoint), body)
  })

  on<PointQuery>('GET PROC api/kp/count', ({ body, user }): KnowledgeCounts => {
    const read = readBy(user)
    const points = pointsOf(body, 1)
    const doneCount = points.filter(({ id }) => read.has(id)).length
    return { doneCount, todoCount: points.length - doneCount }
  })

  on<{ id: string; status: string }>('GET PROC api/kp/:id/question', ({ body }) => {
    const { id: pointId } = store.knowledgePoints.get(body.id)
    return store.questions.list({ pointId, status: Number(body.status) }).map(toQuestion)
  })

  on<{ id: string }>('PUT PROC api/kp/:id/read', ({ body, user }) => {
    const mark = { pointId: store.knowledgePoints.get(body.id).id, userId: user.id }
    if (!store.knowledgeReads.find(mark)) store.knowledgeReads.add(mark)
  })

  on<PointQuery & PageQuery>('GET PROC api/kp/audit/:page', ({ body }) =>
    paged(pointsOf(body, 0).map(toPoint), body),
  )
}
