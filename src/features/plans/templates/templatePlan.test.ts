/*
 * Checks that a template gives usable lists even when its text is missing or damaged.
 */
import { expect, test } from 'vitest'
import { templatePlan } from './templatePlan'

test.each([null, '', 'null', '{"PrjInfoId":', '{"PlanList":null}'])(
  'a template of %j shows no tasks',
  (templateValue) => {
    expect(templatePlan({ templateValue }).PlanList).toEqual([])
  },
)

test('a task that asks for nothing may come without its lists', () => {
  // One list is null and the other is left out; both must come back as empty arrays.
  const templateValue = '{"PlanList":[{"PlanName":"拆卸","PlanRequireList":null}]}'
  const lists = { PlanRequireList: [], PlanImgRequireList: [] }
  expect(templatePlan({ templateValue }).PlanList).toMatchObject([{ PlanName: '拆卸', ...lists }])
})
