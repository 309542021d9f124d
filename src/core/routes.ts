import type { Component } from 'vue'

/** A page of the app. Its path is a contract with push messages, stored links and the server. */
export interface PageRoute {
  path: string
  /** Plain text, or the key of a text between two per-cent signs. */
  title?: string
  /** The app draws the page's navigation bar with its title; other pages draw their own. */
  titleBar?: true
  /** One of the four roots of the tab bar. */
  tab?: true
  /** Missing as long as the page is not built. */
  component?: () => Promise<{ default: Component }>
}
