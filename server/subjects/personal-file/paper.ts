import { escape } from '../../core/photos'

/** Draws what a photo of a paper shows. Its letters come from the fonts of whoever looks at it. */
export function drawPaper(title: string, lines: string[], { isCard = false } = {}) {
  const [width, height, left, top] = isCard ? ([856, 540, 64, 150] as const) : ([720, 960, 96, 300] as const)
  const written = lines.map(
    (line, index) => `<text x="${left}" y="${top + index * 58}">${escape(line)}</text>`,
  )
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" font-family="sans-serif" font-size="30" fill="#333">
  <rect width="100%" height="100%" fill="#cfd6d3"/>
  <rect x="24" y="24" width="${width - 48}" height="${height - 48}" rx="${isCard ? 28 : 4}" fill="#fdfcf7"/>
  <rect x="44" y="44" width="${width - 88}" height="${height - 88}" rx="${isCard ? 16 : 2}" fill="none" stroke="#08a283" stroke-width="3"/>
  <text x="50%" y="${top - 70}" font-size="${Math.min(isCard ? 36 : 52, 560 / title.length)}" font-weight="bold" text-anchor="middle">${escape(title)}</text>
  ${written.join('')}
  <g transform="translate(${width - 170} ${height - 160})" fill="none" stroke="#d64541" stroke-width="5" opacity=".8">
    <circle r="70"/><path d="M0-34 9-10 35-10 14 6 22 31 0 16-22 31-14 6-35-10-9-10Z" fill="#d64541" stroke="none"/>
  </g>
</svg>`
}
