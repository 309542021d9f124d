/*
 * Fills the store with factories and their areas, then with reservations and rents that refer to
 * them. The order matters: the later steps look up factories and areas by name, and projects and
 * their photos must already be in the store. Days are offsets from today, so the past, current and
 * coming entries stay so whenever the seed runs. Reservations go through reserve, while rents are
 * put straight into their table.
 */
import { dateFromNow, daysFromNow } from '../../core/dates'
import type { Store } from '../../core/store'
import type { People } from '../account/people'
import { reserve } from './reservations'
import type { Area, Factory, Reservation } from './tables'

/**
 * Every factory gets these five periods. The rents below take slices of them, so a change in their
 * order or number also changes which hours are rented.
 */
const periods = ['08:00-10:00', '10:00-12:00', '13:00-15:00', '15:00-17:00', '18:00-21:00']

/**
 * An area without a fourth entry gets status 1 in seed.
 */
type SeededArea = [
  name: string,
  type: Area['areaType'],
  size: [number, number, number],
  status?: Area['areaStatus'],
]

/**
 * Rents find an area by its name alone, without the factory, so an area name should occur only
 * once in the whole list.
 */
const factories: (Omit<Factory, 'id' | 'periods'> & { areas: SeededArea[] })[] = [
  {
    factoryName: '舟山智能工厂',
    address: '浙江省舟山市普陀区海港路128号',
    factoryStatus: 1,
    notice: '进厂请佩戴安全帽和反光背心，货车限速10公里/小时，凭二维码出入。',
    areas: [
      ['A区装配工位', 1, [24, 12, 9]],
      ['B区大件解体区', 1, [30, 18, 12], 2],
      ['C区喷砂间', 2, [15, 8, 6]],
      ['1号堆场', 3, [40, 25, 5]],
      ['精密检测室', 2, [9, 6, 3.5], 3],
      ['东侧货车停车场', 5, [60, 20, 5]],
    ],
  },
  {
    factoryName: '南通智能工厂',
    address: '江苏省南通市崇川区江堤路56号',
    factoryStatus: 2,
    notice: '本月检修任务集中，请提前两天预约；动平衡试验台须由厂方人员操作。',
    areas: [
      ['1号泵阀检修区', 1, [20, 15, 8]],
      ['2号电机检修区', 1, [20, 15, 8]],
      ['动平衡试验台', 2, [10, 8, 6]],
      ['项目办公室', 4, [8, 5, 3]],
    ],
  },
  {
    factoryName: '无锡智能工厂',
    address: '江苏省无锡市新吴区锡士路77号',
    factoryStatus: 3,
    notice: '配电系统检修，期间暂停进厂和场地租用。',
    areas: [
      ['机加工区', 1, [36, 18, 9]],
      ['恒温仓库', 3, [20, 12, 6]],
    ],
  },
]

type Person = 'manager' | 'constructionManager' | 'worker' | 'secondWorker'

interface SeededReservation extends Pick<Reservation, 'applyReason' | 'reservationType'> {
  by: Person
  factory: string
  /**
   * Days count from today, negative ones lying in the past: [-6, '08:30:00'] is half past eight
   * six days ago.
   */
  start: [days: number, time: string]
  visits: Person
  prjName?: string
  /** Plate, emission standard, driver and who comes along. */
  cars?: [carNumber: string, emissionType: string, driver: Person, ...companions: Person[]][]
  /** When the gate let it in and out. */
  gate?: string[]
}

/**
 * Two gate times stand for a visit that is over, one for a visitor who is still inside, and none
 * for a visit to come. The factory must be spelled as in the list above, since seed looks it up by
 * that name.
 */
const reservations: SeededReservation[] = [
  {
    by: 'manager',
    reservationType: 1,
    factory: '舟山智能工厂',
    applyReason: '送货进厂',
    start: [-6, '08:30:00'],
    visits: 'constructionManager',
    prjName: '普陀东礁船厂3号坞排水泵大修',
    cars: [
      ['浙L7K236', '1', 'worker', 'secondWorker'],
      ['浙L90E18', '2', 'secondWorker'],
    ],
    gate: ['08:41:00', '10:15:00'],
  },
  {
    by: 'manager',
    reservationType: 0,
    factory: '南通智能工厂',
    applyReason: '参观考察',
    start: [-3, '14:00:00'],
    visits: 'constructionManager',
    gate: ['13:52:00', '16:34:00'],
  },
  {
    by: 'worker',
    reservationType: 0,
    factory: '舟山智能工厂',
    applyReason: '设备维修',
    start: [0, '07:30:00'],
    visits: 'constructionManager',
    prjName: '普陀东礁船厂3号坞排水泵大修',
    cars: [['浙L5M802', '5', 'worker']],
    gate: ['07:36:00'],
  },
  {
    by: 'manager',
    reservationType: 1,
    factory: '舟山智能工厂',
    applyReason: '提货进厂',
    start: [0, '07:00:00'],
    visits: 'constructionManager',
    prjName: '普陀东礁船厂3号坞排水泵大修',
    cars: [['浙L7K236', '1', 'worker']],
    gate: ['07:08:00'],
  },
  {
    by: 'manager',
    reservationType: 0,
    factory: '舟山智能工厂',
    applyReason: '商务洽谈',
    start: [2, '09:30:00'],
    visits: 'constructionManager',
    prjName: '定海拖轮艉轴密封更换',
    cars: [['沪A62N95', '5', 'manager']],
  },
]

interface SeededRent {
  by: Person
  area: string
  prjName: string
  /** The first day and the last one. */
  days: [first: number, last: number]
  /**
   * These hours serve twice: joined with commas as what was applied for and, if the rent is
   * arranged, as a list in its arrangement.
   */
  periods: string[]
  userCount: number
  memo?: string
  /**
   * At most this many of the project's own photos are attached to the rent.
   */
  photos?: number
  /**
   * Without it the rent has no arrangements, and the schedule falls back on the hours applied for.
   */
  isArranged?: boolean
}

/**
 * The place in this list makes the id, from rent-1 on, so a new entry in the middle shifts the ids
 * after it. No checkFree runs over these entries, so hours that overlap wouldn't be refused. As an
 * example of a slice, periods.slice(0, 4) runs from 08:00 to 17:00 and leaves out the evening.
 */
const rents: SeededRent[] = [
  {
    by: 'manager',
    area: '1号泵阀检修区',
    prjName: '江岸热电1号机凝结水泵返修',
    days: [-33, -30],
    periods: periods.slice(0, 4),
    userCount: 4,
    isArranged: true,
  },
  {
    by: 'manager',
    area: '精密检测室',
    prjName: '云岭电站2号机组导叶缺陷修复',
    days: [-16, -15],
    periods: periods.slice(0, 2),
    userCount: 2,
  },
  {
    by: 'manager',
    area: 'B区大件解体区',
    prjName: '普陀东礁船厂3号坞排水泵大修',
    days: [-1, 3],
    periods: periods.slice(0, 4),
    userCount: 6,
    memo: '立式轴流泵解体检修，需要10吨行车和油污收集托盘。',
    photos: 4,
    isArranged: true,
  },
  {
    by: 'constructionManager',
    area: 'A区装配工位',
    prjName: '定海拖轮艉轴密封更换',
    days: [-1, 2],
    periods: periods.slice(0, 2),
    userCount: 3,
    isArranged: true,
  },
  {
    by: 'worker',
    area: 'C区喷砂间',
    prjName: '普陀东礁船厂3号坞排水泵大修',
    days: [0, 1],
    periods: periods.slice(2, 4),
    userCount: 2,
    memo: '叶轮室内壁喷砂除锈。',
  },
  {
    by: 'manager',
    area: '动平衡试验台',
    prjName: '太仓取水泵站4号主电机维修',
    days: [9, 9],
    periods: periods.slice(1, 3),
    userCount: 3,
    isArranged: true,
  },
  {
    by: 'manager',
    area: '1号堆场',
    prjName: '普陀东礁船厂3号坞排水泵大修',
    days: [4, 8],
    periods,
    userCount: 2,
    memo: '存放备用叶轮和泵轴，需要防雨遮盖。',
    photos: 1,
  },
]

export function seed(store: Store, people: People) {
  // The upkeep began two days ago and ends in five days, so it is under way at the time of
  // seeding. Its dates are written with slashes instead of hyphens.
  const [upKeepStartTime, upKeepEndTime] = [-2, 5].map((days) => dateFromNow(days).replaceAll('-', '/'))
  const upKeep = { upKeepStartTime, upKeepEndTime }
  // The areas are split off, because they go into a table of their own with the id that the
  // factory gets here. Where the status isn't 3, the spread of false adds no upkeep fields.
  for (const { areas, ...factory } of factories) {
    const { id: factoryId } = store.factories.add({
      ...factory,
      periods,
      ...(factory.factoryStatus === 3 && upKeep),
    })
    for (const [areaName, areaType, [length, wide, height], areaStatus = 1] of areas)
      store.factoryAreas.add({
        factoryId,
        areaName,
        areaType,
        areaStatus,
        length,
        wide,
        height,
        ...(areaStatus === 3 && upKeep),
      })
  }

  // No name gives an empty id, but a name that no project has makes the seed fail at once.
  const projectId = (prjName?: string) => (prjName ? store.projects.find({ prjName })!.prjInfoId : '')

  for (const { by, factory, start, visits, prjName, cars = [], gate = [], ...fields } of reservations) {
    // Gate times fall on the day of the visit and are cut to 16 characters, which drops the
    // seconds. With only one gate time, deliveryTime stays undefined.
    const [entryTime, deliveryTime] = gate.map((time) => daysFromNow(start[0], time).slice(0, 16))
    const { name: intervieweeName, phone: intervieweePhone } = people[visits]
    // What is left in fields is the reason and the type of the reservation. The people are
    // resolved to ids, names and phones here, since the list above knows them only by their part.
    reserve(store, people[by], {
      ...fields,
      factoryId: store.factories.find({ factoryName: factory })!.id,
      applyStartTime: daysFromNow(...start).slice(0, 16),
      intervieweeName,
      intervieweePhone,
      prjInfoId: projectId(prjName),
      cars: cars.map(([carNumber, emissionType, driver, ...companions]) => ({
        carNumber,
        emissionType,
        carDriverId: people[driver].id,
        carDriverName: people[driver].name,
        carDriverPhone: people[driver].phone,
        addCarPeopleInputs: companions.map((companion) => ({
          userId: people[companion].id,
          userName: people[companion].name,
          mobilePhone: people[companion].phone,
        })),
      })),
      entryTime,
      deliveryTime,
    })
  }

  // The construction manager is the contact in every arrangement.
  const { name: docking, phone: dockingPhone } = people.constructionManager
  for (const [index, { by, area, prjName, days, photos = 0, isArranged, ...rent }] of rents.entries()) {
    const { id: areaId, factoryId } = store.factoryAreas.find({ areaName: area })!
    // The cast tells the compiler that two days give two dates, as map alone would promise just a
    // list.
    const [start, end] = days.map(dateFromNow) as [string, string]
    const { id: userId, name, phone } = people[by]
    // The application is dated five days before the first day: a rent that starts at -33 was
    // applied for at -38. An arrangement repeats the area, days and periods applied for, so both
    // ways of reading the rent agree.
    const { id } = store.areaRents.put({
      id: `rent-${index + 1}`,
      factoryId,
      areaId,
      prjId: projectId(prjName),
      applyBy: userId,
      applyByName: name,
      applyByPhone: phone,
      applyStartTime: start,
      applyEndTime: end,
      applyHourPeriod: rent.periods.join(','),
      userCount: String(rent.userCount),
      memo: rent.memo ?? '',
      createBy: userId,
      createTime: daysFromNow(days[0] - 5, '10:20:00'),
      arrangements: isArranged ? [{ areaId, start, end, periods: rent.periods, docking, dockingPhone }] : [],
    })
    // A rent that asks for no photos takes an empty slice, so nothing is added for it.
    for (const { imgId, path } of store.photos.list({ prjInfoId: projectId(prjName) }).slice(0, photos))
      store.rentPhotos.put({ id: `rent-photo-${imgId}`, businessId: id, filePath: path!, createBy: userId })
  }
}
