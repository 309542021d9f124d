import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import type { KnowledgePoint } from '../records'

/** A page of the knowledge points whose questions wait for their audit. */
export const askForQueue = (category: string | undefined, page: number, size: number) =>
  $http.get<PageResult<KnowledgePoint>>({
    method: `api/kp/audit/${page}`,
    data: { category, size },
    baseURL: 'PROC',
  })
