import { convertMeasure } from '../../figures/units'
import { gramsOf, isWeighed, type FoodEntry } from '../foods/entries'
import { optionsIn, type FoodOption } from '../foods/food'
import { twoDecimals, type Figure, convertMacroToNumber } from '../macros'
import { selectedOptionOf, type Meal, type PlanContent } from './plan'

export type MassUnit = 'g' | 'oz'

export interface MailedFood {
  name: string
  /** Of the amount that is to be eaten. */
  kcal: number
  /** With a home `measure` a text, and grams whatever the mail's unit. */
  quantity: Figure
  /** Counted, as in "2 slice". */
  measure?: string
}

export interface MailedPlan {
  /** "DD/MM/YYYY" */
  date: string
  planName: string
  clientName: string
  global: { kcal: Figure; carbs: Figure; proteins: Figure; fats: Figure }
  /** An `option` is counted from 1, and named only where there are several. */
  meals?: { name: string; option?: number; recipes?: string[]; foods?: MailedFood[] }[]
}

interface Sending extends Pick<MailedPlan, 'date' | 'clientName'> {
  unit: MassUnit
  mealName(meal: Meal): string
  recipeName(id: string): string | undefined
}

/** The selected options of a plan, as the backend makes a mail of them. */
export function buildPlanEmail(
  plan: PlanContent,
  { unit, mealName, recipeName, ...head }: Sending,
): MailedPlan {
  const mass = (grams: Figure) =>
    unit === 'g' ? grams : convertMeasure(convertMacroToNumber(grams), 'g', 'oz')
  const foodOf = (entry: FoodEntry): MailedFood => ({
    name: entry.name,
    kcal: convertMacroToNumber(entry.valuesQuantity.energy),
    ...(isWeighed(entry)
      ? { quantity: mass(entry.valuesQuantity.quantity) }
      : {
          measure: `${entry.valuesQuantity.quantity} ${entry.measure!.name}`,
          quantity: String(twoDecimals(gramsOf(entry))),
        }),
  })
  const meals = plan.meals.map((meal) => {
    const { recipes, foodInTheMeal } = selectedOptionOf(meal)
    return {
      name: mealName(meal),
      ...(meal.option.length > 1 && { option: meal.selectedOption + 1 }),
      ...(recipes.length > 0 && { recipes: recipes.flatMap((id) => recipeName(id) ?? []) }),
      foods: foodInTheMeal.map(foodOf),
    }
  })
  const { currentEnergy, currentCarbs, currentProtein, currentFat } = plan.valuesPlan
  return {
    ...head,
    planName: plan.name,
    global: {
      kcal: currentEnergy,
      carbs: mass(currentCarbs),
      proteins: mass(currentProtein),
      fats: mass(currentFat),
    },
    ...(meals.length > 0 && { meals }),
  }
}

/** What a generic food can be swapped for, in the amounts that equal this row. */
export function equivalencesOf(entry: FoodEntry, language: string): FoodOption[] {
  return optionsIn(entry, language).map(({ optionName, optionValue }) => ({
    optionName,
    optionValue: (optionValue * gramsOf(entry)) / 100,
  }))
}

export const recipeIdsOf = ({ meals }: Pick<PlanContent, 'meals'>): string[] => [
  ...new Set(meals.flatMap(({ option }) => option.flatMap(({ recipes }) => recipes))),
]
