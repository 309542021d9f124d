/*
 * Plays the native side of an Android app in a browser, so that a test can run the page as an
 * installed one. `install` has to come before the page is opened, for it sets up an init script:
 * plugin headers and `playPhone` first, then the true bridge, which builds on the `Capacitor`
 * object it finds. A plugin call goes as JSON to `postMessage`, from there through `askPhone` into
 * the test process, and its answer returns by `fromNative`. Events take the opposite way, from
 * `happen` in the test to a listener in the page.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'

export const iPhone = 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X) AppleWebKit/605.1.15'

/** What the plugins of a phone answer, by their names and those of their methods. */
type Phone = Record<string, Record<string, (options: never) => unknown>>

/** A phone that allows everything. `secrets` are in its key store. */
export const newPhone = (secrets = new Map<string, string>()) =>
  ({
    App: {},
    Contacts: {
      checkPermissions: () => ({ contacts: 'prompt' }),
      requestPermissions: () => ({ contacts: 'granted' }),
    },
    PushNotifications: {
      checkPermissions: () => ({ receive: 'prompt' }),
      requestPermissions: () => ({ receive: 'granted' }),
      register: () => {},
    },
    SystemBars: { setStyle: () => {} },
    SecureStorage: {
      internalGetItem: ({ prefixedKey }: Item) => ({ data: secrets.get(prefixedKey) ?? null }),
      internalSetItem: ({ prefixedKey, data }: Item) => void secrets.set(prefixedKey, data),
      internalRemoveItem: ({ prefixedKey }: Item) => ({ success: secrets.delete(prefixedKey) }),
    },
  }) satisfies Phone

interface Item {
  prefixedKey: string
  data: string
}

const bridge = readFileSync(
  'node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js',
  'utf8',
)

/** Opens the app as one that is installed on a phone: with the true bridge to its plugins, which are played here. */
export async function install(page: Page, phone: Phone) {
  // A plugin with no methods of its own, such as `App`, still gets the two for listeners, so its
  // events can reach the page. `addListener` is a callback because it is answered once per event,
  // while a promise settles once.
  const methods = (plugin: string) =>
    ['addListener', 'removeListener', ...Object.keys(phone[plugin]!)].map((name) => ({
      name,
      rtype: name === 'addListener' ? 'callback' : 'promise',
    }))
  const headers = Object.keys(phone).map((name) => ({ name, methods: methods(name) }))

  await page.exposeFunction('askPhone', (plugin: string, method: string, options: never) => {
    const answer = phone[plugin]![method]
    if (!answer) throw new Error(`The phone has no ${plugin}.${method}`)
    return answer(options)
  })
  // The source text of `playPhone` is what travels, so its body may use nothing but its argument
  // and what the page has.
  await page.addInitScript(
    `(${playPhone.toString()})(${JSON.stringify(headers)}); if (window === top) { ${bridge} }`,
  )
}

/** An event of the phone. It waits until the app listens. */
export const happen = (page: Page, plugin: string, eventName: string, data: object) =>
  page.evaluate(([name, value]) => window.happen(name, value), [`${plugin}.${eventName}`, data] as const)

interface Call {
  callbackId: string
  pluginId: string
  methodName: string
  options: { eventName: string }
}

declare global {
  interface Window {
    askPhone: (plugin: string, method: string, options: object) => Promise<unknown>
    happen: (event: string, data: object) => void
  }
}

/** Runs in the page. */
function playPhone(PluginHeaders: object[]) {
  const listeners: Record<string, (data: object) => void> = {}
  const waiting: Record<string, object> = {}
  const Capacitor = { PluginHeaders, fromNative: (_result: object) => {} }

  window.happen = (event, data) => {
    // Events wait by name, so a second one of the same name replaces the first.
    if (listeners[event]) listeners[event](data)
    else waiting[event] = data
  }
  async function postMessage(text: string) {
    const call = JSON.parse(text) as Call
    const { callbackId, pluginId, methodName, options } = call
    // `fromNative` is looked up at each reply, since the empty one above is there before the
    // bridge has run.
    const reply = (result: object) => Capacitor.fromNative({ callbackId, pluginId, methodName, ...result })
    if (methodName === 'addListener') {
      const event = `${pluginId}.${options.eventName}`
      listeners[event] = (data) => reply({ success: true, save: true, data })
      if (waiting[event]) listeners[event](waiting[event])
      return
    }
    try {
      reply({ success: true, data: await window.askPhone(pluginId, methodName, options) })
    } catch (error) {
      // A failure must be answered as well, or the promise in the page would stay open.
      reply({ success: false, error: { message: String(error) } })
    }
  }
  Object.assign(window, { Capacitor, androidBridge: { postMessage } })
}
