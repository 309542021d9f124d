import type { PageRoute } from '@/phone/pages'

export default [
  { path: '/pages/subItem/settleAccount', title: '项目结算' },
  { path: '/pages/subItem/summary', title: '数据汇总' },
  { path: '/pages/subItem/settlement', title: '%settlement.budget%' },
  { path: '/pages/subItem/sharedetail', title: '%share.sharedetail%' },
  { path: '/pages/subItem/dataTicket', title: '开票' },
  { path: '/pages/subItem/urAccept', title: '回款' },
  { path: '/pages/subItem/urCost', title: '预计成本记录' },
  { path: '/pages/subItem/addEditCost', title: '预计人工成本记录' },
  { path: '/pages/subItem/addEditMaterials', title: '预计材料费用' },
  { path: '/pages/subItem/otherCost', title: '其他预计成本' },
  { path: '/pages/subItem/othereEpenses', title: '添加其他预计成本' },
] satisfies PageRoute[]
