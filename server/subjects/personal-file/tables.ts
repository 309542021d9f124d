/*
 * Defines the tables that personal files need in the store: profiles, photos, and one table for
 * each kind of record. `blanks` drives the last group, since both the list of entities and the
 * tables themselves are built from its keys. The type of `Store` is derived from what `tables`
 * returns, so a table added there becomes known to the compiler everywhere.
 */
import { newProfile } from '@/features/personal-file/profile/profile'
import type { PersonalRecords, Profile, RecordEntity, RecordPhoto } from '@/features/personal-file/records'
import { RecordTable } from '../../core/recordTable'
import { Table } from '../../core/table'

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
  qel_Hr_Certificates: {
    userId: '',
    certificateType: '',
    certificateName: '',
    certificateClass: '',
    certificateId: '',
    issuingAgency: '',
    presentationDate: '',
    recombinationDate: '',
    efficaciousType: '',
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
  qel_Hr_Insurance: {
    userId: '',
    insuranceNumber: '',
    insuranceName: '',
    insuranceScope: '',
    insuranceCompany: '',
    insuranceLimit: 0,
    startTime: '',
    endTime: '',
    insuranceType: '',
  },
  qel_Hr_MedicalReports: {
    userId: '',
    healthRecordType: '',
    physicalExaminationDate: '',
    examinationHospital: '',
    conclusion: '',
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

/**
 * `Object.keys` is typed as plain strings. The cast holds because the type of `blanks` demands
 * exactly one key per `RecordEntity`.
 */
export const entities = Object.keys(blanks) as RecordEntity[]

/** A photo that a user has uploaded for a record; one of an identity document belongs to none until the profile is saved. */
export interface OwnPhoto extends RecordPhoto {
  userId: string
  /** The kind of the record, and its id. */
  commonBusName?: string
  /**
   * Missing while a photo is unattached; saving a profile tests this before it takes the photo.
   */
  commonId?: string
}

/**
 * Gives each kind its own record type, so `personalRecords.qel_Hr_Works` holds only jobs.
 */
type RecordTables = { [Entity in RecordEntity]: RecordTable<PersonalRecords[Entity]> }

/**
 * The spread makes a new object on every call, so filling in one record does not write into the
 * shared blank.
 */
const newTable = (entity: RecordEntity) => [entity, new RecordTable('id', () => ({ ...blanks[entity] }))]

/**
 * A function, so that each call builds a fresh set of tables. `Object.fromEntries` forgets which
 * key has which table, hence the cast.
 */
export const tables = () => ({
  profiles: new RecordTable<Profile>('id', () => ({ ...newProfile(), userId: '' })),
  recordPhotos: new Table<OwnPhoto>(),
  personalRecords: Object.fromEntries(entities.map(newTable)) as RecordTables,
})

declare module '../../core/store' {
  // Merges with the `Store` interface declared in the core; the empty body is intended, as all
  // members come from `extends`.
  interface Store extends ReturnType<typeof tables> {}
}
