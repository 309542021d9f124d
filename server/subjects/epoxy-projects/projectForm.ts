/*
 * Creates and updates epoxy projects from the form, and lists the contracts of the user's company.
 * Both saving calls pass the body through readForm, which picks the permitted fields, and then
 * store the three contact lists separately. addEpoxyProject does the actual setting up, including
 * number, manager and team groups, and is exported for use elsewhere.
 */
import { blankTexts } from '@/features/epoxy-projects/form/projectForm'
import type { EpoxyPrjInfo } from '@/features/epoxy-projects/records'
import { latestBy } from '../../core/dates'
import { nextCode } from '../../core/nextCode'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { managedEpoxyProject } from '../projects/rights'
import { addTeamGroups, joinTeam } from '../team/members'
import { setContacts } from './contacts'
import type { SentContact } from './contacts'
import type { EpoxyProject } from './tables'

interface ProjectForm extends Partial<EpoxyPrjInfo> {
  ownerLists?: SentContact[]
  entruLists?: SentContact[]
  worksLists?: SentContact[]
}

const formFields = [
  ...Object.keys(blankTexts),
  'constructionType',
  'guaranteePeriod',
] as (keyof EpoxyPrjInfo)[]

export const projectForm: Calls = ({ on, store }) => {
  on<ProjectForm>('POST PROC api/qel_Epoxy_PrjInfo/add', ({ body, user }) => {
    if (!body.prjName?.trim()) throw new Refusal('项目名称不能为空')
    // readForm runs before the project is added, so a negative guarantee period is refused with
    // nothing stored.
    const { id } = addEpoxyProject(store, user, readForm(body))
    storeContacts(id, body)
  })

  on<ProjectForm & { id: string }>('POST PROC api/qel_Epoxy_PrjInfo/update', ({ body, user }) => {
    const { id } = managedEpoxyProject(store, user, body.id)
    // An update may leave the name out, but a name that is sent, null included, must not be blank.
    if (body.prjName !== undefined && !body.prjName?.trim()) throw new Refusal('项目名称不能为空')
    store.epoxyProjects.change(id, readForm(body))
    storeContacts(id, body)
  })

  // A list that is left out keeps its contacts, while an empty one removes them all.
  function storeContacts(id: string, { ownerLists, entruLists, worksLists }: ProjectForm) {
    setContacts(store, id, 1, ownerLists)
    setContacts(store, id, 2, entruLists)
    setContacts(store, id, 3, worksLists)
  }

  on<PageQuery>('POST PROC api/qel_Epoxy_Contracts/page', ({ body, user }) => {
    // Without the first test, a user with an empty corpId would match contracts whose corpId is
    // empty too.
    const found = store.epoxyContracts.list(
      ({ corpId, contractNo, companyBuyer, shipyardName, materialName }) =>
        !!corpId &&
        corpId === user.corpId &&
        hasText([contractNo, companyBuyer, shipyardName, materialName], body.searchValue),
    )
    return paged(found.toSorted(latestBy('signingTime')), body)
  })
}

/** Only what stands in the form: all else of a project changes in its own ways. */
function readForm(body: ProjectForm): Partial<EpoxyProject> {
  // A missing period becomes NaN, which is not below 0, and so passes.
  if (Number(body.guaranteePeriod) < 0) throw new Refusal('质保期限不能小于0')
  return Object.fromEntries(formFields.map((name) => [name, body[name]]))
}

/** Sets up a project with its number, its creator as the manager, and what each project begins with. */
export function addEpoxyProject(store: Store, creator: User, fields: Partial<EpoxyProject>) {
  // The codes are collected before the add, so the new project's own is not among them.
  const codes = store.epoxyProjects.list().map(({ prjCode }) => prjCode)
  const project = store.epoxyProjects.add({ ...fields, createBy: creator.id })
  // The number is built from createTime, which the record has once it is added, so it has to be
  // set afterwards.
  project.prjCode = nextCode('HY', project.createTime, codes)
  joinTeam(store, project.id, creator.id, '1')
  addTeamGroups(store, project.id)
  return project
}
