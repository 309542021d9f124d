import type { Plugin, Rolldown } from 'vite'

/** One of them shows first. */
const firstPages = ['/HomePage.vue', '/LoginPage.vue']

/** The small files of the first page are asked for beside the main script, not only once that has run. */
export const preloadFirstPage: Plugin = {
  name: 'preload-first-page',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle = {}, path }) {
      if (path !== '/index.html') return
      const files = new Set<string>()
      const add = (name: string) => {
        const chunk = bundle[name] as Rolldown.OutputChunk
        if (files.has(name)) return
        files.add(name)
        chunk.viteMetadata?.importedCss.forEach((style) => files.add(style))
        chunk.imports.forEach(add)
      }
      for (const file of Object.values(bundle)) {
        const isFirstPage =
          file.type === 'chunk' && firstPages.some((page) => file.facadeModuleId?.endsWith(page))
        if (isFirstPage) add(file.fileName)
      }
      return [...files]
        .filter((file) => !html.includes(file))
        .map((file) => ({
          tag: 'link',
          injectTo: 'head' as const,
          attrs: {
            ...(file.endsWith('.css') ? { rel: 'preload', as: 'style' } : { rel: 'modulepreload' }),
            crossorigin: true,
            href: `/${file}`,
          },
        }))
    },
  },
}
