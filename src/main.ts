import './phone/olderBrowsers'
import { createApp } from 'vue'
import './phone/taps'
import './style.css'
import 'virtual:uno.css'
import App from './App.vue'
import { DeviceFailure } from './core/deviceFailure'
import { CallFailure } from './core/http'
import { launch } from './core/shell'
import { pinia } from './core/store'
import home from './features/home/routes'
import login from './features/login/routes'
import { declarePages } from './phone/pages'

async function allRoutes() {
  const { routes } = await import('./features/routes')
  if (import.meta.env.MODE === 'production') return routes
  return [...routes, ...(await import('./dev/routes')).default]
}
declarePages({
  first: [...login, ...home],
  all: allRoutes,
  home: '/pages/home/home',
})

// With a mouse, the controls that are swiped or dragged need its events as touches.
if (!('ontouchstart' in window)) void import('@vant/touch-emulator')

const app = createApp(App).use(pinia)
// The user knows of a failed call and of what the phone refused; nobody has to catch it only for the record.
const isKnown = (error: unknown) => error instanceof CallFailure || error instanceof DeviceFailure
app.config.errorHandler = (error) => {
  if (!isKnown(error)) console.error(error)
}
addEventListener('unhandledrejection', (event) => {
  if (isKnown(event.reason)) event.preventDefault()
})
app.mount('#app')
void launch()

if (import.meta.env.PROD) Object.assign(console, { log() {}, warn() {} })
