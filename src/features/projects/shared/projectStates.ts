import type { StateText } from '@/components/stateKinds'
import type { PrjInfo } from '../records'

type States = Record<string, StateText | undefined>

const signed: States = {
  0: { text: '未签约', kind: 'done' },
  1: { text: '已签约', kind: 'running' },
}
/** By the codes of a project's record. */
export const invoiced: States = {
  0: { text: '全额开票', kind: 'running' },
  1: { text: '部分开票', kind: 'waiting' },
  2: { text: '未开票', kind: 'done' },
}
export const paid: States = {
  0: { text: '全额回款', kind: 'running' },
  1: { text: '部分回款', kind: 'waiting' },
  2: { text: '未回款', kind: 'done' },
}
const stopped: States = {
  6: { text: '中止', kind: 'refused' },
  8: { text: '暂停', kind: 'waiting' },
}
/** Sent back by the customer, and what follows from it. */
const returned: States = {
  4: { text: '已拒绝', kind: 'refused' },
  7: { text: '返修', kind: 'running' },
}

export const moneyStates = (project: Pick<PrjInfo, 'fullInvoiceStatus' | 'fullReturnStatus'>) =>
  [invoiced[project.fullInvoiceStatus], paid[project.fullReturnStatus]].filter((state) => !!state)

/** That of a project which is not worked on until somebody says so. */
export const stopState = ({ prjStatus }: Pick<PrjInfo, 'prjStatus'>) => stopped[prjStatus]

export const projectStates = (project: PrjInfo) =>
  [
    signed[project.signedStatus],
    ...moneyStates(project),
    stopState(project),
    returned[project.prjStatus],
  ].filter((state) => !!state)
