import { computed, ref, shallowRef } from 'vue'
import { mealResults, resultNameOf, type ClientPlan, type DayResult, type Meal } from '@/records/nutrition'

/** A tick belongs to one option of one meal, so it is still there after a look at another. */
export const tickOf = (meal: Meal, foodId: string) => `${meal.mealId} ${meal.selectedOption} ${foodId}`

/** What a client enters about a day. It starts from what he has recorded, as far as the plan still has it. */
export function useDayForm(stored: ClientPlan, before: DayResult = {}) {
  const left = [...(before.meals ?? [])]
  const ticks = ref<string[]>([])

  function asRecorded(meal: Meal): Meal {
    const place = left.findIndex(({ mealName }) => mealName === resultNameOf(meal))
    const { option = -1, foods = [] } = (place >= 0 && left.splice(place, 1)[0]!.meal) || {}
    if (!meal.option[option]) return meal
    const followed = { ...meal, selectedOption: option }
    ticks.value.push(
      ...foods.flatMap(({ _id, completed }) => (_id && completed ? tickOf(followed, _id) : [])),
    )
    return followed
  }

  const plan = shallowRef({ ...stored, meals: stored.meals.map(asRecorded) })
  const extraFood = ref(before.extraFood ?? [])
  const water = ref(before.water ?? 0)
  const comment = ref(before.comment ?? '')
  const result = computed(() => ({
    meals: mealResults(plan.value.meals, (meal, foodId) => ticks.value.includes(tickOf(meal, foodId))),
    extraFood: extraFood.value,
    water: water.value,
    comment: comment.value.trim(),
    showMacros: true,
  }))
  return { plan, ticks, extraFood, water, comment, result }
}
