/*
 * Answers the name and picture of each person in a team, once even for somebody with several
 * roles, because membersOf groups by user. The right to see the project is checked first.
 */
import type { PrjManagerWorker } from '@/features/team/records'
import type { Calls } from '../../core/subject'
import { seenProject } from '../projects/rights'
import { membersOf } from './members'

export const memberPictures: Calls = ({ on, store }) => {
  on<{ prjInfoId: string }>('POST api/Project/PrjManagerWorker', ({ body, user }): PrjManagerWorker[] => {
    const { prjInfoId } = seenProject(store, user, body.prjInfoId)
    return membersOf(store, prjInfoId).map(({ managerId, headPath, userName }) => ({
      imgId: managerId,
      headPath,
      userName,
    }))
  })
}
