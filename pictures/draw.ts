/** Writes the app's pictures to `public/static/`, as far as they are older than what they are made of. */
import { mkdir, readdir, rm, stat, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import sharp from 'sharp'
import { files } from './list'

const root = fileURLToPath(new URL('..', import.meta.url))
const folders = ['online', 'locality', 'taber'].map((name) => `public/static/${name}`)
const sources = ['pictures', 'pictures/art', 'node_modules/@iconify-json/ph']

/** Phones show three dots for a pixel; a banner or a whole screen looks as sharp with two. */
const dots = (svg: string) => (Number(/width="(\d+)"/.exec(svg)?.[1]) > 300 ? 2 : 3)

async function draw(path: string, svg: string) {
  const file = join(root, path)
  if (path.endsWith('.svg')) return writeFile(file, svg)
  const image = sharp(Buffer.from(svg), { density: 72 * dots(svg) })
  if (path.endsWith('.jpg')) return image.jpeg({ quality: 82, mozjpeg: true }).toFile(file)
  return image.png({ palette: true }).toFile(file)
}

/** The files in these folders, each with the time of its last change. */
async function changes(inFolders: string[]): Promise<Map<string, number>> {
  const names = await Promise.all(
    inFolders.map(async (folder) => (await readdir(join(root, folder))).map((name) => `${folder}/${name}`)),
  )
  const times = names.flat().map(async (name) => [name, (await stat(join(root, name))).mtimeMs] as const)
  return new Map(await Promise.all(times))
}

await Promise.all(folders.map((folder) => mkdir(join(root, folder), { recursive: true })))
const [made, from] = await Promise.all([changes(folders), changes(sources)])
const newest = Math.max(...from.values())
const outdated = [...files].filter(([path]) => (made.get(path) ?? 0) < newest)
const unlisted = [...made.keys()].filter((path) => !files.has(path))

await Promise.all([
  ...outdated.map(([path, svg]) => draw(path, svg)),
  ...unlisted.map((path) => rm(join(root, path))),
])
if (outdated.length) console.log(`${outdated.length} pictures drawn`)
