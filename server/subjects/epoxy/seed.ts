/*
 * Puts sample projects into the store, with their orders and the people who work on them. Each
 * project is added first, because its team, configuration and orders need its id, and each order
 * before its assignments for the same reason. All times are offsets in days from the present, so
 * the data keep the same age whenever they are created.
 */
import { daysFromNow } from '../../core/dates'
import type { Store } from '../../core/store'
import type { People } from '../account/people'
import { addTeamGroups, joinTeam } from '../team/members'

/** Who has the order, the answer as a code of dictionary "HY006", the state of the clock, and the day it was given out. */
type Assignment = [person: 'worker' | 'secondWorker', status: string, clockInStatus: 0 | 1 | 2, day: number]

interface SeededPlan {
  /** A code of dictionary "HY018". */
  equipment: string
  equipmentCount: number
  people: Assignment[]
}

const projects: {
  prjName: string
  prjStatus: string
  ownerCompany: string
  created: number
  plans: SeededPlan[]
}[] = [
  {
    prjName: '6.4万吨散货船主机环氧浇注',
    prjStatus: '3',
    ownerCompany: '东礁船厂有限公司',
    created: -61,
    plans: [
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
  },
  {
    prjName: '风电安装船锚绞机环氧浇注',
    prjStatus: '2',
    ownerCompany: '海岳重工船坞有限公司',
    created: -28,
    plans: [
      { equipment: '6', equipmentCount: 4, people: [['secondWorker', '3', 1, -7]] },
      { equipment: '9', equipmentCount: 1, people: [['worker', '1', 0, -4]] },
    ],
  },
  {
    prjName: '1.1万方LNG加注船罐体环氧液灌',
    prjStatus: '1',
    ownerCompany: '青澜湾船舶修造有限公司',
    created: -12,
    plans: [{ equipment: '8', equipmentCount: 2, people: [['secondWorker', '0', 0, -1]] }],
  },
]

export function seed(store: Store, people: People) {
  for (const { prjName, prjStatus, ownerCompany, created, plans } of projects) {
    // With created at -61 the project is 61 days old and due in 9 days, since delivery is set 70
    // days after creation.
    const createTime = daysFromNow(created)
    // A project created on 2031-03-09 has the date 20310309, so its codes are HY20310309 and
    // HT20310309, and its first order is PG2031030901. Projects need different days of creation to
    // have different codes.
    const date = createTime.slice(0, 10).replaceAll('-', '')
    const { id: prjId } = store.epoxyProjects.add({
      prjCode: `HY${date}`,
      prjName,
      prjStatus,
      ownerCompany,
      entrustCompany: ownerCompany,
      contractCode: `HT${date}`,
      worksAreaCompany: people.company.corpName,
      worksAreaId: people.company.corpId,
      createBy: people.manager.id,
      createTime,
      planDeliverTime: daysFromNow(created + 70),
    })
    store.epoxyConfigurations.add({ prjId, prjOpenStatus: 1 })
    addTeamGroups(store, prjId)
    joinTeam(store, prjId, people.manager.id, '1')
    joinTeam(store, prjId, people.constructionManager.id, '2')
    // The assignments are split off because they become records of their own; the rest goes into
    // the order as it stands.
    for (const [index, { people: assignments, ...plan }] of plans.entries()) {
      const { id: planId } = store.epoxyPlans.add({ ...plan, prjId, planCode: `PG${date}0${index + 1}` })
      for (const [place, [person, status, clockInStatus, day]] of assignments.entries()) {
        const { id: userId } = people[person]
        // One person can come up in several orders of a project, as the worker does in the first,
        // and is then passed to joinTeam again.
        joinTeam(store, prjId, userId, '3')
        // The first person listed for an order is its main one, so the order of the list matters.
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
