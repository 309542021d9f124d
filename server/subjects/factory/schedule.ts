/*
 * Shows which periods of a factory's areas are free on one day, and refuses a rent that clashes
 * with somebody else's. Both the view and checkFree read rents through bookingsBetween, which
 * takes a rent's arranged hours, or the applied ones while nothing is arranged. Days are compared
 * as text, so the view first brings the chosen day into one form with dayOf.
 */
import { toDate } from '@/core/dates'
import type { RentPlanView } from '@/features/factory/records'
import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { Arrangement, Rent } from './tables'

type Hours = Pick<Arrangement, 'areaId' | 'start' | 'end' | 'periods'>

const inMaintenance = 3
const withdrawn = 4

export const schedule: Calls = ({ on, store }) => {
  on<{ factoryId: string; selectedTime: string }>(
    'POST api/qel_SF_Area_Info/schedulingRentPlanView',
    ({ body, user }): RentPlanView => {
      const { id: factoryId, factoryName, address, periods } = store.factories.get(body.factoryId)
      const day = dayOf(body.selectedTime)
      const areas = store.factoryAreas.list({ factoryId })
      const bookings = bookingsBetween(store, day, day)
      // Gives 0 for a free period, 1 for the user's own and 2 for somebody else's. If both have
      // booked it, the user's own wins.
      const stateOf = (areaId: string, period: string) => {
        const found = bookings.filter(
          (booking) => booking.areaId === areaId && booking.periods.includes(period),
        )
        if (!found.length) return 0
        return found.some(({ createBy }) => createBy === user.id) ? 1 : 2
      }
      return {
        factoryName,
        factoryAddress: address,
        areaNameOutPutList: areas
          .filter(({ areaStatus }) => areaStatus !== withdrawn)
          .map(({ id, areaName, areaStatus }) => ({
            areaName,
            booked: periods.map((timePeriod) => ({
              timePeriod,
              states: areaStatus === inMaintenance ? 2 : stateOf(id, timePeriod),
            })),
          })),
        areaInfos: areas,
      }
    },
  )
}

/** A day that came without leading zeros, or with a time. */
export function dayOf(time: string) {
  const day = toDate(time ?? '')
  // An unreadable date is refused here, before it could reach the text comparison of days.
  if (Number.isNaN(day.getTime())) throw new Refusal('请选择日期')
  return timeText(day).slice(0, 10)
}

/** Refuses an area that the schedule doesn't show as free, or as the user's own. */
export function checkFree(store: Store, userId: string, { areaId, start, end, periods }: Hours) {
  // The comparison covers 3 and 4, so a withdrawn area is refused like one in maintenance.
  if (store.factoryAreas.get(areaId).areaStatus >= inMaintenance)
    throw new Refusal('场地正在维护，请选择其他场地')
  // One shared day with one shared period is enough for a clash. The user's own bookings never
  // block.
  const isTaken = bookingsBetween(store, start, end).some(
    (booking) =>
      booking.createBy !== userId &&
      booking.areaId === areaId &&
      booking.periods.some((period) => periods.includes(period)),
  )
  if (isTaken) throw new Refusal('所选时间段已被预定，请查看排班表')
}

/**
 * Both ends count: a booking from the 1st to the 3rd meets a request from the 3rd to the 5th, as 1
 * <= 5 and 3 >= 3.
 */
const bookingsBetween = (store: Store, first: string, last: string) =>
  store.areaRents
    .list()
    .flatMap(bookingsOf)
    .filter(({ start, end }) => start <= last && end >= first)

/** What the factory has arranged counts more than what was applied for. */
function bookingsOf({ createBy, arrangements, ...rent }: Rent) {
  const { areaId, applyStartTime: start, applyEndTime: end, applyHourPeriod } = rent
  const applied = { areaId, start, end, periods: applyHourPeriod.split(',') }
  // An arrangement has no applicant of its own, so each one gets the createBy of its rent.
  return (arrangements.length ? arrangements : [applied]).map((hours) => ({ ...hours, createBy }))
}
