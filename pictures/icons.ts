import { icons } from '@iconify-json/ph'

/** Icons of our trade that the set lacks, drawn in its manner on its 256 px grid. */
const own: Record<string, string> = {
  'pump-duotone':
    '<g fill="none" stroke="currentColor" stroke-width="16" stroke-linecap="round" stroke-linejoin="round">' +
    '<path fill="currentColor" fill-opacity=".2" d="M112 80h24V40h48v104a72 72 0 1 1-72-64Z"/>' +
    '<circle cx="112" cy="146" r="24"/><path d="M120 40h80M76 208l-12 16M148 208l12 16M40 224h144M32 116v60"/></g>',
}

/** The shapes of an icon, painted in the current colour on a grid of 256 px. */
export function icon(name: string): string {
  const shapes = own[name] ?? icons.icons[name]?.body
  if (!shapes) throw new Error(`The icon set has no "${name}"`)
  return shapes
}
