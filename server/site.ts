import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { compress } from 'hono/compress'
import type { createPlatform } from './core/platform'

const year = 365 * 24 * 3600

/** The built app and the platform on one address. */
export function createSite(platform: Pick<ReturnType<typeof createPlatform>, 'app'>, root = 'dist') {
  const site = new Hono()
  site.use(compress())
  // The build names these files after their content.
  site.use('/assets/*', async ({ header }, next) => {
    header('Cache-Control', `max-age=${year}, immutable`)
    await next()
  })
  site.use(serveStatic({ root }))
  site.all('/:root{platform|outside}/*', ({ req }) => platform.app.fetch(req.raw))
  return site
}
