import { expect, test } from 'vitest'
import { templatePlan } from './templatePlan'

test.each([null, '', 'null', '{"PrjInfoId":', '{"PlanList":null}'])(
  'a template of %j shows no tasks',
  (templateValue) => {
    expect(templatePlan({ templateValue }).PlanList).toEqual([])
  },
)
