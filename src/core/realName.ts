import { ask } from '@/phone/notices'
import { back, currentPage, open, pageStack } from '@/phone/pages'
import type { Page } from '@/phone/pages'
import { gotoAppPermissionSetting, judgeIosPermission, requestAndroidPermission } from '@/phone/permissions'
import { storage } from '@/phone/storage'
import { isIos } from '@/phone/system'

let offering = false

/**
 * The server refused a function for want of a verified name: leaves its page and offers the face check, once. Who has left
 * that page already is doing something else.
 */
export async function offerRealNameCheck(page?: Page) {
  const isAlone = pageStack.value.length < 2
  if (offering || isAlone || page !== currentPage()) return
  offering = true
  try {
    await back()
    await new Promise((resolve) => setTimeout(resolve, 200))
    const choice = { confirmText: '立即认证', cancelText: '先不认证' }
    if (!(await ask('改功能需要实名认证后才可以使用', choice))) return
    await checkRealName()
  } finally {
    offering = false
  }
}

/** Opens the face check, once the camera may be used. */
export async function checkRealName() {
  if (await mayUseCamera()) await open('/pages/livextend/face')
}

async function mayUseCamera() {
  const camera = 'android.permission.CAMERA'
  const answer = isIos ? await judgeIosPermission('camera') : await requestAndroidPermission(camera)
  if (answer === true || answer === 1) return true
  if (answer === 0) return false

  const goes = await ask(' 未获取到摄像头权限，即将前往校验？ ', { confirmText: '是', cancelText: '否' })
  if (!goes) return false
  // iOS asks for the camera at its first use, and never again.
  const wasAsked = !isIos || storage.get('facePersionErr')
  if (wasAsked) await gotoAppPermissionSetting()
  else if ((await requestAndroidPermission(camera)) !== 1) storage.set('facePersionErr', true)
  return false
}
