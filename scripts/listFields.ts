/*
 * Serves `virtual:listFields`, a module made by parsing the `records.ts` files under `src` and
 * collecting the fields typed as arrays. The app gets bare names without their records, so a name
 * must mean a list everywhere or nowhere.
 */
import { resolve } from 'node:path'
import { parseSync, Visitor } from 'vite'
import type { Plugin } from 'vite'
import { readSources } from './sources.ts'

const module = 'virtual:listFields'

/** The names of all fields that the records of the server platform declare as lists, as a module for the app. */
export const listFields: Plugin = {
  name: 'list-fields',
  resolveId: (id) => (id === module ? id : undefined),
  load(id) {
    if (id !== module) return
    const lists = new Set<string>()
    const others = new Set<string>()
    // Set on entering a declaration and read by the fields visited after it: those of `NewProject`
    // or `ProjectQuery` are passed over.
    let isSent = false
    const enterType = ({ id: { name } }: { id: { name: string } }) =>
      void (isSent = /^New|(Query|Input)$/.test(name))
    const visitor = new Visitor({
      TSInterfaceDeclaration: enterType,
      TSTypeAliasDeclaration: enterType,
      TSPropertySignature({ key, optional, typeAnnotation }) {
        if (isSent || key.type !== 'Identifier') return
        // `tags: string[]` is a list; `tags?: string[]` and `tags: string` go to the others.
        const isList = !optional && typeAnnotation?.typeAnnotation.type === 'TSArrayType'
        ;(isList ? lists : others).add(key.name)
      },
    })
    for (const [file, source] of Object.entries(readSources('src'))) {
      if (!file.endsWith('/records.ts')) continue
      // A change to the records makes Vite build this module again.
      this.addWatchFile(resolve(file))
      visitor.visit(parseSync(file, source).program)
    }
    const unclear = [...lists].filter((name) => others.has(name))
    if (unclear.length) {
      this.error(`A list in one record, but not in another; make it optional there: ${unclear.join(', ')}`)
    }
    return `export const listFields = new Set(${JSON.stringify([...lists])})`
  },
}
