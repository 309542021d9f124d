import { keepFile } from '../../core/files'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'

const longestName = 30

export const profile: Calls = ({ on, store }) => {
  on<{ name?: string }>('POST authApi/user/updateUser', ({ body, user }) => {
    const name = body.name?.trim()
    if (!name) throw new Refusal('请输入修改的姓名')
    if (name.length > longestName) throw new Refusal(`姓名不能超过${longestName}个字`)
    user.name = name
  })

  on('POST USER authApi/user/updateUserHead', async ({ files: [picture], user }) => {
    if (!picture?.type.startsWith('image/')) throw new Refusal('请选择图片')
    user.head = (await keepFile(store, picture)).url
  })
}
