/*
 * Defines the record tables for costs and budgets, with their key fields and the defaults of a new
 * record. Calling tables makes a new set, and the module declaration further down gives Store the
 * same names, so that other code reaches them as store.labourCosts and so on.
 */
import type {
  LabourCost,
  MaterialCost,
  OtherCost,
  ProjectBudget,
  ProjectCostDetail,
} from '@/features/costs/records'
import { RecordTable } from '../../core/recordTable'

export const tables = () => ({
  labourCosts: new RecordTable<Required<LabourCost>>('id', () => ({
    prjInfoId: '',
    costType: 2,
    costName: '',
    money: 0,
    remark: '',
  })),
  materialCosts: new RecordTable<MaterialCost>('id', () => ({
    prjInfoId: '',
    costType: 2,
    materialType: 1,
    materialName: '',
    materialSpec: '',
    materialPrice: 0,
    estimatedDosage: 0,
    measuringUnit: '',
    materialPriceSum: 0,
  })),
  otherCosts: new RecordTable<Required<OtherCost>>('id', () => ({
    prjInfoId: '',
    costType: 2,
    costName: '',
    money: 0,
    costTime: '',
    remark: '',
  })),
  budgets: new RecordTable<Budget, 'budgetId'>('budgetId', () => ({
    prjId: '',
    companyUserId: '',
    contractMoney: 0,
    invoicingAmount: 0,
    serveMoney: 0,
    predictBusinessCost: 0,
    realityBusinessCost: 0,
    predictMaterialsCost: 0,
    realityMaterialsCost: 0,
    predictOtherCost: 0,
    realityOtherCost: 0,
    realityLaborCosts: 0,
    predictGrossMargin: 0,
    practicalGrossMargin: 0,
    describeContent: '',
  })),
  budgetLines: new RecordTable<BudgetLine>('id', () => ({
    budgetId: '',
    moneyType: 2,
    moneyDescribe: '',
    costMoney: 0,
  })),
})

/**
 * The interface is merged into Store and follows the return type, so a table added above is known
 * to the compiler without a second list. It creates nothing at run time.
 */
declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

/** One a project. */
export type Budget = Required<ProjectBudget>

/**
 * Ties the line to its budget, whose table is keyed by budgetId instead of id.
 */
export interface BudgetLine extends Required<ProjectCostDetail> {
  budgetId: string
}
