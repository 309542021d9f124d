import { ask } from './notices'
import { isInstalled } from './system'

export type PermissionKind =
  'location' | 'camera' | 'photoLibrary' | 'record' | 'push' | 'contact' | 'calendar' | 'memo'

/** 1 granted, 0 denied this time, -1 denied for ever, or the error of the request itself. */
export type PermissionAnswer = 1 | 0 | -1 | { code: number; message: string }

/** Whether the phone allows something, without asking the user. */
export async function judgeIosPermission(kind: PermissionKind): Promise<boolean> {
  switch (kind) {
    case 'location':
      return !(await isRefused('geolocation'))
    case 'camera':
      return isGranted('camera')
    case 'record':
      return isGranted('microphone')
    case 'contact':
      return !isInstalled || isGranted('contacts')
    case 'push':
      return !isInstalled || isGranted('notices')
    // The web view's own file picker asks.
    case 'photoLibrary':
      return true
    default:
      return false
  }
}

/** Whether the phone gives something without a question to the user. */
export const isGranted = async (resource: Resource) => (await stateOf(resource)) === 'granted'

/** Whether the user has refused something for good. */
export const isRefused = async (resource: Resource) => (await stateOf(resource)) === 'denied'

/** Asks the user for one permission, by its Android name. */
export async function requestAndroidPermission(name: string): Promise<PermissionAnswer> {
  const request = requests[name.replace('android.permission.', '')]
  if (!request || (await stateOf(request.state)) === 'granted') return 1
  try {
    if (isInstalled && request.state !== 'microphone') {
      const state = await askSystem[request.state](true)
      return state === 'granted' ? 1 : state === 'denied' ? -1 : 0
    }
    await request.ask?.()
    return 1
  } catch (error) {
    const { code = 0, name: kind, message } = error as { code?: number; name?: string; message: string }
    const denied = kind === 'NotAllowedError' || code === GeolocationPositionError.PERMISSION_DENIED
    if (!denied) return { code, message }
    return (await stateOf(request.state)) === 'denied' ? -1 : 0
  }
}

/** Whether positions are switched on in the phone's settings. A browser tells only when it is asked for one. */
export async function checkSystemEnableLocation() {
  if (!isInstalled) return 'geolocation' in navigator
  return askSystem.geolocation().then(
    () => true,
    () => false,
  )
}

/** Opens the app's page in the phone's settings. A browser can only say that there is one. */
export async function gotoAppPermissionSetting() {
  if (!isInstalled) {
    await ask('请在系统设置中，为本应用打开所需的权限', { showCancel: false, confirmText: '知道了' })
    return
  }
  const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings')
  await NativeSettings.open({ optionAndroid: AndroidSettings.ApplicationDetails, optionIOS: IOSSettings.App })
}

type Resource = 'geolocation' | 'camera' | 'microphone' | 'contacts' | 'notices'

/** What the system allows an installed app, after asking the user or not. The web view can't tell a refusal for ever. */
const askSystem = {
  async geolocation(asks = false) {
    const { Geolocation } = await import('@capacitor/geolocation')
    return (await (asks ? Geolocation.requestPermissions() : Geolocation.checkPermissions())).location
  },
  async camera(asks = false) {
    const { Camera } = await import('@capacitor/camera')
    return (await (asks ? Camera.requestPermissions({ permissions: ['camera'] }) : Camera.checkPermissions()))
      .camera
  },
  async contacts(asks = false) {
    const { Contacts } = await import('@capacitor-community/contacts')
    const { contacts } = await (asks ? Contacts.requestPermissions() : Contacts.checkPermissions())
    // On iOS the user may let the app see some people only.
    return contacts === 'limited' ? 'granted' : contacts
  },
  async notices(asks = false) {
    const { PushNotifications } = await import('@capacitor/push-notifications')
    return (await (asks ? PushNotifications.requestPermissions() : PushNotifications.checkPermissions()))
      .receive
  },
}

/** What has no `ask` needs no permission in a browser. */
const requests: Record<string, { state: Resource; ask?: () => Promise<unknown> }> = {
  CAMERA: { state: 'camera', ask: () => openMedia({ video: { facingMode: 'user' } }) },
  RECORD_AUDIO: { state: 'microphone', ask: () => openMedia({ audio: true }) },
  ACCESS_FINE_LOCATION: { state: 'geolocation', ask: askForPosition },
  READ_CONTACTS: { state: 'contacts' },
  POST_NOTIFICATIONS: { state: 'notices' },
}

async function openMedia(constraints: MediaStreamConstraints) {
  const media = await navigator.mediaDevices.getUserMedia(constraints)
  for (const track of media.getTracks()) track.stop()
}

/** Asks for any position, and takes a phone that has none to give for a consent. */
function askForPosition() {
  return new Promise<void>((granted, denied) =>
    navigator.geolocation.getCurrentPosition(
      () => granted(),
      (error) => (error.code === error.PERMISSION_DENIED ? denied(error) : granted()),
      { maximumAge: Infinity, timeout: 10_000 },
    ),
  )
}

async function stateOf(name: Resource) {
  try {
    if (isInstalled && name !== 'microphone') return await askSystem[name]()
    return (await navigator.permissions.query({ name: name as PermissionName })).state
  } catch {
    return 'prompt'
  }
}
