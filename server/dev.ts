import { getRequestListener } from '@hono/node-server'
import { createPlatform } from './platform'
import { describeTrialAccounts } from './seeds/people'

/** For the development server, which loads this file anew when the platform's code changes. */
export const answer = getRequestListener(createPlatform().app.fetch)
console.log(describeTrialAccounts())
