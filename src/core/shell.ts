import { whenOnline } from '@/phone/network'
import { ask, showToast } from '@/phone/notices'
import {
  hasInputToLose,
  isPage,
  launchOptions,
  open,
  openLaunchPage,
  relaunch,
  whenIdle,
} from '@/phone/pages'
import { requestAndroidPermission } from '@/phone/permissions'
import { onPushMessage, pushClientId } from '@/phone/push'
import { handleBackKey } from '@/phone/quit'
import { storage } from '@/phone/storage'
import { isInstalled, isIos, lightenStatusBar, onForeground, onLaunchArgument } from '@/phone/system'
import { newestVersion, versionQuery } from './appVersion'
import { installedVersion, outsideServices, platformAppId } from './config'
import { debounce } from './debounce'
import { globalData } from './globalData'
import { $http } from './http'
import type { PushPayload } from './records'
import { storedRefreshToken, storedToken } from './session'
import { $store } from './store'

const homePage = '/pages/home/home'
const loginPage = '/pages/login/login'
const landingPage = '/pages/subhead/interpage'
/** Who has logged in has no more to do there. */
const firstPages = [homePage, loginPage, '/pages/submy/perfect']

export async function launch() {
  if (isInstalled) await openSession()
  const { path, query } = launchOptions()
  if ($store.token) {
    void uniPush()
    await openLaunchPage()
  } else if (path === landingPage) {
    await openLaunchPage()
  } else {
    if (!firstPages.includes(path)) globalData.routeQuery = { path, query }
    await relaunch(loginPage)
  }
  onForeground(() => whenOnline(foregroundWork))
  whenOnline(() => onLaunchArgument(followLaunchArgument))
  void handleBackKey()
  void lightenStatusBar()
}

/** The tokens of an installed app lie in the phone's key store, or where they were before if that fails. */
async function openSession() {
  const { openKeyStore } = await import('@/phone/keyStore')
  await openKeyStore(['token', 'refreshToken']).catch(console.error)
  $store.$patch({ token: storedToken(), refreshToken: storedRefreshToken() })
}

/** After log-in: the page that the user wanted, else home. */
export function openRememberedPage() {
  const { path = homePage, query } = globalData.routeQuery
  globalData.routeQuery = {}
  return relaunch(path, query)
}

function foregroundWork() {
  $store.setVersion(installedVersion)
  if (!$store.token) return void setTimeout(updateApp, 1500)
  updateApp()
  void $store.getUserInfo({ appId: platformAppId })
}

async function followLaunchArgument(argument: string) {
  try {
    const { path } = JSON.parse(argument) as { path: string }
    if (!(await isPage(path))) return
    if (!$store.token) globalData.routeQuery = { path }
    else if (await mayCloseAll()) await relaunch(path)
  } catch {
    // An argument that is not for this app.
  }
}

/** Another app or a message may open this one while a form is being filled in. */
async function mayCloseAll() {
  await whenIdle()
  return !hasInputToLose() || !!(await ask('未保存的内容将会丢失，是否继续？'))
}

let updateWasOffered = false

/** Looks for a newer version. One that can wait is offered once in a run, and whenever the user asks for it. */
export const updateApp = debounce(async ({ isAskedFor = false } = {}) => {
  const { data } = await newestVersion()
  const newest = data?.versioncode
  $store.setUpdateVersion(newest || installedVersion)
  if (!newest || !isNewer(newest, installedVersion)) return
  if (updateWasOffered && !isAskedFor && String(data.isUpdate) !== '0') return
  await whenIdle()
  // What the user is writing comes first; the next look finds the version again.
  if (hasInputToLose()) return
  updateWasOffered = true
  await relaunch('/pages/submy/update', { data: JSON.stringify(versionQuery) })
}, 300)

/** Compares dotted versions part by part; a missing part counts as 0. */
function isNewer(version: string, installed: string) {
  const [ours, theirs] = [installed.split('.'), version.split('.')]
  for (let part = 0; part < Math.max(ours.length, theirs.length); part++) {
    const difference = Number(theirs[part] || 0) - Number(ours[part] || 0)
    if (difference) return difference > 0
  }
  return false
}

let handlesPush = false

/** Binds this phone to the signed-in user, and opens the pages that push messages name. */
export async function uniPush() {
  if (!$store.token) return
  void askForNotices()
  const cid = await pushClientId()
  await $http.get({ method: 'authApi/user/BindCid', data: { cid } })
  if (!handlesPush) void onPushMessage<PushPayload>(outsideServices, cid, openPushedPage)
  handlesPush = true
}

async function askForNotices() {
  const answer = await requestAndroidPermission('android.permission.POST_NOTIFICATIONS')
  if (answer !== 1) showToast('请打开通知权限', { duration: 3000 })
}

export async function openPushedPage({ payload }: { payload?: PushPayload }) {
  if (payload) {
    if (!payload.url || !(await isPage(payload.url))) return
    await whenIdle()
    await open(payload.url, payload.query)
  } else if (await mayCloseAll()) {
    await relaunch(homePage)
  }
}

/** Runs an action with the camera once the user has accepted the notice about it. */
export async function isCamera(run: () => void) {
  if (await acceptsCamera()) run()
}

/** Shows the notice until the user accepts it, and then never again. */
export async function acceptsCamera() {
  if (isIos || globalData.cameraLimits) return true
  globalData.cameraLimits = !!(await ask(
    '该应用需要使用你的相机/相册/录音，方便您打卡工时，实名认证，上传设备照片/视频，预约信息填写功能(同意后不会再次提醒)',
    { title: '相机/相册/录音权限提示' },
  ))
  if (globalData.cameraLimits) storage.set('cameraLimits', true)
  return globalData.cameraLimits
}
