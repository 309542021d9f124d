/*
 * Answers the calls about materials: two searchable lists, the detail of one material with its
 * files, and the projects in which it is used. The lists follow one path: filter the whole table,
 * then let paged cut out the page that was asked for. Projects first pass through projectsOf, so
 * the answer depends on the rights of the user.
 */
import type { PageResult } from '@/core/records'
import type { Material, MaterialCase, MaterialDetail } from '@/features/materials/records'
import { hasText } from '../../core/search'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { projectsOf } from '../projects/rights'
import { codeTables } from '../system/codeTables'

interface Filters {
  /** Codes of the dictionaries "material_classify" and "material_brand". */
  types?: string[]
  brands?: string[]
}

export const catalogue: Calls = ({ on, store }) => {
  on<PageQuery & Filters>('POST api/PublicMethod/MaterialList', ({ body }): PageResult<Material> => {
    // Both tests are made once for each call, so the dictionary is not searched again for every
    // material.
    const isOfType = isAmong('material_classify', body.types)
    const isOfBrand = isAmong('material_brand', body.brands)
    const found = store.materials.list(
      ({ materialName, materialSpec, materialBrand, materialType }) =>
        isOfType(materialType) &&
        isOfBrand(materialBrand) &&
        hasText([materialName, materialSpec, materialBrand, materialType], body.searchValue),
    )
    return paged(found, body)
  })

  on<{ materialId: string }>('POST api/PublicMethod/MaterialDetail', ({ body }): MaterialDetail => {
    // The reply calls the id materialId, which is also the key under which the files are stored.
    const { id: materialId, ...material } = store.materials.get(body.materialId)
    return { ...material, materialId, files: store.materialFiles.list({ materialId }) }
  })

  on<PageQuery & { materialId: string }>(
    'POST api/PublicMethod/MaterialPrjList',
    ({ body, user }): PageResult<MaterialCase> => {
      const { materialId } = body
      // The ids of the projects that use the material. A Set keeps the lookup cheap while the
      // user's projects are filtered below.
      const users = new Set(store.projectMaterials.list({ materialId }).map(({ prjInfoId }) => prjInfoId))
      const found = projectsOf(store, user).filter(
        ({ prjInfoId, prjName, serviceOwner }) =>
          users.has(prjInfoId) && hasText([prjName, serviceOwner], body.searchValue),
      )
      // toReversed works on a copy and puts the last project of the list on the first page.
      return paged(found.toReversed(), body)
    },
  )

  // Unlike MaterialList, this one takes a single type, given as its text and not as a code, and
  // searches the material code instead of the type.
  on<PageQuery & { materialType?: string }>(
    'POST PROC api/qel_Im_Material_Lists/page',
    ({ body }): PageResult<Material> => {
      const found = store.materials.list(
        ({ materialCode, materialName, materialSpec, materialBrand, materialType }) =>
          (!body.materialType || materialType === body.materialType) &&
          hasText([materialCode, materialName, materialSpec, materialBrand], body.searchValue),
      )
      return paged(found, body)
    },
  )
}

/** Materials carry the texts of their codes. Who chooses no code takes all. */
function isAmong(dictCode: string, codes: string[] = []) {
  // Codes are compared as text, so a number 4 finds "4" too. The dictionary itself must exist, or
  // filter has nothing to run on. Codes that are all unknown, such as ["99"], leave no texts and
  // so match no material, whereas an empty list matches all.
  const texts = codeTables[dictCode]!.filter(({ code }) => codes.map(String).includes(code))
  return (text: string) => !codes.length || texts.some(({ value }) => value === text)
}
