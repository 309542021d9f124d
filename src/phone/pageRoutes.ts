import type { Component } from 'vue'

export interface PageRoute {
  /** A contract with push messages, stored links and the server. */
  path: string
  /** Plain text, or the key of a text between two per-cent signs. */
  title?: string
  /** The page's navigation bar is drawn for it, with its title; other pages draw their own. */
  titleBar?: true
  /** One of the roots of the tab bar. */
  tab?: true
  component: () => Promise<{ default: Component }>
}

const routes = new Map<string, PageRoute>()
let loadOthers: () => Promise<PageRoute[]>

export function declareRoutes(first: PageRoute[], loadAll: typeof loadOthers) {
  loadOthers = loadAll
  addRoutes(first)
}

function addRoutes(added: PageRoute[]) {
  for (const route of added) routes.set(route.path, route)
}

/** Undefined when there is no such page. Without the table of all pages, any but the first is one whose code is missing. */
export async function findRoute(path: string) {
  try {
    if (!routes.has(path)) addRoutes(await loadOthers())
    return routes.get(path)
  } catch (error) {
    return unreachable(path, error)
  }
}

/** The route of a page that was found before. */
export const foundRoute = (path: string) => routes.get(path) ?? unreachable(path)

/** Stands in for a page until the table that knows it has loaded. */
const unreachable = (path: string, reason?: unknown): PageRoute => ({
  path,
  component: () => Promise.reject(reason),
})

const code = new Map<PageRoute, Component>()
export const loadedCode = (route: PageRoute) => code.get(route)

/** The code of a page; undefined when it doesn't load. */
export async function loadCode(route: PageRoute) {
  try {
    if (!code.has(route)) code.set(route, (await route.component()).default)
  } catch (error) {
    console.error(error)
  }
  return code.get(route)
}
