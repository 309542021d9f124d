import { build, chromium, install, main, run } from './tools.mjs'

const step = async (name, work) => {
  const start = Date.now()
  const result = await work
  console.log(`✓ ${name} (${((Date.now() - start) / 1000).toFixed(1)} s)`)
  return result
}

main(async () => {
  await install()
  // The build also writes the list of components that the type check reads.
  const [path] = await Promise.all([
    step('Chromium', chromium()),
    step('build', build('--mode test --outDir dist/test')),
  ])
  await Promise.all([
    step('types', run('vue-tsc --noEmit')),
    step('lint', run('oxlint --deny-warnings && prettier --check . --log-level warn')),
    step('unit tests', run('vitest run')),
    step('browser tests', run('playwright test', { live: true, env: { CHROMIUM: path } })),
  ])
})
