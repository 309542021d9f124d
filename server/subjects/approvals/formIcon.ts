/*
 * Draws the icon of a form as a white symbol on a coloured tile and stores it as SVG.
 */
import { icons } from '@iconify-json/ph'
import { keepDrawing } from '../../core/files'
import type { Store } from '../../core/store'

/**
 * The keys must match the names in `forms`; a name without an entry throws in `formIcon`.
 */
const looks: Record<string, [icon: string, color: string]> = {
  采购申请: ['shopping-cart-simple-fill', '#f59a23'],
  请假申请: ['calendar-x-fill', '#4a90e2'],
  报销申请: ['receipt-fill', '#08a283'],
  用车申请: ['truck-fill', '#7b68ee'],
}

/** Keeps the picture of a form and gives its address. */
export function formIcon(store: Store, formName: string) {
  const [name, color] = looks[formName]!
  // The symbol measures 256 units: 256 × .09375 = 24, with 8 left on either side of 40.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40">
    <rect width="40" height="40" rx="10" fill="${color}"/>
    <g transform="translate(8 8) scale(.09375)" color="#fff">${icons.icons[name]!.body}</g>
  </svg>`
  return keepDrawing(store, `form-${name}.svg`, svg)
}
