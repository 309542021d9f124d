/*
 * Builds the app, then runs its server until it is stopped.
 */
import { build, install, main, run, usersDay } from './tools.mjs'

main(async () => {
  await install()
  console.log('Building …')
  await build()
  await run('tsx server/main.ts', { live: true, env: usersDay })
})
