import { spawn } from 'node:child_process'
import { accessSync, constants, statSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const modified = (file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0

/** Runs a command of the project or the system; what it prints shows when it fails, or at once with `live`. */
export function run(command, { live = false, env = {} } = {}) {
  const path = [join('node_modules', '.bin'), process.env.PATH].join(delimiter)
  const child = spawn(command, {
    shell: true,
    stdio: live ? 'inherit' : ['ignore', 'pipe', 'pipe'],
    env: { ...process.env, PATH: path, ...env },
  })
  let output = ''
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', (text) => (output += text))
  return new Promise((resolve, reject) => {
    child.on('close', (code) =>
      code === 0 ? resolve(output) : reject(new Error(`${output}\n✗ ${command} ended with ${code}`)),
    )
  })
}

/** Servers run in UTC, where a day ends while the users are at work: there the day of the users holds. */
export const usersDay =
  Intl.DateTimeFormat().resolvedOptions().timeZone === 'UTC' ? { TZ: 'Asia/Shanghai' } : {}

/** Installs the packages when the lock file asks for others than are there. */
export async function install() {
  if (modified('node_modules/.package-lock.json') >= modified('package-lock.json')) return
  console.log('Installing packages …')
  await run('npm ci --no-audit --no-fund --loglevel=error', { live: true })
}

export async function build(options = '') {
  await run('tsx pictures/draw.ts')
  await run(`vite build ${options}`)
}

/** The path of a Chromium: that of the setting CHROMIUM, one of the machine, or a newly installed one. */
export async function chromium() {
  const found = await findChromium()
  if (found) return found
  console.log('Installing Chromium …')
  const isRoot = process.getuid?.() === 0
  const apt = 'apt-get install -y --no-install-recommends'
  const steps = [
    isRoot && `apt-get update && (${apt} chromium-headless-shell || ${apt} chromium)`,
    'playwright install chromium',
  ]
  for (const step of steps.filter(Boolean)) {
    await run(step, { env: { DEBIAN_FRONTEND: 'noninteractive' } }).catch(() => {})
    const installed = await findChromium()
    if (installed) return installed
  }
  throw new Error('No Chromium was found or could be installed; name one in the setting CHROMIUM')
}

async function findChromium() {
  // The first is Chromium without windows, which takes half as long for the same tests.
  const names = [
    'chromium-headless-shell',
    'chromium',
    'chromium-browser',
    'google-chrome',
    'google-chrome-stable',
  ]
  const { chromium: own } = await import('@playwright/test')
  return [
    process.env.CHROMIUM,
    ...process.env.PATH.split(delimiter).flatMap((folder) => names.map((name) => join(folder, name))),
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    own.executablePath(),
  ].find(isExecutable)
}

function isExecutable(path) {
  try {
    accessSync(path, constants.X_OK)
    return true
  } catch {
    return false
  }
}

/** Ends the program with the message of a failed step, without a trace. */
export function main(steps) {
  steps().catch((error) => {
    console.error(error.message)
    process.exit(1)
  })
}
