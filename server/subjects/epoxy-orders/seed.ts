/*
 * Fills the store with dispatch orders in different states, with their workers and clock records.
 * The table below is written in days from today, so the orders look current whenever the platform
 * starts. For each entry addPlan stores the order first, then its assignments, then the clock
 * records of who has accepted, since each needs the id of the one before. Projects and people must
 * exist already, and the projects are found by name.
 */
import { daysFromNow, timeText } from '../../core/dates'
import { nextCode } from '../../core/nextCode'
import type { Store } from '../../core/store'
import type { People } from '../account/people'
import { contactsOf } from '../epoxy-projects/contacts'
import type { EpoxyProject } from '../epoxy-projects/tables'
import { joinTeam } from '../team/members'

/** Who has the order, the answer (0 none yet, 1 accepted, 2 refused), and whether the worker is signed in just now. */
type Assignment = [person: 'worker' | 'secondWorker', status: '0' | '1' | '2', isSignedIn?: boolean]

/**
 * What is not given here is taken from the project or worked out in addPlan.
 */
interface SeededPlan {
  /** A code of dictionary "HY018". */
  equipment: string
  /**
   * Also sets the planned consumption, at 6 for each: 4 pieces give 24.
   */
  equipmentCount: number
  /** A code of dictionary "HY002". */
  planStatus: string
  /** In days from today: given out, begun and done as planned. */
  days: [created: number, begin: number, end: number]
  /** The first is the main operator. */
  people: Assignment[]
  /** Days on which everybody who has accepted has worked. */
  worked?: number[]
  /**
   * Why an order is paused, as with the one in state 8.
   */
  remark?: string
}

/** By the name of their project. */
const plans: Record<string, SeededPlan[]> = {
  '6.4万吨散货船主机环氧浇注': [
    {
      equipment: '1',
      equipmentCount: 1,
      planStatus: '7',
      days: [-55, -53, -49],
      people: [
        ['worker', '1'],
        ['secondWorker', '1'],
      ],
      worked: [-53, -52, -50],
    },
    {
      equipment: '4',
      equipmentCount: 1,
      planStatus: '7',
      days: [-52, -16, -12],
      people: [
        ['secondWorker', '1'],
        ['worker', '2'],
      ],
      worked: [-15, -11, -10],
    },
  ],
  风电安装船锚绞机环氧浇注: [
    {
      equipment: '6',
      equipmentCount: 4,
      planStatus: '5',
      days: [-7, -6, 3],
      people: [
        ['secondWorker', '1', true],
        ['worker', '1'],
      ],
      worked: [-6, -5, -2, -1],
    },
    {
      equipment: '2',
      equipmentCount: 2,
      planStatus: '6',
      days: [-7, -6, -1],
      people: [['worker', '1']],
      worked: [-4],
    },
    {
      equipment: '12',
      equipmentCount: 2,
      planStatus: '8',
      days: [-6, -3, 2],
      people: [
        ['worker', '1'],
        ['secondWorker', '0'],
      ],
      worked: [-3],
      remark: '等待机座找正',
    },
    {
      equipment: '3',
      equipmentCount: 3,
      planStatus: '4',
      days: [-5, 0, 4],
      people: [['secondWorker', '1']],
    },
    {
      equipment: '11',
      equipmentCount: 1,
      planStatus: '3',
      days: [-5, 0, 2],
      people: [['worker', '1']],
    },
    {
      equipment: '9',
      equipmentCount: 1,
      planStatus: '2',
      days: [-4, 1, 5],
      people: [
        ['worker', '1'],
        ['secondWorker', '1'],
      ],
    },
    {
      equipment: '7',
      equipmentCount: 1,
      planStatus: '1',
      days: [0, 3, 6],
      people: [
        ['worker', '0'],
        ['secondWorker', '0'],
      ],
    },
  ],
  '1.1万方LNG加注船罐体环氧液灌': [
    {
      equipment: '8',
      equipmentCount: 2,
      planStatus: '1',
      days: [-1, 8, 20],
      people: [['secondWorker', '0']],
    },
  ],
  耙吸挖泥船齿轮箱环氧浇注: [
    {
      equipment: '2',
      equipmentCount: 1,
      planStatus: '5',
      days: [-10, -8, 2],
      people: [['worker', '1']],
      worked: [-8, -7],
    },
  ],
}

/**
 * The orders of a project are added in the order of the table, which also decides the order of
 * their codes.
 */
export function seed(store: Store, people: People) {
  for (const [prjName, orders] of Object.entries(plans)) {
    const project = store.epoxyProjects.find({ prjName })!
    for (const order of orders) addPlan(store, people, project, order)
  }
  // The clock range takes its name from the site of this project, so the name here must match the
  // one in the table and in the projects.
  const { id: prjInfoId, worksSite: rangeName } = store.epoxyProjects.find({
    prjName: '风电安装船锚绞机环氧浇注',
  })!
  store.clockRanges.add({ prjInfoId, longitude: 121.7412, latitude: 31.3586, rangeName, range: 2 })
}

function addPlan(store: Store, people: People, project: EpoxyProject, order: SeededPlan) {
  const { id: prjId, prjCode, brandCode, materiaId, worksArea, worksSite, createBy } = project
  // What remains in fields goes into the order unchanged: equipment, equipmentCount, planStatus
  // and remark.
  const { people: assignments, days, worked = [], ...fields } = order
  const [createTime, planStartTime, planEndTime] = days.map((day) => daysFromNow(day)) as [
    string,
    string,
    string,
  ]
  // Read again for every order, so that the code just given to the one before is counted.
  const codes = store.epoxyPlans.list().map(({ planCode }) => planCode)
  // A finished order ends on the last entry of worked, so its days must be ascending and not
  // empty: [-53, -52, -50] gives a finish 50 days ago. The planned dates keep only their first ten
  // characters, the day.
  const { id: planId } = store.epoxyPlans.add({
    ...fields,
    prjId,
    prjCode,
    planCode: nextCode('PG', createTime, codes),
    brandCode,
    materiaId,
    estimatedAnnual: order.equipmentCount * 6,
    planStartTime: planStartTime.slice(0, 10),
    planEndTime: planEndTime.slice(0, 10),
    worksArea,
    worksAreaSite: worksSite,
    contactsCustomerList: contactsOf(store, prjId, 3),
    createBy,
    createTime,
    finishTime: order.planStatus === '7' ? daysFromNow(worked.at(-1)!, '17:10:00') : '',
  })

  // The place in the list decides who is main operator, and also shifts the clock times below.
  for (const [place, [person, status, isSignedIn]] of assignments.entries()) {
    const { id: userId } = people[person]
    joinTeam(store, prjId, userId, '3')
    const { id: planPersonId } = store.epoxyPlanPersons.add({
      planId,
      userId,
      status,
      isMain: place === 0,
      createTime,
    })
    // Who has refused or not answered has no hours, even if the order lists days of work.
    if (status !== '1') continue
    // Keeps the flag of the assignment in step with its latest record, as the calls for clocking
    // do.
    const clock = (operateType: 1 | 2, operateTime: string) => {
      store.epoxyClockLogs.add({ planPersonId, operateType, operateTime, planStatus: '5', gps: worksSite })
      store.epoxyPlanPersons.change(planPersonId, { clockInStatus: operateType })
    }
    // Each worker gets slightly different times: the first from 07:50 to 17:12, the second from
    // 07:54 to 17:21. The minutes hold for up to three people; a fourth would start at minute 62.
    for (const day of worked) {
      clock(1, daysFromNow(day, `07:${50 + place * 4}:00`))
      clock(2, daysFromNow(day, `17:${12 + place * 9}:00`))
    }
    // Comes after all finished days, because stays are paired by position. Left open two hours
    // ago, it makes the worker appear to be at work now.
    if (isSignedIn) clock(1, timeText(new Date(Date.now() - 2 * 3600_000)))
  }
}
