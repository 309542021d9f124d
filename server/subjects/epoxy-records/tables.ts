import type {
  EpoxyAttachment,
  EpoxyPhoto,
  HardnessRow,
  PhotoOwner,
  PouringRow,
  ProcessInfo,
  ReceiptContact,
} from '@/features/epoxy-records/records'
import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'
import { Table } from '../../core/table'

export const tables = () => ({
  epoxyPhotos: new RecordTable<StoredPhoto>(
    'id',
    () => ({
      prjId: '',
      commonId: '',
      commonBusName: '',
      filePath: '',
      filePath_T: '',
      filePath_W: '',
      createBy: '',
      createTime: timeText(),
    }),
    // The marks that users give to photos know those of all projects by their id alone.
    1_000_000,
  ),
  epoxyAttachments: new RecordTable<StoredAttachment, 'attId'>('attId', () => ({
    prjId: '',
    commonId: '',
    commonType: 1,
    fileName: '',
    fileSuffix: '',
    filePath: '',
    createBy: '',
    createTime: timeText(),
  })),
  epoxyProcessItems: new Table<StoredProcessItem>(),
  epoxyHardness: new RecordTable<StoredHardness>('id', () => ({ planId: '', minHardnessValue: '' })),
  epoxyHardnessRows: new Table<StoredHardnessRow>(),
  epoxyPouringRows: new RecordTable<StoredPouringRow>('id', () => ({
    planId: '',
    dataName: '',
    dataValue: '',
  })),
  epoxyReceipts: new RecordTable<StoredReceipt, 'managerId'>('managerId', () => ({
    planPersonId: '',
    name: '',
    phone: '',
    companyName: '',
    userID: '',
    status: 3,
  })),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

export interface StoredPhoto
  extends Omit<EpoxyPhoto, 'createName'>, Pick<PhotoOwner, 'commonId' | 'commonBusName'> {
  prjId: string
}

interface StoredAttachment extends EpoxyAttachment {
  /** Empty until the user has said what the document is. */
  prjId: string
  /** The project, or one of its orders. */
  commonId: string
  /** A code of dictionary "HY009"; 6 is the report of an order. */
  commonType: number
  createBy: string
}

export interface StoredProcessItem extends ProcessInfo {
  planId: string
  /** 1 to check before departure, 3 a value of the process. */
  gatherType: number
}

interface StoredHardness {
  id: string
  planId: string
  minHardnessValue: string
}

interface StoredHardnessRow extends HardnessRow {
  hardnessId: string
  title: string
}

interface StoredPouringRow extends Omit<PouringRow, 'isPhoto'> {
  planId: string
}

export interface StoredReceipt extends Omit<ReceiptContact, 'isRegistration'> {
  planPersonId: string
}
