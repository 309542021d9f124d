import { RecordTable } from '../../core/recordTable'
import type { Calls } from '../../core/subject'
import { managedEpoxyProject } from '../projects/rights'

/** A customer's contact in an epoxy project. */
export interface EpoxyContact {
  id: string
  prjId: string
  /** 1 of the owner, 2 of the company that commissions the work, 3 of the shipyard. */
  contactType: number
  /** What the contact belongs to: 1 a project, 2 a dispatch order. */
  commonType: number
  commonId: string
  userId: string
  customerName: string
  mobilePhone: string
  corpName: string
  corpId: string
}

export const epoxyContactTable = () =>
  new RecordTable<EpoxyContact>('id', () => ({
    prjId: '',
    contactType: 1,
    commonType: 1,
    commonId: '',
    userId: '',
    customerName: '',
    mobilePhone: '',
    corpName: '',
    corpId: '',
  }))

export const epoxyContacts: Calls = ({ on, store }) => {
  on<{ qel_Epoxy_PrjContactsBases: EpoxyContact[] }>(
    'POST PROC api/qel_Epoxy_PrjContacts/add',
    ({ body, user }) => {
      const contacts = body.qel_Epoxy_PrjContactsBases
      for (const { prjId } of contacts) managedEpoxyProject(store, user, prjId)
      for (const contact of contacts) store.epoxyContacts.add(contact)
    },
  )
}
