import type { PushPayload } from '@/core/records'

interface PushMessage {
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
    send(cid: string, message: PushMessage) {
      for (const phone of phones) if (phone.cid === cid) phone.receive(message)
    },
  }
}

export type PushService = ReturnType<typeof createPushService>
