import { inject, provide } from 'vue'
import type { InjectionKey } from 'vue'

/** What the page of a project, ordinary or epoxy, gives the tabs in it. Read it where it is used: the right can change. */
export interface ProjectHost {
  prId: () => string
  /** "1": the user manages the project; "0" also as long as that is not known. */
  authority: () => '0' | '1'
}

const hostKey: InjectionKey<ProjectHost> = Symbol('project host')

export const provideProjectHost = (host: ProjectHost) => provide(hostKey, host)

export function useProjectHost() {
  const host = inject(hostKey)
  if (!host) throw new Error('Only the page of a project has tabs')
  return host
}
