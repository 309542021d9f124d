import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import type { KnowledgePoint, KnowledgePointInfo } from '../records'

/** A page of ten published knowledge points. */
export const askForPoints = (
  { categoryId = '', content = '', readed }: Omit<KnowledgePointInfo, 'index'>,
  page: number,
) =>
  $http.post<PageResult<KnowledgePoint>>({
    method: 'api/kp/listAll',
    data: { page, pageSize: 10, content, status: 1, category: categoryId, readed: readed ?? '' },
    baseURL: 'PROC',
  })
