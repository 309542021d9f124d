import { pressBack } from './pages'
import { isInstalled } from './system'

/** Only an installed app can end itself. */
export async function quitApp() {
  const { App } = await import('@capacitor/app')
  await App.exitApp()
}

export async function handleBackKey() {
  if (!isInstalled) return
  const { App } = await import('@capacitor/app')
  await App.addListener('backButton', () => pressBack(quitApp))
}
