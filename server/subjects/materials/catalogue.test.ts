/*
 * Checks the material calls against the seeded data: how filters narrow the catalogue, and that
 * the cases of a material stay within the projects a user may see. The tests share one platform,
 * which works because the calls they make only read.
 */
import { expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { Material, MaterialCase } from '@/features/materials/records'
import { startPlatform } from '../../testClient'
import { trialAccounts } from '../account/people'

const [manager, , , , newcomer] = trialAccounts
const platform = startPlatform()

// The seed adds 18 materials, so the 10 without filters is the length of one page. The unknown
// code 99 finds nothing, rather than being ignored.
test.each([
  [{}, 10],
  [{ types: ['4'] }, 2],
  [{ types: ['4', '3'], brands: ['4'] }, 3],
  [{ types: ['4'], searchValue: '深沟' }, 1],
  [{ types: ['99'] }, 0],
])('the catalogue filtered by %j', async (filters, count) => {
  const { result } = await platform.callAs<PageResult<Material>>(
    manager.phone,
    'POST api/PublicMethod/MaterialList',
    filters,
  )
  expect(result.items).toHaveLength(count)
})

test('the cases of a material are projects that the user may see', async () => {
  const materialId = platform.store.materials.find({ materialName: '推力轴承' })!.id
  const casesFor = async (phone: string) =>
    (
      await platform.callAs<PageResult<MaterialCase>>(phone, 'POST api/PublicMethod/MaterialPrjList', {
        materialId,
      })
    ).result.items.map(({ prjInfoId }) => prjInfoId)

  const seen = await casesFor(manager.phone)
  // Without this, an empty answer would pass the loop below unchecked.
  expect(seen.length).toBeGreaterThan(0)
  for (const prjInfoId of seen)
    expect(platform.store.projectMaterials.find({ prjInfoId, materialId })).toBeTruthy()
  expect(await casesFor(newcomer.phone)).toEqual([])
})
