import { existsSync } from 'node:fs'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import unocss from 'unocss/vite'
import components from 'unplugin-vue-components/vite'
import type { ConfigEnv, Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import app from './package.json' with { type: 'json' }
import { icons } from './scripts/icons.ts'
import { listFields } from './scripts/listFields.ts'

/** While developing, the local platform answers on the address of the app. */
const localPlatform: Plugin = {
  name: 'local-platform',
  apply: 'serve',
  configureServer(server) {
    server.middlewares.use((request, response, next) => {
      if (!/^\/(platform|outside)\//.test(request.url ?? '')) return next()
      server
        .ssrLoadModule('/server/dev.ts')
        .then(({ answer }) => answer(request, response))
        .catch(next)
    })
  },
}

/**
 * Vant's styles give way to those of the app's components, and these to the classes in templates.
 * Each file names the order, since any of them may load first.
 */
const layers: Plugin = {
  name: 'layers',
  enforce: 'pre',
  transform(code, id) {
    const isVant = /\/vant\/.+\.css/.test(id)
    if (!isVant && !/^icons:|\/src\/.+\.vue\?vue&type=style/.test(id)) return
    return `@layer reset, vant, components; @layer ${isVant ? 'vant' : 'components'} {${code}}`
  },
}

/** Vant's icon font stands in its style sheet; as a file of its own it is loaded only where one of its icons shows. */
const iconFontFile: Plugin = {
  name: 'icon-font-file',
  apply: 'build',
  enforce: 'pre',
  transform(code, id) {
    if (!id.includes('vant/es/icon/index.css')) return
    return code.replace(/url\(data:font\/woff2;[^,]+,([^)]+)\)[^}]+/, (_, font: string) => {
      const file = this.emitFile({ type: 'asset', name: 'icons.woff2', source: Buffer.from(font, 'base64') })
      return `url(__VITE_ASSET__${file}__)`
    })
  },
}

/** Lists the components that templates use without import, for the type check. Other runs see only some of them. */
const componentList = ({ mode }: ConfigEnv) =>
  mode !== 'production' && !process.env.VITEST && 'src/components.d.ts'

const port = Number(process.env.PORT)

const webPages = ['face/index', 'face/success', 'face/err', 'map/index', 'pdf/index', 'terms/index']

export default defineConfig((env) => ({
  plugins: [
    vue({ features: { optionsAPI: false } }),
    unocss(),
    components({ dirs: ['src/components'], resolvers: [VantResolver()], dts: componentList(env) }),
    localPlatform,
    layers,
    iconFontFile,
    icons,
    listFields,
  ],
  resolve: { alias: { '@': new URL('src', import.meta.url).pathname } },
  // Without a port of its own, the development server takes the next free one.
  server: { port: port || 5173, strictPort: !!port },
  build: {
    // The oldest browsers in which the app runs: `index.html` turns older ones away, and `src/phone/olderBrowsers.ts` has the
    // functions that these lack.
    target: ['chrome106', 'safari16.4'],
    rolldownOptions: {
      // Beside the app, the web pages that it shows in frames.
      input: ['index.html', ...webPages.map((page) => `hybrid/html/${page}.html`)],
      // The pages that the app starts with are one file, the calendar on home is a second, what many others use is a third, and
      // what some share is a fourth: each page would otherwise ask for dozens of small ones.
      output: {
        codeSplitting: {
          groups: [
            { name: 'first', test: /\/(src\/main\.ts|(App|HomePage|LoginPage)\.vue)/, priority: 3 },
            { name: 'calendar', test: /\/WorkCalendar\.vue/, priority: 2 },
            { name: 'common', minShareCount: 30, priority: 1 },
            { name: 'shared', test: /\/src\/|\/vant\//, minShareCount: 4, minSize: 0 },
          ],
        },
      },
    },
  },
  define: {
    'import.meta.env.VITE_VERSION': JSON.stringify(app.version),
    'import.meta.env.VITE_HAS_FIREBASE': existsSync('android/app/google-services.json'),
  },
  test: {
    include: ['{src,server,pictures}/**/*.test.ts'],
    testTimeout: 30_000,
    // A process for each file would take most of the time.
    isolate: false,
    setupFiles: 'scripts/freshModules.ts',
  },
}))
