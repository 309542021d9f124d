import { inject, shallowReactive, shallowRef } from 'vue'
import type { Component, InjectionKey, ShallowRef } from 'vue'
import type { PageRoute } from './pageRoutes'

/** Pages lie on each other and stay alive below, with their input and their scroll position. */
export interface Page {
  id: number
  /** Its place in the browser's history: going there from a higher one is a return. */
  position: number
  /** Marks its entry there: another one in the same place has replaced the page. */
  entry?: number
  route: PageRoute
  address: string
  query: Record<string, string>
  /** What the page that opened it has handed over. */
  record?: object
  /** Missing when its code didn't load. */
  component?: Component
  /** The title while it runs, when it is not that of its route. */
  title: ShallowRef<string | undefined>
  /** The side from which it slides in; a page that takes the place of others has none. */
  entrance?: Entrance
  /** What the running page offers to the pages above it. */
  exposed: Record<string, unknown> | null
  /** The element that scrolls. */
  body: HTMLElement | null
  /** How many actions run in it: meanwhile it stays open, and nothing in it can be touched. */
  running: ShallowRef<number>
  listeners: Record<PageEvent, Set<() => unknown>>
}

export interface Entrance {
  from: string
  /** In milliseconds. */
  duration: number
}

export type PageEvent = 'backPress' | 'pullDown' | 'pullDownRefresh' | 'reachBottom' | 'reload'

export const pageKey: InjectionKey<Page> = Symbol('page')

/** Every page that is alive, tabs that are not shown included, in the order of their opening. */
export const alivePages = shallowReactive<Page[]>([])
/** The open pages, the shown one last. */
export const pageStack = shallowRef<Page[]>([])
export const currentPage = () => pageStack.value.at(-1)

export function usePage() {
  const page = inject(pageKey)
  if (!page) throw new Error('Only a page and the components in it can use this')
  return page
}
