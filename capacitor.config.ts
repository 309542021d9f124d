import type { CapacitorConfig } from '@capacitor/cli'

export default {
  appId: 'com.quorrin.app',
  appName: 'Quorrin',
  webDir: 'dist',
  // Else an iPad calls itself a Mac.
  ios: { preferredContentMode: 'mobile' },
} satisfies CapacitorConfig
