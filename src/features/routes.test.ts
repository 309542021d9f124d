/*
 * Checks the joined list of pages against the rest of the app: addresses are unique, the source
 * names only pages that exist, titles resolve, and the tabs keep their order. The second test
 * reads the source as text, so it also finds addresses that no type covers.
 */
import { expect, test } from 'vitest'
import { resolveTitle } from '@/core/texts'
import { readSources } from '../../scripts/sources'
import { routes } from './routes'

const paths = routes.map((route) => route.path)
/** Pages of the customers' mini program, to which links are shared. */
const foreign = ['/pages/message/message_backlog/message_backlog']

test('each page has an address of its own', () => {
  expect(new Set(paths).size).toBe(paths.length)
})

test('every page that the source names exists', () => {
  const named = Object.entries(readSources('src', 'server', 'hybrid')).flatMap(([file, source]) =>
    [...source.matchAll(/['"`](\/pages\/[^'"`?#\s]*)/g)].map(([, path]) => ({ file, path: path! })),
  )
  // Guards the search itself: if it found nothing, the check below would pass without testing
  // anything.
  expect(named.length).toBeGreaterThan(300)
  // A path that is put together has to fit at least one page.
  const exists = (path: string) => {
    // A placeholder stands for one or more characters: `/pages/a/${id}` becomes `/pages/a/.+`. Its
    // closing brace is optional because the search stops at a quote, a space or a question mark
    // inside it.
    const pattern = new RegExp(`^${path.replaceAll(/\$\{[^}]*\}?/g, '.+')}$`)
    return [...paths, ...foreign].some((declared) => pattern.test(declared))
  }
  expect(named.filter(({ path }) => !exists(path))).toEqual([])
})

test('no title shows the key of a missing text', () => {
  // For a missing text `resolveTitle` gives back the bare key, which is how it is recognized here.
  const broken = routes.filter(
    ({ title }) => title?.startsWith('%') && title.slice(1, -1) === resolveTitle(title),
  )
  expect(broken).toEqual([])
})

test('titles come from the texts or stand as they are', () => {
  expect(resolveTitle('%work.taber%')).toBe('工单')
  expect(resolveTitle('%no.such%')).toBe('no.such')
  expect(resolveTitle('通讯录')).toBe('通讯录')
  expect(resolveTitle('%%')).toBe('%%')
  expect(resolveTitle()).toBe('')
})

test('the tab bar has its four roots, in their order', () => {
  expect(routes.filter((route) => route.tab).map((route) => route.path)).toEqual([
    '/pages/home/home',
    '/pages/work/work',
    '/pages/contact/contact',
    '/pages/user/user',
  ])
})
