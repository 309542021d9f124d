/*
 * Defines the part of the project query that serves as filters, its blank state and the test
 * whether a filter is in force. A single code in one of the four lists is enough for that test.
 */
import type { PrjListQuery } from './records'

export type ProjectFilters = Pick<
  PrjListQuery,
  | 'invoiceStatus'
  | 'settlesStatus'
  | 'prjType'
  | 'elseStatus'
  | 'beginActBeginTime'
  | 'endActBeginTime'
  | 'beginActFinishTime'
  | 'endActFinishTime'
  | 'beginActDeliverTime'
  | 'endActDeliverTime'
>

/**
 * Built anew on each call, so resetting one set of filters cannot touch the arrays of another.
 */
export const emptyFilter = (): ProjectFilters => ({
  invoiceStatus: [],
  settlesStatus: [],
  prjType: [],
  elseStatus: [],
  beginActBeginTime: '',
  endActBeginTime: '',
  beginActFinishTime: '',
  endActFinishTime: '',
  beginActDeliverTime: '',
  endActDeliverTime: '',
})

/** A range of days counts once both its ends are set. */
export const isFiltering = (filters: ProjectFilters) =>
  [filters.invoiceStatus, filters.settlesStatus, filters.prjType, filters.elseStatus].some(
    (codes) => codes.length,
  ) ||
  !!(filters.beginActBeginTime && filters.endActBeginTime) ||
  !!(filters.beginActFinishTime && filters.endActFinishTime) ||
  !!(filters.beginActDeliverTime && filters.endActDeliverTime)
