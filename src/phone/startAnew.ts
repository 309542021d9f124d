import { ask } from './notices'
import { hasInputToLose } from './pages'
import { storage } from './storage'
import { withoutWarning } from './unload'

const minute = 60_000

/**
 * After a new version was put on the server, the files of the running one are gone: the app loads anew, and opens the page
 * whose code was missing. Not again and again, as one of several servers may still have the old version. When the user has
 * tried again it does so without a new version, too: older browsers never ask a second time for code that didn't load.
 */
export async function startAnew(isWanted = false) {
  const last = storage.get<number>('startedAnew') ?? 0
  if (!isWanted && Date.now() - last < minute) return
  const start = await loadStart()
  if (!start || (!isWanted && isRunning(start))) return
  if (hasInputToLose() && !(await ask('应用需要重新加载，未保存的内容将会丢失，是否继续？'))) return
  storage.set('startedAnew', Date.now())
  withoutWarning(() => location.reload())
}

/** The page with which the app starts; undefined without the server. */
async function loadStart() {
  const answer = await fetch(location.pathname, { cache: 'no-store' }).catch(() => undefined)
  return answer?.ok ? answer.text() : undefined
}

/** With each version the name of a script changes, but not that of every one. */
const isRunning = (start: string) =>
  [...document.querySelectorAll('script[src]')].every((script) => start.includes(script.getAttribute('src')!))
