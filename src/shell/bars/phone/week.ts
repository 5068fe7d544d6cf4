/** A day of the strip. Ids name days in `selectedDay`; two days can share one, so nobody reads a date from them. */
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

/** Monday to Sunday around a date, at its time of day. */
export function weekOf(date: Date): WeekDay[] {
  const sinceMonday = (date.getDay() + 6) % 7
  return Array.from({ length: 7 }, (_, place) => {
    const fullday = addDays(date, place - sinceMonday)
    return { id: dayId(fullday), day: fullday.getDate(), fullday }
  })
}

/** The chosen day of a week, or its first when the choice lies in another one. */
export function chosenDay(week: WeekDay[], selected: string): WeekDay {
  return week.find(({ id }) => id === selected) ?? week[0]!
}

/** The day on the local calendar, as date fields write it. */
export function isoDay(date: Date): string {
  const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate()]
  return parts.map((part) => String(part).padStart(2, '0')).join('-')
}
