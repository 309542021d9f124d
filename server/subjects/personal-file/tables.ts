import type { PersonalRecords, RecordEntity } from '@/features/personal-file/records'
import { RecordTable } from '../../core/recordTable'

/** A blank record of each kind: it says which fields there are, and of which type. */
const blanks: { [Entity in RecordEntity]: Omit<PersonalRecords[Entity], 'id'> } = {
  qel_Hr_Projects: {
    userId: '',
    projectName: '',
    projectNumber: '',
    serviceBureau: '',
    proprietor: '',
    startWorkDate: '',
    completeDate: '',
    deliveryDate: '',
    role: '',
    participants: 0,
    dataSources: 1,
  },
  qel_Hr_Education: {
    userId: '',
    school: '',
    profession: '',
    education: '',
    degrees: '',
    startTime: '',
    endTime: '',
    describe: '',
  },
  qel_Hr_Works: {
    userId: '',
    companyName: '',
    position: '',
    industry: '',
    location: '',
    startTime: '',
    endTime: '',
    describe: '',
  },
  qel_Hr_SignRecords: {
    userId: '',
    labourType: '',
    contractNumber: '',
    idNumber: '',
    phone: '',
    signingDate: '',
    periodValidity: 0,
    images: [],
  },
  qel_Hr_Addresses: {
    userId: '',
    siteType: '',
    recipients: '',
    phone: '',
    region: '',
    addressDetails: '',
    isDefault: 2,
  },
  qel_Hr_MergencyContacts: {
    userId: '',
    contactsName: '',
    contactsPhone: '',
    contactsRelation: '',
    isDefault: 2,
  },
  qel_Hr_PaymentAccounts: {
    userId: '',
    bankName: '',
    openingBank: '',
    userName: '',
    creditCardNumbers: '',
    defaultBank: 2,
  },
}

export const entities = Object.keys(blanks) as RecordEntity[]

type RecordTables = { [Entity in RecordEntity]: RecordTable<PersonalRecords[Entity]> }

const newTable = (entity: RecordEntity) => [entity, new RecordTable('id', () => ({ ...blanks[entity] }))]

export const tables = () => ({
  personalRecords: Object.fromEntries(entities.map(newTable)) as RecordTables,
})
