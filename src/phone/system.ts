export const isIos = /iPhone|iPad|iPod/.test(navigator.userAgent)
/** The browser of iPhones and iPads, whatever it is called; iPads say that they are Macs. */
export const isWebKit = /Apple/.test(navigator.vendor)

/** Runs as an installed app, where the plug-ins reach the phone itself. Its web view knows that before the first script. */
export const isInstalled = !!(
  window as { Capacitor?: { isNativePlatform: () => boolean } }
).Capacitor?.isNativePlatform()

/** Time and signal of the phone stand on the title bars of the pages. */
export async function lightenStatusBar() {
  if (!isInstalled) return
  const { SystemBars, SystemBarsStyle, SystemBarType } = await import('@capacitor/core')
  await SystemBars.setStyle({ style: SystemBarsStyle.Dark, bar: SystemBarType.StatusBar })
}

/** Runs now, and each time that the app comes back to the front. */
export function onForeground(run: () => void) {
  document.addEventListener('visibilitychange', () => document.visibilityState === 'visible' && run())
  run()
}

/** Hands on each text with which another app, or a shortcut of the launcher, opens this one. */
export async function onLaunchArgument(run: (argument: string) => void) {
  const take = (address: string) => {
    const argument = new URL(address).searchParams.get('argument')
    if (argument) run(argument)
  }
  if (!isInstalled) return take(leaveLaunchAddress())
  const { App } = await import('@capacitor/app')
  // The address that started the app waits for the listener. `getLaunchUrl` would give it a second time.
  await App.addListener('appUrlOpen', ({ url }) => take(url))
}

/** The argument doesn't count again when the page is reloaded. */
function leaveLaunchAddress() {
  const { href } = location
  const address = new URL(href)
  address.searchParams.delete('argument')
  if (address.href !== href) history.replaceState(history.state, '', address)
  return href
}

/** Opens an address outside the app; false when the browser keeps it from that. */
export function openOutside(address: string) {
  const opened = address && window.open(address, '_blank')
  if (opened) opened.opener = null
  // The phone opens it itself, and the web view gets no window.
  return !!opened || (!!address && isInstalled)
}
