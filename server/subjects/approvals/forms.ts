/*
 * Defines the fields of the four application forms, from shared fields and ones of their own.
 * `seed` turns each list into the JSON that a stored form carries, and `checkRequired` later reads
 * `required`, `type` and `children` from it. Sent values are matched to fields by `label`, while
 * calculations refer to `vModel`, so both have to be unique where they are looked up.
 */
import type { FormField } from '@/features/approvals/records'

const reason: FormField = {
  vModel: 'reason',
  label: '事由',
  tagIcon: 'input',
  required: true,
  placeholder: '请输入事由',
  asSummary: true,
}

/**
 * Not required, so an application may leave the project out; one that is named must be visible to
 * the sender.
 */
const project: FormField = {
  vModel: 'project',
  label: '所属项目',
  tagIcon: 'simple',
  placeholder: '请选择项目',
  asSummary: true,
}

const papers: FormField = { vModel: 'papers', label: '附件', tagIcon: 'upload', asSummary: true }

const remark: FormField = {
  vModel: 'remark',
  label: '备注',
  tagIcon: 'textarea',
  placeholder: '请输入备注',
}

/**
 * The label 合计 is also what the flow in `seed` compares with 5000. Renamed in one place only, the
 * amount would count as 0 and the additional step would never apply. Inside expressions, a column
 * is written as table and field, such as `items.price`.
 */
const purchase: FormField[] = [
  reason,
  project,
  { vModel: 'supplier', label: '供应商', tagIcon: 'customer', placeholder: '请选择供应商' },
  {
    vModel: 'items',
    label: '明细',
    tagIcon: 'table',
    layout: 'rowFormItem',
    actionText: '添加明细',
    children: [
      { vModel: 'name', label: '物品', tagIcon: 'input', placeholder: '请输入名称和规格', asSummary: true },
      { vModel: 'price', label: '单价', tagIcon: 'amount', placeholder: '请输入单价' },
      { vModel: 'count', label: '数量', tagIcon: 'number', placeholder: '请输入数量', asSummary: true },
      {
        vModel: 'subtotal',
        label: '小计',
        tagIcon: 'calculate',
        type: 'calculate',
        expression: [{ vModel: 'items.price' }, '×', { vModel: 'items.count' }],
        asSummary: true,
      },
    ],
  },
  {
    vModel: 'total',
    label: '合计',
    tagIcon: 'calculate',
    type: 'calculate',
    expression: [{ vModel: 'items.subtotal' }],
    asSummary: true,
  },
  { vModel: 'needed', label: '需用日期', tagIcon: 'date', placeholder: '请选择需用日期' },
  papers,
]

/**
 * The last text field borrows the look of `remark` but has its own key, label and `required`.
 * `papers` is the same object in several forms, which does no harm as long as the lists are only
 * read.
 */
const leave: FormField[] = [
  {
    vModel: 'kind',
    label: '请假类型',
    tagIcon: 'select',
    required: true,
    placeholder: '请选择请假类型',
    options: ['事假', '病假', '年假', '调休'].map((label) => ({ label, value: label })),
    asSummary: true,
  },
  { vModel: 'days', label: '起止日期', tagIcon: 'date-range', required: true, asSummary: true },
  {
    vModel: 'handover',
    label: '工作交接',
    tagIcon: 'radio',
    required: true,
    options: ['已交接', '无需交接'].map((label) => ({ label, value: label })),
  },
  { ...remark, vModel: 'reason', label: '请假事由', placeholder: '请输入请假事由', required: true },
  papers,
]

/**
 * 金额 is required for each row sent, but the table itself isn't: without a row there is nothing to
 * check, and an application with only 事由 and 合计 passes. 票据 reuses `papers` within a row, so it
 * keeps that `vModel` under another label.
 */
const expenses: FormField[] = [
  reason,
  project,
  {
    vModel: 'costs',
    label: '费用',
    tagIcon: 'table',
    layout: 'rowFormItem',
    actionText: '添加费用',
    children: [
      {
        vModel: 'kind',
        label: '类别',
        tagIcon: 'select',
        placeholder: '请选择类别',
        options: ['交通', '住宿', '餐饮', '材料', '其他'].map((label) => ({ label, value: label })),
        asSummary: true,
      },
      { vModel: 'amount', label: '金额', tagIcon: 'amount', required: true, placeholder: '请输入金额' },
      { ...papers, label: '票据' },
    ],
  },
  {
    vModel: 'total',
    label: '合计',
    tagIcon: 'calculate',
    type: 'calculate',
    expression: [{ vModel: 'costs.amount' }],
    asSummary: true,
  },
  remark,
]

/**
 * The destination has two levels, a city and its districts. Cities carry a code as their value,
 * districts their own name.
 */
const car: FormField[] = [
  reason,
  {
    vModel: 'town',
    label: '目的地',
    tagIcon: 'cascader',
    required: true,
    placeholder: '请选择目的地',
    options: [
      { label: '舟山市', value: '3309', children: towns('定海区', '普陀区', '岱山县', '嵊泗县') },
      { label: '宁波市', value: '3302', children: towns('海曙区', '江北区', '北仑区', '镇海区') },
    ],
    asSummary: true,
  },
  { vModel: 'start', label: '用车时间', tagIcon: 'time', required: true, placeholder: '请选择用车时间' },
  {
    vModel: 'load',
    label: '随车物品',
    tagIcon: 'checkbox',
    options: ['工具箱', '吊具', '环氧材料', '备件'].map((label) => ({ label, value: label })),
  },
  { vModel: 'people', label: '乘车人数', tagIcon: 'slider', min: 1, max: 7, defaultValue: 1 },
  { vModel: 'urgency', label: '紧急程度', tagIcon: 'rate', max: 5 },
  remark,
]

/**
 * Has to stay a function declaration: `car` above calls it while the module loads, which works
 * only because declarations are hoisted.
 */
function towns(...names: string[]) {
  return names.map((label) => ({ label, value: label }))
}

/** The forms of a company, by their names. */
export const forms = { 采购申请: purchase, 请假申请: leave, 报销申请: expenses, 用车申请: car }
