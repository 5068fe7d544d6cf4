import { refuse, same } from '@/store'
import { gramsOf } from '../foods/entries'
import { selectedOptionOf, type PlanContent } from './plan'

export const SHOPPING_LIMITS = { plans: 30, days: 366, foods: 2000 }

export interface ShoppingLine {
  planId: string
  days: number
  /** The option chosen for each meal. */
  options: number[]
}

export interface ShoppingList {
  summary: { plan: string; num_days: string }[]
  /** Grams, not rounded. */
  foods: { name: string; quantity: number }[]
}

/** A plan as it is stored by now, with the options that were chosen `before` wherever it still has them. */
export function withOptionsChosen<Plan extends PlanContent>(stored: Plan, before: PlanContent): Plan {
  const meals = stored.meals.map((meal) => {
    const chosen = before.meals.find(({ mealId }) => mealId === meal.mealId)
    const place = chosen ? meal.option.findIndex((option) => same(option, selectedOptionOf(chosen))) : -1
    return place < 0 ? meal : { ...meal, selectedOption: place }
  })
  return { ...stored, meals }
}

/**
 * Every food of the chosen options once, for all days together. The foods are those of the plans as they are stored now,
 * which may no longer be the ones that the options were chosen from.
 */
export function shoppingListOf(
  lines: ShoppingLine[],
  plans: (PlanContent & { _id: string })[],
  nameOfFood: (id: string) => string | undefined = () => undefined,
): ShoppingList {
  const items: { id: string; name: string; quantity: number }[] = []
  const summary = lines.map(({ planId, days, options }) => {
    const plan = plans.find(({ _id }) => _id === planId) ?? refuse('client-plan-gone')
    if (options.length !== plan.meals.length) refuse('client-plan-changed')
    const chosen = plan.meals.map(
      (meal, place) => meal.option[options[place]!] ?? refuse('client-plan-changed'),
    )
    for (const entry of chosen.flatMap(({ foodInTheMeal }) => foodInTheMeal)) {
      const quantity = gramsOf(entry) * days
      const known = items.find(({ id, name }) => id === entry._id || name === entry.name)
      if (known) known.quantity += quantity
      else items.push({ id: entry._id, name: entry.name, quantity })
    }
    return { plan: plan.name, num_days: String(days) }
  })
  const foods = items
    .map(({ id, name, quantity }) => ({ name: (nameOfFood(id) ?? name).trim(), quantity }))
    .sort((a, b) => (a.name.toLowerCase() < b.name.toLowerCase() ? -1 : 1))
  return { summary, foods }
}
