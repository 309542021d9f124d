/*
 * Creates projects and changes them from a submitted form. readForm turns the form into project
 * fields, parsing the lists from their JSON text, and files sent along are kept as attachments of
 * the project. Creation goes through addProject first, since requirements and papers need the new
 * prjInfoId; an update starts with managedProject. Fields that the form leaves out are passed on
 * as undefined.
 */
import { newProject } from '@/features/projects/form/projectForm'
import type { NewProject, PrjContact } from '@/features/projects/records'
import { keepFile } from '../../core/files'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import { equipmentOf } from './equipment'
import { log } from './log'
import { addProject } from './newProject'
import { managedProject } from './rights'
import type { Project } from './tables'

/** Lists travel in a form as JSON. */
type Sent<Fields> = { [Name in keyof Fields]?: Fields[Name] extends unknown[] ? string : Fields[Name] }
type ProjectForm = Sent<NewProject>

/**
 * The detail call lists attachments of this same type, so the two values have to agree.
 */
const ordersPapers = '8'

/** All that the form asks for, but for its lists. */
const plainFields = Object.entries(newProject())
  .filter(([, blank]) => !Array.isArray(blank))
  .map(([name]) => name as keyof NewProject)

export const projectForm: Calls = ({ on, store }) => {
  on<ProjectForm>('POST api/Project/PrjAdd', async ({ body, files, user }) => {
    if (!body.prjName?.trim()) throw new Refusal('项目名称不能为空')
    const { prjInfoId } = addProject(store, user, readForm(body))
    for (const { reqContent, isEmphasis } of readList<NewProject['requirements']>(body.requirements))
      store.projectRequirements.add({ prjInfoId, reqContent, isEmphasis })
    await addPapers(prjInfoId, files)
  })

  on<ProjectForm & { prjInfoId: string; deleteAnnexFileList?: string }>(
    'POST api/Project/PrjUpdate',
    async ({ body, files, user }) => {
      const { prjInfoId } = managedProject(store, user, body.prjInfoId)
      // On an update a missing name means that it stays; a name of blanks alone is refused as on
      // creation.
      if (body.prjName !== undefined && !body.prjName.trim()) throw new Refusal('项目名称不能为空')
      store.projects.change(prjInfoId, readForm(body))
      const removed = readList<string[]>(body.deleteAnnexFileList)
      // Goes through the project's own papers rather than the ids sent, so ids of another
      // project's papers match nothing.
      for (const { attId } of store.projectAttachments.list({ prjInfoId, attType: ordersPapers }))
        if (removed.includes(attId)) store.projectAttachments.remove(attId)
      await addPapers(prjInfoId, files)
      log(store, user, prjInfoId, 'changed', '修改项目基本信息')
    },
  )

  /** Only what stands in the form: all else of a project changes in its own ways. */
  function readForm(body: ProjectForm): Partial<Project> {
    const { deviceName } = body
    // For lists too, undefined differs from empty: without deviceName the equipment is not part of
    // the change, while an empty deviceName without ids sets an empty list.
    return {
      ...Object.fromEntries(plainFields.map((name) => [name, body[name]])),
      listContacts: readContacts(body.listContacts),
      listConsignor: readContacts(body.listConsignor),
      listQelEqModel:
        deviceName === undefined ? undefined : equipmentOf(store, readList(body.deviceId), deviceName),
    }
  }

  async function addPapers(prjInfoId: string, files: File[]) {
    // One file after the other, so the papers are added in the order in which they were sent.
    for (const file of files) {
      const { name: attName, url: attachmentPath } = await keepFile(store, file)
      store.projectAttachments.add({ prjInfoId, attType: ordersPapers, attName, attachmentPath })
    }
  }
}

/**
 * JSON.parse throws on an empty string, so missing and empty text are both read as an empty list.
 */
const readList = <List extends unknown[]>(text = '') => JSON.parse(text || '[]') as List

/**
 * Undefined stays undefined, while '[]' empties the contacts. The one id is repeated under the
 * three names that the record has for it.
 */
const readContacts = (text?: string) =>
  text === undefined
    ? undefined
    : readList<PrjContact[]>(text).map(({ id, name, phone }) => ({
        managerId: id,
        id,
        customerId: id,
        name,
        phone,
      }))
