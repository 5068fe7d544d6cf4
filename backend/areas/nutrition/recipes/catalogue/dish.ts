/*
 * Defines how the catalogue's dishes are written and turns their ingredients into a recipe's
 * preparation. A dish holds its amounts once and its name and steps in each language, so the
 * languages share the same quantities.
 */
import { preparationOf, type Preparation } from '@/records/nutrition'
import type { Language } from '@/texts'
import { platformEntry } from '../../foods/platform'
import type { MeasureName } from '@backend/outside/foods/line'

export const tagNames = {
  breakfast: { en: 'breakfast', es: 'desayuno', de: 'frühstück' },
  lunch: { en: 'lunch', es: 'comida', de: 'mittagessen' },
  dinner: { en: 'dinner', es: 'cena', de: 'abendessen' },
  snack: { en: 'snack', es: 'tentempié', de: 'snack' },
  quick: { en: 'quick', es: 'rápida', de: 'schnell' },
  vegan: { en: 'vegan', es: 'vegana', de: 'vegan' },
  vegetarian: { en: 'vegetarian', es: 'vegetariana', de: 'vegetarisch' },
  protein: { en: 'high protein', es: 'alta en proteína', de: 'eiweißreich' },
}

export interface Ingredients {
  rations: number
  duration: string
  /** By the ids of the platform's foods: grams, or a count of a home measure. */
  foods: Record<string, number | [count: number, measure: MeasureName]>
}

/**
 * In each language the first text is the name and the rest are the steps, in the order of cooking.
 */
export interface Dish extends Ingredients, Record<Language, [name: string, ...steps: string[]]> {
  tags: (keyof typeof tagNames)[]
}

/** By their ids, which plans keep: they never change. */
export type Dishes = Record<string, Dish>

export function preparationIn({ rations, duration, foods }: Ingredients, language: Language): Preparation {
  // A plain number is grams, as in blueberries: 60. A pair is a count and its measure: [1,
  // 'tablespoon'] is passed on as 1 with "tablespoon".
  const entries = Object.entries(foods).map(([id, amount]) =>
    typeof amount === 'number'
      ? platformEntry(id, amount, language)
      : platformEntry(id, amount[0], language, amount[1]),
  )
  return preparationOf(entries, rations, duration)
}
