/*
 * Fills the store with sample epoxy projects in different statuses, and with contracts that have
 * no project yet. Each project gets its contract first, because its number, id, signing time and
 * owner are copied into the project. Contacts, configuration and team follow, since they need the
 * id of the new project. Dates are counted from today, so the samples keep their age whenever the
 * store is filled. Companies, materials, contacts and people are looked up here, not created, so
 * they have to be in the store before.
 */
import type { EpoxyParty } from '@/features/epoxy-projects/records'
import { daysFromNow } from '../../core/dates'
import { nextCode } from '../../core/nextCode'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import type { People } from '../account/people'
import { joinTeam } from '../team/members'
import { setContacts } from './contacts'
import { addEpoxyProject } from './projectForm'
import type { EpoxyProject } from './tables'

/**
 * One sample: the fields written as they stand, the dates as offsets, and the creator. Ids and
 * company links are left out because seed looks them up.
 */
interface SeededProject {
  /**
   * The two companies are required here since the contract and the contacts are built from them.
   */
  fields: Partial<EpoxyProject> & { ownerCompany: string; worksArea: string }
  /** In days from today: when it was set up, begun and finished, and when it is to be delivered. */
  days: { created: number; begun?: number; finished?: number; due: number }
  /** Who manages it, when it isn't the manager; everybody in the company may look at it. */
  by?: 'constructionManager' | 'dockManager'
}

const projects: SeededProject[] = [
  {
    fields: {
      prjName: '6.4万吨散货船主机环氧浇注',
      prjStatus: '3',
      constructionType: 2,
      ownerCompany: '东礁船厂有限公司',
      worksArea: '东礁船厂有限公司',
      worksSite: '浙江省舟山市普陀区海港路66号2号坞',
      brandCode: '环氧浇注垫块',
      guaranteePeriod: 365,
    },
    days: { created: -61, begun: -55, finished: -9, due: 9 },
  },
  {
    fields: {
      prjName: '风电安装船锚绞机环氧浇注',
      prjStatus: '2',
      constructionType: 2,
      ownerCompany: '海岳重工船坞有限公司',
      worksArea: '海岳重工船坞有限公司',
      worksSite: '上海市崇明区长兴江南大道300号舾装码头',
      brandCode: '低温环氧浇注垫块',
      guaranteePeriod: 365,
      remark: '船东代表要求浇注前共同确认机座温度。',
    },
    days: { created: -28, begun: -7, due: 16 },
  },
  {
    fields: {
      prjName: '1.1万方LNG加注船罐体环氧液灌',
      prjStatus: '1',
      constructionType: 1,
      ownerCompany: '青澜湾船舶修造有限公司',
      worksArea: '青澜湾船舶修造有限公司',
      worksSite: '江苏省南通市启东市滨海大道18号总组平台',
      brandCode: '环氧液灌填料',
      guaranteePeriod: 730,
    },
    days: { created: -12, due: 45 },
  },
  {
    fields: {
      prjName: '8.2万吨散货船艉管环氧浇注',
      prjStatus: '4',
      suspendRemark: '等待艉轴到货',
      constructionType: 2,
      ownerCompany: '东礁船厂有限公司',
      worksArea: '东礁船厂有限公司',
      worksSite: '浙江省舟山市普陀区海港路66号3号坞',
      brandCode: '环氧艉管填料',
      guaranteePeriod: 365,
    },
    days: { created: -43, begun: -30, due: -3 },
  },
  {
    fields: {
      prjName: '近海救助船舵机环氧浇注',
      prjStatus: '5',
      suspendRemark: '船东取消改装',
      constructionType: 2,
      ownerCompany: '海岳重工船坞有限公司',
      worksArea: '海岳重工船坞有限公司',
      worksSite: '上海市崇明区长兴江南大道300号1号坞',
      brandCode: '环氧浇注垫块',
      guaranteePeriod: 180,
    },
    days: { created: -370, begun: -352, due: -320 },
  },
  {
    fields: {
      prjName: '耙吸挖泥船齿轮箱环氧浇注',
      prjStatus: '2',
      constructionType: 1,
      ownerCompany: '望海港口集装箱码头有限公司',
      worksArea: '青澜湾船舶修造有限公司',
      worksSite: '江苏省南通市启东市滨海大道18号修船码头',
      brandCode: '低温环氧浇注垫块',
      guaranteePeriod: 365,
    },
    days: { created: -20, begun: -10, due: 5 },
    by: 'constructionManager',
  },
  {
    fields: {
      prjName: '起重船回转座圈环氧浇注',
      prjStatus: '2',
      constructionType: 2,
      ownerCompany: '东礁船厂有限公司',
      worksArea: '东礁船厂有限公司',
      worksSite: '浙江省舟山市普陀区海港路66号1号坞',
      brandCode: '环氧浇注垫块',
      guaranteePeriod: 365,
    },
    days: { created: -15, begun: -6, due: 11 },
    by: 'dockManager',
  },
]

/** Contracts for which there is no project yet. */
const newContracts = [
  { companyBuyer: '青澜湾船舶修造有限公司', materialName: '环氧浇注垫块', signed: -2 },
  { companyBuyer: '东礁船厂有限公司', materialName: '低温环氧浇注垫块', signed: -6 },
  { companyBuyer: '望海港口集装箱码头有限公司', materialName: '环氧艉管填料', signed: -15 },
]

/**
 * Expects a store that already holds the registry companies, materials, contacts and the given
 * people.
 */
export function seed(store: Store, people: People) {
  // Gives undefined for a company that isn't in the registry, so a contract can end up without an
  // owner id.
  const registryId = (companyName: string) => store.registryCompanies.find({ companyName })?.id
  // The default for materialName serves callers that pass undefined, as a project's brandCode is
  // optional; signed, in days from today, must still be given after it.
  const addContract = (
    { corpId }: User,
    companyBuyer: string,
    shipyardName: string,
    materialName = '',
    signed: number,
  ) => {
    const signingTime = daysFromNow(signed)
    // Read anew for each contract, so that the numbers given out a moment ago are among those
    // nextCode gets.
    const contractNos = store.epoxyContracts.list().map((contract) => contract.contractNo)
    const contractNo = nextCode('HT', signingTime, contractNos)
    const ownerId = registryId(companyBuyer)
    const terms = { corpId, contractNo, signingTime, companyBuyer, ownerId, shipyardName, materialName }
    return store.epoxyContracts.add(terms)
  }
  // Takes the first two contacts of a company at most, and an empty list when it has none. The
  // contact's id becomes customerId.
  const peopleOf = (crmCorpName: string) =>
    store.contacts
      .list({ crmCorpName })
      .slice(0, 2)
      .map(({ id: customerId, customerName, mobilePhone }) => ({
        customerId,
        customerName,
        mobilePhone,
        crmCorpName,
      }))

  for (const { fields, days, by } of projects) {
    // Without "by" the manager sets the project up. The creator's company, not the shipyard,
    // becomes worksAreaCompany below.
    const creator = people[by ?? 'manager']
    const { corpId, corpName } = store.companies.get(creator.corpId)
    const { ownerCompany, worksArea, brandCode } = fields
    // The contract is signed three days before the project is set up: a project created at -61 has
    // one signed at -64.
    const contract = addContract(creator, ownerCompany, worksArea, brandCode, days.created - 3)
    // The owner is also entered as the company that gives the work, with the same id. A project
    // without begun or finished days gets empty texts for those times: one with begun -7 and no
    // finished day has a begin time and an empty finish time.
    const { id: prjId } = addEpoxyProject(store, creator, {
      ...fields,
      contractCode: contract.contractNo,
      contractId: contract.id,
      contractTime: contract.signingTime,
      materiaId: store.materials.find({ materialName: brandCode })?.id,
      ownerId: contract.ownerId,
      entrustCompany: ownerCompany,
      entruetId: contract.ownerId,
      worksAreaCompany: corpName,
      worksAreaId: corpId,
      createTime: daysFromNow(days.created),
      planDeliverTime: daysFromNow(days.due),
      actBeginTime: days.begun ? daysFromNow(days.begun) : '',
      actFinishTime: days.finished ? daysFromNow(days.finished, '16:40:00') : '',
    })
    // Party 1 gets people of the owner, party 3 those of the works area. Where both are the same
    // company, the same people are entered for both.
    const contacts: [EpoxyParty, string][] = [
      [1, ownerCompany],
      [3, worksArea],
    ]
    for (const [party, company] of contacts) setContacts(store, prjId, party, peopleOf(company))
    store.epoxyConfigurations.add({ prjId, prjOpenStatus: 1, isAfterSale: 1 })
    // Projects set up by somebody other than the manager get no extra team member here; the other
    // five get the construction manager.
    if (!by) joinTeam(store, prjId, people.constructionManager.id, '2')
  }

  // These come after the projects' contracts, with one fixed shipyard and the manager as the
  // creator.
  for (const { companyBuyer, materialName, signed } of newContracts)
    addContract(people.manager, companyBuyer, '东礁船厂有限公司', materialName, signed)
}
