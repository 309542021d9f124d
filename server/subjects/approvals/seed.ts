import type { Store } from '../../core/store'
import type { People } from '../account/people'

export function seed(store: Store, { manager, constructionManager, worker, secondWorker }: People) {
  const approvals = [
    { title: '赵小磊提交的请假申请', userId: secondWorker.id, approverId: constructionManager.id },
    { title: '林海峰提交的采购申请', userId: constructionManager.id, approverId: manager.id },
    { title: '王建国提交的报销申请', userId: worker.id, approverId: manager.id },
    { title: '林海峰提交的用车申请', userId: constructionManager.id, approverId: manager.id },
  ]
  for (const approval of approvals) store.approvals.add({ ...approval, applyStatus: 0 })
}
