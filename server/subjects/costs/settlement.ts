import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { checkRole, managers, rolesOf } from '../projects/rights'

/** The states in which nothing is to be changed any more: signed for, stopped and closed; of an epoxy project stopped. */
const settled = ['5', '6', '9']
const settledEpoxy = ['5']

export const settlementGate: Calls = ({ on, store }) => {
  on<{ prjInfoId: string }>(
    'POST PROC api/PrjShareCore/GetProjectSettlementStatus',
    ({ body, user }) =>
      isOpen(store, body.prjInfoId) &&
      rolesOf(store, user, body.prjInfoId).some((role) => managers.includes(role)),
  )
}

/** Refuses changes to what a project costs by others than its managers, and once it is settled. */
export function checkCostsAreOpen(store: Store, user: User, prjInfoId: string) {
  checkRole(store, user, prjInfoId, managers)
  if (!isOpen(store, prjInfoId)) throw new Refusal('项目已结算，费用不能再修改')
}

function isOpen(store: Store, id: string) {
  const epoxyProject = store.epoxyProjects.find({ id })
  return epoxyProject
    ? !settledEpoxy.includes(epoxyProject.prjStatus)
    : !settled.includes(store.projects.get(id).prjStatus)
}
