import { defineConfig, presetIcons, presetMini } from 'unocss'

export default defineConfig({
  presets: [presetMini(), presetIcons({ extraProperties: { display: 'inline-block', 'flex-shrink': '0' } })],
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
