/*
 * Lists the files attached to epoxy projects and orders, and takes in new ones for projects. An
 * upload takes two calls: the first keeps the file and adds a record without a project, the second
 * binds that record to a project by the id the first returned. Listing goes through the rights
 * check of the order or project asked for.
 */
import type { PageResult } from '@/core/records'
import type { EpoxyAttachment } from '@/features/epoxy-records/records'
import { latestBy } from '../../core/dates'
import { keepFile } from '../../core/files'
import { hasText } from '../../core/search'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { seenEpoxyPlan } from '../epoxy-orders/access'
import { checkRole, seenEpoxyProject } from '../projects/rights'

export const attachments: Calls = ({ on, store }) => {
  /** Those of a project, with its orders, or of one order. */
  on<PageQuery & { prjId?: string; commonId?: string }>(
    'POST PROC api/qel_Epoxy_PrjAttachment/page',
    ({ body, user }): PageResult<EpoxyAttachment> => {
      // An order's id wins over a project's when both are sent. The filter uses the id of the
      // record that passed the check.
      const owner = body.commonId
        ? { commonId: seenEpoxyPlan(store, user, body.commonId).id }
        : { prjId: seenEpoxyProject(store, user, body.prjId ?? '').id }
      const found = store.epoxyAttachments
        .list(owner)
        .filter(({ fileName }) => hasText([fileName], body.searchValue))
      return paged(found.toSorted(latestBy('createTime')), body)
    },
  )

  on<{ commonId: string; fileType: number }>(
    'POST PROC api/qel_Epoxy_PrjAttachment/findPrjAttachment',
    ({ body, user }): EpoxyAttachment[] =>
      store.epoxyAttachments.list({
        commonId: seenEpoxyPlan(store, user, body.commonId).id,
        commonType: body.fileType,
      }),
  )

  on('POST PROC api/sysFile/epoxy_PrjAttachment_UploadFile', async ({ files: [file], user }) => {
    if (!file) throw new Refusal('请选择文件')
    const { name, url: filePath } = await keepFile(store, file)
    // Takes the last ending alone: "report.final.pdf" gives ".pdf", and a name without one gives
    // ''.
    const fileSuffix = /\.\w+$/.exec(name)?.[0] ?? ''
    // createBy is what later lets fileBind tell the uploader from others.
    const { attId } = store.epoxyAttachments.add({ fileName: name, fileSuffix, filePath, createBy: user.id })
    return { id: attId, name }
  })

  on<{ commonType: number; commonId: string; fileId: string }>(
    'POST PROC api/qel_Epoxy_PrjAttachment/fileBind',
    ({ body, user }) => {
      // In this call commonId is a project's id; get and checkRole come before the file is looked
      // at.
      const { id: prjId } = store.epoxyProjects.get(body.commonId)
      checkRole(store, user, prjId)
      const { attId, createBy, ...file } = store.epoxyAttachments.get(body.fileId)
      // The app repeats a call whose reply got lost on the way.
      if (createBy !== user.id || (file.prjId && file.prjId !== prjId)) throw new Refusal('请重新上传附件')
      // commonId is set to the project as well, so the record isn't found under an order.
      store.epoxyAttachments.change(attId, { prjId, commonId: prjId, commonType: body.commonType })
    },
  )
}
