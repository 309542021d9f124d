/*
 * Serves the map script: the named places, converted from GCJ-02 to BD-09, go ahead of the code
 * read from mapService.browser.js.
 */
import { readFile } from 'node:fs/promises'
import gcoord from 'gcoord'
import type { Hono } from 'hono'
import { places } from './places'

/** Plays the script of the outside map service, which has coordinates of its own (BD-09). */
export function playMapService(app: Hono) {
  app.get('/outside/map.js', async ({ body }) => {
    const named = places.filter(({ name }) => name)
    const known = named.map((place) => {
      const [lng, lat] = gcoord.transform([place.lng, place.lat], gcoord.GCJ02, gcoord.BD09)
      return { title: place.name, address: place.address, point: { lng, lat } }
    })
    const script = await readFile(new URL('mapService.browser.js', import.meta.url), 'utf8')
    // The outer braces form a block, so `places` stays out of the page's global scope and loading
    // the script twice cannot redeclare it.
    return body(`{\nconst places = ${JSON.stringify(known)}\n${script}\n}`, 200, {
      'Content-Type': 'text/javascript; charset=utf-8',
    })
  })
}
