import { same } from '@/store'
import { gramsOf } from '../foods/entries'
import { selectedOptionOf, type PlanContent } from './plan'

export const SHOPPING_LIMITS = { plans: 30, days: 366, foods: 2000 }

/** A plan with the options that were chosen in it, for so many days. */
export interface ShoppingLine {
  plan: PlanContent
  days: number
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

/** Every food of the chosen options once, for all days together. */
export function shoppingListOf(
  lines: ShoppingLine[],
  nameOfFood: (id: string) => string | undefined = () => undefined,
): ShoppingList {
  const items: { id: string; name: string; quantity: number }[] = []
  const summary = lines.map(({ plan, days }) => {
    for (const entry of plan.meals.flatMap((meal) => selectedOptionOf(meal).foodInTheMeal)) {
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
