/*
 * Turns an area into the values of its form and finds the first reason why the form can't be
 * stored yet. `blank` supplies the defaults and also decides which fields `toForm` lets through.
 */
import type { IotArea, IotAreaSettings, SwitchThresholds } from '../records'
import { isFilled } from './limits'
import type { Limit } from './limits'

type LimitField = keyof SwitchThresholds | 'temMin' | 'temMax' | 'humMin' | 'humMax'
/**
 * Limits can be empty while the form is being filled in; the other settings must all have a value.
 */
type AreaForm = Required<Omit<IotAreaSettings, LimitField>> & Record<LimitField, Limit> & { id?: string }

/**
 * A setting without an entry here would be dropped by `toForm`.
 */
const blank: Omit<AreaForm, 'id'> = {
  areaName: '',
  areaRemark: '',
  common_Type: 1,
  common_Id: '',
  common_String: '',
  isCheckAirSwitch: false,
  calefactionOpenStartValue: null,
  calefactionOpenEndValue: null,
  refrigerationOpenStartValue: null,
  refrigerationOpenEndValue: null,
  arefactionOpenStartValue: null,
  arefactionOpenEndValue: null,
  isCheckTem: false,
  temMin: null,
  temMax: null,
  isCheckHum: false,
  humMin: null,
  humMax: null,
}

/** What can be set of an area, without what is measured and counted there. */
export function toForm(area: Partial<IotArea>): AreaForm {
  // `id` is named separately because `blank` has none, so a new area has no id at all.
  const settings = Object.entries(area).filter(([field]) => field === 'id' || field in blank)
  return { ...blank, ...Object.fromEntries(settings) }
}

interface ThresholdRow {
  title: string
  unit: string
  lower: keyof SwitchThresholds
  upper: keyof SwitchThresholds
}

export const thresholdRows: ThresholdRow[] = [
  { title: '加热设备', unit: '℃', lower: 'calefactionOpenStartValue', upper: 'calefactionOpenEndValue' },
  { title: '制冷设备', unit: '℃', lower: 'refrigerationOpenStartValue', upper: 'refrigerationOpenEndValue' },
  { title: '除湿设备', unit: '%', lower: 'arefactionOpenStartValue', upper: 'arefactionOpenEndValue' },
]

/** What keeps an area from being stored. What is switched off may be incomplete. */
export function findFault(area: AreaForm) {
  // True as soon as one of the fields is empty.
  const isMissing = (...fields: LimitField[]) => !fields.every((field) => isFilled(area[field]))
  if (!area.areaName.trim()) return '区域名称必填'
  // False while the switch is off, undefined when all rows are complete. With only the heating
  // limits filled in, the cooling row is found and named.
  const row = area.isCheckAirSwitch && thresholdRows.find(({ lower, upper }) => isMissing(lower, upper))
  if (row) return `${row.title}请填写完整数据`
  if (area.isCheckTem && isMissing('temMin', 'temMax')) return '温度预警数据未填写完整'
  if (area.isCheckHum && isMissing('humMin', 'humMax')) return '湿度预警数据未填写完整'
  return undefined
}
