import { dayOf } from '@/core/dates'
import type { Profile, RecordPhoto } from '../records'

type ProfileFields = Omit<Profile, 'userId'>

/** The sides of an identity document, by the fields that hold the ids of their photos. */
export type IdentitySide = 'idFront' | 'idReverseSide'
export type IdentityPhotos = Partial<Record<IdentitySide, RecordPhoto>>

export const newProfile = (): ProfileFields => ({
  id: '',
  archivesNumber: '',
  employeeNumber: '',
  phone: '',
  userName: '',
  sex: 0,
  dateBirth: '',
  nationality: '',
  nation: '',
  highestLevel: '',
  highestDegree: '',
  documentType: '',
  idNumber: '',
  contactNumber: '',
  relation: '',
  personalPreference: '',
  personalSpecialty: '',
  idFront: '',
  idReverseSide: '',
})

/** What the form takes of the server's profile. */
export function readProfile(profile: Partial<Profile>): Partial<ProfileFields> {
  const fields = Object.keys(newProfile()) as (keyof ProfileFields)[]
  const known = fields.filter((name) => profile[name]).map((name) => [name, profile[name]])
  return { ...Object.fromEntries(known), dateBirth: dayOf(profile.dateBirth) }
}

export function sexText(sex: string | number) {
  if (!Number(sex)) return ''
  return Number(sex) === 1 ? '男' : '女'
}

/** Of several photos of one side, the last one counts. */
export function readPhotos(photos: RecordPhoto[]): IdentityPhotos {
  const find = (type: string) => photos.findLast(({ commonType }) => String(commonType) === type)
  return { idFront: find('1'), idReverseSide: find('2') }
}
