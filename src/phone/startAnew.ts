const minute = 60_000

/**
 * After a new version was put on the server, the files of the running one are gone: the app loads anew, and opens the page
 * whose code was missing. Once, as the file may be missing there, too, and only when the server can be reached.
 */
export async function startAnew() {
  const last = Number(sessionStorage.getItem('startedAnew'))
  if (Date.now() - last < minute) return
  const answer = await fetch(location.pathname, { cache: 'no-store' }).catch(() => undefined)
  if (!answer?.ok) return
  sessionStorage.setItem('startedAnew', String(Date.now()))
  location.reload()
}
