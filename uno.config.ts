import { defineConfig, presetWind3 } from 'unocss'

export default defineConfig({
  presets: [presetWind3()],
  // The classes in templates win over the styles of components, but for those that say what a thing is.
  outputToCssLayers: {
    cssLayerName: (layer) => (layer === 'shortcuts' ? 'components' : null),
  },
  rules: [
    // The five sizes of type; in a style block `font-size: var(--text-small)`.
    [/^text-(small|body|title|large|huge)$/, ([, size]) => ({ 'font-size': `var(--text-${size})` })],
  ],
  shortcuts: {
    // Cards stand 12 px apart.
    card: 'm-12px p-12px rounded-8px bg-white',
    // Floats above a page.
    'round-button':
      'flex flex-col items-center justify-center w-50px min-h-50px rounded-25px bg-theme c-white text-large shadow-[0_2px_8px_rgb(0_0_0/25%)]',
    // The buttons of a sheet stay in view while it scrolls, and cover what shows below them.
    'sheet-end': 'sticky bottom-0 z-1 flex gap-12px p-12px bg-white shadow-[0_40px_#fff]',
    // What stays in view above a list: its search, tabs and filters.
    'list-head': 'sticky top-$bar-height z-3 bg-white',
  },
  theme: {
    colors: {
      theme: 'var(--van-primary-color)',
      ground: 'var(--van-background)',
      ink: 'var(--van-text-color)',
      second: 'var(--van-text-color-2)',
      hint: 'var(--van-text-color-3)',
      line: 'var(--van-border-color)',
      wait: 'var(--wait)',
      stop: 'var(--stop)',
    },
    // As letters, these two are darker: `c-theme` and `bg-theme` are not the same green.
    textColor: { theme: 'var(--theme-ink)', wait: 'var(--wait-ink)' },
  },
})
