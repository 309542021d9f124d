import { ask } from './notices'

export type PermissionKind =
  'location' | 'camera' | 'photoLibrary' | 'record' | 'push' | 'contact' | 'calendar' | 'memo'

/** 1 granted, 0 denied this time, -1 denied for ever, or the error of the request itself. */
export type PermissionAnswer = 1 | 0 | -1 | { code: number; message: string }

/** Whether the phone allows something, without asking the user. */
export async function judgeIosPermission(kind: PermissionKind): Promise<boolean> {
  switch (kind) {
    case 'location':
      return (await stateOf('geolocation')) !== 'denied'
    case 'camera':
      return (await stateOf('camera')) === 'granted'
    case 'record':
      return (await stateOf('microphone')) === 'granted'
    // The web view's own file and contact pickers ask, and messages reach an open page without a permission.
    case 'photoLibrary':
    case 'contact':
    case 'push':
      return true
    default:
      return false
  }
}

/** Asks the user for one permission, by its Android name. */
export async function requestAndroidPermission(name: string): Promise<PermissionAnswer> {
  const request = requests[name.replace('android.permission.', '')]
  if (!request) return 1
  try {
    await request.ask()
    return 1
  } catch (error) {
    const { code = 0, name: kind, message } = error as { code?: number; name?: string; message: string }
    const denied = kind === 'NotAllowedError' || code === GeolocationPositionError.PERMISSION_DENIED
    if (!denied) return { code, message }
    return (await stateOf(request.state)) === 'denied' ? -1 : 0
  }
}

export const checkSystemEnableLocation = () => 'geolocation' in navigator

/** A web view can't open the phone's settings; it can say where they are. */
export const gotoAppPermissionSetting = () =>
  ask('请在系统设置中，为本应用打开所需的权限', { showCancel: false, confirmText: '知道了' })

const requests: Record<string, { state: string; ask: () => Promise<unknown> }> = {
  CAMERA: { state: 'camera', ask: () => openMedia({ video: { facingMode: 'user' } }) },
  RECORD_AUDIO: { state: 'microphone', ask: () => openMedia({ audio: true }) },
  ACCESS_FINE_LOCATION: {
    state: 'geolocation',
    ask: () => new Promise((granted, denied) => navigator.geolocation.getCurrentPosition(granted, denied)),
  },
}

async function openMedia(constraints: MediaStreamConstraints) {
  const media = await navigator.mediaDevices.getUserMedia(constraints)
  for (const track of media.getTracks()) track.stop()
}

async function stateOf(name: string): Promise<PermissionState> {
  try {
    return (await navigator.permissions.query({ name: name as PermissionName })).state
  } catch {
    return 'prompt'
  }
}
