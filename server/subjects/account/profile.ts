/*
 * Changes what users may edit of their own record: name, picture and signature image. Both images
 * pass through one helper, which checks and keeps the file and gives its address.
 */
import { keepFile } from '../../core/files'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'

const longestName = 30

export const profile: Calls = ({ on, store }) => {
  on<{ name?: string }>('POST authApi/user/updateUser', ({ body, user }) => {
    // Trimming comes first, so a name of spaces counts as missing and outer spaces don't count
    // towards the limit.
    const name = body.name?.trim()
    if (!name) throw new Refusal('请输入修改的姓名')
    if (name.length > longestName) throw new Refusal(`姓名不能超过${longestName}个字`)
    user.name = name
  })

  on('POST USER authApi/user/updateUserHead', async ({ files, user }) => {
    user.head = await keepPicture(files)
  })

  on('POST USER authApi/user/updateUseSignImg', async ({ files, user }) => {
    user.sign = await keepPicture(files)
  })

  async function keepPicture([picture]: File[]) {
    // A call without a file ends here too, as the type is then undefined.
    if (!picture?.type.startsWith('image/')) throw new Refusal('请选择图片')
    return (await keepFile(store, picture)).url
  }
}
