import type { CostType } from './records'

/** Pages of costs get their kind as a code: "4" what was spent, any other what is expected. */
export const costTypeOf = (code?: string): CostType => (code === '4' ? 1 : 2)
export const costWord = (code?: string) => (code === '4' ? '实际' : '预计')
