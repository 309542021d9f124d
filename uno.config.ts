import { defineConfig, presetMini } from 'unocss'

export default defineConfig({
  presets: [presetMini()],
  // The classes in templates win over the styles of components, but for those that say what a thing is.
  outputToCssLayers: {
    cssLayerName: (layer) => (layer === 'shortcuts' ? 'components' : null),
  },
  shortcuts: {
    // Cards stand 12 px apart.
    card: 'm-12px p-12px rounded-8px bg-white',
    // What stays in view above a list: its search, tabs and filters.
    'list-head': 'sticky top-$bar-height z-3 bg-white',
  },
  theme: {
    colors: {
      theme: 'var(--van-primary-color)',
      ground: '#F5F6F7',
      ink: '#333333',
      second: '#666666',
      hint: '#999999',
      line: '#EBEDF0',
      wait: '#F08C2E',
      stop: '#D90000',
    },
  },
})
