import type { RecordEntity } from '@/features/personal-file/records'
import type { RecordTable } from '../../core/recordTable'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { paperKinds, photosOf, removePhotos } from './photos'
import { entities } from './tables'

/** What the calls need to know of a record of any kind. */
interface OwnRecord {
  id: string
  userId: string
  isDefault?: 1 | 2
  defaultBank?: 1 | 2
}

const defaultMarks = ['isDefault', 'defaultBank'] as const

/** What a manager may read of a worker; all else shows its owner alone. */
const openEntities: RecordEntity[] = ['qel_Hr_Projects', 'qel_Hr_Certificates']

/** The platform writes these itself. */
const readOnlyEntities: RecordEntity[] = ['qel_Hr_Projects', 'qel_Hr_SignRecords']

/** Every kind of record answers the same calls. */
export const personalRecords: Calls = ({ on, store }) => {
  for (const entity of entities) {
    const table = store.personalRecords[entity] as unknown as RecordTable<OwnRecord>
    const ownRecord = (id: string, userId: string) => {
      const record = table.get(id)
      if (record.userId !== userId) throw new Refusal('没有权限')
      return record
    }
    const withPhotos = (record: OwnRecord) =>
      paperKinds.includes(entity) ? { ...record, images: photosOf(store, entity, record.id) } : record
    /** There is one default at the most. */
    const keepOneDefault = (record: OwnRecord) => {
      for (const mark of defaultMarks.filter((name) => record[name] === 1))
        for (const other of table.list({ userId: record.userId })) if (other !== record) other[mark] = 2
    }

    on<PageQuery & { userId?: string }>(`POST PROC api/${entity}/page`, ({ body, user }) => {
      const userId = openEntities.includes(entity) ? body.userId || user.id : user.id
      const page = paged(table.list({ userId }).toReversed(), body)
      return { ...page, items: page.items.map(withPhotos) }
    })

    on<{ id: string }>(`GET PROC api/${entity}/detail`, ({ body, user }) =>
      withPhotos(ownRecord(body.id, user.id)),
    )
    if (readOnlyEntities.includes(entity)) continue

    on<OwnRecord>(`POST PROC api/${entity}/add`, ({ body, user }) => {
      const record = table.add({ ...withTexts(body), userId: user.id })
      keepOneDefault(record)
      return { id: record.id }
    })

    on<OwnRecord>(`POST PROC api/${entity}/update`, ({ body, user }) => {
      ownRecord(body.id, user.id)
      keepOneDefault(table.change(body.id, { ...withTexts(body), userId: user.id }))
    })

    on<{ id: string }>(`POST PROC api/${entity}/delete`, ({ body, user }) => {
      const { id } = ownRecord(body.id, user.id)
      table.remove(id)
      removePhotos(store, { commonBusName: entity, commonId: id })
    })
  }
}

/** Lists, such as the regions of an address, are kept as one text. */
const withTexts = <Body extends object>(body: Body) =>
  Object.fromEntries(
    Object.entries(body).map(([name, value]) => [name, Array.isArray(value) ? value.join(';') : value]),
  ) as Body
