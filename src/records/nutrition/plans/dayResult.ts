import type { FoodEntry } from '../foods/entries'
import type { FoodType } from '../foods/food'
import { convertMacroToNumber, twoDecimals, type Figure, type Nutrients } from '../macros'
import { MEAL_TYPES, selectedOptionOf, type Meal, type PlanContent } from './plan'

export const DAY_LIMITS = { glasses: 10, extraFoods: 50, comment: 5000 }

/** A row of a recorded day. For a "custom" one, which the client has named, no values are known. */
export interface EatenFood extends Pick<FoodEntry, 'name' | 'measure'> {
  _id?: string
  type: FoodType | 'custom'
  valuesQuantity: Partial<Nutrients> & { quantity: number }
  completed?: boolean
}

export interface MealResult {
  /** The plan's, which stays when the meal is renamed. Older results lack it. */
  mealId?: number
  /** A type of meal, or a name of its own. */
  mealName: string
  meal?: { option?: number; foods: EatenFood[] }
  /** Counted in place of those of `meal`. */
  foods?: EatenFood[]
}

/** What a client has recorded of a day. It holds copies, so it stays true when the plan changes. */
export interface DayResult {
  meals?: MealResult[]
  extraFood?: EatenFood[]
  /** Glasses. */
  water?: number
  comment?: string
  showMacros?: boolean
}

export const resultNameOf = ({ type, mealName = '' }: Meal) =>
  type && type !== MEAL_TYPES.OTHER ? type : mealName

export function eatenFood(entry: FoodEntry, completed = false) {
  const { _id, name, type, measure, valuesQuantity } = entry
  return { _id, name, type, ...(measure && { measure }), valuesQuantity, completed }
}

/** The selected options of a plan's meals, with what was eaten of them. */
export function mealResults(meals: Meal[], wasEaten: (meal: Meal, foodId: string) => boolean) {
  return meals.map((meal) => ({
    mealId: meal.mealId,
    mealName: resultNameOf(meal),
    meal: {
      option: meal.selectedOption,
      foods: selectedOptionOf(meal).foodInTheMeal.map((entry) => eatenFood(entry, wasEaten(meal, entry._id))),
    },
  }))
}

/**
 * What was eaten beside what was planned, which the result holds too: the client may have lost the plan since. An
 * `unplanned` day has nothing to aim at but what was eaten. The shares are those of the energy, as in plans, unless
 * they are wanted `byWeight`.
 */
export function dayTotals(
  { meals = [], extraFood = [] }: DayResult,
  { unplanned, byWeight }: { unplanned: boolean; byWeight?: boolean },
): Pick<PlanContent, 'valuesPlan' | 'valuesTarget'> {
  const planned = meals.flatMap((result) => result.foods ?? result.meal?.foods ?? [])
  const eaten = unplanned ? planned : [...planned, ...extraFood].filter(({ completed }) => completed)
  const consumed = roundedUp(sumOf(eaten.filter(({ type }) => type !== 'custom')))
  const target = unplanned ? consumed : sumOf(planned)
  const weight = Math.round(target.protein + target.carbs + target.fat)
  const share = (grams: number) => (weight > 0 ? Math.round((100 * grams) / weight) : 0)
  const shares = () => ({
    proteinPercent: share(target.protein),
    carbPercent: share(target.carbs),
    fatPercent: share(target.fat),
  })
  return {
    valuesPlan: {
      currentEnergy: String(consumed.energy),
      currentProtein: String(consumed.protein),
      currentCarbs: String(consumed.carbs),
      currentFat: String(consumed.fat),
      currentFiber: 0,
    },
    valuesTarget: { ...roundedUp(target), ...(byWeight && shares()) },
  }
}

type Sums = Omit<Nutrients<number>, 'fiber'>

const each = (of: (nutrient: keyof Sums) => number): Sums => ({
  energy: of('energy'),
  protein: of('protein'),
  carbs: of('carbs'),
  fat: of('fat'),
})

// Cut to two decimals first, or the dust of 0.1 + 0.2 would be rounded up to a whole gram.
const total = (values: (Figure | undefined)[]) =>
  twoDecimals(values.reduce<number>((sum, value) => sum + convertMacroToNumber(value), 0))

const sumOf = (foods: EatenFood[]) => each((name) => total(foods.map((food) => food.valuesQuantity[name])))

const roundedUp = (sums: Sums) => each((name) => Math.ceil(sums[name]))
