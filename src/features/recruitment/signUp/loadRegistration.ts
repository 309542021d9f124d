import { $http } from '@/core/http'
import type { RecruitRegistration } from '../records'

/** How the signed-in user has registered for a post; without `data` they have not. */
export const loadRegistration = (postId: string) =>
  $http.post<RecruitRegistration | undefined>({
    method: 'api/Recruit/GetPrjRegistrationinfo',
    data: { disId: postId },
  })
