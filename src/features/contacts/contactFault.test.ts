/*
 * Runs findContactFault over edits of one contact that has no fault and compares the message it
 * returns, or undefined where nothing is wrong. The check stops at its first fault, so a row with
 * several bad fields also pins the order of the checks.
 */
import { expect, test } from 'vitest'
import { findContactFault } from './contactFault'

/**
 * Passes as it stands, with department, position, address and email empty: these may stay blank
 * and are checked only for their form.
 */
const contact = {
  id: '',
  customerName: '周敏',
  sex: 2,
  mobilePhone: '13912345678',
  crmCorpId: '3',
  crmCorpName: '东礁船厂（舟山）有限公司',
  industryType: '船舶修造',
  department: '',
  position: '',
  address: '',
  email: '',
}

// The second row empties name, sex and phone together and expects the message about the name,
// which is checked first. "li.na@dongjiao" fails because the address needs a dot after the "@",
// while the "、" in "船舶、修造" is not among the special characters.
test.each([
  [{}, undefined],
  [{ customerName: '', sex: 0, mobilePhone: '' }, '请输入姓名'],
  [{ customerName: 'Henrik Larsen' }, undefined],
  [{ customerName: 'Sean O’Neill' }, undefined],
  [{ customerName: '尼古拉·彼得罗夫' }, undefined],
  [{ customerName: '周敏\\' }, '请勿输入特殊字符'],
  [{ sex: 0, mobilePhone: '' }, '请选择性别'],
  [{ mobilePhone: '' }, '请输入手机号'],
  [{ mobilePhone: '+8613912345678' }, '请输入正确手机号'],
  [{ mobilePhone: '12012345678' }, '请输入正确手机号'],
  [{ mobilePhone: '16612345678' }, undefined],
  [{ mobilePhone: '051386650024' }, undefined],
  [{ mobilePhone: '0513-866500' }, '请输入正确手机号'],
  [{ crmCorpName: '' }, '请选择单位'],
  [{ industryType: '' }, '请选择行业类型'],
  [{ industryType: '船舶、修造' }, undefined],
  [{ email: 'li.na@mail.dong-jiao.com' }, undefined],
  [{ email: 'z@example.company' }, undefined],
  [{ email: 'li.na@dongjiao' }, '邮箱格式不正确'],
  [{ email: 'li na@dongjiao.com' }, '邮箱格式不正确'],
  [{ address: '海港路66号（3号楼）' }, undefined],
  [{ address: '<b>海港路</b>' }, '请勿输入特殊字符'],
])('%o: %s', (fields, fault) => {
  // The row's fields are spread last, so that they replace those of the valid contact.
  expect(findContactFault({ ...contact, ...fields })).toBe(fault)
})
