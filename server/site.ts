import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { compress } from 'hono/compress'
import type { createPlatform } from './core/platform'

const day = 24 * 3600

/** The built app and the platform on one address. */
export function createSite(platform: Pick<ReturnType<typeof createPlatform>, 'app'>, root = 'dist') {
  const site = new Hono()
  site.use(compress())
  const keep = (path: string, age: string) =>
    site.use(path, async ({ header }, next) => {
      header('Cache-Control', `max-age=${age}`)
      await next()
    })
  // The build names these files after their content; the others keep their names when they change.
  keep('/assets/*', `${365 * day}, immutable`)
  keep('/static/*', `${day}`)
  keep('/favicon.svg', `${day}`)
  site.use(serveStatic({ root }))
  site.all('/:root{platform|outside}/*', ({ req }) => platform.app.fetch(req.raw))
  return site
}
