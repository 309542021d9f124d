/*
 * Holds the amounts of a project budget with their labels, pairs the predicted ones with the
 * actual ones for display, and turns a stored budget into what a form keeps. The label tables are
 * the source of the key types, and these in turn limit what a pair can name. The blank budget
 * serves twice: as the start of a new one, and as the list of field names by which a stored one is
 * filtered. The labels are looked up once, when the module is loaded.
 */
import { $t } from '@/core/texts'
import type { ProjectBudget, StoredBudget } from '../records'

/** The amounts of a budget, and those that are known once the project is settled. */
export const predictedAmounts = {
  contractMoney: $t('settlement.amount'),
  serveMoney: $t('settlement.services'),
  predictBusinessCost: $t('settlement.affairs'),
  predictMaterialsCost: $t('settlement.material'),
  predictOtherCost: $t('settlement.other'),
  predictGrossMargin: $t('settlement.profit'),
} satisfies Partial<Record<keyof ProjectBudget, string>>

/**
 * realityLaborCosts is labelled here but has no place in amountPairs, as it is shown with the
 * labour lines.
 */
export const actualAmounts = {
  invoicingAmount: $t('settlement.invoicing'),
  realityBusinessCost: $t('settlement.actualaffairs'),
  realityMaterialsCost: $t('settlement.actualmaterial'),
  realityOtherCost: $t('settlement.actualother'),
  realityLaborCosts: $t('settlement.actualtocost'),
  practicalGrossMargin: $t('settlement.actualprofit'),
} satisfies Partial<Record<keyof ProjectBudget, string>>

/**
 * Works because the table uses "satisfies": an annotation with the Partial type would widen the
 * keys to all those of ProjectBudget.
 */
export type PredictedAmount = keyof typeof predictedAmounts
export type ActualAmount = keyof typeof actualAmounts

/** In the order of the page. What the labour came to stands with its lines. */
export const amountPairs: { predicted: PredictedAmount; actual?: ActualAmount }[] = [
  { predicted: 'contractMoney', actual: 'invoicingAmount' },
  { predicted: 'serveMoney' },
  { predicted: 'predictBusinessCost', actual: 'realityBusinessCost' },
  { predicted: 'predictMaterialsCost', actual: 'realityMaterialsCost' },
  { predicted: 'predictOtherCost', actual: 'realityOtherCost' },
  { predicted: 'predictGrossMargin', actual: 'practicalGrossMargin' },
]

/**
 * Amounts start as null, which means not entered, as distinct from an entered 0. budgetId is left
 * out, as there is none before the first save.
 */
export const newBudget = (prjId: string, companyUserId: string): ProjectBudget => ({
  prjId,
  companyUserId,
  contractMoney: null,
  invoicingAmount: null,
  serveMoney: null,
  predictBusinessCost: null,
  realityBusinessCost: null,
  predictMaterialsCost: null,
  realityMaterialsCost: null,
  predictOtherCost: null,
  realityOtherCost: null,
  realityLaborCosts: null,
  predictGrossMargin: null,
  practicalGrossMargin: null,
  describeContent: '',
})

/**
 * The arguments don't matter, only the keys are taken. budgetId has to be added by hand because
 * newBudget leaves it out. A field that is missing from newBudget is dropped by fieldsOf, too.
 */
const names = ['budgetId', ...Object.keys(newBudget('', ''))]

/** What a form keeps of the stored budget: nothing where there is none. */
export function fieldsOf(stored: StoredBudget): Partial<ProjectBudget> {
  // A budget with budgetId "b1", contractMoney 500 and costDetails keeps the first two; files and
  // cost lines are not among the names. Null amounts stay, since only the names are compared.
  return stored.budgetId
    ? Object.fromEntries(Object.entries(stored).filter(([name]) => names.includes(name)))
    : {}
}
