import type { Store } from '../../core/store'
import type { People } from '../account/people'

export function seed(store: Store, { manager, constructionManager, worker, secondWorker }: People) {
  const accounts = [
    { userId: manager.id, entries: [18600, 22450.5, -20000], underReview: 0 },
    { userId: constructionManager.id, entries: [15200, -6000], underReview: 0 },
    { userId: worker.id, entries: [8640.5, 9215.8, -8000], underReview: 2000 },
    { userId: secondWorker.id, entries: [7980, -7980], underReview: 0 },
  ]
  for (const { userId, entries, underReview } of accounts) {
    for (const changeMoney of entries) store.balanceEntries.add({ userId, changeMoney })
    if (underReview) store.withdrawals.add({ userId, changeMoney: underReview, approverStatus: 3 })
  }
}
