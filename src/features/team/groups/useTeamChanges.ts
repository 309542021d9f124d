import { $http } from '@/core/http'
import { repeatable } from '@/core/repeatable'
import { usePicker } from '@/core/usePicker'
import { useRemoval } from '@/core/useRemoval'
import type { CrmCustomerEntry } from '@/features/contacts/records'
import type { TeamGroup, TeamMember } from '../records'

interface Team {
  prjInfoId: string | undefined
  /** 1 an ordinary project, 2 an epoxy project. */
  prjType: number
  /** Shows the team as it is now. */
  reload: () => Promise<unknown>
}

/** Adds people to the groups of a team and takes them out. The page exposes `updateUserVm`, and loads anew when it is shown. */
export function useTeamChanges({ prjInfoId, prjType, reload }: Team) {
  const { pick, updateUserVm } = usePicker()

  function add({ identity, perSonList }: TeamGroup) {
    const query = { typeSelect: 2, beFrom: 'team', code: 2, prjId: prjInfoId }
    const record = perSonList.map(({ phone }) => phone)
    const take = async (people: CrmCustomerEntry[]) => {
      const personList = people.map((person) => ({
        userName: person.customerName,
        userId: person.userId,
        corpId: person.crmCorpId,
        corpName: person.crmCorpName,
        companyUserId: person.companyUserId,
      }))
      const data = { prjInfoId, prjType, identity: String(identity), personList }
      await repeatable($http.post({ method: 'api/v2/ProjectTeam/AddListUser', data }))
    }
    return pick('/pages/subItem/my_group/select_contacts', query, { record, take })
  }

  const removal = useRemoval(
    '是否删除当前人员',
    ({ identity }: TeamGroup, { teamId }: TeamMember) => {
      const data = { id: teamId, identity: String(identity), prjType }
      return $http.post({ method: 'api/v2/ProjectTeam/DeleteUser', data })
    },
    { reload },
  )

  return { add, removal, updateUserVm }
}
