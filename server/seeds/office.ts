/*
 * Adds waiting approvals, then the balance entries of four people and, where money is under
 * review, a withdrawal.
 */
import type { Store } from '../store'
import type { People } from './people'

/** What waits for a decision, and the money of the people. */
export function seedOffice(store: Store, { manager, constructionManager, worker, secondWorker }: People) {
  const approvals = [
    { title: '赵小磊提交的请假申请', userId: secondWorker.id, approverId: constructionManager.id },
    { title: '林海峰提交的采购申请', userId: constructionManager.id, approverId: manager.id },
    { title: '王建国提交的报销申请', userId: worker.id, approverId: manager.id },
    { title: '林海峰提交的用车申请', userId: constructionManager.id, approverId: manager.id },
  ]
  for (const approval of approvals) store.approvals.add({ ...approval, applyStatus: 0 })

  // Entries are movements, not balances: the worker's 8640.5 + 9215.8 - 8000 leaves 9856.3, and
  // the second worker's 7980 - 7980 leaves 0.
  const accounts = [
    { userId: manager.id, entries: [18600, 22450.5, -20000], underReview: 0 },
    { userId: constructionManager.id, entries: [15200, -6000], underReview: 0 },
    { userId: worker.id, entries: [8640.5, 9215.8, -8000], underReview: 2000 },
    { userId: secondWorker.id, entries: [7980, -7980], underReview: 0 },
  ]
  for (const { userId, entries, underReview } of accounts) {
    for (const changeMoney of entries) store.balanceEntries.add({ userId, changeMoney })
    // Money under review is not yet a balance entry: the worker's 2000 appears as a withdrawal
    // alone. A zero adds no record.
    if (underReview) store.withdrawals.add({ userId, changeMoney: underReview, approverStatus: 3 })
  }
}
