import { back, currentPage, pageBelow } from '@/phone/pages'

/**
 * Gives a value to a method of the page below, or of one further down, and goes back there, whatever it answers.
 * `offered` tells whether that page has such a method.
 */
export async function handBack(method: string, value: unknown, steps = 1) {
  const page = currentPage()
  try {
    return await pageBelow(steps).call(method, value)
  } finally {
    if (page === currentPage()) await back(steps)
  }
}
