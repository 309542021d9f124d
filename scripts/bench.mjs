/*
 * Builds the app, finds a Chromium and runs the measurements with it.
 */
import { build, chromium, install, main, run } from './tools.mjs'

main(async () => {
  await install()
  const [path] = await Promise.all([chromium(), build()])
  await run('tsx scripts/bench.ts', { live: true, env: { CHROMIUM: path } })
})
