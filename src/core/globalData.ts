import { storage } from '@/phone/storage'

/** What pages of all subjects know. */
export const globalData = {
  /** The user has accepted the notice about camera, album and microphone. */
  cameraLimits: !!storage.get('cameraLimits'),
  /** Where to go after log-in. */
  routeQuery: {} as { path?: string; query?: Record<string, string> },
}
