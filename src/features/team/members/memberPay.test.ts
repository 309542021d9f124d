/*
 * Checks which gap `findGap` names and what `toFields` sends, both on models that `toPay` builds
 * from stored roles and rates.
 */
import { expect, test } from 'vitest'
import { findGap, toFields, toPay } from './memberPay'

const pay = (identityId: string, rates = {}) => toPay({ identityId }, rates)

// A rate or price of 0 counts as filled in. With "2|3" the missing share goes unnamed, because a
// missing price is reported before it.
test.each([
  ['', {}, '至少选择一个权限'],
  ['1|4', {}, undefined],
  ['2', {}, '请填写施工管理共享比例'],
  ['2', { constructionManageRate: 0 }, undefined],
  ['2|3', { calcMoneyType: 1, clockUnitPrice: 90 }, '请填写工时工资成本'],
  ['3', { calcMoneyType: 5 }, '请填写时薪单价'],
  ['3', { calcMoneyType: 3, fixedPrice: 0 }, undefined],
  ['3', {}, undefined],
])('what is missing of the roles "%s" with %o: %s', (identityId, rates, gap) => {
  expect(findGap(pay(identityId, rates))).toBe(gap)
})

// Roles leave in the order 1, 4, 2, 3, however they were stored. Without role "3" the stored code
// 4 gives way to 1.
test.each([
  ['1|2|3|4', { calcMoneyType: 5 }, 5, '1|4|2|3', '项目管理|项目监理|施工管理|施工人员'],
  ['3', { calcMoneyType: 2 }, 2, '3', '施工人员'],
  ['3', {}, '', '3', '施工人员'],
  ['1', { calcMoneyType: 4 }, 1, '1', '项目管理'],
] as const)(
  'the roles "%s" with %o are sent as %s, %s, %s',
  (stored, rates, calcMoneyType, identityId, identity) => {
    expect(toFields(pay(stored, rates))).toMatchObject({ calcMoneyType, identityId, identity })
  },
)
