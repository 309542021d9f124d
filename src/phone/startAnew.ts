import { ask } from './notices'
import { hasInputToLose } from './pages'
import { storage } from './storage'
import { withoutWarning } from './unload'

const minute = 60_000

/**
 * After a new version was put on the server, the files of the running one are gone: the app loads anew, and opens the page
 * whose code was missing. Not again and again, as one of several servers may still have the old version.
 */
export async function startAnew() {
  const last = storage.get<number>('startedAnew') ?? 0
  if (Date.now() - last < minute || !(await isReplaced())) return
  if (hasInputToLose() && !(await ask('应用已更新，需要重新加载，未保存的内容将会丢失，是否继续？'))) return
  storage.set('startedAnew', Date.now())
  withoutWarning(() => location.reload())
}

/** The name of the first script changes with each version. */
async function isReplaced() {
  const running = document.querySelector('script[src]')!.getAttribute('src')!
  const answer = await fetch(location.pathname, { cache: 'no-store' }).catch(() => undefined)
  return !!answer?.ok && !(await answer.text()).includes(running)
}
