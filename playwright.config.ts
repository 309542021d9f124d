import { defineConfig } from '@playwright/test'

/** The phone and the platform of a test have the same day. */
const timezoneId = 'Asia/Shanghai'
process.env.TZ = timezoneId

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // On a machine that is busy with others, a phone may be too slow once; the list tells of it.
  retries: 1,
  reporter: [['list', { printSteps: false }]],
  timeout: 60_000,
  expect: { timeout: 15_000 },
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId,
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: process.env.CHROMIUM || '/usr/bin/chromium-headless-shell' },
    screenshot: 'only-on-failure',
  },
})
