/*
 * Checks that code tables read in one computed value load in a single call and then redraw it.
 */
import { expect, test, vi } from 'vitest'
import { computed } from 'vue'

const post = vi.fn(async ({ data }: { data: { code: string[] } }) => ({
  result: data.code.map((dictCode) => ({
    dictCode,
    sysDictDatas: [{ code: '1', value: `${dictCode}的一` }],
  })),
}))
vi.mock('./http', () => ({ $http: { post } }))

/**
 * Imported only now because the mocked `./http` needs `post`, which a static import would reach
 * before it is set.
 */
const { dictItems, dictText } = await import('./dictionary')

test('tables that are drawn together come in one call, and once', async () => {
  const text = computed(() => dictText('A002', 1) + dictText('A003', '1') + dictText('A002', undefined))
  expect(text.value).toBe('')
  await vi.waitFor(() => expect(text.value).toBe('A002的一A003的一'))
  expect(dictItems('A002')).toHaveLength(1)
  expect(post.mock.calls.map(([{ data }]) => data.code)).toEqual([['A002', 'A003']])
})
