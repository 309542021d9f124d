import { inject, provide } from 'vue'
import type { InjectionKey } from 'vue'

/** What the page of a project, ordinary or epoxy, gives the tabs in it. Read it where it is used: the right can change. */
export interface ProjectHost {
  prId: () => string
  /** "1": the user manages the project; "0" also as long as that is not known. */
  authority: () => '0' | '1'
}

/** Why a tab should look whether it is up to date: "0" the page is shown again, "2" a page above has handed something back, "3" the tab was tapped. */
export interface ProjectNotice {
  type: '0' | '2' | '3'
  data: {
    /** The tab that is shown. */
    tabValue: string
  }
}

/**
 * What a tab exposes. It loads by itself when it is made, which happens each time that it comes into view, and when the page is
 * pulled down, as all records and lists do.
 */
export interface ProjectTab {
  updatedShow?: (notice: ProjectNotice) => void
}

const hostKey: InjectionKey<ProjectHost> = Symbol('project host')

export const provideProjectHost = (host: ProjectHost) => provide(hostKey, host)

export function useProjectHost() {
  const host = inject(hostKey)
  if (!host) throw new Error('Only the page of a project has tabs')
  return host
}
