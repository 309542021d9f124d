import { readdirSync } from 'node:fs'
import { build, chromium, install, main, run } from './tools.mjs'

/** Parts of file paths. With any, only the tests in those files run, and nothing else is checked. */
const names = process.argv.slice(2)
const specs = readdirSync('tests')
  .filter((file) => file.endsWith('.spec.ts') && names.some((name) => `tests/${file}`.includes(name)))
  .map((file) => `tests/${file}`)

async function step(name, work) {
  const start = Date.now()
  const seconds = () => `(${((Date.now() - start) / 1000).toFixed(1)} s)`
  try {
    const result = await work
    console.log(`✓ ${name} ${seconds()}`)
    return result
  } catch (error) {
    console.error(`${error.message}\n✗ ${name} ${seconds()}`)
    process.exitCode = 1
    throw error
  }
}

const checks = {
  unit: (options = '') => step('unit tests', run(`vitest run ${options}`)),
  lint: () => step('lint', run('oxlint --deny-warnings && prettier --check . --log-level warn')),
  // The build also writes the list of components that the type check reads.
  types: (built) => built.then(() => step('types', run('vue-tsc --noEmit'))),
  async browser(built, files = []) {
    const [path] = await Promise.all([step('Chromium', chromium()), built])
    const test = run(`playwright test ${files.join(' ')}`, { live: true, env: { CHROMIUM: path } })
    await step('browser tests', test)
  },
}
const buildApp = () => step('build', build('--mode test --outDir node_modules/.cache/app'))

function all() {
  const built = buildApp()
  return [checks.unit(), checks.lint(), checks.types(built), checks.browser(built)]
}

const named = () => [
  checks.unit(`${names.join(' ')} ${specs.length ? '--passWithNoTests' : ''}`),
  specs.length && checks.browser(buildApp(), specs),
]

main(async () => {
  await install()
  // A failure is told at once, but ends no other step: those would go on unseen.
  await Promise.allSettled(names.length ? named() : all())
})
