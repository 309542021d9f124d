/*
 * Checks which missing entries keep an area from being stored, depending on its switches.
 */
import { expect, test } from 'vitest'
import { findFault, toForm } from './areaForm'

test('an area lacks only what is switched on', () => {
  const thresholds = { calefactionOpenStartValue: 5, calefactionOpenEndValue: 20 }
  const area = toForm({ areaName: '泵房', temMin: 0, temMax: 35, ...thresholds })
  expect(findFault(area)).toBeUndefined()
  expect(findFault({ ...area, areaName: ' ' })).toBe('区域名称必填')
  expect(findFault({ ...area, isCheckAirSwitch: true })).toBe('制冷设备请填写完整数据')
  // The lower limit of 0 degrees counts as filled in.
  expect(findFault({ ...area, isCheckTem: true })).toBeUndefined()
  expect(findFault({ ...area, isCheckHum: true })).toBe('湿度预警数据未填写完整')
})
