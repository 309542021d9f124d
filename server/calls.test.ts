import { posix } from 'node:path'
import { expect, test, vi } from 'vitest'
import { createPlatform } from './core/platform'
import { toAddress } from './core/subject'
import { readSources } from '../scripts/sources'

interface AppCall {
  method: string
  /** Verb and role are missing where the options are put together elsewhere. */
  verb?: string
  baseURL?: string
}

const verbs: Record<string, string> = {
  get: 'GET',
  post: 'POST',
  put: 'PUT',
  delete: 'DELETE',
  urlFileUpload: 'POST',
}
const roles = ['API', 'USER', 'PROC', 'WORK']

/** In place of being sent, a named call shows what it would send. */
vi.mock('@/core/http', () => ({
  $http: Object.fromEntries(
    Object.entries(verbs).map(([name, verb]) => [
      name,
      (options: object) => ({ baseURL: 'API', ...options, verb }),
    ]),
  ),
}))
const { $httpApi } = await import('@/core/httpApi')
const { smartFactoryApi } = await import('@/components/factory/smartFactoryApi')
const named = { ...$httpApi, ...smartFactoryApi } as unknown as Record<string, (data: object) => AppCall>
const filesOfNames = ['src/core/httpApi.ts', 'src/components/factory/smartFactoryApi.ts']

const sources = readSources('src')

/** The files that the app is built from: a page helper without a page makes no calls yet. */
function usedFiles() {
  // Templates use the kit without an import.
  const used = new Set(
    Object.keys(sources).filter((file) => /^src\/(main\.ts|components\/.+\.vue)$/.test(file)),
  )
  for (const file of used) {
    for (const [, path] of sources[file]!.matchAll(
      /^(?!import type).*(?:from |import\(|import )'([.@][^']+)'/gm,
    )) {
      const target = path!.startsWith('@') ? path!.replace('@', 'src') : posix.join(file, '..', path!)
      for (const name of [target, `${target}.ts`]) if (name in sources) used.add(name)
    }
  }
  return [...used].filter((file) => !filesOfNames.includes(file))
}

/** Stands for what a path leaves open. */
const anySegment = '~'

function callsIn(source: string): AppCall[] {
  const paths = [...source.matchAll(/(['"`])((?:api|authApi|apiauth)\/.+?)\1/g)]
  const names = [...source.matchAll(/(?:\$httpApi|smartFactoryApi)\.(\w+)/g)]
  return [
    ...paths.flatMap(({ index, 2: path }) => {
      const options = optionsAround(source, index)
      return options ? { method: path!.replaceAll(/\$\{.+?\}/g, anySegment).split('?')[0]!, ...options } : []
    }),
    ...names.map(([, name]) => named[name!]!({})),
  ]
}

/** What the object literal around a path says beside it; a path outside of any is not called there. */
function optionsAround(source: string, position: number) {
  const start = closing(source, position, -1)
  if (start < 0) return undefined
  const before = source.slice(0, start).trimEnd()
  const [, baseURL] = /\bbaseURL: '(\w+)'/.exec(source.slice(start, closing(source, position, 1))) ?? []
  return {
    verb: verbs[/\$http\.(\w+)[^()]*\($/.exec(before)?.[1] ?? ''],
    baseURL: baseURL ?? (before.endsWith('(') ? 'API' : undefined),
  }
}

/** Where the braces around a position end, in one direction. */
function closing(source: string, position: number, step: 1 | -1) {
  let depth = 1
  let place = position
  while (depth && source[place]) {
    place += step
    if (source[place] === '{') depth += step
    if (source[place] === '}') depth -= step
  }
  return place
}

test('the local platform answers every call of the app, in the role that it asks', () => {
  const { app } = createPlatform()
  const isAnswered = ({ method, verb, baseURL }: AppCall) =>
    (baseURL ? [baseURL] : roles).some((role) => {
      const { address } = toAddress(`POST ${role} ${method}`)
      // Calls that differ in a part of their path are written as one, or begin in the same way.
      const alike = new RegExp(`^${address.replaceAll(anySegment, '[^/]+')}${verb ? '$' : '(/|$)'}`)
      return (
        app.routes.some(({ path }) => alike.test(path)) ||
        (verb ? [verb] : Object.values(verbs)).some((each) => app.router.match(each, address)[0].length)
      )
    })

  const calls = usedFiles().flatMap((file) => callsIn(sources[file]!).map((call) => ({ file, ...call })))
  expect(calls.length).toBeGreaterThan(40)
  expect(calls.filter((call) => !isAnswered(call))).toEqual([])
})
