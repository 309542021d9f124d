import { resolveTitle } from './texts'
import type { Page } from '@/phone/pages'

/** What the page has called itself while it runs, or the title of its route. */
export const pageTitle = ({ title, route }: Page) => title.value ?? resolveTitle(route.title)
