import { open } from '@/phone/pages'

/** Opens the recruitment post of a project, or the form for it where there is none yet. `type` 2 is an epoxy project. */
export const openProjectPost = (
  prjId: string | undefined,
  { hasPost, type }: { hasPost: boolean; type?: string | number },
) => open('/pages/subhead/recruitInDetail', { prjId, codeNum: hasPost ? 9 : 8, type })
