/** The weeks that show a month, day by day. Each of the two months beside it shows with one day at least. */
export function monthGrid(year: number, month: number, weekStart: number) {
  const daysBefore = (new Date(year, month - 1, 1).getDay() - weekStart + 7) % 7 || 7
  const daysOfMonth = new Date(year, month, 0).getDate()
  const weeks = Math.floor((daysBefore + daysOfMonth) / 7) + 1
  const weekFrom = (place: number) =>
    Array.from({ length: 7 }, (_, weekday) => new Date(year, month - 1, place + weekday + 1 - daysBefore))
  return Array.from({ length: weeks }, (_, week) => weekFrom(week * 7))
}

/** The number of a row in its year: that of the week that begins on its Monday. The first one holds the first Thursday. */
export function weekNumber(row: Date[]) {
  const monday = row.find((day) => day.getDay() === 1)!
  const thursday = new Date(monday.getFullYear(), monday.getMonth(), monday.getDate() + 3)
  const year = thursday.getFullYear()
  const dayOfYear =
    (Date.UTC(year, thursday.getMonth(), thursday.getDate()) - Date.UTC(year, 0, 0)) / 86_400_000
  return Math.ceil(dayOfYear / 7)
}
