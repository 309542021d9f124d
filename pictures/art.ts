import { readFileSync } from 'node:fs'
import { icon } from './icons'

const read = (name: string) => readFileSync(new URL(`art/${name}.svg`, import.meta.url), 'utf8')

const parts = new Map(
  [...read('parts').matchAll(/<symbol id="([\w-]+)".*?<\/symbol>/gs)].map(([symbol, id]) => [id, symbol]),
)

const symbol = (id: string) =>
  parts.get(id) ?? `<symbol id="${id}" viewBox="0 0 256 256">${icon(id)}</symbol>`

/** Adds what a drawing uses of `parts.svg` and, under the same address, of the icon set, so that it stands alone. */
function withParts(drawing: string): string {
  const used = new Map<string, string>()
  const collect = (svg: string) => {
    for (const [, id = ''] of svg.matchAll(/href="[\w.]*#([\w-]+)"/g)) {
      if (used.has(id)) continue
      used.set(id, symbol(id))
      collect(symbol(id))
    }
  }
  collect(drawing)
  return drawing.replaceAll('parts.svg#', '#').replace('</svg>', `${[...used.values()].join('')}</svg>`)
}

/** The drawings of these names, each a file in `art/` as large as it is shown, in px. */
export function drawings<Name extends string>(...names: Name[]) {
  const drawn = names.map((name) => [name, withParts(read(name)).replaceAll(/\n\s*/g, '')])
  return Object.fromEntries(drawn) as Record<Name, string>
}
