/*
 * Serves one epoxy project at a time: its page, the contents of its form and its configuration.
 * Reads find the project through seenEpoxyProject and changes through managedEpoxyProject, and the
 * id for further lookups is taken from the project they return. Contacts are fetched by party: 1
 * for owners, 2 for entru and 3 for works.
 */
import type { EpoxyPrjConfig, EpoxyPrjDetail, EpoxyPrjStored } from '@/features/epoxy-projects/records'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { managedEpoxyProject, rolesOf, seenEpoxyProject } from '../projects/rights'
import { membersOf } from '../team/members'
import { contactsOf } from './contacts'

export const projectDetail: Calls = ({ on, store }) => {
  on<{ id: string }>('POST PROC api/qel_Epoxy_PrjInfo/prjInfo', ({ body, user }): EpoxyPrjDetail => {
    const project = seenEpoxyProject(store, user, body.id)
    const team = membersOf(store, project.id)
    // A member's identities come as one text joined by '|'. Splitting it compares whole codes, so
    // '1|3' matches '1' but '10' would not. If nobody matches, the manager fields are sent empty.
    const manager = team.find(({ identityId }) => identityId.split('|').includes('1'))
    return {
      ...project,
      managerName: manager?.userName ?? '',
      projectManager: manager?.userId ?? '',
      prjManager: team.map(({ managerId, headPath, userName }) => ({
        imgId: managerId,
        headImg: headPath,
        userName,
      })),
      isMakeOver: rolesOf(store, user, project.id).includes('999') ? 1 : 0,
      ownerLists: contactsOf(store, project.id, 1),
      entruLists: contactsOf(store, project.id, 2),
      worksLists: contactsOf(store, project.id, 3),
    }
  })

  on<{ id: string }>('GET PROC api/qel_Epoxy_PrjInfo/detail', ({ body, user }): EpoxyPrjStored => {
    const project = seenEpoxyProject(store, user, body.id)
    return {
      ...project,
      newOwnerLists: contactsOf(store, project.id, 1),
      newEntruLists: contactsOf(store, project.id, 2),
      newWorksLists: contactsOf(store, project.id, 3),
    }
  })

  on<{ id: string }>('GET PROC api/qel_Epoxy_PrjConfig/detail', ({ body, user }) =>
    store.epoxyConfigurations.find({ prjId: seenEpoxyProject(store, user, body.id).id }),
  )

  /** A project has one configuration, whichever way a change to it comes. */
  const configure = ({ body, user }: { body: EpoxyPrjConfig; user: User }) => {
    const { id: prjId } = managedEpoxyProject(store, user, body.prjId)
    const { isUnfold, prjOpenStatus, isAfterSale, isClockingRange } = body
    // Finds the project's configuration or adds one, then changes it. An add for a project that
    // already has one thus updates it, and both calls can share this function.
    const { id } = store.epoxyConfigurations.find({ prjId }) ?? store.epoxyConfigurations.add({ prjId })
    return store.epoxyConfigurations.change(id, { isUnfold, prjOpenStatus, isAfterSale, isClockingRange })
  }
  on('POST PROC api/qel_Epoxy_PrjConfig/add', configure)
  on('POST PROC api/qel_Epoxy_PrjConfig/update', configure)
}
