import type { TaskAttachment } from '../records'

/** Uploaded files, with those that are new to the record and those that were taken out of it. */
export interface AttachedFiles {
  attachments: TaskAttachment[]
  attachmentIds: string[]
  removedAttachIds: string[]
}

export const newFiles = (attachments: TaskAttachment[] = []): AttachedFiles => ({
  attachments,
  attachmentIds: [],
  removedAttachIds: [],
})

/** The server names the kind with or without the dot. */
export const isPdf = ({ name, extension }: TaskAttachment) => /(^|\.)pdf$/i.test(extension || name)
