import { getRequestListener } from '@hono/node-server'
import { createPlatform } from './core/platform'
import type { Store } from './core/store'
import { describeTrialAccounts } from './subjects/account/people'

/** Outlives this file, which the development server loads anew when the platform's code changes. */
const process = globalThis as { lastStore?: Store }

const { app, store } = createPlatform()
if (process.lastStore) keepSessions(process.lastStore)
else console.log(describeTrialAccounts())
process.lastStore = store

export const answer = getRequestListener(app.fetch)

/** The records begin anew, but nobody has to log in again. */
function keepSessions({ sessions, accessTokens, pushClients }: Store) {
  store.sessions.continue(sessions)
  store.accessTokens.continue(accessTokens)
  store.pushClients.continue(pushClients)
}
