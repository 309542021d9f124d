import { fail } from './deviceFailure'
import { generate } from './generate'
import { $http } from './http'
import { positioning } from './positioning'
import { repeatable } from './repeatable'
import { $store } from './store'

export interface PrintedProject {
  prjCode?: string
  prjName?: string
  /** Without it the user's own company is printed. */
  service?: string
  /** The same, as work orders name it. */
  serviceCompany?: string
}

export async function printedProject(prjInfoId?: string) {
  const call = $http.post<PrintedProject>({ method: 'api/Project/PrjDetaile', data: { prjInfoId } })
  return (await repeatable(call)).result
}

/** The texts that the server prints on photos of a project, for the field `textList` of their upload. */
export async function watermark(
  { prjCode, prjName, service, serviceCompany }: PrintedProject,
  { imgTypeText = '项目随拍', watermarkType = '1' } = {},
) {
  const { corpName, account } = $store.userInfo
  const company = service || serviceCompany || corpName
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
