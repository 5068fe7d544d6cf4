/*
 * Gives each client who has a plan on show a calendar of nutrition days around the demo's day 0,
 * through the backend's own methods. The coach adds the day for a date first and the client
 * records it afterwards, since a result needs a stored day. Options, remarks and extras follow
 * from how many days ago a day was, so they vary without chance.
 */
import { isShownToClient, mealResults, plansOf, type ClientPlan } from '@/records/nutrition'
import { dayIn, daysRepeatText, zoneOf } from '@/records/planning'
import { clockIn } from '@/records/figures/dates'
import type { Demo } from '@backend/demo'

const [daysBack, daysAhead] = [14, 20]

const remarks = [
  'Hoy me ha costado terminar la comida, pero he llegado sin hambre a la cena.',
  '',
  'Comida de trabajo: he cambiado el postre por un café.',
  '',
  '',
]

/**
 * Clients with plans follow the first one on weekdays and the next at weekends, and have recorded most days so far.
 */
export function fillNutritionDays(demo: Demo): void {
  for (const client of demo.store.Clients.find({})) {
    // A client with a single shown plan follows it all week, still as two series with ids of their
    // own.
    const [first, second = first] = plansOf(client).filter(isShownToClient)
    if (!first) continue
    const coach = demo.store.Professionals.get(client.subscriptionData.professionalId)!
    const zone = zoneOf(coach)
    const lastDay = dayIn(zone, demo.day(daysAhead))
    const seriesOf = (plan: ClientPlan, weekdays: number[]) => {
      const chosen = Array.from({ length: 7 }, (_, weekday) => weekdays.includes(weekday))
      return { plan, repeatNutrition: demo.newId(), daysRepeat: daysRepeatText(chosen, lastDay) }
    }
    const [workdays, weekends] = [seriesOf(first, [1, 2, 3, 4, 5]), seriesOf(second!, [0, 6])]

    for (let offset = -daysBack; offset <= daysAhead; offset++) {
      const date = demo.day(offset)
      // Sunday is 0 and Saturday 6, so both leave 0 when divided by 6.
      const { plan, ...series } = clockIn(zone, date).day() % 6 === 0 ? weekends : workdays
      const day = { clientId: client._id, nutritionPlanId: plan._id, date }
      demo
        .as(coach, demo.day(-daysBack - 1))
        .call('addEventNutritionToClient', { ...day, ...series, type: 'nutritionPlan', title: plan.name })
      // Of the 14 past days, -6 and -12 stay unrecorded.
      if (offset >= 0 || offset % 6 === 0 || !client.userId) continue
      const { _id } = demo.store.CalEventsNutrition.findOne(day)!
      demo.as(client, demo.day(offset, 21)).call('setNutritionDayResult', _id, recorded(plan, -offset))
    }
  }
}

function recorded({ meals }: ClientPlan, turn: number) {
  const chosen = meals.map((meal) => ({ ...meal, selectedOption: turn % meal.option.length }))
  // Counts on through all meals of the day: with turn 5 the calls see 5, 6, 7, 8, so the fourth
  // answers false.
  let row = turn
  const treat = {
    name: 'Chocolate negro',
    type: 'custom' as const,
    valuesQuantity: { quantity: 20 },
    completed: true,
  }
  return {
    meals: mealResults(chosen, () => row++ % 8 !== 0),
    extraFood: turn % 4 === 1 ? [treat] : [],
    water: 5 + (turn % 4),
    comment: remarks[(turn - 1) % remarks.length]!,
    showMacros: true,
  }
}
