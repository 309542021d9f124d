/*
 * Installs outdated packages, then draws the pictures and builds the app.
 */
import { build, install, main } from './tools.mjs'

main(async () => {
  await install()
  await build()
})
