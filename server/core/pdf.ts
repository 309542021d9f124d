/** A page of A4 in points, with its margin and the size of its letters. */
const [width, height, margin, size] = [595, 842, 56, 12]
const lettersInLine = Math.floor((width - 2 * margin) / size)
const linesOnPage = Math.floor((height - 2 * margin) / (size * 1.6))

/** Writes a document of a title and lines of text. Its letters come from the fonts of whoever reads it. */
export function toPdf(title: string, lines: string[]) {
  const wrapped = [title, '', ...lines].flatMap(wrap)
  const pages = Array.from({ length: Math.ceil(wrapped.length / linesOnPage) }, (_, page) =>
    wrapped.slice(page * linesOnPage, (page + 1) * linesOnPage),
  )

  const font = 3
  const kids = pages.map((_, page) => `${font + 3 + 2 * page} 0 R`)
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    `<</Type/Pages/Kids[${kids.join(' ')}]/Count ${pages.length}/MediaBox[0 0 ${width} ${height}]/Resources<</Font<</F ${font} 0 R>>>>>>`,
    `<</Type/Font/Subtype/Type0/BaseFont/STSong-Light/Encoding/UniGB-UTF16-H/DescendantFonts[${font + 1} 0 R]>>`,
    `<</Type/Font/Subtype/CIDFontType0/BaseFont/STSong-Light/CIDSystemInfo<</Registry(Adobe)/Ordering(GB1)/Supplement 4>>/DW 1000/W[1 33 500 34 59 700 60 95 500]/FontDescriptor ${font + 2} 0 R>>`,
    '<</Type/FontDescriptor/FontName/STSong-Light/Flags 6/FontBBox[-25 -254 1000 880]/ItalicAngle 0/Ascent 880/Descent -120/CapHeight 880/StemV 93>>',
    ...pages.flatMap((page, index) => [
      `<</Type/Page/Parent 2 0 R/Contents ${font + 4 + 2 * index} 0 R>>`,
      toStream(page),
    ]),
  ]
  return new TextEncoder().encode(toFile(objects)).buffer as ArrayBuffer
}

/** Cuts a line where the page ends; a Latin letter is half as wide as a Chinese one. */
function wrap(line: string) {
  const parts = ['']
  let room = lettersInLine
  for (const letter of line) {
    room -= letter < '\u2000' ? 0.5 : 1
    if (room < 0) {
      parts.push('')
      room = lettersInLine - 1
    }
    parts[parts.length - 1] += letter
  }
  return parts
}

function toStream(lines: string[]) {
  const text = lines.map((line) => `<${toHex(line)}>Tj T*`).join('\n')
  const content = `BT /F ${size} Tf ${size * 1.6} TL ${margin} ${height - margin - size} Td\n${text}\nET`
  return `<</Length ${content.length}>>stream\n${content}\nendstream`
}

const toHex = (text: string) =>
  Array.from({ length: text.length }, (_, index) =>
    text.charCodeAt(index).toString(16).padStart(4, '0'),
  ).join('')

/** Numbers the objects and lists where each of them begins. */
function toFile(objects: string[]) {
  let file = '%PDF-1.4\n'
  const places = objects.map((object, index) => {
    const place = file.length
    file += `${index + 1} 0 obj${object}endobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  const count = objects.length + 1
  return `${file}xref\n0 ${count}\n0000000000 65535 f \n${places.join('')}trailer<</Size ${count}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF`
}
