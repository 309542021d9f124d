import { storage } from './storage'

/** Names this installation of the app to the push service. */
export function pushClientId() {
  const id = storage.get<string>('pushClientId') ?? crypto.randomUUID()
  storage.set('pushClientId', id)
  return id
}

/** Hands on each push message. In the browser they come over a connection that stays open. */
export function onPushMessage<Payload>(service: string, run: (message: { payload?: Payload }) => void) {
  const source = new EventSource(`${service}push?cid=${pushClientId()}`)
  source.addEventListener('message', ({ data }) => run(JSON.parse(data)))
  // It connects again by itself when the connection is lost, but not after an answer that is an error.
  source.addEventListener('error', () => {
    if (source.readyState === EventSource.CLOSED) setTimeout(() => onPushMessage(service, run), 3000)
  })
}
