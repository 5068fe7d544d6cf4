import type { WeekDays } from './repetition'

const letters = ['D', 'L', 'M', 'X', 'J', 'V', 'S']

/** A series as its days keep it, in every language: "L,X,V hasta 29/03/2024". The last day comes as "YYYY-MM-DD". */
export function daysRepeatText(weekDays: WeekDays, lastDay: string): string {
  const chosen = letters.filter((_, weekday) => weekDays[weekday])
  return `${chosen.join(',')} hasta ${lastDay.split('-').reverse().join('/')}`
}
