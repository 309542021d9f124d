/*
 * Fills a store with sample companies, contacts, app accounts and contact groups for three
 * managers. Companies go in before their people, because a contact carries the id of its registry
 * entry. The contacts of the first customer list follow, then the accounts, account managers and
 * groups, which are found by searching those contacts. The contacts of dockManager come last, so
 * that these searches do not pick them up. The three managers must exist beforehand, since their
 * ids and corpId are written into the rows.
 */
import { toRecord } from './addressBook'
import { join } from './contactGroups'
import { daysFromNow } from '../../core/dates'
import type { Store } from '../../core/store'
import type { People } from '../account/people'

/**
 * A tuple may end after the position, and email is then undefined. Phone, department and position
 * are required but may be empty strings, and sex is 0 for the duty room, which is no single
 * person.
 */
type Person = [name: string, sex: number, phone: string, department: string, position: string, email?: string]

/**
 * The industryType texts are matched letter for letter further down: '电力能源' decides the owner, and
 * the groups collect their members by them. A changed spelling here would silently give contacts
 * another owner or leave a group short.
 */
const customers: { companyName: string; industryType: string; address: string; people: Person[] }[] = [
  {
    companyName: '青澜湾船舶修造有限公司',
    industryType: '船舶修造',
    address: '江苏省南通市启东市滨海大道18号',
    people: [
      ['安文斌', 1, '13800002716', '设备管理部', '部长', 'anwenbin@example.com'],
      ['曾国强', 1, '13800003482', '轮机车间', '车间主任'],
      ['沈慧', 2, '13800006150', '采购部', '采购主管', 'shenhui@example.com'],
      ['24小时值班室', 0, '0513-86650024', '生产调度中心', ''],
    ],
  },
  {
    companyName: '东礁船厂有限公司',
    industryType: '船舶修造',
    address: '浙江省舟山市普陀区海港路66号',
    people: [
      ['欧阳俊', 1, '13800004923', '技术中心', '总工程师'],
      ['毕晓燕', 2, '13800007038', '商务部', '合同经理'],
      ['Henrik Larsen', 1, '13800009417', '船东代表处', '驻厂监造', 'larsen@example.com'],
    ],
  },
  {
    companyName: '海岳重工船坞有限公司',
    industryType: '船舶修造',
    address: '上海市崇明区长兴江南大道300号',
    people: [
      ['程立新', 1, '13800001865', '坞修部', '经理'],
      ['尉迟峰', 1, '13800005271', '质量部', '检验员'],
    ],
  },
  {
    companyName: '鹭洲排涝泵站管理所',
    industryType: '水务环保',
    address: '江苏省南通市崇川区鹭洲路2号',
    people: [
      ['倪建平', 1, '13800008364', '', '所长'],
      ['顾春梅', 2, '13800002095', '运行班', '班长'],
      ['龚德福', 1, '', '运行班', '机修工'],
    ],
  },
  {
    companyName: '清源取水泵站',
    industryType: '水务环保',
    address: '江苏省苏州市太仓市江堤路9号',
    people: [
      ['秦岭', 1, '13800006742', '设备科', '科长', 'qinling@example.com'],
      ['吕志刚', 1, '13800003519', '设备科', '电气工程师'],
    ],
  },
  {
    companyName: '北塘污水处理有限公司',
    industryType: '水务环保',
    address: '天津市滨海新区北塘街道海通街21号',
    people: [
      ['田野', 1, '13800007986', '生产部', '副经理'],
      ['孟雪', 2, '13800004308', '安全环保部', '安全员'],
    ],
  },
  {
    companyName: '江岸热电有限公司',
    industryType: '电力能源',
    address: '江苏省泰州市高港区疏港路150号',
    people: [
      ['方振华', 1, '13800009153', '检修部', '部长', 'fangzhenhua@example.com'],
      ['任海涛', 1, '13800001627', '检修部', '汽机专工'],
      ['许静', 2, '13800005890', '物资部', '计划员'],
    ],
  },
  {
    companyName: '云岭抽水蓄能电站',
    industryType: '电力能源',
    address: '浙江省湖州市安吉县云岭村',
    people: [
      ['单雄', 1, '13800002431', '机电部', '主任'],
      ['康乐', 1, '13800008079', '机电部', '值长'],
    ],
  },
  {
    companyName: '临港燃机发电有限公司',
    industryType: '电力能源',
    address: '上海市浦东新区临港新城层林路88号',
    people: [
      ['彭程', 1, '13800006914', '设备部', '点检长'],
      ['Daniel Weber', 1, '13800003246', '厂家服务部', '现场工程师', 'weber@example.com'],
    ],
  },
  {
    companyName: '恒炼石化有限公司',
    industryType: '石油化工',
    address: '浙江省宁波市镇海区蛟川街道化工路5号',
    people: [
      ['丁宏伟', 1, '13800007503', '机动部', '部长', 'dinghongwei@example.com'],
      ['黄丽娟', 2, '13800004687', '机动部', '动设备工程师'],
      ['江涛', 1, '13800001390', '储运车间', '设备主任'],
    ],
  },
  {
    companyName: '金曜钢铁有限公司',
    industryType: '钢铁冶金',
    address: '江苏省张家港市锦丰镇沿江公路1号',
    people: [
      ['魏大勇', 1, '13800009762', '能源动力厂', '厂长'],
      ['朱红', 2, '13800005148', '能源动力厂', '设备管理员'],
      ['马骏', 1, '13800002873', '炼钢厂', '除尘班长'],
    ],
  },
  {
    companyName: '磐石水泥有限公司',
    industryType: '水泥建材',
    address: '安徽省芜湖市繁昌区荻港镇矿山路12号',
    people: [
      ['潘石生', 1, '13800008215', '烧成车间', '主任'],
      ['韩冰', 2, '13800006039', '供应部', '经理'],
    ],
  },
  {
    companyName: '白桦纸业有限公司',
    industryType: '造纸印刷',
    address: '山东省日照市岚山区虎山镇纸业路6号',
    people: [
      ['白杨', 1, '13800003957', '动力车间', '主任'],
      ['尤佳', 2, '13800007264', '采购部', '采购员', 'youjia@example.com'],
    ],
  },
  {
    companyName: '丰穗粮油食品有限公司',
    industryType: '食品饮料',
    address: '江苏省镇江市京口区谏壁街道粮港路3号',
    people: [
      ['郭美玲', 2, '13800004521', '工程部', '经理'],
      ['李响', 1, '13800001078', '工程部', '制冷工程师'],
    ],
  },
  {
    companyName: '锐驰机械制造有限公司',
    industryType: '机械制造',
    address: '江苏省无锡市新吴区锡士路77号',
    people: [
      ['谢东升', 1, '13800009836', '总装车间', '主任'],
      ['孙丽', 2, '13800000005', '售后服务部', '客户经理'],
    ],
  },
  {
    companyName: '望海港口集装箱码头有限公司',
    industryType: '港口物流',
    address: '广东省深圳市盐田区望海路200号',
    people: [
      ['唐宁', 1, '13800005602', '工程技术部', '经理', 'tangning@example.com'],
      ['杨帆', 2, '13800002349', '工程技术部', '岸桥主管'],
      ['张铁生', 1, '13800008690', '操作部', '调度长'],
    ],
  },
]

/**
 * These are added with isHeld false, so the registry search that filters by isHeld leaves them out
 * and the other one finds them.
 */
const companiesOutside = [
  '沧澜船务工程有限公司',
  '长汀口船舶配件有限公司',
  '翠屏水利枢纽管理处',
  '古渡泵业有限公司',
  '宏远风机制造有限公司',
  '南堤港务有限公司',
  '星芒新能源发电有限公司',
  '中泽环境工程有限公司',
]

/** Whom the people of the second company know. */
const dockCustomers: [companyName: string, person: Person][] = [
  ['沧澜船务工程有限公司', ['邵海宁', 1, '13800001243', '机务部', '机务主管']],
  ['沧澜船务工程有限公司', ['柳青', 2, '13800001267', '采购部', '采购员']],
  ['长汀口船舶配件有限公司', ['骆建军', 1, '13800001285', '销售部', '经理']],
]

/**
 * Matched exactly against customerName, so a name that no contact bears yields no account and no
 * error. Accounts are keyed by phone, so whoever is listed here needs a number of their own.
 */
const corvelUsers = ['安文斌', '沈慧', '欧阳俊', '秦岭', '方振华', '丁宏伟', '唐宁', '孙丽']

export function seed(store: Store, { manager, constructionManager, dockManager }: People) {
  for (const { companyName, people, ...company } of customers) {
    // The id of the new entry becomes crmCorpId of the contacts below, which ties them to their
    // company.
    const { id } = store.registryCompanies.add({ companyName, isHeld: true })
    // Its people register, too, to sign what is delivered to them.
    store.companies.add({ corpName: companyName })
    for (const [customerName, sex, mobilePhone, department, position, email] of people) {
      const personal = { customerName, sex, mobilePhone, department, position, email }
      // Contacts at power companies belong to constructionManager and the others to manager, while
      // ownerCorpId is the company of manager in both cases. That field decides who shares a
      // contact, so both sets are shared within one company.
      store.contacts.add({
        ...toRecord({ ...company, ...personal, crmCorpId: id, crmCorpName: companyName }),
        ownerId: company.industryType === '电力能源' ? constructionManager.id : manager.id,
        ownerCorpId: manager.corpId,
        contactBy: '',
      })
    }
  }
  for (const companyName of companiesOutside) store.registryCompanies.add({ companyName, isHeld: false })

  const named = (...names: string[]) =>
    store.contacts.list(({ customerName }) => names.includes(customerName))
  // The place counts matches in the order in which the table lists them, not in the order of
  // corvelUsers. The first gets one day ago and 46 visits, the eighth, at place 7, gets 22 days
  // ago and 11 visits. An eleventh name would bring visitTimes below zero.
  for (const [place, { mobilePhone: phone }] of named(...corvelUsers).entries())
    store.corvelAccounts.put({
      phone,
      lastLoginTime: daysFromNow(-1 - 3 * place, '10:25:00'),
      visitTimes: 46 - 5 * place,
    })

  // The value is assigned to the found rows directly, without a change call, so it takes effect
  // only as long as list hands out the stored rows themselves.
  for (const client of named('安文斌', '沈慧', '倪建平', '丁宏伟', '唐宁')) client.contactBy = manager.id
  // The account manager need not be the owner: 欧阳俊 works at a shipyard, so manager owns the
  // contact, but constructionManager looks after it.
  for (const client of named('方振华', '任海涛', '单雄', '欧阳俊')) client.contactBy = constructionManager.id

  const groups = [
    { user: manager, groupName: '船厂客户', industryType: '船舶修造' },
    { user: manager, groupName: '泵站客户', industryType: '水务环保' },
    { user: constructionManager, groupName: '电厂检修', industryType: '电力能源' },
  ]
  for (const { user, groupName, industryType } of groups) {
    const group = store.contactGroups.add({ groupName, userId: user.id })
    // The search goes by industry alone and ignores owners. For '船舶修造' it finds 9 contacts at this
    // point. The three of dockManager have the same industry and would land in the group of
    // manager if they were added earlier.
    for (const { id } of store.contacts.list({ industryType })) join(store, group.id, id)
  }

  for (const [crmCorpName, [customerName, sex, mobilePhone, department, position]] of dockCustomers) {
    // The company is looked up, not added, so the two people of 沧澜船务工程有限公司 share one id. Its name
    // must stand in companiesOutside and that loop must have run, or there is nothing to take the
    // id from.
    const { id: crmCorpId } = store.registryCompanies.find({ companyName: crmCorpName })!
    const personal = { customerName, sex, mobilePhone, department, position }
    store.contacts.add({
      ...toRecord({ ...personal, crmCorpId, crmCorpName, industryType: '船舶修造' }),
      ownerId: dockManager.id,
      ownerCorpId: dockManager.corpId,
      contactBy: dockManager.id,
    })
  }
}
