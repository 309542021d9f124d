import { invoiced, paid } from '@/features/projects/shared/projectStates'
import type { MoneyCode } from './records'

/** The records of projects have other codes: 0 all, 1 a part, 2 nothing. */
const projectCodes: Record<string, number> = { 0: 1, 1: 0 }
const toProjectCode = (code: MoneyCode) => projectCodes[String(code)] ?? 2

export const invoiceState = (code: MoneyCode) => invoiced[toProjectCode(code)]!
export const paymentState = (code: MoneyCode) => paid[toProjectCode(code)]!
