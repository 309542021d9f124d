import { readdirSync, readFileSync } from 'node:fs'
import { toPdf } from '../../core/pdf'
import type { Store } from '../../core/store'
import type { Attachment, Photo, Project } from './tables'

const folder = new URL('samples/', import.meta.url)
const pictures = readdirSync(folder)
  .toSorted()
  .map((name) => ({ name, content: new Uint8Array(readFileSync(new URL(name, folder))).buffer }))

/** Keeps a seeded file under its own name and gives its address. */
function keep(store: Store, id: string, type: string, content: ArrayBuffer) {
  store.files.put({ id, type, content })
  return `/platform/files/${encodeURIComponent(id)}`
}

/** Adds a photo to those of a project, one after the other of the few that there are. */
export function takePhoto(store: Store, photographer: string, fields: Partial<Photo>) {
  const { name, content } = pictures[store.photos.list().length % pictures.length]!
  const path = keep(store, name, 'image/jpeg', content)
  return store.photos.add({ path, path_T: path, path_W: path, photographer, ...fields })
}

/** The papers that each seeded project has. */
export function sampleAttachments(store: Store, project: Project): Partial<Attachment>[] {
  const { prjCode, prjName, serviceOwner, service, deviceName, worksAreaSite, buyerBillno } = project
  const head = [
    `项目编号：${prjCode}`,
    `业主单位：${serviceOwner}`,
    `施工单位：${service}`,
    `施工地址：${worksAreaSite}`,
    `维修设备：${deviceName}`,
    '',
  ]
  const papers: [attType: string, title: string, lines: string[]][] = [
    ['2', '施工方案', ['一、施工准备', '二、施工步骤', '三、质量要求', '四、安全措施']],
    ['8', '委托单', [`委托单号：${buyerBillno}`, '委托内容以双方确认的施工方案为准。']],
  ]
  return papers.map(([attType, title, lines]) => ({
    attType,
    attName: `${title}.pdf`,
    attachmentPath: keep(
      store,
      `${prjCode}-${attType}.pdf`,
      'application/pdf',
      toPdf(`${prjName}${title}`, [...head, ...lines]),
    ),
  }))
}
