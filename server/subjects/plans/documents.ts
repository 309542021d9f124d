/*
 * Manages the two documents of a project: the plan, made of schemes, and the repair report, made
 * of reports with a photo from before and one from after. Entries are checked by `readScheme` and
 * `readReport` before they are stored, and get the addresses of their photos from `toScheme` and
 * `toReport` when listed. The two `Create` calls turn the stored entries into lines, which
 * `writeDocument` puts under a head and keeps as a file. The file's address goes into
 * `projectDocuments`, where `toHead` finds it for the page.
 */
import { randomUUID } from 'node:crypto'
import type { DocumentHead, ProjectReport, ProjectScheme } from '@/features/plans/records'
import { keepDocument } from '../../core/files'
import type { Store } from '../../core/store'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { managerNames } from '../projects/projects'
import { managedProject, seenProject, siteManagers } from '../projects/rights'
import { membersOf } from '../team/members'
import { filled } from './requirements'
import type { ProjectDocument, StoredReport, StoredScheme } from './tables'

/** An entry of the plan document as the page sends it; `schemeImgPath` is a photo of the album. */
interface SentScheme {
  SchemeName: string
  SchemeContent: string
  SchemeImgPath?: string
}

/** The documents of a project: what is to be done, and what was repaired. */
export const documents: Calls = ({ on, store }) => {
  const managed = (user: User, id: string) => managedProject(store, user, id, siteManagers)

  on<{ id: string }>('POST api/Equipment/ProJectInfo', ({ body, user }) =>
    toHead(store, seenProject(store, user, body.id).prjInfoId),
  )

  on<PageQuery & { prjId: string }>('POST api/Equipment/IProjectSchemeList', ({ body, user }) => {
    const { prjInfoId } = seenProject(store, user, body.prjId)
    // Answers with the bare list of the page, without the other fields that `paged` gives.
    return paged(store.schemes.list({ prjInfoId }), body).items.map((scheme) => toScheme(store, scheme))
  })

  on<{ prjId: string; addProjectScheme: SentScheme[] }>(
    'POST api/Equipment/IAddProjectScheme',
    ({ body, user }) => {
      const { prjInfoId } = managed(user, body.prjId)
      // Reads all entries before the first is added, so if the last one is refused, none of them
      // is stored.
      const schemes = body.addProjectScheme.map((scheme) => readScheme(store, prjInfoId, scheme))
      for (const scheme of schemes) store.schemes.add({ ...scheme, prjInfoId })
    },
  )

  on<{ id: string; schemeName: string; schemeContent: string; schemeImgPath?: string }>(
    'POST api/Equipment/IUpdateProjectScheme',
    ({ body, user }) => {
      // The project comes from the stored scheme, so the right is checked for the project that the
      // scheme belongs to.
      const { schemeId, prjInfoId } = store.schemes.get(body.id)
      managed(user, prjInfoId)
      // This call sends the names with a small first letter. They are renamed to the shape of
      // `SentScheme` so that adding and changing share the checks in `readScheme`.
      const { schemeName: SchemeName, schemeContent: SchemeContent, schemeImgPath: SchemeImgPath } = body
      store.schemes.change(
        schemeId,
        readScheme(store, prjInfoId, { SchemeName, SchemeContent, SchemeImgPath }),
      )
    },
  )

  on<{ id: string }>('POST api/Equipment/IDeleteEquipment', ({ body, user }) => {
    const { schemeId, prjInfoId } = store.schemes.get(body.id)
    managed(user, prjInfoId)
    store.schemes.remove(schemeId)
  })

  on<{ proInfoId: string }>('GET api/Equipment/CreateAfterBook', ({ body, user }) => {
    const { prjInfoId, prjName } = managed(user, body.proInfoId)
    // Each scheme gives three lines: its number and name, its content and an empty line. The
    // number is the position in the list, so it shifts when an earlier scheme is deleted.
    const lines = store.schemes
      .list({ prjInfoId })
      .flatMap(({ schemeName, schemeContent }, index) => [`${index + 1}. ${schemeName}`, schemeContent, ''])
    const url = writeDocument(store, prjInfoId, `${prjName}项目方案书`, lines)
    // Adds an entry each time and leaves earlier ones in place; `toHead` picks the last of its
    // kind.
    store.projectDocuments.add({ prjInfoId, kind: 'programme', url })
  })

  on<{ id: string }>('POST api/Equipment/IProjectReportList', ({ body, user }) => {
    const { prjInfoId } = seenProject(store, user, body.id)
    return store.repairReports.list({ prjInfoId }).map((report) => toReport(store, report))
  })

  on<StoredReport & { prjId: string }>('POST api/Equipment/IAddProjectReport', ({ body, user }) => {
    const { prjInfoId } = managed(user, body.prjId)
    // `readReport` passes on only the name and the two photos, so a `reportId` in the body is not
    // stored. `prjInfoId` is the project that was checked.
    store.repairReports.add({ ...readReport(store, prjInfoId, body), prjInfoId })
  })

  on<StoredReport>('POST api/Equipment/IUpdateProjectReport', ({ body, user }) => {
    const { reportId, prjInfoId } = store.repairReports.get(body.reportId)
    managed(user, prjInfoId)
    store.repairReports.change(reportId, readReport(store, prjInfoId, body))
  })

  on<{ id: string }>('POST api/Equipment/IDeleteProjectReport', ({ body, user }) => {
    const { reportId, prjInfoId } = store.repairReports.get(body.id)
    managed(user, prjInfoId)
    store.repairReports.remove(reportId)
  })

  on<{ proInfoId: string }>('GET api/Equipment/CreateAfterRepairReport', ({ body, user }) => {
    const { prjInfoId, prjName } = managed(user, body.proInfoId)
    // The wording about one photo before and one after can be fixed, because `readReport` lets no
    // report through without both.
    const lines = store.repairReports
      .list({ prjInfoId })
      .map(({ schemeName }, index) => `${index + 1}. ${schemeName}：修前、修后照片各一张`)
    const url = writeDocument(store, prjInfoId, `${prjName}维修报告`, lines)
    store.projectDocuments.add({ prjInfoId, kind: 'report', url })
  })
}

/**
 * Without a photo `schemeImgId` becomes an empty string, so a change that sends no photo also
 * takes away the earlier one.
 */
const readScheme = (
  store: Store,
  prjInfoId: string,
  { SchemeName, SchemeContent, SchemeImgPath }: SentScheme,
) => ({
  schemeName: filled(SchemeName, '请输入名称'),
  schemeContent: filled(SchemeContent, '请输入维修方案'),
  schemeImgId: SchemeImgPath ? photoOf(store, prjInfoId, SchemeImgPath) : '',
})

/**
 * `filled` runs before `photoOf`, so that each missing photo has its own message, apart from the
 * one for a photo outside the project.
 */
const readReport = (
  store: Store,
  prjInfoId: string,
  { schemeName, beforeRepair, afterRepair }: StoredReport,
) => ({
  schemeName: filled(schemeName, '请输入名称'),
  beforeRepair: photoOf(store, prjInfoId, filled(beforeRepair, '请选择修前图片')),
  afterRepair: photoOf(store, prjInfoId, filled(afterRepair, '请选择修后图片')),
})

/** Only photos of the project itself go into its documents, which all its people read. */
function photoOf(store: Store, prjInfoId: string, imgId: string) {
  // Both ids must match the same photo, so one of another project is refused just like one that
  // does not exist.
  if (!store.photos.find({ imgId, prjInfoId })) throw new Refusal('请选择项目的照片')
  return imgId
}

/**
 * Gives undefined if the photo is not found. `toReport` turns that into an empty string, while
 * `toScheme` passes it on.
 */
const addressOf = (store: Store, imgId: string) => store.photos.find({ imgId })?.path

const toScheme = (store: Store, scheme: StoredScheme): ProjectScheme => ({
  schemeId: scheme.schemeId,
  schemeName: scheme.schemeName,
  schemeContent: scheme.schemeContent,
  schemeImgId: scheme.schemeImgId,
  schemeImgUrl: addressOf(store, scheme.schemeImgId),
})

const toReport = (store: Store, report: StoredReport): ProjectReport => ({
  reportId: report.reportId,
  schemeName: report.schemeName,
  projectReportImgs: [
    { imgType: 1, imgId: report.beforeRepair, imgUrl: addressOf(store, report.beforeRepair) ?? '' },
    { imgType: 2, imgId: report.afterRepair, imgUrl: addressOf(store, report.afterRepair) ?? '' },
  ],
})

function toHead(store: Store, prjInfoId: string): DocumentHead {
  const project = store.projects.get(prjInfoId)
  const { prjName, prjCode, serviceOwner, service, buyerBillno, listQelEqModel } = project
  // Identity 3 is the construction staff, as the `roles` in `seed.ts` show.
  const workers = membersOf(store, prjInfoId).filter(({ identityId }) => identityId.includes('3'))
  // Takes the entry added last, or undefined as long as no document of this kind was written.
  const documentOf = (kind: ProjectDocument['kind']) =>
    store.projectDocuments.list({ prjInfoId, kind }).at(-1)?.url
  // `modelName` goes through a set, so two pieces of equipment of the same model name it once.
  return {
    prjName,
    prjCode,
    serviceOwner,
    service,
    buyerBillno,
    consignor: managerNames(store)(project),
    constructor: workers.map(({ userName }) => userName).join('、'),
    modelName: [...new Set(listQelEqModel.map(({ modelName }) => modelName))],
    reportUrl: documentOf('report'),
    programmeUrl: documentOf('programme'),
  }
}

/** Writes a document of a project, headed by who it is for and who did the work, and gives its address. */
export function writeDocument(store: Store, prjInfoId: string, title: string, lines: string[]) {
  // Uses the same head as the page, so the document names the manager and workers as they are at
  // the time of writing; later changes do not reach a file already written.
  const { prjCode, serviceOwner, service, consignor, constructor } = toHead(store, prjInfoId)
  const head = [
    `项目号：${prjCode}`,
    `业主方：${serviceOwner}`,
    `服务方：${service}`,
    `项目经理：${consignor}`,
    `项目施工人：${constructor}`,
    '',
  ]
  // The random name gives every writing its own file, so a new version does not replace the one
  // that an earlier address points to.
  return keepDocument(store, `${randomUUID()}.pdf`, title, [...head, ...lines])
}
