/*
 * Checks that the update form is refused to a user who does not manage the project, and that it
 * leaves alone what is not part of it.
 */
import { expect, test } from 'vitest'
import { startPlatform } from '../../testClient'

const { callAs, store } = startPlatform()
const papersOf = (prjInfoId: string) => store.projectAttachments.list({ prjInfoId, attType: '8' })

test('the form changes what stands in it, of its own project, for its managers', async () => {
  // A copy, as the store hands out the record itself, which the update changes.
  const before = { ...store.projects.get('9') }
  const ofOthers = papersOf('11')
  // prjStatus and createBy are no form fields and must have no effect, nor may the ids of project
  // 11's papers.
  const fields = {
    prjInfoId: '9',
    prjName: '排水泵抢修',
    prjStatus: '9',
    createBy: '3',
    deleteAnnexFileList: JSON.stringify([...papersOf('9'), ...ofOthers].map(({ attId }) => attId)),
  }
  const refused = await callAs('13800000003', 'POST api/Project/PrjUpdate', fields)
  expect(refused).toMatchObject({ code: 400, message: '您没有管理该项目的权限' })

  await callAs('13800000001', 'POST api/Project/PrjUpdate', fields)
  expect(store.projects.get('9')).toEqual({ ...before, prjName: '排水泵抢修' })
  expect(papersOf('9')).toEqual([])
  expect(papersOf('11')).toEqual(ofOthers)
})
