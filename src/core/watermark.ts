import { watch } from 'vue'
import { currentPage, onShow, usePage } from '@/phone/pages'
import { fail } from './deviceFailure'
import { generate } from './generate'
import { positioning } from './positioning'
import { globalData } from './globalData'
import { $store } from './store'

type PrintedProject = Partial<typeof globalData.watermark>

/**
 * Photos that are taken on this page, and on pages above it that know no project, carry the texts of its project. There are
 * none until it is known, rather than those of another project.
 */
export function usePrintedProject(project: () => PrintedProject | undefined) {
  const setTexts = () => {
    const { prjCode = '', prjName = '', service = '', workContent } = project() ?? {}
    globalData.watermark = { prjCode, prjName, service, workContent }
  }
  onShow(setTexts)
  // A page that is covered leaves the texts to those above it.
  const page = usePage()
  watch(project, () => page === currentPage() && setTexts())
}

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
