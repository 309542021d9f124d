/*
 * Runs the factory calls against a started platform, as a manager and as a worker, to show what
 * either may see or change. The helpers reserve and rent send a valid form whose fields a test can
 * override one at a time, so a refusal points at the field that was changed. Some tests also reach
 * into the platform's store to set up a state or to count rows.
 */
import { beforeEach, expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type {
  AreaRent,
  AreaRentInput,
  AreaRentItem,
  ChosenProject,
  FactoryReservation,
  RentPlanView,
  ReservationCar,
  ReservationPass,
} from '@/features/factory/records'
import type { Path } from '../../core/subject'
import { dateFromNow } from '../../core/dates'
import { startPlatform } from '../../testClient'

/**
 * The phone number is what callAs takes to act as somebody.
 */
const people = { manager: '13800000001', worker: '13800000003' }
type Person = keyof typeof people

let platform: ReturnType<typeof startPlatform>

// Tests add rents, change areas and remove photos, so each of them starts its own platform.
beforeEach(() => {
  platform = startPlatform()
})

const call = <Data>(person: Person, path: Path, fields?: object) =>
  platform.callAs<Data>(people[person], path, fields)

const factoryId = (factoryName: string) => platform.store.factories.find({ factoryName })!.id
const projectId = () => platform.store.projects.find({ prjName: '普陀东礁船厂3号坞排水泵大修' })!.prjInfoId

const car: ReservationCar = {
  carNumber: '浙L12345',
  emissionType: '1',
  carDriverId: '3',
  carDriverName: '王建国',
  carDriverPhone: '13800000003',
  addCarPeopleInputs: [{ userId: '4', userName: '赵小磊', mobilePhone: '13800000004' }],
}

const reservationPath = 'api/qel_SF_Factory_Reservation'

/**
 * A valid goods delivery with one car. The start time is left without leading zeros on purpose of
 * the test below, which expects it padded.
 */
const reserve = (person: Person, fields: object = {}) =>
  call(person, `POST ${reservationPath}/addReservation`, {
    reservationType: 1,
    factoryId: factoryId('舟山智能工厂'),
    applyStartTime: '2027-3-5 9:7',
    applyReason: '送货进厂',
    addCarDetailInputs: [car],
    ...fields,
  })

/**
 * A type of -1 lists both kinds.
 */
const list = async (person: Person, reservationType: number) =>
  (
    await call<PageResult<FactoryReservation>>(person, `POST ${reservationPath}/userReservationList`, {
      page: 1,
      reservationType,
    })
  ).data.items

test('goods and people are refused where the gate could not let them in', async () => {
  const before = (await list('manager', -1)).length
  // Among these are a second car without its number, four cars where three are the most, a visit
  // without anyone to visit, and an unknown project.
  const refused = [
    { factoryId: '' },
    { factoryId: factoryId('无锡智能工厂') },
    { applyStartTime: '' },
    { applyReason: ' ' },
    { addCarDetailInputs: [] },
    { addCarDetailInputs: [car, { ...car, carNumber: '' }] },
    { addCarDetailInputs: [car, car, car, car] },
    { reservationType: 0, addCarDetailInputs: undefined },
    { prjInfoId: 'nowhere' },
  ]
  // The fields go along as the message, so that a failure tells which case it was.
  for (const fields of refused)
    expect((await reserve('manager', fields)).code, JSON.stringify(fields)).toBe(400)
  // A refusal must come before anything is stored, so the list is as long as it was.
  expect(await list('manager', -1)).toHaveLength(before)
})

test('a new reservation comes first, with a pass for its user and for who sees the project', async () => {
  await reserve('manager', { prjInfoId: projectId() })
  // The list is turned round before it is paged, which puts the latest reservation first.
  const [newest] = await list('manager', 1)
  expect(newest).toMatchObject({
    applyBy: '陈志远',
    applyStartTime: '2027-03-05 09:07',
    carNumber: '浙L12345',
    carDriverName: '王建国',
    entryTime: null,
  })
  const pass = (person: Person, reservationId: string) =>
    call<ReservationPass>(person, `POST ${reservationPath}/reservationDetail`, { reservationId })
  // The worker did not make this reservation and gets its pass only through the project.
  const { data } = await pass('worker', newest!.reservationId)
  // The pass names the driver as the user and the passengers as the customer.
  expect(data.carDetailOutputs).toMatchObject([{ userName: '王建国', customerName: '赵小磊' }])
  expect(data.qrCode).toMatch(/^data:image/)

  // Without a project there is nothing through which another person could see it, so the same
  // worker is refused.
  await reserve('manager')
  const [own] = await list('manager', 1)
  expect((await pass('worker', own!.reservationId)).code).toBe(400)
})

test('the trucks of a project are listed for who sees it, and none without a project', async () => {
  const trucks = (prjId: string) =>
    call<PageResult<FactoryReservation>>('worker', `POST ${reservationPath}/prjReservationCarList`, { prjId })
  const { data } = await trucks(projectId())
  expect(data.items.length).toBeGreaterThan(0)
  // An empty project is refused rather than answered with an empty list.
  expect((await trucks('')).code).toBe(400)
})

const areaPath = 'api/qel_SF_Area_Info'

/**
 * Applies for two periods on two days in one area. The input is returned with the code, so that a
 * test can use the id again.
 */
async function rent(person: Person, fields: Partial<AreaRentInput> = {}) {
  const { data: id } = await call<string>(person, 'GET api/Common/GetNewId')
  const factory = factoryId('舟山智能工厂')
  const input = {
    id,
    factoryId: factory,
    areaId: platform.store.factoryAreas.find({ areaName: 'A区装配工位' })!.id,
    prjId: projectId(),
    applyBy: '1',
    applyByName: '陈志远',
    applyByPhone: '13800000001',
    applyStartTime: dateFromNow(20),
    applyEndTime: dateFromNow(21),
    applyHourPeriod: '08:00-10:00,13:00-15:00',
    userCount: '3',
    memo: '',
    ...fields,
  }
  const { code } = await call(person, `POST ${areaPath}/applyForRegionRent`, input)
  return { code, input }
}

/**
 * Gives the states of the first area for one day, a number for each of five periods: 0 is free, 1
 * one's own, 2 taken by another or closed.
 */
async function bookedOn(person: Person, selectedTime: string) {
  const query = { factoryId: factoryId('舟山智能工厂'), selectedTime }
  const { data } = await call<RentPlanView>(person, `POST ${areaPath}/schedulingRentPlanView`, query)
  return data.areaNameOutPutList![0]!.booked.map(({ states }) => states)
}

test('a rent shows in the schedule as one’s own or another’s until it is cancelled', async () => {
  const { input } = await rent('manager')
  // Turning the parts into numbers drops leading zeros, so 2027-03-05 is sent as 2027-3-5 and the
  // schedule has to understand that form too.
  const [year, month, date] = dateFromNow(21).split('-').map(Number)
  // The hours from 8 to 10 are the first period and those from 13 to 15 the third. Day 21 is the
  // last of the rent and still counts.
  expect(await bookedOn('manager', `${year}-${month}-${date}`)).toEqual([1, 0, 1, 0, 0])
  expect(await bookedOn('worker', dateFromNow(20))).toEqual([2, 0, 2, 0, 0])
  // The day after the end is free again.
  expect(await bookedOn('worker', dateFromNow(22))).toEqual([0, 0, 0, 0, 0])

  const cancel = (person: Person) => call(person, `POST ${areaPath}/cancelScheduling`, { id: input.id })
  expect((await cancel('worker')).code).toBe(400)
  expect((await cancel('manager')).code).toBe(200)
  // Once the manager has cancelled, the same hours are open.
  expect(await bookedOn('manager', dateFromNow(21))).toEqual([0, 0, 0, 0, 0])
})

test('hours that somebody else has stay taken, and so does an area under maintenance', async () => {
  const { id: areaId } = platform.store.factoryAreas.find({ areaName: 'A区装配工位' })!
  const { input } = await rent('manager')
  const arranged = { areaId, start: dateFromNow(20), end: dateFromNow(21), docking: '', dockingPhone: '' }
  // The rent asked for the first and third periods but is arranged for the fourth. From then on
  // the arrangement decides what is taken.
  platform.store.areaRents.get(input.id).arrangements = [{ ...arranged, periods: ['15:00-17:00'] }]

  // One taken period among those chosen is enough to refuse the whole application.
  expect((await rent('worker', { applyHourPeriod: '13:00-15:00,15:00-17:00' })).code).toBe(400)
  expect(await bookedOn('worker', dateFromNow(20))).toEqual([0, 0, 0, 2, 0])
  // The third period was asked for by the manager but not arranged, so the worker can have it.
  expect((await rent('worker', { applyHourPeriod: '13:00-15:00' })).code).toBe(200)
  // The worker now sees an own period beside the one that is still the manager's.
  expect(await bookedOn('worker', dateFromNow(20))).toEqual([0, 0, 1, 2, 0])

  platform.store.factoryAreas.get(areaId).areaStatus = 3
  expect((await rent('worker', { applyHourPeriod: '08:00-10:00' })).code).toBe(400)
  // Under maintenance the area shows as taken in all periods, even on a day without rents.
  expect(await bookedOn('worker', dateFromNow(22))).toEqual([2, 2, 2, 2, 2])
})

test('an area can be rented for a project that was just set up', async () => {
  const { id: createBy } = platform.store.users.find({ phone: people.worker })!
  // Being its creator is what opens the project to the worker; the manager has no part in it and
  // finds nothing.
  const { prjInfoId } = platform.store.projects.add({ prjName: '新泵站', createBy })
  const found = async (person: Person) => {
    const query = { searchValue: '新泵站', prjOwnership: 3 }
    const path = 'POST api/Project/Get_WorkFlow_PrjListCommon'
    return (await call<PageResult<ChosenProject>>(person, path, query)).data.items
  }
  expect(await found('worker')).toMatchObject([{ prjInfoId }])
  expect(await found('manager')).toEqual([])
  expect((await rent('worker', { prjId: prjInfoId })).code).toBe(200)
})

test('an area goes with its factory, and hours with the factory’s periods', async () => {
  // An area of another factory than the one the form names.
  const elsewhere = platform.store.factoryAreas.find({ areaName: '动平衡试验台' })!.id
  // The other cases are no hours, hours that are not a period of the factory, an end on day 19
  // before the start on day 20, no project, nobody to come, and no id.
  for (const fields of [
    { areaId: elsewhere },
    { applyHourPeriod: '' },
    { applyHourPeriod: '08:00-09:00' },
    { applyEndTime: dateFromNow(19) },
    { prjId: '' },
    { userCount: '0' },
    { id: '' },
  ])
    expect((await rent('manager', fields)).code, JSON.stringify(fields)).toBe(400)
  // A rent may leave the area open; only the factory is needed.
  expect((await rent('manager', { areaId: '' })).code).toBe(200)
})

test('sending a rent again after a lost reply leaves one, and nobody takes over another’s', async () => {
  const { input } = await rent('manager')
  // Counted after the first application, so that both later tries must leave the number unchanged.
  const count = platform.store.areaRents.list().length
  // The id given here overrides the new one that the helper fetched, which makes this a repeat.
  expect((await rent('manager', { id: input.id })).code).toBe(200)
  // The same id from somebody else is refused, although the rent still waits.
  expect((await rent('worker', { id: input.id })).code).toBe(400)
  expect(platform.store.areaRents.list()).toHaveLength(count)
})

test('rents are found by their state, which goes with the days and what is arranged', async () => {
  const states = async (rentStates: number) =>
    (
      await call<PageResult<AreaRentItem>>('manager', `POST ${areaPath}/areaSchedulingList`, {
        rentStates,
        factoryId: null,
      })
    ).data.items.map(({ status }) => status)
  // The lists for 1, 2 and 3 split the full one and keep its order: 5 comes before 4 in both.
  expect(await Promise.all([0, 1, 2, 3].map(states))).toEqual([[1, 2, 3, 5, 4], [1, 2], [3], [5, 4]])
})

// The rent's page shows photos by its creator, and a photo can be deleted by its uploader.
test('photos join the rent for which they were uploaded, and go with their uploader alone', async () => {
  const { input } = await rent('manager')
  const upload = (person: Person, type = 'image/png') =>
    call<{ id: string }[]>(person, 'POST PROC api/SmartFactoryCommon/UploadFiles', {
      businessId: input.id,
      file: new File(['picture'], 'a.png', { type }),
    })
  const photos = async () =>
    (await call<AreaRent>('manager', `POST ${areaPath}/getSchedulingInfo`, { id: input.id })).data
      .equipmentImgs

  const [{ id }] = (await upload('manager')).data as [{ id: string }]
  // This photo names the manager's rent but belongs to the worker, so it does not appear among the
  // photos below.
  await upload('worker')
  expect((await upload('manager', 'text/html')).code).toBe(400)
  expect(await photos()).toMatchObject([{ id }])

  const remove = (person: Person) => call(person, 'POST api/SmartFactoryCommon/DeleteFiles', { id })
  // The refused attempt must come first, while the photo is still there.
  expect((await remove('worker')).code).toBe(400)
  await remove('manager')
  expect(await photos()).toEqual([])
})
