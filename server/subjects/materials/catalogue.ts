import type { PageResult } from '@/core/records'
import type { Material } from '@/features/materials/records'
import { hasText } from '../../core/search'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'

export const catalogue: Calls = ({ on, store }) => {
  on<PageQuery>('POST api/PublicMethod/MaterialList', ({ body }): PageResult<Material> => {
    const found = store.materials.list(({ materialName, materialSpec, materialBrand, materialType }) =>
      hasText([materialName, materialSpec, materialBrand, materialType], body.searchValue),
    )
    return paged(found, body)
  })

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
