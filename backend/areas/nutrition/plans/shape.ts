import { refuse } from '@/records'
import { MEAL_TYPES, PLAN_LIMITS, recalculateValuesPlan, type PlanContent } from '@/records/nutrition'
import { is, type Taken } from '@backend/engine'
import { figure, foodEntryShape } from '../foods/shapes'

const objectives = is.object({
  fat: figure,
  carbs: figure,
  protein: figure,
  energy: figure,
  ...is.partial({ fiber: figure, proteinPercent: figure, carbPercent: figure, fatPercent: figure }).entries,
})

const rations = is.object({ recipeId: is.id, ...is.partial({ rations: is.number(0) }).entries })

const option = is.object({
  foodInTheMeal: is.list(foodEntryShape, PLAN_LIMITS.foods),
  recipes: is.list(is.id, PLAN_LIMITS.foods),
  ...is.partial({ recipesRations: is.list(rations, PLAN_LIMITS.foods) }).entries,
})

const meal = is.object({
  mealId: is.whole(),
  option: is.list(option, PLAN_LIMITS.options),
  selectedOption: is.whole(),
  ...is.partial({
    type: is.oneOf(Object.values(MEAL_TYPES)),
    mealName: is.text(PLAN_LIMITS.mealName),
    mealDescription: is.text(PLAN_LIMITS.text),
    valuesTarget: objectives,
  }).entries,
})

export const nutritionPlanFields = {
  name: is.filled(PLAN_LIMITS.name),
  description: is.text(PLAN_LIMITS.text),
  valuesTarget: objectives,
  meals: is.list(meal, PLAN_LIMITS.meals),
  ...is.partial({ valuesType: is.oneOf(['all', 'each']) }).entries,
}

const sentPlan = is.object(nutritionPlanFields)

/**
 * Refuses a plan with a meal that is incomplete or sent twice, and adds the totals. They are calculated here and not
 * taken from the browser, so that lists show what the foods really contain.
 */
export function wholePlan(plan: Taken<typeof sentPlan>): PlanContent {
  const { meals } = plan
  const areDistinct = new Set(meals.map(({ mealId }) => mealId)).size === meals.length
  const isWhole = meals.length > 0 && meals.every(({ option, selectedOption }) => option[selectedOption])
  return areDistinct && isWhole ? recalculateValuesPlan(plan) : refuse('invalid-argument')
}

/** A plan as the editor sends it. */
export const planShape = is.transformed(sentPlan, wholePlan)

/**
 * A plan for a client: with the id of the client's copy or of its template, and whether the client sees the plan if
 * it is new.
 */
export const clientPlanShape = is.transformed(
  is.object({
    ...nutritionPlanFields,
    _id: is.optional(is.id),
    userVisibility: is.optional(is.boolean, true),
  }),
  ({ _id, userVisibility, ...plan }) => ({ _id, userVisibility, content: wholePlan(plan) }),
)
