import { blankTexts } from '@/features/epoxy-projects/form/projectForm'
import type { EpoxyContract, EpoxyPrjConfig, EpoxyPrjInfo } from '@/features/epoxy-projects/records'
import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'
import { epoxyContactTable } from './contacts'

export const tables = () => ({
  epoxyProjects: new RecordTable<EpoxyProject>(
    'id',
    () => ({
      ...blankTexts,
      prjCode: '',
      prjType: 1,
      constructionType: 1,
      prjStatus: '1',
      guaranteePeriod: 0,
      suspendRemark: '',
      coverImg: '',
      createBy: '',
      createTime: timeText(),
      actBeginTime: '',
      actFinishTime: '',
      actDeliverTime: '',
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
  epoxyContracts: new RecordTable<Contract>('id', () => ({
    corpId: '',
    contractNo: '',
    signingTime: '',
    companyBuyer: '',
    ownerId: '',
    shipyardName: '',
    materialName: '',
  })),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

export interface EpoxyProject extends Required<EpoxyPrjInfo> {
  /** The user who set it up. */
  createBy: string
}

export interface Contract extends Required<EpoxyContract> {
  /** The company on the platform that has signed it. */
  corpId: string
}
