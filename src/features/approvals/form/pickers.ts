import type { WorkFlowProject } from '@/core/records'
import type { FieldKind, FormField } from '../records'

/** The pages that pick a value, by the kind of the field. */
export const pickers: Partial<Record<FieldKind, string>> = {
  simple: '/pages/extend/embellish',
  epoxy: '/pages/extend/embellish',
  unit: '/pages/subItem/companyUserList',
  customer: '/pages/subItem/checkCompany',
}

/** A project, a company on the platform or one of the public registry. */
export type Picked = WorkFlowProject | { corpName: string } | { companyName: string }

/** What a field keeps of it: the server gets the id of a project, and the name of a company. */
export function toPicked(picked: Picked): Partial<FormField> {
  if ('prjInfoId' in picked) {
    const { prjInfoId, prjName, prjCode, createByName } = picked
    return { defaultValue: prjInfoId, prjName, prjCode, createByName }
  }
  const name = 'corpName' in picked ? picked.corpName : picked.companyName
  return { defaultValue: name, prjName: name }
}
