import type { EpoxyPrjConfig, EpoxyPrjInfo } from '@/features/epoxy-projects/records'
import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'
import { epoxyContactTable } from './contacts'

export const tables = () => ({
  epoxyProjects: new RecordTable<EpoxyProject>(
    'id',
    () => ({
      prjCode: '',
      prjName: '',
      prjStatus: '1',
      ownerCompany: '',
      entrustCompany: '',
      contractCode: '',
      worksAreaCompany: '',
      worksAreaId: '',
      createBy: '',
      createTime: timeText(),
      planDeliverTime: '',
    }),
    // Teams, photos and clock-in places know projects of both kinds by their id alone.
    10_000,
  ),
  epoxyConfigurations: new RecordTable<EpoxyPrjConfig>('id', () => ({
    prjId: '',
    isUnfold: 0,
    prjOpenStatus: 2,
    isAfterSale: 0,
    isClockingRange: 0,
  })),
  epoxyContacts: epoxyContactTable(),
})

export interface EpoxyProject extends Required<EpoxyPrjInfo> {
  /** The user who set it up. */
  createBy: string
}
