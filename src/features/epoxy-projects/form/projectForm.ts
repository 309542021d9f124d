import { dayOf } from '@/core/dates'
import type { EpoxyContactEntry, EpoxyContract, EpoxyParty, EpoxyPrjStored } from '../records'

const nobody: EpoxyContactEntry[] = []

/** The texts that the form writes; the platform stores them under the same names. */
export const blankTexts = {
  prjName: '',
  contractCode: '',
  contractId: '',
  contractTime: '',
  brandCode: '',
  materiaId: '',
  ownerCompany: '',
  ownerId: '',
  entrustCompany: '',
  entruetId: '',
  worksAreaCompany: '',
  worksAreaId: '',
  worksArea: '',
  worksSite: '',
  planDeliverTime: '',
  remark: '',
}

export const newProject = () => ({
  ...blankTexts,
  prjType: 1,
  constructionType: '' as number | '',
  guaranteePeriod: null as number | null,
  prjStatus: 0 as string | number,
  prjCode: '',
  ownerLists: nobody,
  entruLists: nobody,
  worksLists: nobody,
})

export type ProjectForm = ReturnType<typeof newProject>

/** What the form shows of a stored project. */
export function toForm(project: EpoxyPrjStored): ProjectForm {
  const form = newProject()
  const stored = Object.entries(project).filter(([field, value]) => field in form && value !== undefined)
  return {
    ...form,
    ...Object.fromEntries(stored),
    constructionType: project.constructionType || 1,
    planDeliverTime: dayOf(project.planDeliverTime),
    ownerLists: project.newOwnerLists ?? [],
    entruLists: project.newEntruLists ?? [],
    worksLists: project.newWorksLists ?? [],
  }
}

/**
 * What a contract says of a project. It names the epoxy without its id, so that of another material goes; on a new project it
 * also names the owner.
 */
export function termsOf(contract: EpoxyContract, isNew: boolean): Partial<ProjectForm> {
  const { id: contractId, contractNo: contractCode, signingTime: contractTime } = contract
  const { materialName: brandCode = '', companyBuyer, ownerId = '' } = contract
  return {
    contractCode,
    contractId,
    contractTime,
    brandCode,
    materiaId: '',
    ...(isNew && companyBuyer && { ownerCompany: companyBuyer, ownerId }),
  }
}

const parties: [list: 'ownerLists' | 'entruLists' | 'worksLists', party: EpoxyParty][] = [
  ['ownerLists', 1],
  ['entruLists', 2],
  ['worksLists', 3],
]

/** The form as the server takes it, which knows people of a new project by other names than those of a stored one. */
export function toSent(form: ProjectForm, prjId: string) {
  const lists = parties.map(([list, type]) => [
    list,
    form[list].map((contact) =>
      prjId ? changedContact(contact, type, prjId, form.prjCode) : newContact(contact, type),
    ),
  ])
  const { prjCode, ...fields } = form
  return { ...fields, ...(prjId && { id: prjId, prjCode }), ...Object.fromEntries(lists) }
}

const newContact = ({ customerId, crmCorpName, ...contact }: EpoxyContactEntry, type: EpoxyParty) => ({
  type,
  linkmanId: customerId,
  customerName: contact.customerName,
  mobilePhone: contact.mobilePhone,
  userId: contact.userId,
  corpName: crmCorpName,
})

const changedContact = (
  { customerId, customerName, mobilePhone, userId, crmCorpName }: EpoxyContactEntry,
  type: EpoxyParty,
  prjId: string,
  prjCode: string,
) => ({
  type,
  contactType: type,
  corpName: crmCorpName,
  crmCorpName,
  commonType: 1,
  commonId: prjId,
  prjId,
  prjCode,
  customerId,
  customerName,
  mobilePhone,
  userId,
})
