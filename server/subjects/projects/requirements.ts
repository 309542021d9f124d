import type { Calls } from '../../core/subject'
import { Refusal } from '../../core/subject'
import { log } from './log'
import { managedProject } from './rights'

export const requirements: Calls = ({ on, store }) => {
  on<{ prjInfoId: string; reqContent?: string; isEmphasis?: 0 | 1 }>(
    'POST api/Project/PrjRequirementsAdd',
    ({ body, user }) => {
      const { prjInfoId } = managedProject(store, user, body.prjInfoId)
      if (!body.reqContent?.trim()) throw new Refusal('请填写项目要求')
      const { reqContent } = store.projectRequirements.add({ ...body, prjInfoId })
      log(store, user, prjInfoId, 'added', `添加项目要求“${reqContent}”`)
    },
  )

  on<{ reqId: string }>('POST api/Project/PrjRequirementsDelete', ({ body, user }) => {
    const { id, prjInfoId, reqContent } = store.projectRequirements.get(body.reqId)
    managedProject(store, user, prjInfoId)
    store.projectRequirements.remove(id)
    log(store, user, prjInfoId, 'deleted', `删除项目要求“${reqContent}”`)
  })
}
