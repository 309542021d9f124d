/*
 * Checks which empty required field `findFault` names for the forms of several pages.
 */
import { expect, test } from 'vitest'
import { findFault, recordForms } from './recordForms'

const school = {
  school: '舟山技师学院',
  profession: '轮机',
  education: '中专',
  startTime: '2006-09-01',
  endTime: '2009-06-30',
}
/**
 * Has all required fields but `insuranceLimit`, which a row adds as 0.
 */
const policy = {
  insuranceNumber: '3309',
  insuranceName: '工伤保险',
  insuranceCompany: '东海财险',
  startTime: '2026-01-01',
  insuranceType: '工伤保险',
}

// The last empty field wins: an empty education record names `endTime`. Insurance goes by
// `recordOrder`, which ends in `insuranceType`. An amount of 0 counts as empty, and an end before
// the start is no fault here.
test.each([
  ['/pages/submy/addtion', {}, '请填写毕业时间'],
  ['/pages/submy/addtion', { ...school, profession: '' }, '请填写专业'],
  ['/pages/submy/addtion', { ...school, endTime: '2006-08-31' }, undefined],
  ['/pages/submy/addnote', {}, '请填写开始时间'],
  ['/pages/submy/addskill', {}, '请填写证书编号'],
  ['/pages/submy/addinsure', {}, '请填写保险种类'],
  ['/pages/submy/addinsure', { ...policy, insuranceLimit: 0 }, '请填写被保金额'],
  ['/pages/submy/emergent', { contactsName: '李秀兰', contactsRelation: '妻子' }, '请填写联系人电话'],
])('%s with %o: %s', (path, record, message) => {
  expect(findFault(recordForms[path]!, record)).toBe(message)
})
