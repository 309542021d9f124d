/*
 * Gives each source file the styles of the icons it names. `transform` appends the import of a
 * virtual stylesheet whose address lists the names; `load` reads them back from there and has
 * UnoCSS generate the rules.
 */
import { createGenerator, presetIcons } from 'unocss'
import type { Plugin } from 'vite'

const generator = createGenerator({
  presets: [presetIcons({ extraProperties: { display: 'inline-block', 'flex-shrink': '0' } })],
})

/** The icons that a file names (`i-ph-…`) load with it; no page waits for those of others. */
export const icons: Plugin = {
  name: 'icons',
  transform(code, id) {
    if (!/\/src\/.+\.(vue|ts)($|\?vue&type=(script|template))/.test(id)) return
    const names = new Set(code.match(/\bi-ph-[a-z0-9-]+/g))
    if (!names.size) return
    // A file `/src/a.vue` naming two icons imports `icons:/src/a.vue.css?i-ph-x,i-ph-y`.
    const styles = `icons:${id.split('?')[0]}.css?${[...names].join()}`
    return { code: `${code}\nimport ${JSON.stringify(styles)}`, map: null }
  },
  resolveId: (id) => (id.startsWith('icons:') ? id : undefined),
  async load(id) {
    if (!id.startsWith('icons:')) return
    const names = new Set(id.split('.css?')[1]!.split(','))
    return (await (await generator).generate(names, { preflights: false })).css
  },
}
