import { icon } from './icons'

export const colours = {
  theme: '#08A283',
  white: '#FFFFFF',
  ink: '#46524F',
  grey: '#9AA5A2',
  silver: '#C9D1CF',
  orange: '#FF9A2E',
  yellow: '#F5B400',
  red: '#F0524F',
  blue: '#3E8BF7',
  cyan: '#17B1CC',
  purple: '#7C6CF2',
  pink: '#F0709B',
  wechat: '#07C160',
  black: '#1B1F1E',
}

export type Colour = keyof typeof colours

/** Draws an icon as an SVG file of the given size in px. */
export type Style = (name: string, colour: Colour, size: number) => string

const frame = (size: number, shapes: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 256 256">${shapes}</svg>`

const glyph =
  (weight: string): Style =>
  (name, colour, size) =>
    frame(size, `<g color="${colours[colour]}">${icon(name + weight)}</g>`)

export const line = glyph('')
export const bold = glyph('-bold')
export const fill = glyph('-fill')
export const duotone = glyph('-duotone')

const inside = (name: string, colour: Colour, scale: number) => {
  const margin = 128 * (1 - scale)
  return `<g color="${colours[colour]}" transform="translate(${margin} ${margin}) scale(${scale})">${icon(name)}</g>`
}

/** A white icon on a rounded square, lit from above. */
export const tile: Style = (name, colour, size) =>
  frame(
    size,
    '<linearGradient id="light" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".2"/>' +
      '<stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>' +
      `<rect width="256" height="256" rx="72" fill="${colours[colour]}"/>` +
      `<rect width="256" height="256" rx="72" fill="url(#light)"/>${inside(`${name}-fill`, 'white', 0.68)}`,
  )

/** A coloured icon on a rounded square in a tint of its colour. */
export const soft: Style = (name, colour, size) =>
  frame(
    size,
    `<rect width="256" height="256" rx="56" fill="${colours[colour]}" fill-opacity=".13"/>` +
      inside(`${name}-duotone`, colour, 0.72),
  )

/** A white icon, named with its weight, on a disc. */
export const disc: Style = (name, colour, size) =>
  frame(size, `<circle cx="128" cy="128" r="128" fill="${colours[colour]}"/>${inside(name, 'white', 0.6)}`)
