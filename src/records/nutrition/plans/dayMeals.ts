import { mostAlike } from '@/store'
import { answersTo } from '../../recorded'
import type { FoodEntry } from '../foods/entries'
import { eatenFood, resultNameOf, type EatenFood, type MealResult } from './dayResult'
import { MEAL_TYPES, type Meal } from './plan'

/**
 * An option of a meal as it was when a client chose it or ticked a food in it. It has no id, and its number changes when
 * another is deleted, so it is known again by its foods.
 */
export interface MealOptionThen {
  mealId: number
  mealName: string
  /** From 0. */
  option: number
  foodIds: string[]
}

/**
 * What a client has entered in the meals of a day. Each tick has a key of its own, so that the ticks of two devices
 * add up.
 */
export interface MealEntries {
  /** The options that the client has chosen, by the id of the meal. */
  chosen: Record<string, MealOptionThen>
  /** Each tick has a copy of the food, which stays as the client ate it. */
  ticks: Record<string, MealOptionThen & { food: EatenFood }>
}

export interface RecordedMeal extends MealOptionThen {
  foods: EatenFood[]
}

export interface DayFood {
  food: EatenFood
  /** The same food as the plan has it by now. */
  planned?: FoodEntry
  /** Whether the food is shown without a tick, too: it is planned, or was recorded. */
  stays: boolean
  /** The keys of its ticks. */
  ticks: string[]
}

export interface DayOption extends MealOptionThen {
  foods: DayFood[]
}

/** A meal as it is followed on one day: the selected option of `meal` is that of `options`. */
export interface DayMeal {
  meal: Meal
  options: DayOption[]
  /**
   * The index of the option that is recorded. A client who has ticked foods may then look at another option, which counts
   * only once a food in it is ticked.
   */
  recordedOption: number
}

const idOf = ({ _id, name }: EatenFood) => _id ?? name

/**
 * The meals of a recorded day, with the ids that the plan's meals have. A meal of an older record is found by its
 * name, or gets an id of its own.
 */
export function recordedMeals(plan: Meal[], results: MealResult[]): RecordedMeal[] {
  const { answers } = answersTo<MealResult, Meal>(results, plan, (one) => [
    'option' in one ? resultNameOf(one) : one.mealName,
  ])
  return results.map((result, place) => {
    const foods = result.meal?.foods ?? result.foods ?? []
    return {
      mealId: result.mealId ?? answers.get(result)?.mealId ?? -1 - place,
      mealName: result.mealName,
      option: result.meal?.option ?? -1,
      foodIds: foods.map(idOf),
      foods,
    }
  })
}

/**
 * The entries of a recorded day. Where nothing was eaten, no option counts as chosen: another device may still choose
 * one.
 */
export function entriesOf(recorded: RecordedMeal[]): MealEntries {
  const eaten = recorded.filter(({ foods }) => foods.some(({ completed }) => completed))
  const ticks = eaten.flatMap(({ foods, ...option }) =>
    foods.filter(({ completed }) => completed).map((food) => tickOf(option, food)),
  )
  const chosen = eaten.map(({ foods: _foods, ...option }) => [option.mealId, option])
  return { chosen: Object.fromEntries(chosen), ticks: Object.fromEntries(ticks) }
}

function tickOf({ mealId, mealName, option, foodIds }: MealOptionThen, food: EatenFood) {
  return [[mealId, ...foodIds, idOf(food)].join(' '), { mealId, mealName, option, foodIds, food }] as const
}

/**
 * The meals that a client fills in: those of the plan as it is now or, once the day is recorded, the recorded ones.
 * Both include all that the client has entered, also what the plan no longer has.
 */
export function dayMeals(plan: Meal[], { chosen, ticks }: MealEntries, recorded?: RecordedMeal[]): DayMeal[] {
  const entered = Object.entries(ticks)
  const ids = new Set([...(recorded ?? plan), ...Object.values(ticks)].map(({ mealId }) => mealId))
  return Array.from(ids, (mealId) => {
    const planned = plan.find((meal) => meal.mealId === mealId)
    const record = recorded?.find((meal) => meal.mealId === mealId)
    const options = planned ? plannedOptions(planned) : []
    if (record) putBack(record, options)
    for (const [key, tick] of entered) if (tick.mealId === mealId) putTick(key, tick, options)

    const choice = chosen[mealId] ? placeOf(chosen[mealId], options) : -1
    const newest = Object.values(ticks).findLast((tick) => tick.mealId === mealId && tick.food.completed)
    const begun = newest ? placeOf(newest, options) : -1
    const before = record ? placeOf(record, options) : -1
    const selectedOption = [choice, begun, before].find((place) => place >= 0) ?? planned?.selectedOption ?? 0
    const isBegun = options[selectedOption]!.foods.some(({ food }) => food.completed)
    const recordedOption = isBegun || begun < 0 ? selectedOption : begun
    const { mealName } = record ?? options[0]!
    const type = Object.values(MEAL_TYPES).find((known) => known === mealName) ?? MEAL_TYPES.OTHER
    const option = options.map((_, place) => planned?.option[place] ?? { foodInTheMeal: [], recipes: [] })
    return { meal: { ...planned, mealId, type, mealName, option, selectedOption }, options, recordedOption }
  })
}

const plannedOptions = (meal: Meal): DayOption[] =>
  meal.option.map(({ foodInTheMeal }, option) => ({
    mealId: meal.mealId,
    mealName: resultNameOf(meal),
    option,
    foodIds: foodInTheMeal.map(({ _id }) => _id),
    foods: foodInTheMeal.map((planned) => ({ food: eatenFood(planned), planned, stays: true, ticks: [] })),
  }))

function putBack({ foods, ...option }: RecordedMeal, options: DayOption[]): void {
  const place = placeOf(option, options)
  const plannedFoods = options[place]?.foods ?? []
  const back = foods.map((food) => ({
    food: { ...food, completed: false },
    planned: plannedFoods.find((one) => idOf(one.food) === idOf(food))?.planned,
    stays: true,
    ticks: [],
  }))
  options.splice(place < 0 ? options.length : place, 1, { ...option, foods: back })
}

function putTick(key: string, { food, ...then }: MealEntries['ticks'][string], options: DayOption[]): void {
  const option = options[placeOf(then, options)]
  const row = option?.foods.find((one) => idOf(one.food) === idOf(food))
  if (row) {
    row.ticks.push(key)
    if (food.completed) row.food = food
    return
  }
  const unplanned = { food, stays: false, ticks: [key] }
  if (option) option.foods.push(unplanned)
  else options.push({ ...then, foods: [unplanned] })
}

/** The index that an option has now, or -1 if it is gone. */
function placeOf({ foodIds, option }: MealOptionThen, options: MealOptionThen[]): number {
  // Two options may have the same foods in other amounts; then the number decides.
  const isExpected = (one: MealOptionThen) => one.option === option
  return options.indexOf(mostAlike(foodIds, options, (one) => one.foodIds, isExpected)!)
}

export const selectedIn = ({ meal, options }: DayMeal): DayOption => options[meal.selectedOption]!

/** A food that is no longer planned can be ticked again, so it isn't lost by a slip of the finger. */
export function withToggled(
  ticks: MealEntries['ticks'],
  option: DayOption,
  { food, stays, ticks: own }: DayFood,
): MealEntries['ticks'] {
  const others = Object.fromEntries(Object.entries(ticks).filter(([key]) => !own.includes(key)))
  if (food.completed && stays) return others
  const [key, tick] = tickOf(option, { ...food, completed: !food.completed })
  return { ...others, [key]: tick }
}

export const resultsOf = (meals: DayMeal[]) =>
  meals.map(({ options, recordedOption }) => {
    const { mealId, mealName, option, foods } = options[recordedOption]!
    const eatenOrPlanned = foods.filter(({ food, stays }) => stays || food.completed)
    return { mealId, mealName, meal: { option, foods: eatenOrPlanned.map(({ food }) => food) } }
  })
