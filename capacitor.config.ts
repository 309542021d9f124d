import type { CapacitorConfig } from '@capacitor/cli'

export default {
  appId: 'com.quorrin.app',
  appName: 'Quorrin',
  webDir: 'dist',
  // Else an iPad calls itself a Mac.
  ios: { preferredContentMode: 'mobile' },
  // Dark signs at the start and below the pages, also while the phone shows other apps in dark colours.
  plugins: { SystemBars: { style: 'LIGHT', initialViewportFitValueHint: 'cover' } },
} satisfies CapacitorConfig
