/*
 * Serves what a user needs to choose a factory: the names, a searchable page, the periods for
 * rent, the notice and the areas. It also holds openFactory, the check that both rents and
 * reservations run before they store a factory's id.
 */
import type { FactoryArea, FactoryInfo, FactoryOption } from '@/features/factory/records'
import type { PageResult } from '@/core/records'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'

/**
 * Keyed by factoryStatus; openFactory turns away the last two.
 */
const statusNames = { 1: '正常开放', 2: '预约繁忙', 3: '维护中', 4: '已停用' }

export const factories: Calls = ({ on, store }) => {
  on('GET api/SmartFactoryCommon/GetFactoryList', (): FactoryOption[] =>
    store.factories.list().map(({ id, factoryName }) => ({ name: factoryName, value: id })),
  )

  on<PageQuery & { factoryName?: string }>(
    'POST api/qel_SF_Factory_Info/page',
    ({ body }): PageResult<FactoryInfo> => {
      const found = store.factories.list(({ factoryName }) => hasText([factoryName], body.factoryName))
      return paged(
        found.map((factory) => ({ ...factory, factoryStatusName: statusNames[factory.factoryStatus] })),
        body,
      )
    },
  )

  on<{ factoryId: string }>(
    'POST api/qel_SF_Factory_Info/getDateRange',
    ({ body }) => store.factories.get(body.factoryId).periods,
  )

  // An unknown id yields no content instead of a refusal, unlike the calls that use get.
  on<{ commonId: string }>('POST api/SystemPageRemind/SystemPageRemindQuery', ({ body }) => ({
    content: store.factories.find({ id: body.commonId })?.notice,
  }))

  on<{ id: string }>('GET api/qel_SF_Area_Info/getAreaList', ({ body }): FactoryArea[] =>
    store.factoryAreas.list({ factoryId: store.factories.get(body.id).id }),
  )
}

/** Gives a factory for which one can apply. */
export function openFactory(store: Store, id: string) {
  const factory = store.factories.get(id)
  // Status 2, busy, still accepts applications; only 3 and 4 are refused.
  if (factory.factoryStatus > 2) throw new Refusal('厂区正在维护，请选择其他厂区')
  return factory
}
