import type { FileRecord } from '@/core/records'

/** The kinds of records in a person's file, by the names that the server gives them. */
export interface PersonalRecords {
  qel_Hr_Projects: ProjectExperience
  qel_Hr_Education: Education
  qel_Hr_Works: WorkHistory
  qel_Hr_Certificates: Certificate
  qel_Hr_SignRecords: LabourContract
  qel_Hr_Insurance: Insurance
  qel_Hr_MedicalReports: MedicalReport
  qel_Hr_Addresses: PersonalAddress
  qel_Hr_MergencyContacts: EmergencyContact
  qel_Hr_PaymentAccounts: BankCard
}

export type RecordEntity = keyof PersonalRecords

interface Owned {
  id: string
  userId: string
}

/** A stored photo of a paper. */
export interface RecordPhoto extends FileRecord {
  /** Of an identity document: 1 its portrait side, 2 the one with the emblem. */
  commonType?: '1' | '2'
}

/** A record of a paper comes with the photos of it. */
interface Paper extends Owned {
  images?: RecordPhoto[]
}

/** There is one for each user. */
export interface Profile extends Owned {
  archivesNumber: string
  employeeNumber: string
  phone: string
  userName: string
  /** A code of dictionary "code_sex"; 0 as long as it is not known. */
  sex: number | string
  dateBirth: string
  nationality: string
  /** Texts of the dictionaries "code_nation", "code_education", "academic_degree" and "certificate_tytpe". */
  nation: string
  highestLevel: string
  highestDegree: string
  documentType: string
  idNumber: string
  contactNumber: string
  relation: string
  personalPreference: string
  personalSpecialty: string
  /** The photos of the identity document, by their ids. */
  idFront: string
  idReverseSide: string
}

export interface ProjectExperience extends Owned {
  projectName: string
  projectNumber: string
  /** The company that did the work. */
  serviceBureau: string
  /** The customer's company. */
  proprietor: string
  startWorkDate: string
  completeDate: string
  deliveryDate: string
  role: string
  participants: number
  /** 0 entered in the app, else taken from the platform. */
  dataSources: number
}

export interface Education extends Owned {
  school: string
  profession: string
  /** Texts of the dictionaries "code_education" and "academic_degree". */
  education: string
  degrees: string
  startTime: string
  endTime: string
  describe: string
}

export interface WorkHistory extends Owned {
  companyName: string
  position: string
  /** A text of dictionary "code_industry". */
  industry: string
  location: string
  startTime: string
  /** Empty as long as the job goes on. */
  endTime: string
  describe: string
}

export interface Certificate extends Paper {
  /** Texts of the dictionaries "certificate_type" and "validity_type". */
  certificateType: string
  efficaciousType: string
  certificateName: string
  certificateClass: string
  certificateId: string
  issuingAgency: string
  /** When it was first given, and when it is to be renewed. */
  presentationDate: string
  recombinationDate: string
}

export interface Insurance extends Paper {
  insuranceNumber: string
  insuranceName: string
  insuranceScope: string
  insuranceCompany: string
  insuranceLimit: number
  startTime: string
  endTime: string
  /** A text of dictionary "insurance_type". */
  insuranceType: string
}

export interface MedicalReport extends Paper {
  /** A code of dictionary "physical_type". */
  healthRecordType: string
  physicalExaminationDate: string
  examinationHospital: string
  /** A code of dictionary "conclusion_type". */
  conclusion: string
}

export interface LabourContract extends Owned {
  labourType: string
  contractNumber: string
  idNumber: string
  phone: string
  signingDate: string
  /** In years. */
  periodValidity: number
  images?: FileRecord[]
}

export interface PersonalAddress extends Owned {
  /** A text of dictionary "address_type". */
  siteType: string
  recipients: string
  phone: string
  /** Ids from the province to the district, joined by ";"; the server gets them as a list. */
  region: string
  addressDetails: string
  /** 1 the default address, 2 another. */
  isDefault: 1 | 2
}

export interface EmergencyContact extends Owned {
  contactsName: string
  contactsPhone: string
  contactsRelation: string
  /** 1 the default contact, 2 another. */
  isDefault: 1 | 2
}

export interface BankCard extends Owned {
  /** A text of dictionary "code_bank". */
  bankName: string
  /** The branch where the account was opened. */
  openingBank: string
  /** The holder's name. */
  userName: string
  creditCardNumbers: string
  /** 1 the default card, 2 another. */
  defaultBank: 1 | 2
}
