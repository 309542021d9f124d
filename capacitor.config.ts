import type { CapacitorConfig } from '@capacitor/cli'

export default {
  appId: 'com.quorrin.app',
  appName: 'Quorrin',
  webDir: 'dist',
  // Android 15 lets a page reach below the system's bars, where the web view doesn't tell it how high they are.
  android: { adjustMarginsForEdgeToEdge: 'auto' },
} satisfies CapacitorConfig
