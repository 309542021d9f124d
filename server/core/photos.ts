/*
 * Gives kept photos their addresses and draws the copies behind them when they are asked for.
 * `photoAddresses` decides by type and texts which copies to offer, and the routes of
 * `servePhotos` find the file again by the id in the address. The copies are not stored here but
 * left to the browser's cache; what can't be drawn leads back to the upload.
 */
import type { Hono } from 'hono'
import sharp from 'sharp'
import type { Store } from './store'
import type { StoredFile } from './tables'

/** The addresses of a kept photo: as it was uploaded, small, and with its texts printed on it. Videos have only the first. */
export function photoAddresses({ id, type, textList }: StoredFile) {
  const name = encodeURIComponent(id)
  const path = `/platform/files/${name}`
  const isPhoto = type.startsWith('image/')
  return {
    path,
    path_T: isPhoto ? `/platform/photos/small/${name}.jpg` : path,
    path_W: isPhoto && textList?.length ? `/platform/photos/printed/${name}.svg` : path,
  }
}

export function servePhotos(app: Hono, store: Store) {
  const serve = (copy: string, type: string, draw: (photo: StoredFile) => Promise<string | Uint8Array>) =>
    app.get(`/platform/photos/${copy}/:name`, async ({ req, body, redirect }) => {
      // Takes off only the ending that `photoAddresses` added: `x.png.jpg` gives the id `x.png`.
      const photo = store.files.get(req.param('name').replace(/\.\w+$/, ''))
      const drawn = await draw(photo).catch(() => undefined)
      // Browsers read some kinds of pictures that the platform doesn't.
      if (!drawn) return redirect(photoAddresses(photo).path)
      return body(drawn as Uint8Array<ArrayBuffer>, 200, {
        'Content-Type': type,
        'Cache-Control': 'max-age=31536000, immutable',
        'Content-Security-Policy': 'sandbox',
      })
    })

  // Without an angle, `rotate` follows the orientation noted in the photo. The new JPEG doesn't
  // carry that note, so without this step an upright photo would lie on its side.
  serve('small', 'image/jpeg', ({ content }) => sharp(content).rotate().resize(240, 240).jpeg().toBuffer())
  serve('printed', 'image/svg+xml', printTexts)
}

/** The viewer's browser writes the texts, so that the platform needs no fonts. */
async function printTexts({ content, textList = [] }: StoredFile) {
  // 4000 × 3000 pixels become 1600 × 1200. The size is read after turning and shrinking, because
  // the drawing and its letters are measured by it.
  const { data, info } = await sharp(content)
    .rotate()
    .resize(1600, 1600, { fit: 'inside', withoutEnlargement: true })
    .jpeg()
    .toBuffer({ resolveWithObject: true })
  const { width, height } = info
  // Only their place tells the texts apart, so whoever keeps a photo must give them in this order;
  // an eighth is not printed. They are escaped first, as a bare `<` would break the drawing.
  const [code, name, kind, company, account, time = '', place] = textList.map(escape)
  // "2024/05/06 08:09:10" is printed as a large 08:09 beside its day.
  const [day, hour = ''] = time.split(' ')
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
  <image href="data:image/jpeg;base64,${data.toString('base64')}" width="${width}" height="${height}"/>
  <foreignObject width="${width}" height="${height}">
    <div xmlns="http://www.w3.org/1999/xhtml" style="font-size:${Math.min(width / 27, height / 22)}px">
      <style>
        div { display: flex; flex-direction: column; justify-content: flex-end; height: 100%; padding: 1em;
          box-sizing: border-box; color: #fff; font-family: system-ui, sans-serif; line-height: 1.5;
          text-shadow: 0 0 .2em #000, 0 .05em .1em #000 }
        p { margin: 0; padding-left: .6em; border-left: .2em solid #08a283 }
        .time { margin-bottom: .3em; padding: 0; border: 0 }
        b { margin-right: .3em; font-size: 2.2em; line-height: 1.2 }
        .kind { align-self: flex-start; padding: 0 .5em; border: 0; border-radius: .3em; background: #08a283;
          text-shadow: none }
      </style>
      <p class="kind">${kind}</p>
      <p class="time"><b>${hour.slice(0, 5)}</b>${day}</p>
      <p>${name}</p>
      <p>${code}</p>
      <p>${company} ${account}</p>
      <p>${place}</p>
    </div>
  </foreignObject>
</svg>`
}

/** A text for a drawing. */
export const escape = (text: string) => text.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`)
