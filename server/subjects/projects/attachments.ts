/*
 * Lists, adds and deletes the files attached to a project. Listing needs sight of the project,
 * while adding and deleting go through checkRole, and both of these write to the project's log.
 */
import type { PageResult } from '@/core/records'
import type { PrjAttachment } from '@/features/projects/records'
import { keepFile } from '../../core/files'
import { hasText } from '../../core/search'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { log } from './log'
import { checkRole, seenProject } from './rights'

export const attachments: Calls = ({ on, store }) => {
  on<PageQuery & { prjInfoId: string }>(
    'POST api/Project/PrjAttachment',
    ({ body, user }): PageResult<PrjAttachment> => {
      const { prjInfoId } = seenProject(store, user, body.prjInfoId)
      const found = store.projectAttachments
        .list({ prjInfoId })
        .filter(({ attName }) => hasText([attName], body.searchValue))
      // Reversed so that the attachment added last comes first.
      return paged(found.toReversed(), body)
    },
  )

  on<{ prjInfoId: string; attType: string }>(
    'POST api/Project/PrjDocumentDetailAdd',
    async ({ body, files, user }) => {
      const { prjInfoId } = store.projects.get(body.prjInfoId)
      checkRole(store, user, prjInfoId)
      if (!files.length) throw new Refusal('请选择文件')
      // Each file is kept, recorded and logged before the next, so if one fails, those before it
      // stay attached.
      for (const file of files) {
        const { name: attName, url: attachmentPath } = await keepFile(store, file)
        store.projectAttachments.add({ prjInfoId, attType: body.attType, attName, attachmentPath })
        log(store, user, prjInfoId, 'added', `上传附件“${attName}”`)
      }
    },
  )

  on<{ attId: string }>('POST api/Project/PrjDocumentDetailDelete', ({ body, user }) => {
    // The project comes from the stored attachment and not from the request, so the role is
    // checked where the file belongs.
    const { attId, prjInfoId, attName, isSigned } = store.projectAttachments.get(body.attId)
    checkRole(store, user, prjInfoId)
    // A signed file stays, whatever the role of the user.
    if (isSigned) throw new Refusal('客户已签收的文件不能删除')
    store.projectAttachments.remove(attId)
    log(store, user, prjInfoId, 'deleted', `删除附件“${attName}”`)
  })
}
