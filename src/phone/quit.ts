import { pressBack } from './pages'
import { isInstalled, isIos } from './system'

/** Neither a browser's page nor an app on iOS can end itself. */
export const canQuit = isInstalled && !isIos

export async function quitApp() {
  const { App } = await import('@capacitor/app')
  await App.exitApp()
}

export async function handleBackKey() {
  if (!isInstalled) return
  const { App } = await import('@capacitor/app')
  await App.addListener('backButton', () => pressBack(quitApp))
}
