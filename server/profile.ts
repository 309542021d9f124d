/*
 * Lets signed-in users change their own name and picture; each handler checks the input before it
 * touches the user.
 */
import { keepFile } from './files'
import { Refusal } from './subject'
import type { Subject } from './subject'

const longestName = 30

export const profile: Subject = ({ on, store }) => {
  on<{ name?: string }>('POST authApi/user/updateUser', ({ body, user }) => {
    // Trimmed first, so blanks alone count as no name.
    const name = body.name?.trim()
    if (!name) throw new Refusal('请输入修改的姓名')
    if (name.length > longestName) throw new Refusal(`姓名不能超过${longestName}个字`)
    user.name = name
  })

  on('POST authApi/user/updateUserHead', async ({ files: [picture], user }) => {
    if (!picture?.type.startsWith('image/')) throw new Refusal('请选择图片')
    user.head = (await keepFile(store, picture)).url
  })
}
