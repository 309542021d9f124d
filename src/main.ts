import { createApp } from 'vue'
import 'virtual:uno.css'
import App from './App.vue'
import { CallFailure } from './core/http'
import { launch } from './core/shell'
import { pinia } from './core/store'
import { routes } from './features/routes'
import { showToast } from './phone/notices'
import { declarePages } from './phone/pages'
import './style.css'

const devRoutes = import.meta.env.MODE === 'production' ? [] : (await import('./dev/routes')).default
declarePages({
  routes: [...routes, ...devRoutes],
  notBuilt: () => import('./NotBuiltPage.vue'),
  home: '/pages/home/home',
  onFailure: () => showToast('页面加载失败，请检查网络后再试'),
})

const app = createApp(App).use(pinia)
// The user has been told of a failed call; nobody has to catch it only for the record.
app.config.errorHandler = (error) => {
  if (!(error instanceof CallFailure)) console.error(error)
}
addEventListener('unhandledrejection', (event) => {
  if (event.reason instanceof CallFailure) event.preventDefault()
})
app.mount('#app')
void launch()

if (import.meta.env.PROD) Object.assign(console, { log() {}, warn() {} })
