/*
 * Runs the whole table of actions through `isOffered` and compares the names left, in order, for
 * several roles and statuses. One case gives the status as a number, which must count like its
 * text.
 */
import { expect, test } from 'vitest'
import { isOffered, projectActions } from './projectActions'

/**
 * Status 4 is in no `except` list, and roles 1 and 999 together reach every action, so the last
 * case expects them all.
 */
const all = projectActions.map(({ name }) => name).join(' ')

test.each([
  [
    'a manager while it is set up',
    ['1'],
    '0',
    '招工 打卡范围 智能设备 隐私设置 修改 暂停 中止 项目附件 关闭 扫码 货车预约',
  ],
  ['a manager once it is closed', ['1'], '9', '招工 关闭'],
  [
    'a manager once the customer has accepted',
    ['1'],
    5,
    '招工 打卡范围 智能设备 隐私设置 修改 项目附件 返修 扫码 货车预约',
  ],
  [
    'a construction manager when it is done',
    ['2'],
    '2',
    '打卡范围 智能设备 暂停 发起签收 项目附件 扫码 货车预约',
  ],
  [
    'a construction manager while it is suspended',
    ['2'],
    '8',
    '打卡范围 智能设备 继续项目 项目附件 扫码 货车预约',
  ],
  ['a worker', ['3'], '1', '智能设备 项目附件 扫码 货车预约'],
  ['somebody without a role', [], '4', ''],
  ['who has all roles and a refusal to deal with', ['1', '999'], '4', all],
])('what a project offers to %s', (_, roles, status, expected) => {
  const offered = projectActions.filter((action) => isOffered(action, roles, status))
  expect(offered.map(({ name }) => name).join(' ')).toBe(expected)
})
