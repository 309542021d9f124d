import type { PushPayload } from '@/core/records'

export interface PushNotice {
  title: string
  body: string
}

/** With a notice, the phone shows that first, and a tap on it opens the page. */
interface PushMessage extends Partial<PushNotice> {
  /** Without one, the message just opens the app. */
  payload?: PushPayload
}

interface Phone {
  cid: string
  receive: (message: PushMessage) => void
}

/** Brings messages to the phones that are connected, by the id under which the app is known there. */
export function createPushService() {
  const phones = new Set<Phone>()
  return {
    connect(phone: Phone) {
      phones.add(phone)
      return () => phones.delete(phone)
    },
    /** False when no such phone is connected. */
    send(cid: string, message: PushMessage) {
      const reached = [...phones].filter((phone) => phone.cid === cid)
      for (const phone of reached) phone.receive(message)
      return reached.length > 0
    },
  }
}

export type PushService = ReturnType<typeof createPushService>
