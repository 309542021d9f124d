import type { StateKind } from '@/components/stateKinds'

interface State {
  text: string
  kind: StateKind
}

/** How far a project is invoiced and paid: 0 all, 1 a part, 2 nothing. */
const invoiced = ['全额开票', '部分开票', '未开票']
const paid = ['全额回款', '部分回款', '未回款']
const kinds: StateKind[] = ['running', 'waiting', 'done']

const toState =
  (texts: string[]) =>
  (code: number | string): State | undefined => {
    const text = texts[Number(code)]
    return text === undefined ? undefined : { text, kind: kinds[Number(code)]! }
  }

export const invoiceState = toState(invoiced)
export const paymentState = toState(paid)
