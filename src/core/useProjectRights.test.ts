/*
 * Checks that useProjectRights asks anew when the project changes and when the page is shown. The
 * post mock answers by project id, and the shown set keeps the onShow callbacks, which run only
 * when the test calls them.
 */
import { expect, test, vi } from 'vitest'
import { ref } from 'vue'

const shown = new Set<() => unknown>()
const post = vi.fn()
vi.mock('@/phone/pages', () => ({ onPullDownRefresh() {}, onShow: (run: () => unknown) => shown.add(run) }))
vi.mock('./http', () => ({ $http: { post } }))

const { useProjectRights } = await import('./useProjectRights')

const answer = (managed: Record<string, unknown>) =>
  post.mockImplementation(async ({ method, data }) => ({
    result: method.endsWith('GetUserPrjRole') ? ['1'] : managed[data.prjInfoId],
  }))

test('rights follow the project and the server, and are none until they are known', async () => {
  answer({ mine: 1, theirs: false })
  const prId = ref<string>()
  const rights = useProjectRights(prId)
  expect(rights).toMatchObject({ manages: false, managesWork: false, roles: [], isKnown: false })
  expect(post).not.toHaveBeenCalled()

  prId.value = 'mine'
  await vi.waitFor(() =>
    expect(rights).toMatchObject({ manages: true, managesWork: true, roles: ['1'], isKnown: true }),
  )
  prId.value = 'theirs'
  // The reset on a new project also gives manages false, so isKnown is what proves that the reply
  // has come.
  await vi.waitFor(() => expect(rights).toMatchObject({ manages: false, isKnown: true }))

  answer({ theirs: true })
  for (const show of shown) show()
  await vi.waitFor(() => expect(rights.manages).toBe(true))
})
