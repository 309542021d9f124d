import type { PageResult } from '@/core/records'

/** 1 what it did cost, 2 what it is expected to cost. */
export type CostType = 1 | 2

interface Cost {
  id: string
  /** The project, of either kind. */
  prjInfoId: string
  costType: CostType
}

export interface LabourCost extends Cost {
  costName: string
  money: number
  remark?: string
}

export interface MaterialCost extends Cost {
  /** 1 typed in, 2 taken from the catalogue. */
  materialType: 1 | 2
  materialName: string
  materialSpec: string
  materialPrice: number
  estimatedDosage: number
  /** An entry of dictionary "mateerial_unit", as text. */
  measuringUnit: string
  /** The price of all of it; forms send it with grouped digits. */
  materialPriceSum: number
}

export interface OtherCost extends Cost {
  /** An entry of dictionary "A009", or a name of one's own. */
  costName: string
  money: number
  /** The day. */
  costTime: string
  remark?: string
}

/** A page of costs, under a name of its own for each kind. */
export interface CostPage {
  arCost?: PageResult<LabourCost>
  maCost?: PageResult<MaterialCost>
  elseCost?: PageResult<OtherCost>
  /** The sum of all of them, on whichever page. */
  moneyCount: number
}

/** What a project brings in and costs, in yuan. */
export interface PrjSettleFigures {
  /** Invoices, without tax. */
  invoicePredict: number
  invoicePractical: number
  /** Payments received, with tax. */
  recoveriesPractical: number
  costPredict: number
  costPractical: number
  /** The gross margin. */
  profitPredict: number
  profitPractical: number
}

/** Who gets which part of a project's profit, group by group. */
export interface PrjShareCalc {
  /** The sum of the invoices, the cost and what is left. */
  make: number
  cost: number
  grossMargin: number
  prjManageData?: PrjShareEntry[]
  prjManageAllMoney?: number
  workManageData?: PrjShareEntry[]
  workManageAllMoney?: number
  workData?: PrjShareEntry[]
  workAllMoney?: number
}

export interface PrjShareEntry {
  userId: string
  name: string
  /** A fraction of 1: of the profit, or of all hours worked. */
  radio: number
  moeny: number
  /** Hours worked. */
  workTime?: number
}

/** What a project is to bring in and cost, and what it did in the end; in yuan, and empty where nothing was entered. */
export interface ProjectBudget {
  /** There is none until the first save. */
  budgetId?: string
  prjId: string
  /** The company whose budget it is. */
  companyUserId: string
  contractMoney: number | null
  invoicingAmount: number | null
  /** Transport. */
  serveMoney: number | null
  predictBusinessCost: number | null
  realityBusinessCost: number | null
  predictMaterialsCost: number | null
  realityMaterialsCost: number | null
  predictOtherCost: number | null
  realityOtherCost: number | null
  realityLaborCosts: number | null
  predictGrossMargin: number | null
  practicalGrossMargin: number | null
  describeContent: string
}

/** A line of the labour cost. */
export interface ProjectCostDetail {
  /** Absent until the budget is stored. */
  id?: string
  /** 1 per cent of the contract amount, 2 yuan. */
  moneyType: 1 | 2
  moneyDescribe?: string
  costMoney?: number | null
}

export interface BudgetFile {
  fileId: string
  fileName: string
  filePath: string
  createTime: string
}

export interface StoredBudget extends Partial<ProjectBudget> {
  projectBudgetFile?: BudgetFile[]
  costDetails?: ProjectCostDetail[]
}
