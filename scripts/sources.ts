import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

/** The texts of the source files in some folders, by their paths. */
export function readSources(...folders: string[]): Record<string, string> {
  const files = folders
    .flatMap((folder) => readdirSync(folder, { recursive: true }).map((file) => join(folder, String(file))))
    .filter((file) => /\.(ts|vue|js|html)$/.test(file) && !file.endsWith('.test.ts'))
  return Object.fromEntries(files.map((file) => [file, readFileSync(file, 'utf8')]))
}
