import type { WeekDays } from './repetition'
import type { NutritionCalendarEvent } from './tasks'
import { dayMeant } from './wholeDays'

const letters = ['D', 'L', 'M', 'X', 'J', 'V', 'S']

/** A series as its days keep it, in every language: "L,X,V hasta 29/03/2024". The last day comes as "YYYY-MM-DD". */
export function daysRepeatText(weekDays: WeekDays, lastDay: string): string {
  const chosen = letters.filter((_, weekday) => weekDays[weekday])
  return `${chosen.join(',')} hasta ${lastDay.split('-').reverse().join('/')}`
}

type Day = Pick<NutritionCalendarEvent, 'date' | 'completed' | 'nutritionPlanId'>

/**
 * The days as the client reads them. A program may bring a nutrition plan for a day on which the client already
 * follows it. Both entries are kept, since either may be taken back, but the client follows and records the plan once.
 */
export function oncePerPlan<One extends Day>(zone: string, days: One[]): One[] {
  const keyOf = ({ date, nutritionPlanId }: Day) => `${dayMeant(zone, date)} ${nutritionPlanId}`
  const listed = new Set(days.filter(({ completed }) => completed).map(keyOf))
  return days.filter((day) => {
    if (day.completed || !day.nutritionPlanId) return true
    const isRepeated = listed.has(keyOf(day))
    listed.add(keyOf(day))
    return !isRepeated
  })
}
