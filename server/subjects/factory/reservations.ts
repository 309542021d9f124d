/*
 * Takes reservations for entering a factory, either a visit (type 0) or a delivery of goods (type
 * 1), and shows them as lists and as a pass. A new one is checked field by field, then stored by
 * reserve together with its QR picture. The lists go through toPage and toRow, while a single
 * reservation becomes a pass in toPass. Who did not make a reservation can see it only through its
 * project.
 */
import { randomUUID } from 'node:crypto'
import { toDate } from '@/core/dates'
import type { PageResult } from '@/core/records'
import type {
  FactoryReservation,
  ReservationCar,
  ReservationInput,
  ReservationPass,
} from '@/features/factory/records'
import { encodeQR } from 'qr'
import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { contactsOf } from '../contacts/addressBook'
import { checkSeen } from '../projects/rights'
import { openFactory } from './factories'
import { projectTexts } from './projects'
import type { Reservation } from './tables'

const path = 'api/qel_SF_Factory_Reservation'
const mostCars = 3

export const reservations: Calls = ({ on, store }) => {
  on<Partial<ReservationInput>>(`POST ${path}/addReservation`, ({ body, user }) => {
    // Anything but 1 counts as a visit, so the stored type is 0 or 1.
    const reservationType = Number(body.reservationType) === 1 ? 1 : 0
    const { applyReason, intervieweePhone = '' } = body
    const start = toDate(body.applyStartTime ?? '')
    // A reason of blanks alone is refused, and so is a time that cannot be read, which toDate
    // gives as an invalid date.
    if (!applyReason?.trim() || Number.isNaN(start.getTime())) throw new Refusal('请填写进厂事由和时间')
    if (reservationType === 0 && !intervieweePhone) throw new Refusal('请选择受访人')
    // The project may come under either name. It is optional, and its visibility is checked only
    // when one is given.
    const prjInfoId = String(body.prjInfoId || body.projectId || '')
    if (prjInfoId) checkSeen(store, user, prjInfoId)
    // The fields are worked out before reserve is called, so a closed factory or an incomplete car
    // refuses the request with nothing stored. The start is cut to the minute: 2027-3-5 9:7 is
    // kept as 2027-03-05 09:07, which is 16 characters.
    reserve(store, user, {
      reservationType,
      factoryId: openFactory(store, body.factoryId ?? '').id,
      applyReason: applyReason.trim(),
      applyStartTime: timeText(start).slice(0, 16),
      intervieweePhone,
      intervieweeName: nameOf(store, user, body.intervieweeId, intervieweePhone),
      prjInfoId,
      cars: readCars(body.addCarDetailInputs ?? [], reservationType === 1 || Number(body.isDrive) === 1),
    })
  })

  on<PageQuery & { reservationType: number }>(
    `POST ${path}/userReservationList`,
    ({ body, user }): PageResult<FactoryReservation> => {
      const type = Number(body.reservationType)
      // -1 asks for both types.
      const isWanted = ({ reservationType }: Reservation) => type === -1 || type === reservationType
      return toPage(
        store.factoryReservations.list((row) => row.createBy === user.id && isWanted(row)),
        body,
      )
    },
  )

  on<PageQuery & { prjId: string }>(
    `POST ${path}/prjReservationCarList`,
    ({ body, user }): PageResult<FactoryReservation> => {
      checkSeen(store, user, body.prjId)
      // Only deliveries are listed here, and from all users, since seeing the project is what
      // gives the right to them.
      return toPage(
        store.factoryReservations.list({ prjInfoId: String(body.prjId), reservationType: 1 }),
        body,
      )
    },
  )

  on<{ reservationId: string }>(`POST ${path}/reservationDetail`, ({ body, user }): ReservationPass => {
    const reservation = store.factoryReservations.get(body.reservationId)
    // The creator needs no project. For others a reservation without one is refused, because
    // checkSeen does not accept an empty id.
    if (reservation.createBy !== user.id) checkSeen(store, user, reservation.prjInfoId)
    return toPass(store, reservation)
  })
}

/** Keeps a reservation with the QR picture that the gate reads. */
export function reserve(
  store: Store,
  { id: createBy, name: applyBy, corpId }: User,
  fields: Omit<Reservation, 'id' | 'qrCode' | 'createBy' | 'applyBy' | 'applyByCorp'>,
) {
  // The QR code holds a random value of its own, not the reservation's id. A user whose company is
  // not found gets an empty company name.
  return store.factoryReservations.add({
    ...fields,
    applyBy,
    applyByCorp: store.companies.find({ corpId })?.corpName ?? '',
    createBy,
    qrCode: encodeQR(randomUUID(), 'data-url', { scale: 10 }),
  })
}

function readCars(cars: ReservationCar[], areNeeded: boolean): ReservationCar[] {
  // A visitor who does not drive has no cars stored, even if some were sent.
  if (!areNeeded) return []
  const isComplete = ({ carNumber, emissionType, carDriverName }: ReservationCar) =>
    carNumber && emissionType && carDriverName
  // One to three cars are accepted, and a single incomplete one refuses them all.
  if (!cars.length || cars.length > mostCars || !cars.every(isComplete))
    throw new Refusal('请填写车牌号、排放标准和驾驶员')
  // Copies the known fields one by one, so that nothing else from the request reaches the store.
  return cars.map(
    ({ carNumber, emissionType, carDriverId, carDriverName, carDriverPhone, addCarPeopleInputs }) => ({
      carNumber,
      emissionType: String(emissionType),
      carDriverId,
      carDriverName,
      carDriverPhone,
      addCarPeopleInputs: addCarPeopleInputs ?? [],
    }),
  )
}

/** Who is visited: somebody with an account, or a contact. */
const nameOf = (store: Store, user: User, id = '', phone = '') =>
  store.users.find({ id })?.name ??
  contactsOf(store, user).find(({ mobilePhone }) => !!phone && mobilePhone === phone)?.customerName ??
  ''

const toPage = (rows: Reservation[], query: PageQuery): PageResult<FactoryReservation> => {
  // Reversed before paging, so that page one holds the latest; only the rows of that page are then
  // converted.
  const page = paged(rows.toReversed(), query)
  return { ...page, items: page.items.map(toRow) }
}

function toRow({
  id: reservationId,
  applyReason,
  applyBy,
  applyStartTime,
  cars,
  entryTime,
  deliveryTime,
}: Reservation): FactoryReservation {
  // The first car stands for the whole reservation in a list. A visit without a car leaves both
  // fields undefined.
  const { carDriverName, carNumber } = cars[0] ?? {}
  return {
    reservationId,
    applyReason,
    applyBy,
    applyStartTime,
    carDriverName,
    carNumber,
    entryTime,
    deliveryTime,
  }
}

function toPass(store: Store, reservation: Reservation): ReservationPass {
  const { id, reservationType, factoryId, prjInfoId, applyBy, cars, ...fields } = reservation
  const { qrCode, applyReason, applyStartTime, intervieweeName, entryTime, deliveryTime } = fields
  // The cars have no ids of their own, so the pass numbers them: the second car of reservation r
  // becomes r-2. A visit names its applicant under reservationDetails, while a delivery leaves
  // that list empty and shows its people with the cars.
  return {
    qrCode,
    applyReason,
    applyStartTime,
    intervieweeName,
    address: store.factories.get(factoryId).address,
    ...projectTexts(store, prjInfoId),
    carDetailOutputs: cars.map(({ carNumber, carDriverName, addCarPeopleInputs }, index) => ({
      id: `${id}-${index + 1}`,
      carNumber,
      userName: carDriverName,
      customerName: addCarPeopleInputs.map(({ userName }) => userName).join('、'),
    })),
    reservationDetails: reservationType === 0 ? [{ id: reservation.createBy, name: applyBy }] : [],
    entryTime,
    deliveryTime,
  }
}
