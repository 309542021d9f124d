/*
 * Builds the platform, wraps it in the site and listens on PORT, or on 5173 without one.
 */
import { createAdaptorServer } from '@hono/node-server'
import { createPlatform } from './core/platform'
import { describeTrialAccounts } from './subjects/account/people'
import { createSite } from './site'

const server = createAdaptorServer(createSite(createPlatform()))
let port = Number(process.env.PORT) || 5173
server.on('error', (error: NodeJS.ErrnoException) => {
  // Only without PORT does a taken port lead to the next: 5173, then 5174.
  if (error.code !== 'EADDRINUSE' || process.env.PORT) throw error
  server.listen(++port)
})
server.on('listening', () => {
  console.log(`Quorrin 已启动：http://localhost:${port}\n\n${describeTrialAccounts()}`)
})
server.listen(port)
