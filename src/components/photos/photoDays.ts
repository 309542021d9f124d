import { dayOf } from '@/core/dates'

/** Photos of one day stand together, also when they came on two pages of rows. */
export function byDay<Photo extends { createTime: string }>(photos: Photo[]) {
  const days = new Map<string, Photo[]>()
  for (const photo of photos) {
    const day = dayOf(photo.createTime, '/')
    days.set(day, [...(days.get(day) ?? []), photo])
  }
  return [...days].map(([day, taken]) => ({ day, photos: taken }))
}
