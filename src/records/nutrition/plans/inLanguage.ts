import { recipeInLanguage } from '../foods/catalogue'
import type { FoodEntry } from '../foods/entries'
import { foodName, measuresOf, type NamedFood } from '../foods/food'
import type { PlanContent } from './plan'

/**
 * The plan with its foods and recipes in the client's language, as far as the library has them. A plan holds them in
 * the language of the person who wrote it; names that were typed by hand stay.
 */
export function planInLanguage<Plan extends PlanContent>(
  plan: Plan,
  language: string,
  foodOf: (id: string) => NamedFood | undefined,
): Plan {
  const entries = plan.meals.flatMap(({ option }) => option.flatMap(({ foodInTheMeal }) => foodInTheMeal))
  // By their names, since the second row of a food has an id of its own.
  const known = new Map<string, NamedFood>()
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

  function measureName(food: NamedFood, name: string): string {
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
      recipes: option.recipes.map((id) => recipeInLanguage(id, language)),
      ...(option.recipesRations && {
        recipesRations: option.recipesRations.map((one) => ({
          ...one,
          recipeId: recipeInLanguage(one.recipeId, language),
        })),
      }),
    })),
  }))
  return { ...plan, meals }
}

const isNameOf = ({ name }: NamedFood, written: string) =>
  typeof name !== 'string' && Object.values(name).includes(written)
