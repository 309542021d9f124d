import type { CapacitorConfig } from '@capacitor/cli'

export default {
  appId: 'com.quorrin.app',
  appName: 'Quorrin',
  webDir: 'dist',
} satisfies CapacitorConfig
