/*
 * Checks the icon and the status text of a step together, since the two can differ for the same
 * status.
 */
import { expect, test } from 'vitest'
import type { ApproverResult, FlowNode } from '../records'
import { lookOf, statusText } from './flowState'

const agreed: ApproverResult = { userName: '陈志远', applyStatus: '1' }
/**
 * Without `applyStatus` this person hasn't agreed, so the step keeps the icon of one still being
 * decided although its text says agreed.
 */
const undecided: ApproverResult = { userName: '林海峰' }

test.each<[Partial<FlowNode>, icon: string, text: string]>([
  [{}, 'i-ph-user', '· 待审批'],
  [{ approveStatus: '1' }, 'i-ph-check-square-fill', '· 已同意'],
  [{ approveStatus: '1', approverResults: [agreed, undecided] }, 'i-ph-user-fill', '· 已同意'],
  [{ approveStatus: '2' }, 'i-ph-x-circle', '· 已驳回'],
  [{ type: 'copy', approveStatus: '0' }, 'i-ph-paper-plane-tilt', ''],
  [{ type: 'copy', approveStatus: '3' }, 'i-ph-paper-plane-tilt-fill', ''],
])('%j', (step, icon, text) => {
  // The row is spread last, so that its `type` can replace the preset `approver`.
  const node: FlowNode = { type: 'approver', title: '', ...step }
  expect([lookOf(node).icon, statusText(node)]).toEqual([icon, text])
})
