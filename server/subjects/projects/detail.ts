/*
 * Answers the calls behind a project's detail view: the assembled detail, its signed status, its
 * privacy settings and its operation log. Reads pass through seenProject and changes through
 * managedProject before anything else happens, and the handlers go on with the prjInfoId of the
 * project that this check returned. A change of signed status or settings also writes an entry
 * into the log, which the last call filters and pages.
 */
import type { PageResult } from '@/core/records'
import type { PrjConfiguration, PrjDetail, PrjLogEntry } from '@/features/projects/records'
import { latestBy } from '../../core/dates'
import { hasText, isChosen } from '../../core/search'
import type { Store } from '../../core/store'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { codeTables } from '../system/codeTables'
import { log } from './log'
import { managerNames } from './projects'
import { managedProject, rolesOf, seenProject } from './rights'

interface OfProject {
  prjInfoId: string
}

export const detail: Calls = ({ on, store }) => {
  on<OfProject>('POST api/Project/PrjDetaile', ({ body, user }) => toDetail(store, user, body.prjInfoId))

  // This request spells its key prjInforId, unlike the other calls here, so the type has to keep
  // that spelling.
  on<{ prjInforId: string; signedStatus: 0 | 1 }>('POST api/Project/SignedStatusUpdate', ({ body, user }) => {
    const { prjInfoId } = managedProject(store, user, body.prjInforId)
    const { signedStatus } = store.projects.change(prjInfoId, { signedStatus: body.signedStatus })
    // The text follows the status that the changed record holds: 1 is logged as “已签约”, 0 as “未签约”.
    log(store, user, prjInfoId, 'changed', `签约状态改为“${signedStatus ? '已签约' : '未签约'}”`)
  })

  on<OfProject>('POST api/Project/PrjConfigurationDetail', ({ body, user }) => {
    const { prjInfoId } = seenProject(store, user, body.prjInfoId)
    return store.projectConfigurations.find({ prjInfoId })
  })

  /** A project has one configuration, whichever way a change to it comes. */
  const configure = ({ body, user }: { body: PrjConfiguration & OfProject; user: User }) => {
    const { prjInfoId } = managedProject(store, user, body.prjInfoId)
    const { isUnfold, isHideIdentity, prjOpen, isClockingRange } = body
    // Looking up and adding happen without an await between them, so of two requests at the same
    // time the second finds the record that the first one added.
    const { conId } =
      store.projectConfigurations.find({ prjInfoId }) ?? store.projectConfigurations.add({ prjInfoId })
    // Only these four fields are taken from the body, so an id sent along cannot move the settings
    // to another project.
    store.projectConfigurations.change(conId, { isUnfold, isHideIdentity, prjOpen, isClockingRange })
    log(store, user, prjInfoId, 'changed', '修改隐私设置')
    return true
  }
  on('POST api/Project/PrjConfigurationAdd', configure)
  on('POST api/Project/PrjConfigurationUpdate', configure)

  on<PageQuery & OfProject & { filterType?: string[] }>(
    'POST api/Project/PrjOperationLog',
    ({ body, user }): PageResult<PrjLogEntry> => {
      const { prjInfoId } = seenProject(store, user, body.prjInfoId)
      // contentType is a number while the filter holds strings, so 2 has to become '2' before the
      // two can match.
      const found = store.projectLog
        .list({ prjInfoId })
        .filter(
          ({ contentType, details, operationName }) =>
            isChosen(String(contentType), body.filterType) &&
            hasText([details, operationName], body.searchValue),
        )
      // Those of one second stay in their order, the last one first.
      return paged(found.toReversed().toSorted(latestBy('operationTime')), body)
    },
  )
}

function toDetail(store: Store, user: User, id: string): PrjDetail {
  const project = seenProject(store, user, id)
  const { prjInfoId, prjType } = project
  const roles = rolesOf(store, user, prjInfoId)
  // The stored fields come first, so the computed ones win where names meet. Roles of '3' and
  // '999' give identityId '3|999' and isMakeOver 1. A type without an entry in the code table
  // gives an empty name, and a project without a recruit post gets dispatchStatus 0.
  return {
    ...project,
    prjTypeName: codeTables.A002?.find(({ code }) => code === prjType)?.value ?? '',
    managerName: managerNames(store)(project),
    identityId: roles.join('|'),
    isMakeOver: roles.includes('999') ? 1 : 0,
    checkScope: !!store.clockRanges.find({ prjInfoId }),
    dispatchStatus: store.recruitPosts.find({ prjInfoId })?.dispatchStatus ?? 0,
    listAccessory: store.projectAttachments
      .list({ prjInfoId, attType: '8' })
      .map(({ attId, attName, createTime, attachmentPath }) => ({
        attId,
        attName,
        createTime,
        path: attachmentPath,
      })),
    requirements: store.projectRequirements.list({ prjInfoId }),
  }
}
