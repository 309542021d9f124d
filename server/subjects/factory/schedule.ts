import type { RentPlanView } from '@/features/factory/records'
import { isWithin } from '../../core/dates'
import type { Calls } from '../../core/subject'
import { dayOf } from './areaRents'
import type { Rent } from './tables'

export const schedule: Calls = ({ on, store }) => {
  on<{ factoryId: string; selectedTime: string }>(
    'POST api/qel_SF_Area_Info/schedulingRentPlanView',
    ({ body, user }): RentPlanView => {
      const { id: factoryId, factoryName, address, periods } = store.factories.get(body.factoryId)
      const day = dayOf(body.selectedTime)
      const areas = store.factoryAreas.list({ factoryId })
      const bookings = store.areaRents
        .list()
        .flatMap(bookingsOf)
        .filter(({ start, end }) => isWithin(day, start, end))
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
          .filter(({ areaStatus }) => areaStatus !== 4)
          .map(({ id, areaName }) => ({
            areaName,
            booked: periods.map((timePeriod) => ({ timePeriod, states: stateOf(id, timePeriod) })),
          })),
        areaInfos: areas,
      }
    },
  )
}

/** What the factory has arranged counts more than what was applied for. */
function bookingsOf({ createBy, arrangements, ...rent }: Rent) {
  const { areaId, applyStartTime: start, applyEndTime: end, applyHourPeriod } = rent
  const applied = { areaId, start, end, periods: applyHourPeriod.split(',') }
  return (arrangements.length ? arrangements : [applied]).map((booking) => ({ ...booking, createBy }))
}
