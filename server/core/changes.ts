import { AsyncLocalStorage } from 'node:async_hooks'
import { Refusal } from './refusal'

interface RunningCall {
  /** What takes back its changes, in the order in which it made them. */
  takeBack: (() => void)[]
  /** What waits until they are sure to stay. */
  afterwards: (() => void)[]
  /** The signed-in user who makes it. */
  callerId?: string
}

const running = new AsyncLocalStorage<RunningCall>()

/** Runs a call; if it fails, its changes to records are taken back. Only what was changed costs time, not what is stored. */
export async function allOrNothing<Answer>(run: () => Answer | Promise<Answer>) {
  const call: RunningCall = { takeBack: [], afterwards: [] }
  try {
    const answer = await running.run(call, run)
    for (const step of call.afterwards) step()
    return answer
  } catch (error) {
    const stays = error instanceof Refusal && error.keepsChanges
    if (!stays) for (const step of call.takeBack.toReversed()) step()
    throw error
  }
}

export const setCaller = (userId: string) => void Object.assign(running.getStore()!, { callerId: userId })

/** Who brings about what is happening; nobody for what comes from outside the app. */
export const callerId = () => running.getStore()?.callerId

/** Tells how to take back a change that was just made. */
export const ifCallFails = (takeBack: () => void) => void running.getStore()?.takeBack.push(takeBack)

/** Does what can't be taken back once the call has succeeded; without a call, at once. */
export function afterCall(run: () => void) {
  const call = running.getStore()
  if (call) call.afterwards.push(run)
  else run()
}

const watchedObjects = new WeakMap<object, object>()

/** The same object, whose changes can be taken back however they are made: `row.name = …`, `row.tags.push(…)`. */
export function watched<Value>(value: Value): Value {
  if (!isPlain(value)) return value
  const known = watchedObjects.get(value)
  if (known) return known as Value
  const watching = new Proxy<object>(value, watcher)
  watchedObjects.set(value, watching)
  watchedObjects.set(watching, watching)
  return watching as Value
}

function isPlain(value: unknown): value is object {
  if (typeof value !== 'object' || value === null) return false
  const prototype = Object.getPrototypeOf(value) as unknown
  return prototype === Object.prototype || prototype === Array.prototype
}

const watcher: ProxyHandler<object> = {
  get(object, key) {
    const value = Reflect.get(object, key) as unknown
    return typeof value === 'object' ? watched(value) : value
  },
  // Every way to set a field ends here.
  defineProperty(object, key, field) {
    rememberField(object, key)
    return Reflect.defineProperty(object, key, field)
  },
  deleteProperty(object, key) {
    rememberField(object, key)
    return Reflect.deleteProperty(object, key)
  },
}

type Listener = (field: PropertyKey) => void
const listeners = new WeakMap<object, Listener>()

/** Tells of every field of a row that is about to change, or to be taken back. */
export const beforeChange = (row: object, tell: Listener) => void listeners.set(row, tell)

function rememberField(object: object, key: PropertyKey) {
  const tell = () => listeners.get(watchedObjects.get(object)!)?.(key)
  tell()
  const before = Object.getOwnPropertyDescriptor(object, key)
  const length = Array.isArray(object) ? object.length : 0
  ifCallFails(() => {
    tell()
    if (before) Object.defineProperty(object, key, before)
    else Reflect.deleteProperty(object, key)
    // A new item has made its list longer.
    if (Array.isArray(object)) object.length = length
  })
}
