/*
 * Compares whole sentences, one for each wording, and the empty text of somebody whose pay isn't
 * set.
 */
import { expect, test } from 'vitest'
import { payText } from './payTexts'
import type { PersonPayEntry } from '../records'

/**
 * Entries count as a worker's, identity 3, unless the row says otherwise. The identity picks the
 * wording, while `role` is just the name put into it, so a row has to give both in agreement.
 */
const text = (entry: Partial<PersonPayEntry>, role: string) =>
  payText({ identity: 3, title: '', calcType: 0, ...entry }, role)
    .map((fragment) => fragment.text)
    .join('')

test.each<[Partial<PersonPayEntry>, string, string]>([
  [
    { identity: 1, calcType: 1, shareRadio: 10 },
    '项目管理',
    '您作为本项目的项目管理，采用利润共享方式结算项目报酬，共享比例为10%',
  ],
  [
    { calcType: 1, clockUnitPrice: 80, clockCost: 60 },
    '施工人员',
    '您作为本项目的施工人员参与本项目，采用利润共享方式结算项目报酬，利润共享结算涉及的工时单价为￥80.00 元/工时，您所耗用的项目工时按照￥60.00 元/工时核算为项目成本参与利润共享计算',
  ],
  [
    { identity: 2, calcType: 2, fixedPrice: 5000 },
    '施工管理',
    '您作为本项目的施工管理，参与本项目，采用一口价方式结算项目报酬，项目报酬为￥5,000.00 元',
  ],
  [
    { calcType: 5, hourPrice: 65 },
    '施工人员',
    '您作为本项目的施工人员，参与本项目，采用时薪方式结算项目报酬，时薪单价为￥65.00 元/工时，同时您选择了与利润共享计薪就高发放的模式',
  ],
  [{ calcType: 0 }, '施工人员', ''],
])('%o', (entry, role, expected) => {
  expect(text(entry, role)).toBe(expected)
})
