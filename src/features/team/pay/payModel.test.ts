/*
 * Sends stored terms through `toModel` and back through `toTerms`, then checks which prices
 * survive and which missing one is named.
 */
import { expect, test } from 'vitest'
import type { PayTerms } from '../records'
import { findMissing, toModel, toTerms } from './payModel'

// Code 0 turns into 1, the default method. Prices that the method doesn't use are dropped, such as
// the `hourPrice` of 9 beside a fixed price.
test.each<[PayTerms, PayTerms, string | undefined]>([
  [{ calcType: 0 }, { calcType: 1 }, '请填写工时成本单价'],
  [{ calcType: 1, clockCost: 60 }, { calcType: 1, clockCost: 60 }, '请填写工时单价'],
  [{ calcType: 2, fixedPrice: 0, hourPrice: 9 }, { calcType: 2, fixedPrice: 0 }, undefined],
  [{ calcType: 3, fixedPrice: 5000 }, { calcType: 3, fixedPrice: 5000 }, '请填写工时成本单价'],
  [
    { calcType: 5, hourPrice: 50, clockUnitPrice: 80, clockCost: 60, fixedPrice: 9 },
    { calcType: 5, hourPrice: 50, clockUnitPrice: 80, clockCost: 60 },
    undefined,
  ],
])('%o', (stored, sent, fault) => {
  const model = toModel(stored)
  // Needed prices without a value come back as null; they are taken out so that a row lists the
  // filled ones alone.
  const given = Object.entries(toTerms(model)).filter(([, value]) => value !== null)
  expect(Object.fromEntries(given)).toEqual(sent)
  expect(findMissing(model)).toBe(fault)
})
