import { fail } from './deviceFailure'
import { generate } from './generate'
import { positioning } from './positioning'
import { globalData } from './globalData'
import { $store } from './store'

/** The texts that the server prints on photos of the current project, for the field `textList` of their upload. */
export async function watermark({ imgTypeText = '项目随拍', watermarkType = '1' } = {}) {
  const { prjCode, prjName, service } = globalData.watermark
  const { corpName, account } = $store.userInfo
  const company = service || corpName
  const time = generate('', '1')
  if (!prjCode || !prjName) fail('请先配置项目信息', '5')
  if (!company) fail('没有施工单位', '5')

  const position = await positioning()
  const place = position.formatted_Address
  const watermarkList = [
    prjCode,
    prjName,
    imgTypeText,
    company,
    `Quorrin号 ${account}`,
    time,
    place,
    watermarkType,
  ]
  return { ...position, watermarkList }
}
