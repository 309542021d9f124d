/*
 * Checks how a project passes from the server into the form and back, and what a contract
 * overwrites on the way. `toMatchObject` ignores further fields, so each test names only those it
 * is about.
 */
import { expect, test } from 'vitest'
import type { EpoxyPrjStored } from '../records'
import { newProject, termsOf, toForm, toSent } from './projectForm'

const contract = {
  id: '3',
  contractNo: 'HT2026122101',
  signingTime: '2026-12-21 08:00:00',
  companyBuyer: '东礁船厂有限公司',
  shipyardName: '东礁船厂有限公司',
  materialName: '环氧浇注垫块',
}

test('a contract never leaves a name beside the id of something else', () => {
  const before = {
    ...newProject(),
    brandCode: '液灌填料',
    materiaId: '17',
    ownerCompany: '海岳',
    ownerId: '9',
  }
  // The contract has no `ownerId`, so the default '' replaces '9'; `materiaId` is emptied whatever
  // the contract says.
  expect({ ...before, ...termsOf(contract, true) }).toMatchObject({
    contractCode: 'HT2026122101',
    contractId: '3',
    brandCode: '环氧浇注垫块',
    materiaId: '',
    ownerCompany: '东礁船厂有限公司',
    ownerId: '',
  })
  const owner = { ownerCompany: '海岳', ownerId: '9' }
  expect({ ...before, ...termsOf(contract, false) }).toMatchObject(owner)
  // Without a buyer nothing is spread over the owner, even on a new project.
  expect({ ...before, ...termsOf({ ...contract, companyBuyer: undefined }, true) }).toMatchObject(owner)
})

const person = {
  customerId: '7',
  customerName: '毕晓燕',
  mobilePhone: '13800007038',
  userId: '',
  crmCorpName: '东礁船厂有限公司',
}

test('a stored project comes back as it was, also with a warranty of 0 days', () => {
  // The 0 survives because `toForm` drops only undefined values; a test for truthiness would turn
  // it into null.
  const stored = { id: '10002', prjCode: 'HY1', prjStatus: '2', guaranteePeriod: 0, newWorksLists: [person] }
  const form = toForm({ ...stored, planDeliverTime: '2027-01-08 08:00:00' } as EpoxyPrjStored)
  expect(form).toMatchObject({ guaranteePeriod: 0, planDeliverTime: '2027-01-08', worksLists: [person] })
  expect(toSent(form, '10002')).toMatchObject({
    id: '10002',
    prjCode: 'HY1',
    prjStatus: '2',
    guaranteePeriod: 0,
    worksLists: [{ ...person, type: 3, contactType: 3, commonType: 1, commonId: '10002', prjId: '10002' }],
  })
})

test('a new project names its people in its own way', () => {
  // The empty project id selects the new-contact shape, in which `customerId` travels as
  // `linkmanId`, and keeps `id` out of the result.
  const sent = toSent({ ...newProject(), entruLists: [person] }, '')
  expect(sent).not.toHaveProperty('id')
  expect(sent).toMatchObject({
    entruLists: [{ type: 2, linkmanId: '7', customerName: '毕晓燕', corpName: '东礁船厂有限公司' }],
  })
})
