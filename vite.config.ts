import { readFileSync } from 'node:fs'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import unocss from 'unocss/vite'
import components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vitest/config'

const { version } = JSON.parse(readFileSync('package.json', 'utf8')) as { version: string }

export default defineConfig({
  plugins: [
    vue(),
    unocss(),
    components({ dirs: ['src/components'], resolvers: [VantResolver()], dts: 'src/components.d.ts' }),
  ],
  resolve: { alias: { '@': new URL('src', import.meta.url).pathname } },
  define: { 'import.meta.env.VITE_VERSION': JSON.stringify(version) },
  test: { include: ['{src,server}/**/*.test.ts'] },
})
