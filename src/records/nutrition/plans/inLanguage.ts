import type { FoodEntry } from '../foods/entries'
import { foodName, measuresOf, type FoodFacts } from '../foods/food'
import type { PlanContent } from './plan'

/** What a food and its measures are called in every language. */
export type FoodWords = Pick<FoodFacts, 'name' | 'type' | 'options'>

/**
 * The plan with its foods named in the client's language, as far as the library has them. A plan holds the names in
 * the language of the person who wrote it; names that were typed by hand stay.
 */
export function planInLanguage<Plan extends PlanContent>(
  plan: Plan,
  language: string,
  foodOf: (id: string) => FoodWords | undefined,
): Plan {
  const entries = plan.meals.flatMap(({ option }) => option.flatMap(({ foodInTheMeal }) => foodInTheMeal))
  // By their names, since the second row of a food has an id of its own.
  const known = new Map<string, FoodWords>()
  for (const { _id, name } of entries) {
    const food = foodOf(_id)
    if (food && isNameOf(food, name)) known.set(name, food)
  }

  function translated(entry: FoodEntry): FoodEntry {
    const food = known.get(entry.name)
    if (!food) return entry
    const measure = entry.measure && { ...entry.measure, name: measureName(food, entry.measure.name) }
    return { ...entry, name: foodName(food, language), ...(measure && { measure }) }
  }

  function measureName(food: FoodWords, name: string): string {
    for (const options of Object.values(food.options ?? {})) {
      const place = options.findIndex((option) => option.optionName === name)
      if (place >= 0) return measuresOf(food, language)[place]?.optionName ?? name
    }
    return name
  }

  const meals = plan.meals.map((meal) => ({
    ...meal,
    option: meal.option.map((option) => ({
      ...option,
      foodInTheMeal: option.foodInTheMeal.map(translated),
    })),
  }))
  return { ...plan, meals }
}

const isNameOf = ({ name }: FoodWords, written: string) =>
  typeof name !== 'string' && Object.values(name).includes(written)
