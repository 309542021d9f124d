import type { Pickers } from '@/core/usePicker'
import type { FieldKind, FormField } from '../records'

/** A project, a company on the platform or one of the public registry. */
type Picker = '/pages/extend/embellish' | '/pages/subItem/companyUserList' | '/pages/subItem/checkCompany'

/** The pages that pick a value, by the kind of the field. */
export const pickers: Partial<Record<FieldKind, Picker>> = {
  simple: '/pages/extend/embellish',
  epoxy: '/pages/extend/embellish',
  unit: '/pages/subItem/companyUserList',
  customer: '/pages/subItem/checkCompany',
}

/** What a field keeps of it: the server gets the id of a project, and the name of a company. */
export function toPicked(picked: Pickers[Picker]): Partial<FormField> {
  if ('prjInfoId' in picked) {
    const { prjInfoId, prjName, prjCode, createByName } = picked
    return { defaultValue: prjInfoId, prjName, prjCode, createByName }
  }
  const name = 'corpName' in picked ? picked.corpName : picked.companyName
  return { defaultValue: name, prjName: name }
}
