/*
 * Keeps the materials planned for a project. Listing them asks for a project that the user may
 * see, every change for one that the user manages. Requests that name just a plan entry go through
 * managedMaterial, which finds the project by way of the entry. Adding and recounting share
 * readCount, so both keep to the same range.
 */
import type { PageResult } from '@/core/records'
import type { PrjMaterialPlan } from '@/features/projects/records'
import { hasText } from '../../core/search'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { log } from './log'
import { managedProject, seenProject } from './rights'

export const materials: Calls = ({ on, store }) => {
  on<PageQuery & { prjInfoId: string }>(
    'POST api/Project/PrjMateriaList',
    ({ body, user }): PageResult<PrjMaterialPlan> => {
      const { prjInfoId } = seenProject(store, user, body.prjInfoId)
      // id is set after the spread, so it is the plan entry's own id even where the stored record
      // carries another one.
      const found = store.projectMaterials
        .list({ prjInfoId })
        .filter(({ materialName, materialSpec }) => hasText([materialName, materialSpec], body.searchValue))
        .map((material) => ({ ...material, id: material.materialPlanId }))
      return paged(found, body)
    },
  )

  on<PrjMaterialPlan & { prjInfoId: string }>('POST api/Project/PrjMateriaAdd', ({ body, user }) => {
    const { prjInfoId } = managedProject(store, user, body.prjInfoId)
    const { id: materialId, coverUrl_T } = store.materials.get(body.materialId)
    // A material stands in a project once: adding it again answers false and leaves the count as
    // it was.
    if (store.projectMaterials.find({ prjInfoId, materialId })) return false
    const count = readCount(body.count)
    // The checked values follow the spread and so replace what the body says, the cover picture
    // included.
    store.projectMaterials.add({ ...body, prjInfoId, materialId, coverUrl_T, count })
    log(store, user, prjInfoId, 'added', `添加项目材料“${body.materialName}”`)
    return true
  })

  const managedMaterial = (user: User, id: string) => {
    const material = store.projectMaterials.get(id)
    // The project comes from the stored entry, as the request does not name one.
    managedProject(store, user, material.prjInfoId)
    return material
  }

  on<{ materialPlanId: string; count: number }>(
    'POST api/Project/PrjMateriaCountUpdate',
    ({ body, user }) => {
      const { materialPlanId } = managedMaterial(user, body.materialPlanId)
      store.projectMaterials.change(materialPlanId, { count: readCount(body.count) })
    },
  )

  on<{ materialPlanId: string }>('POST api/Project/PrjMateriaDelete', ({ body, user }) => {
    const { materialPlanId, prjInfoId, materialName } = managedMaterial(user, body.materialPlanId)
    store.projectMaterials.remove(materialPlanId)
    log(store, user, prjInfoId, 'deleted', `删除项目材料“${materialName}”`)
  })
}

function readCount(count: number) {
  // Nothing is converted: 0, 1000, 2.5 and the string '5' are all refused.
  if (!Number.isInteger(count) || count < 1 || count > 999) throw new Refusal('材料数量为1到999')
  return count
}
