/** Draws the icons and the start picture of the installed app into its projects. Run it when the logo has changed: `npx tsx pictures/native.ts`. */
import { readFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import sharp from 'sharp'
import { files } from './list'
import { colours } from './styles'

const root = fileURLToPath(new URL('..', import.meta.url))
const logo = await readFile(`${root}public/favicon.svg`, 'utf8')
/** The mark on its tile of 96 × 96. */
const tile = logo.replaceAll(/<\/?svg.*?>/g, '')
const mark = /<g .*<\/g>/s.exec(tile)![0]

/** Shapes in the middle of a square that is so much wider than their tile. */
function square(shapes: string, width = 1) {
  const margin = (-96 * (width - 1)) / 2
  const box = [margin, margin, 96 * width, 96 * width].join(' ')
  return `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="${box}">${shapes}</svg>`
}

async function draw(path: string, svg: string, pixels: number, background?: string) {
  let image = sharp(Buffer.from(svg), { density: (72 * pixels) / 96 }).resize(pixels)
  if (background) image = image.flatten({ background })
  await image.png({ palette: true, effort: 10 }).toFile(root + path)
}

const android = 'android/app/src/main/res'
const densities = { mdpi: 1, hdpi: 1.5, xhdpi: 2, xxhdpi: 3, xxxhdpi: 4 }
const round = square(`<circle cx="48" cy="48" r="48" fill="${colours.theme}"/>${mark}`, 1.08)

for (const [density, dots] of Object.entries(densities)) {
  const folder = `${android}/mipmap-${density}/ic_launcher`
  await draw(`${folder}.png`, square(tile, 1.08), 48 * dots)
  await draw(`${folder}_round.png`, round, 48 * dots)
  // Newer launchers cut their own shape out of it: a third of each side may be gone.
  await draw(`${folder}_foreground.png`, square(mark, 1.55), 108 * dots)
}
await draw(`${android}/drawable-xxhdpi/start.png`, square(tile, 2.6), 288 * 3)
await draw(`${android}/drawable-xxhdpi/notice.png`, square(mark, 0.68), 24 * 3)

const ground = `<circle cx="48" cy="48" r="44" fill="#F0F3F2"/>`
for (const name of ['home', 'work', 'contact', 'user']) {
  const icon = files.get(`public/static/taber/${name}Color.png`)!.replace('<svg', '<svg x="24" y="24"')
  const enlarged = icon.replace(/width="\d+" height="\d+"/, 'width="48" height="48"')
  await draw(`${android}/drawable-xxhdpi/shortcut_${name}.png`, square(ground + enlarged), 48 * 3)
}

const ios = 'ios/App/App/Assets.xcassets'
await draw(`${ios}/AppIcon.appiconset/AppIcon-512@2x.png`, square(mark), 1024, colours.theme)
await draw(`${ios}/Splash.imageset/start.png`, square(tile, 7.5), 2732, colours.white)
