import type { Corp, DictItem, WorkFlowProject } from '@/core/records'
import type { CompanyEntry } from './account/records'
import type { ProjectInfo } from './calendar/task/taskDraft'
import type { CrmCustomerEntry, CrmCustomerGroup, TianyanchaCompany } from './contacts/records'
import type { EpoxyContactEntry, EpoxyContract } from './epoxy-projects/records'
import type { ChosenProject, FactoryArea, FactoryInfo } from './factory/records'
import type { Material } from './materials/records'
import type { BankCard } from './personal-file/records'
import type { ArchivedEquipment, BookContact, MapDepotImg, PrjDetail } from './projects/records'
import type { ReportProject } from './reports/records'
import type { CorpStaff, PrjManager } from './team/records'
import type { StatementFilter } from './wallet/records'

declare module '@/phone/pages' {
  /** What pages offer to those above them. */
  interface PageMethods {
    /** Something has changed that the page shows; the board of the staff gets another company. */
    updateVm: (company?: Partial<Corp>) => unknown
    updateProject: (project: PrjDetail) => unknown
    /** Who has an order already. */
    currentPages: () => { userId: string }[] | Promise<{ userId: string }[]>
    /** Gives orders to more people. */
    updateDismant: (people: PrjManager[]) => unknown
    /** The id of a task that was added or renamed. */
    updateAddSetup: (planId: string) => unknown
    /** "1": a stored group has new items; "2": a new one takes these. */
    updateGatherVm: (code: '1' | '2', template?: { gatherList: { partName: string }[] }) => unknown
  }
}

declare module '@/core/usePicker' {
  /** What the user chooses on a page, by its path. */
  interface Pickers {
    '/pages/extend/contact/grouping': CrmCustomerGroup[]
    '/pages/extend/contact/personnel': CrmCustomerEntry
    '/pages/extend/contact/processes': string
    '/pages/extend/embellish': WorkFlowProject
    '/pages/industrial/atlasImg': { path: string }
    '/pages/industrial/brand': Material
    '/pages/industrial/build': string
    '/pages/industrial/contract': EpoxyContract
    '/pages/industrial/editPerson': EpoxyContactEntry[]
    '/pages/industrial/epoxyPerson': EpoxyContactEntry[]
    '/pages/industrial/materials': Material
    '/pages/industrial/worker': EpoxyContactEntry[]
    '/pages/subhead/certificate': string
    '/pages/subItem/atlasImg': MapDepotImg
    '/pages/subItem/checkCompany': TianyanchaCompany
    /** One on the platform, or of the public registry: that has only a `companyName`. */
    '/pages/subItem/companyUserList': { corpId?: string; corpName?: string; companyName?: string }
    '/pages/subItem/contacts': BookContact[]
    '/pages/subItem/files': ArchivedEquipment[]
    '/pages/subItem/my_group/select_contacts': CrmCustomerEntry[]
    '/pages/submy/account': BankCard
    '/pages/submy/flowMore': StatementFilter
    '/pages/submy/userchoose_company': CompanyEntry
    '/pages/suborder/personnel': CorpStaff[]
    '/pages/suborder/reservation/emission': FactoryInfo | DictItem | FactoryArea
    '/pages/suborder/reservation/listings': ChosenProject
    '/pages/suborder/selection': PrjManager[]
    '/pages/workCalendar/inputBox': string
    '/pages/workCalendar/project': ProjectInfo[]
    '/pages/workReport/project': ReportProject[]
  }
}
