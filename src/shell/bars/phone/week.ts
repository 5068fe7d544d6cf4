/**
 * A day of the week strip. The `id` is only used to find the selected day within a week: two different dates can have
 * the same id, so never read a date from it.
 */
export interface WeekDay {
  id: string
  day: number
  fullday: Date
}

export function dayId(date: Date): string {
  return `${date.getFullYear()}${date.getMonth()}${date.getDate()}`
}

export function addDays(date: Date, days: number): Date {
  const moved = new Date(date)
  moved.setDate(moved.getDate() + days)
  return moved
}

/** The days from Monday to Sunday of the date's week. Each has the date's time of day. */
export function weekOf(date: Date): WeekDay[] {
  const sinceMonday = (date.getDay() + 6) % 7
  return Array.from({ length: 7 }, (_, place) => {
    const fullday = addDays(date, place - sinceMonday)
    return { id: dayId(fullday), day: fullday.getDate(), fullday }
  })
}

/** The selected day, or the first day of the week if the selected day lies in another week. */
export function chosenDay(week: WeekDay[], selected: string): WeekDay {
  return week.find(({ id }) => id === selected) ?? week[0]!
}

/** The date as "YYYY-MM-DD" in the device's time zone, as `<input type="date">` needs it. */
export function isoDay(date: Date): string {
  const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate()]
  return parts.map((part) => String(part).padStart(2, '0')).join('-')
}
