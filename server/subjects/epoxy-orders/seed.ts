import { daysFromNow } from '../../core/dates'
import type { Store } from '../../core/store'
import type { People } from '../account/people'
import { joinTeam } from '../team/members'

/** Who has the order, the answer as a code of dictionary "HY006", the state of the clock, and the day it was given out. */
type Assignment = [person: 'worker' | 'secondWorker', status: string, clockInStatus: 0 | 1 | 2, day: number]

interface SeededPlan {
  /** A code of dictionary "HY018". */
  equipment: string
  equipmentCount: number
  people: Assignment[]
}

/** By the name of their project. */
const plans: Record<string, SeededPlan[]> = {
  '6.4万吨散货船主机环氧浇注': [
    {
      equipment: '1',
      equipmentCount: 1,
      people: [
        ['worker', '4', 2, -55],
        ['secondWorker', '4', 2, -55],
      ],
    },
    { equipment: '4', equipmentCount: 1, people: [['worker', '2', 0, -52]] },
  ],
  风电安装船锚绞机环氧浇注: [
    { equipment: '6', equipmentCount: 4, people: [['secondWorker', '3', 1, -7]] },
    { equipment: '9', equipmentCount: 1, people: [['worker', '1', 0, -4]] },
  ],
  '1.1万方LNG加注船罐体环氧液灌': [
    { equipment: '8', equipmentCount: 2, people: [['secondWorker', '0', 0, -1]] },
  ],
}

export function seed(store: Store, people: People) {
  for (const { id: prjId, prjName, createTime } of store.epoxyProjects.list()) {
    const date = createTime.slice(0, 10).replaceAll('-', '')
    for (const [index, { people: assignments, ...plan }] of (plans[prjName] ?? []).entries()) {
      const { id: planId } = store.epoxyPlans.add({ ...plan, prjId, planCode: `PG${date}0${index + 1}` })
      for (const [place, [person, status, clockInStatus, day]] of assignments.entries()) {
        const { id: userId } = people[person]
        joinTeam(store, prjId, userId, '3')
        store.epoxyPlanPersons.add({
          planId,
          userId,
          status,
          clockInStatus,
          isMain: place === 0,
          createTime: daysFromNow(day),
        })
      }
    }
  }
}
