import { RecordTable } from '../../core/recordTable'
import type { Calls } from '../../core/subject'

/** A smart factory, whose id pages know as its value. */
export interface Factory {
  value: string
  name: string
}

export const factoryTable = () => new RecordTable<Factory, 'value'>('value', () => ({ name: '' }))

export const factories: Calls = ({ on, store }) => {
  on('GET api/SmartFactoryCommon/GetFactoryList', () => store.factories.list())
}
