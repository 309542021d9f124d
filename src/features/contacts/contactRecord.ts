import type { CrmCustomer, CrmCustomerDetail } from './records'

/** What there is to know of a contact; the platform stores the same. */
export const blankContact = {
  customerName: '',
  sex: 0,
  mobilePhone: '',
  crmCorpId: '',
  crmCorpName: '',
  industryType: '',
  department: '',
  position: '',
  address: '',
  email: '',
}

export const newContact = (customerName = '', mobilePhone = '') => ({
  ...blankContact,
  id: '',
  customerName,
  mobilePhone,
  corpName: '',
})

/** What can be changed of a contact. */
export const toContact = (detail: CrmCustomerDetail): CrmCustomer => ({
  id: detail.id,
  customerName: detail.customerName,
  sex: detail.sex,
  mobilePhone: detail.mobilePhone,
  crmCorpId: detail.crmCorpID,
  crmCorpName: detail.crmCorpName,
  industryType: detail.industryType ?? '',
  department: detail.department,
  position: detail.position,
  address: detail.address,
  email: detail.email,
})
