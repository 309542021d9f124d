/*
 * Builds a company's board of people on running projects, one card for each person and project,
 * and tells whether a user may open a card's project. The board call checks that the user
 * administers the company, gets the cards from cardsOf, puts those at work first and then cuts out
 * the page. cardsOf joins the projects of projectsUnderWay with their teams, the company's
 * memberships and the month's work.
 */
import type { StaffBoard, StaffBoardCard } from '@/features/statistics/records'
import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { administers } from '../account/companies'
import { epoxyProjectsOf, projectsOf } from '../projects/rights'
import { hoursOf, workOf } from '../work-orders/work'

/** The state "施工中" of ordinary projects, and that of epoxy projects. */
const [underWay, epoxyUnderWay] = ['1', '2']

export const staffBoard: Calls = ({ on, store }) => {
  on<PageQuery & { corpId: string }>('POST api/PrjBoard/GetPrjBoard', ({ body, user }): StaffBoard => {
    if (!administers(store, user.id, body.corpId)) throw new Refusal('您不是该企业的管理员')
    const cards = cardsOf(store, String(body.corpId))
    const atWork = cards.filter(({ clockStatus }) => clockStatus)
    const others = cards.filter(({ clockStatus }) => !clockStatus)
    // One person with open shifts on two projects has two cards but counts once. The number covers
    // the whole board, not just the page.
    const people = new Set(atWork.map(({ userId }) => userId))
    return { sum1: people.size, ...paged([...atWork, ...others], body) }
  })

  on<{ prjId: string; prjType: number }>('POST api/PrjBoard/GetIsSkip', ({ body, user }) =>
    Number(body.prjType) === 2
      ? epoxyProjectsOf(store, user).some(({ id }) => id === String(body.prjId))
      : projectsOf(store, user).some(({ prjInfoId }) => prjInfoId === String(body.prjId)),
  )
}

function cardsOf(store: Store, corpId: string): StaffBoardCard[] {
  const staff = new Set(store.memberships.list({ corpId }).map(({ userId }) => userId))
  const today = timeText().slice(0, 10)
  // Fetched once for all cards and cut to the current month by its "2026-12" prefix. No filter is
  // passed, so open shifts are included, which clockStatus needs.
  const work = workOf(store).filter(({ day }) => day.startsWith(today.slice(0, 7)))

  return projectsUnderWay(store).flatMap(({ ownerId, ...project }) => {
    // The set keeps a user with several team rows on one project from getting several cards with
    // the same id.
    const team = new Set(store.teamMembers.list({ prjInfoId: project.prjInfoId }).map(({ userId }) => userId))
    // The company's own project shows its whole team, guests included; another company's project
    // shows only this company's staff.
    const shown = [...team].filter((userId) => ownerId === corpId || staff.has(userId))
    return shown.map((userId) => {
      const days = work.filter((day) => day.userId === userId && day.prjInfoId === project.prjInfoId)
      return {
        ...project,
        id: `${project.prjInfoId}-${userId}`,
        userId,
        userName: store.users.get(userId).name,
        isOutsideCompanyUser: staff.has(userId) ? 0 : 1,
        isOutsideCompanyProject: ownerId === corpId ? 0 : 1,
        daysManHour: hoursOf(days.filter(({ day }) => day === today)),
        monthManHour: hoursOf(days),
        clockStatus: days.some(({ isOpen }) => isOpen) ? 1 : 0,
      }
    })
  })
}

/**
 * Brings both kinds of projects into one shape. The owner is serviceId for ordinary and
 * worksAreaId for epoxy projects; cardsOf compares it with the company and keeps it off the card.
 */
const projectsUnderWay = (store: Store) => [
  ...store.projects
    .list({ prjStatus: underWay })
    .map(({ prjInfoId, prjCode, prjName, serviceId: ownerId }) => ({
      prjInfoId,
      prjType: 1 as const,
      prjCode,
      prjName,
      ownerId,
    })),
  ...store.epoxyProjects
    .list({ prjStatus: epoxyUnderWay })
    .map(({ id: prjInfoId, prjCode, prjName, worksAreaId: ownerId }) => ({
      prjInfoId,
      prjType: 2 as const,
      prjCode,
      prjName,
      ownerId,
    })),
]
