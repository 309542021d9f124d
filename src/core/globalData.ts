import { storage } from '@/phone/storage'
import { systemInfo } from '@/phone/system'

/** What pages hand to each other, beside the addresses that they open. */
export const globalData = {
  /** The user has accepted the notice about camera, album and microphone. */
  cameraLimits: !!storage.get('cameraLimits'),
  systemMain: systemInfo() as ReturnType<typeof systemInfo> & { systemTransfer?: unknown },
  /** The record that a page hands to the page that it opens. */
  systemTransfer: {} as unknown,
  /** Where to go after log-in. */
  routeQuery: {} as { path?: string; query?: Record<string, string> },
  /** The project that is printed on photos. */
  watermark: { prjCode: '', prjName: '', service: '' } as {
    prjCode: string
    prjName: string
    service: string
    workContent?: string
  },
}
