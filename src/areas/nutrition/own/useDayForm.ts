import { computed } from 'vue'
import {
  mealResults,
  resultNameOf,
  type ClientPlan,
  type DayResult,
  type EatenFood,
  type Meal,
} from '@/records/nutrition'
import { defineDrafts, useDraft } from '@/shell/kit'

/** What a client enters about a day: the followed option of each meal by its id, the ticked foods, and the rest. */
interface Entries {
  options: Record<string, number>
  ticks: string[]
  extraFood: EatenFood[]
  water: number
  comment: string
}

/** A day is filled in between its meals, so it waits for him. */
const dayDrafts = defineDrafts<Entries, string>('ownNutritionDays')

/** A tick belongs to one option of one meal, so it is still there after a look at another. */
export const tickOf = (meal: Meal, foodId: string) => `${meal.mealId} ${meal.selectedOption} ${foodId}`

/** Starts from what he has recorded, as far as the plan still has it. `place` names the day for his unsaved entries. */
export function useDayForm(stored: () => ClientPlan, before: () => DayResult | undefined, place: string) {
  const draft = useDraft(() => entriesOf(stored(), before()), dayDrafts, place)
  const plan = computed({
    get: () => ({ ...stored(), meals: stored().meals.map((meal) => followed(meal, draft.value.options)) }),
    set({ meals }) {
      draft.value.options = Object.fromEntries(meals.map((meal) => [meal.mealId, meal.selectedOption]))
    },
  })
  const result = computed(() => {
    const { ticks, extraFood, water, comment } = draft.value
    return {
      meals: mealResults(plan.value.meals, (meal, foodId) => ticks.includes(tickOf(meal, foodId))),
      extraFood,
      water,
      comment: comment.trim(),
      showMacros: true,
    }
  })
  return { draft, plan, result }
}

function followed(meal: Meal, options: Entries['options']): Meal {
  const option = options[meal.mealId] ?? -1
  return meal.option[option] ? { ...meal, selectedOption: option } : meal
}

function entriesOf({ meals }: ClientPlan, { meals: recorded = [], ...more }: DayResult = {}): Entries {
  const left = [...recorded]
  const options: Entries['options'] = {}
  const ticks: string[] = []
  for (const meal of meals) {
    const place = left.findIndex(({ mealName }) => mealName === resultNameOf(meal))
    const { option = -1, foods = [] } = (place >= 0 && left.splice(place, 1)[0]!.meal) || {}
    if (!meal.option[option]) continue
    options[meal.mealId] = option
    const recordedMeal = followed(meal, options)
    ticks.push(...foods.flatMap(({ _id, completed }) => (_id && completed ? tickOf(recordedMeal, _id) : [])))
  }
  return {
    options,
    ticks,
    extraFood: more.extraFood ?? [],
    water: more.water ?? 0,
    comment: more.comment ?? '',
  }
}
