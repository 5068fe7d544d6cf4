import { readMeasure } from '../../figures/units'
import { recipeInLanguage } from '../foods/catalogue'
import type { FoodEntry, Measure } from '../foods/entries'
import { foodName, measuresOf, type NamedFood } from '../foods/food'
import type { ClientPlan } from './clientPlans'
import type { DayResult, EatenFood } from './dayResult'
import type { MealOption, PlanContent } from './plan'

type Named = Pick<FoodEntry, 'name' | 'measure'> & { _id?: string }
type FoodOf = (id: string) => NamedFood | undefined

/**
 * The plan with its foods and recipes in the client's language, as far as the library has them. A plan holds them in
 * the language of the person who wrote it; names that were typed by hand stay.
 */
export function planInLanguage<Plan extends PlanContent>(plan: Plan, language: string, foodOf: FoodOf): Plan {
  const entries = plan.meals.flatMap(({ option }) => option.flatMap(({ foodInTheMeal }) => foodInTheMeal))
  const translated = translation(entries, language, foodOf)
  const meals = plan.meals.map((meal) => ({
    ...meal,
    option: meal.option.map((option) => ({
      ...recipesInLanguage(option, language),
      foodInTheMeal: option.foodInTheMeal.map(translated),
    })),
  }))
  return { ...plan, meals }
}

function recipesInLanguage(option: MealOption, language: string): MealOption {
  const recipes = option.recipes.map((id) => recipeInLanguage(id, language))
  const recipesRations = option.recipesRations?.map((one) => ({
    ...one,
    recipeId: recipeInLanguage(one.recipeId, language),
  }))
  return { ...option, recipes, ...(recipesRations && { recipesRations }) }
}

/** The same for a day that a client has recorded by a plan. */
export function dayInLanguage(result: DayResult, language: string, foodOf: FoodOf): DayResult {
  const entries = result.meals?.flatMap(({ meal }) => meal?.foods ?? []) ?? []
  return withFoods(result, translation(entries, language, foodOf))
}

/** What a client has recorded, with the foods named as in the plan, because the coach reads both. */
export function dayAsPlanned(result: DayResult, plan: ClientPlan): DayResult {
  const entries = plan.meals.flatMap(({ option }) => option.flatMap(({ foodInTheMeal }) => foodInTheMeal))
  return withFoods(result, (food) => {
    // One meal may have a teaspoon of a food, and another a tablespoon.
    const planned = entries.filter(({ _id }) => _id === food._id)
    const measured = planned.find(({ measure }) => measure && measure.value === food.measure?.value)
    const { name = food.name } = measured ?? planned[0] ?? {}
    return { ...food, name, ...(measured && { measure: measured.measure }) }
  })
}

function withFoods(result: DayResult, change: (food: EatenFood) => EatenFood): DayResult {
  const meals = result.meals?.map((one) =>
    one.meal ? { ...one, meal: { ...one.meal, foods: one.meal.foods.map(change) } } : one,
  )
  return { ...result, meals }
}

/** Returns a function that names one of the `entries` in the language. */
function translation(entries: Named[], language: string, foodOf: FoodOf) {
  // By their names, since the second row of a food has an id of its own.
  const known = new Map<string, NamedFood>()
  for (const { _id, name } of entries) {
    const food = _id && foodOf(_id)
    if (food && isNameOf(food, name)) known.set(name, food)
  }

  function translated<Entry extends Named>(entry: Entry): Entry {
    const food = known.get(entry.name)
    if (!food) return entry
    const measure = entry.measure && { ...entry.measure, name: measureName(food, entry.measure) }
    return { ...entry, name: foodName(food, language), ...(measure && { measure }) }
  }

  /**
   * A coach can change the measures of a food in one language alone. What stands in the same place in another language
   * may then be a different measure. It is taken only if it weighs the same, or the client would eat the wrong amount.
   */
  function measureName(food: NamedFood, { name, value }: Measure): string {
    for (const options of Object.values(food.options ?? {})) {
      const place = options.findIndex((option) => option.optionName === name)
      const translated = measuresOf(food, language)[place]
      if (translated && readMeasure(translated.optionValue) === readMeasure(value))
        return translated.optionName
    }
    return name
  }

  return translated
}

const isNameOf = ({ name }: NamedFood, written: string) =>
  typeof name !== 'string' && Object.values(name).includes(written)
