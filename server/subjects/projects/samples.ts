/*
 * Makes the photos and papers that fill sample projects. Pictures are read from the samples folder
 * once, when the module loads, and takePhoto hands them out in turn; sampleAttachments writes its
 * documents from the project's own fields.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { keepDocument } from '../../core/files'
import { photoAddresses } from '../../core/photos'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import type { Attachment, Photo, Project } from './tables'

const folder = new URL('samples/', import.meta.url)
/**
 * Sorted by name, so the order does not depend on how the system lists the folder. The new
 * Uint8Array copies the bytes, so its buffer holds this one file and no memory that Node shares
 * between Buffers.
 */
export const samplePictures = readdirSync(folder)
  .toSorted()
  .map((name) => new Uint8Array(readFileSync(new URL(name, folder))).buffer)

/** Adds a photo to those of a project, one after the other of the few pictures that there are. */
export function takePhoto(
  store: Store,
  { id: photographer, account }: User,
  fields: Partial<Photo> & Pick<Photo, 'prjInfoId' | 'createTime'>,
  kind = '项目随拍',
) {
  const { prjCode, prjName, service, worksAreaSite } = store.projects.get(fields.prjInfoId)
  // Counted before the photo is added, over all projects. With 3 pictures, number 4 gives
  // photo-5.jpg the picture at index 1.
  const number = store.photos.list().length
  const file = store.files.put({
    id: `photo-${number + 1}.jpg`,
    type: 'image/jpeg',
    content: samplePictures[number % samplePictures.length]!,
    textList: [
      prjCode,
      prjName,
      kind,
      service,
      `Quorrin号 ${account}`,
      fields.createTime.replaceAll('-', '/'),
      worksAreaSite,
      '1',
    ],
  })
  return store.photos.add({ ...fields, ...photoAddresses(file), photographer })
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
  // The project's code and the type make up the file name, so the two papers of a project do not
  // share one.
  return papers.map(([attType, title, lines]) => ({
    attType,
    attName: `${title}.pdf`,
    attachmentPath: keepDocument(store, `${prjCode}-${attType}.pdf`, prjName + title, [...head, ...lines]),
  }))
}
