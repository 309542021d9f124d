import { showPushNotice } from './notices'
import { storage } from './storage'
import { isInstalled, isIos } from './system'

/** Names this installation of the app to the push service. */
export async function pushClientId() {
  const token = isInstalled && (await registeredToken())
  if (token) return token
  const id = storage.get<string>('pushClientId') ?? crypto.randomUUID()
  storage.set('pushClientId', id)
  return id
}

/** Undefined when the phone's push service doesn't answer. Without its keys, an app on Android crashes when it asks. */
async function registeredToken() {
  if (!isIos && !import.meta.env.VITE_HAS_FIREBASE) return undefined
  const { PushNotifications } = await import('@capacitor/push-notifications')
  return new Promise<string | undefined>((resolve) => {
    setTimeout(resolve, 10_000)
    void PushNotifications.addListener('registration', ({ value }) => resolve(value))
    void PushNotifications.addListener('registrationError', () => resolve(undefined))
    void PushNotifications.register()
  })
}

type Receive<Payload> = (message: { payload?: Payload }) => void

/** What a browser gets; the notices of an installed app are the phone's. */
interface BrowserMessage<Payload> {
  payload?: Payload
  title?: string
  body?: string
}

/**
 * Hands on each push message for a client: in an installed app when it arrives in front of the user, or its notice is tapped,
 * and in the browser those of a service.
 */
export async function onPushMessage<Payload>(service: string, client: string, run: Receive<Payload>) {
  if (!isInstalled) {
    if (service) listen(`${service}push?cid=${client}`, run)
    return
  }
  const { PushNotifications } = await import('@capacitor/push-notifications')
  const receive = ({ data: { payload } }: { data: { payload?: string | Payload } }) =>
    // Android knows only texts.
    run({ payload: typeof payload === 'string' ? (JSON.parse(payload) as Payload) : payload })
  await PushNotifications.addListener('pushNotificationReceived', receive)
  await PushNotifications.addListener('pushNotificationActionPerformed', (tap) => receive(tap.notification))
}

/** The messages come over a connection that stays open. */
function listen<Payload>(address: string, run: Receive<Payload>) {
  const source = new EventSource(address)
  source.addEventListener('message', ({ data }) => {
    const { title, body = '', ...message } = JSON.parse(data) as BrowserMessage<Payload>
    if (title) showPushNotice({ title, body }, () => run(message))
    else run(message)
  })
  // It connects again by itself when the connection is lost, but not after an answer that is an error.
  source.addEventListener('error', () => {
    if (source.readyState === EventSource.CLOSED) setTimeout(() => listen(address, run), 3000)
  })
}
