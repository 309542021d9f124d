/*
 * Brings packages and pictures up to date, then starts Vite's development server.
 */
import { install, main, run, usersDay } from './tools.mjs'

main(async () => {
  await install()
  await run('tsx pictures/draw.ts')
  await run('vite', { live: true, env: usersDay })
})
