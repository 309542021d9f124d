import { ask } from '@/phone/notices'
import { gotoAppPermissionSetting, isRefused, requestAndroidPermission } from '@/phone/permissions'
import { isInstalled, isIos } from '@/phone/system'
import { DeviceFailure, fail } from './deviceFailure'

const cameraPermission = 'android.permission.CAMERA'
const locationPermission = 'android.permission.ACCESS_FINE_LOCATION'

/** Lets pass who may take photos, and videos, which need the microphone, with `camera`. */
export async function permissionCheck({ camera = false } = {}) {
  // A browser opens the phone's camera through its file chooser, where a page needs no permission.
  if (!isInstalled) return
  if (isIos) {
    if (camera && (await isRefused('microphone'))) failWithSettings('没有授权麦克风权限')
    if (await isRefused('camera')) failWithSettings('没有授权相机权限')
    return
  }

  const answer = await requestAndroidPermission(cameraPermission)
  if (answer === 1) return
  if (answer === 0) {
    void requestAndroidPermission(cameraPermission)
    throw new DeviceFailure('4')
  }
  if (answer !== -1) throw new DeviceFailure('5', answer.message)
  const isRead = await ask('您拒绝了相机权限，请去设置-应用开启相机权限。', { title: '相机权限' })
  throw new DeviceFailure(isRead ? '2' : '3')
}

/** Lets pass who may read the phone's position. */
export async function permissionAccess() {
  if (isIos) {
    if (await isRefused('geolocation')) failWithSettings('没有授权定位权限')
    return
  }

  const answer = await requestAndroidPermission(locationPermission)
  if (answer === 1) return
  if (answer === 0) void requestAndroidPermission(locationPermission)
  if (answer !== -1) throw new DeviceFailure('2')
  void offerSettings()
  throw new DeviceFailure('3')
}

async function offerSettings() {
  if (await ask('请打开定位权限功能')) await gotoAppPermissionSetting()
}

function failWithSettings(message: string): never {
  setTimeout(gotoAppPermissionSetting, 1000)
  fail(message, '2')
}
