import { $http } from '@/core/http'
import type { PublishedPost } from '../records'

/** The post of a project; without `result` it has none. */
export const loadPost = (prjInfoId = '') =>
  $http.post<PublishedPost | undefined>({ method: 'api/Recruit/PrjRecruitDetail', data: { prjInfoId } })
