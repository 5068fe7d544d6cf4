import { sumMealObjectives } from '../objectives'
import { MEAL_TYPES, recalculateValuesPlan, type Meal, type MealOption, type PlanContent } from './plan'

export const PLAN_LIMITS = { name: 200, text: 5000, mealName: 48, meals: 50, options: 30, foods: 200 }

const emptyOption = (): MealOption => ({ foodInTheMeal: [], recipes: [] })

export const randomMealId = () => Math.floor(Math.random() * 1e9)

export function freshPlan(mealId: number): PlanContent {
  return {
    name: '',
    description: '',
    valuesTarget: { fat: 0, carbs: 0, protein: 0, fiber: 0, energy: 0 },
    valuesPlan: { currentEnergy: 0, currentFat: 0, currentCarbs: 0, currentProtein: 0, currentFiber: 0 },
    meals: [
      { mealId, mealDescription: '', type: MEAL_TYPES.BREAKFAST, option: [emptyOption()], selectedOption: 0 },
    ],
  }
}

/** A plan without what tells whose it is and where it is kept. */
export function contentOfPlan(plan: PlanContent): PlanContent {
  const { name, description, valuesTarget, valuesPlan, meals, valuesType } = plan
  return { name, description, valuesTarget, valuesPlan, meals, ...(valuesType && { valuesType }) }
}

export function newMeal(mealId: number, mealName: string): Meal {
  return { mealId, mealName, type: MEAL_TYPES.OTHER, option: [emptyOption()], selectedOption: 0 }
}

/** The last meal of a plan can't be removed. */
export function withoutMeal(plan: PlanContent, mealId: number): PlanContent {
  const meals = plan.meals.filter((meal) => meal.mealId !== mealId)
  return meals.length === 0 ? plan : { ...plan, meals }
}

/** With all that follows from its meals: where each has objectives of its own, also those of the day. */
export function withTotals(plan: PlanContent): PlanContent {
  const isSum = plan.valuesType === 'each'
  const meals = plan.meals.map(withOptionSelected)
  return recalculateValuesPlan({ ...plan, meals, ...(isSum && { valuesTarget: sumMealObjectives(meals) }) })
}

/** One person may have deleted the option that another has selected. */
const withOptionSelected = (meal: Meal): Meal =>
  meal.option[meal.selectedOption] ? meal : { ...meal, selectedOption: 0 }

/**
 * The plan with somebody's changes, but without their totals: those are always worked out anew, so two people can't
 * disagree about them.
 */
export function withChanges(plan: PlanContent, changed: PlanContent): PlanContent {
  const areSums = plan.valuesType === 'each' && changed.valuesType === 'each'
  return {
    ...changed,
    valuesPlan: plan.valuesPlan,
    ...(areSums && { valuesTarget: plan.valuesTarget }),
  }
}

/** The first alternative leaves the meal as it counts; any further one is selected, to be filled. */
export function withAnotherOption(meal: Meal): Meal {
  const before = meal.option.length
  return { ...meal, option: [...meal.option, emptyOption()], selectedOption: before === 1 ? 0 : before }
}

export function withoutSelectedOption(meal: Meal): Meal {
  if (meal.option.length < 2) return meal
  const option = meal.option.filter((_, place) => place !== meal.selectedOption)
  return { ...meal, option, selectedOption: Math.max(0, meal.selectedOption - 1) }
}

export function withSelectedOptionAs(meal: Meal, changed: MealOption): Meal {
  return { ...meal, option: meal.option.map((one, place) => (place === meal.selectedOption ? changed : one)) }
}

/** Meals of the other types are called after their type. */
export function goesByName({ type }: Meal): boolean {
  return !type || type === MEAL_TYPES.OTHER
}

export function isBadlyNamed(meal: Meal): boolean {
  const { mealName = '' } = meal
  return goesByName(meal) && (!mealName.trim() || mealName.length > PLAN_LIMITS.mealName)
}

const isEmptyOption = ({ foodInTheMeal, recipes }: MealOption) => !foodInTheMeal.length && !recipes.length

export function isEmptyPlan({ meals }: Pick<PlanContent, 'meals'>): boolean {
  return meals.every(({ option }) => option.every(isEmptyOption))
}

/** The meals that have options with nothing in them, and the numbers of those, counted from 1. */
export function emptyOptionsOf({ meals }: Pick<PlanContent, 'meals'>): { meal: Meal; numbers: number[] }[] {
  const numbersIn = ({ option }: Meal) =>
    option.flatMap((one, place) => (isEmptyOption(one) ? place + 1 : []))
  return meals.map((meal) => ({ meal, numbers: numbersIn(meal) })).filter(({ numbers }) => numbers.length > 0)
}
