import type { Store } from '../../core/store'
import { factories, factoryTable } from './factories'

export const tables = () => ({ factories: factoryTable() })
export const calls = [factories]

export function seed(store: Store) {
  for (const name of ['舟山智能工厂', '南通智能工厂', '无锡智能工厂']) store.factories.add({ name })
}
