/** A time as records carry it: "2026-03-05 08:15:00". */
export const timeText = (time = new Date()) => time.toLocaleString('sv-SE')

/** A time of another day, seen from today: `-1` is yesterday. */
export function daysFromNow(days: number, clock = '08:00:00') {
  const day = new Date()
  day.setDate(day.getDate() + days)
  return `${timeText(day).slice(0, 10)} ${clock}`
}
