/*
 * Reads the same member through `payStateOf` and `payAmountOf` and compares both texts side by
 * side.
 */
import { expect, test } from 'vitest'
import { payAmountOf, payStateOf } from './payMethods'
import type { TeamGroup, TeamMember } from './records'

/**
 * The role goes in twice, because the state is judged by the group's `identity` and the amount by
 * the member's `type`.
 */
const read = (identity: number, fields: Partial<TeamMember>) => {
  const member = { calcType: 0, type: identity, opType: 0, ...fields } as TeamMember
  return [payStateOf({ identity } as TeamGroup, member), payAmountOf(member)].map(({ text }) => text)
}

// With `shareStatus` 1 a manager's state is still waiting, while a worker's already names the
// method.
test.each<[number, Partial<TeamMember>, string[]]>([
  [1, { shareStatus: 0, calcType: 1 }, ['计薪未设置', '计薪未设置']],
  [1, { shareStatus: 1, calcType: 1, shareRadio: 10 }, ['计薪待确认', '10%']],
  [3, { shareStatus: 1, calcType: 1 }, ['利润共享', '已设置']],
  [3, { shareStatus: 1, calcType: 5, hourPrice: 65 }, ['时薪+就高计薪', '￥65.00/工时']],
  [4, { shareStatus: 2, calcType: 2, fixedPrice: 1500 }, ['一口价', '1,500.00元']],
])('in group %i %o', (identity, fields, expected) => {
  expect(read(identity, fields)).toEqual(expected)
})
