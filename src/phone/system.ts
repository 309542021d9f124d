export const isIos = /iPhone|iPad|iPod/.test(navigator.userAgent)
export const platform = isIos ? 'ios' : 'android'

/** Runs as an installed app, where the plug-ins reach the phone itself. Its web view knows that before the first script. */
export const isInstalled = !!(
  window as { Capacitor?: { isNativePlatform: () => boolean } }
).Capacitor?.isNativePlatform()

export interface SystemInfo {
  platform: 'ios' | 'android'
  osName: 'ios' | 'android'
  windowWidth: number
  windowHeight: number
  screenWidth: number
  screenHeight: number
}

export const systemInfo = (): SystemInfo => ({
  platform,
  osName: platform,
  windowWidth: innerWidth,
  windowHeight: innerHeight,
  screenWidth: screen.width,
  screenHeight: screen.height,
})

/** Runs now, and each time that the app comes back to the front. */
export function onForeground(run: () => void) {
  document.addEventListener('visibilitychange', () => document.visibilityState === 'visible' && run())
  run()
}

/** The text that another app started this one with; it is handed over once. */
export function takeLaunchArgument() {
  const address = new URL(location.href)
  const argument = address.searchParams.get('argument')
  if (argument === null) return undefined
  address.searchParams.delete('argument')
  history.replaceState(history.state, '', address)
  return argument
}

/** Opens an address outside the app; false when the browser keeps it from that. */
export function openOutside(address: string) {
  const opened = address && window.open(address, '_blank')
  if (opened) opened.opener = null
  // The phone opens it itself, and the web view gets no window.
  return !!opened || (!!address && isInstalled)
}
