/*
 * Builds a sample nutrition plan from a fixed table of foods and grams, looking up each food on
 * the platform in the given language and computing the plan's values at the end.
 */
import {
  freshPlan,
  objectivesOfGrams,
  recalculateValuesPlan,
  withDayObjectives,
  type Meal,
  type MealType,
  type PlanContent,
} from '@/records/nutrition'
import type { Language } from '@/texts'
import { platformEntry } from '@backend/areas/nutrition/foods/platform'

/** The foods of each meal, by their ids on the platform, in grams. */
const foodsOf: Partial<Record<MealType, Record<string, number>>> = {
  breakfast: { 'rolled-oats': 60, yoghurt: 150, apple: 150 },
  lunch: { 'cooked-chicken-breast': 150, 'boiled-potato': 250, broccoli: 150, 'olive-oil': 10 },
  snack: { banana: 120, almonds: 20 },
  dinner: { 'wholemeal-bread': 100, 'cottage-cheese': 150, tomato: 150 },
}

export function samplePlan(name: string, language: Language): PlanContent {
  const meals = Object.entries(foodsOf).map(([type, foods], mealId): Meal => {
    const foodInTheMeal = Object.entries(foods).map(([id, grams]) => platformEntry(id, grams, language))
    return {
      mealId,
      type: type as MealType,
      option: [{ foodInTheMeal, recipes: [] }],
      selectedOption: 0,
    }
  })
  // At the usual 4, 4 and 9 kcal per gram, these come to 420 + 820 + 405 = 1645 kcal.
  const objectives = objectivesOfGrams({ protein: 105, carbs: 205, fat: 45 })
  // The recalculation is outermost, so that it sees both the meals and the objectives.
  return recalculateValuesPlan(withDayObjectives({ ...freshPlan(0), name, meals }, objectives))
}
