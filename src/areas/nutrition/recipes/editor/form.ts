/*
 * Turns a recipe into the state of an editable form and back. formOf fills the gaps of a missing
 * or partial recipe with defaults, and fieldsOf rebuilds the preparation from the foods, portions
 * and time.
 */
import { mediaFormOf, mediaOf, type MediaForm } from '@/areas/library'
import { preparationOf, withQuantity, type FoodEntry, type RecipeFields } from '@/records/nutrition'

export interface RecipeForm extends MediaForm {
  name: string
  description: string
  tags: string[]
  /**
   * Undefined while no number is given; fieldsOf then passes 0 on.
   */
  rations: number | undefined
  duration: string
  foods: FoodEntry[]
}

export function formOf(recipe?: RecipeFields): RecipeForm {
  const { name = '', description = '', tags = [], preparation } = recipe ?? {}
  // The tags are copied, so editing the form leaves the recipe's own array alone. An empty
  // duration becomes '00:00', just like a missing one.
  return {
    name,
    description,
    tags: [...tags],
    rations: preparation?.rations,
    duration: preparation?.duration || '00:00',
    foods: (preparation?.foodList ?? []).map((entry) => withQuantity(entry, entry.valuesQuantity.quantity)),
    ...mediaFormOf(recipe),
  }
}

export function fieldsOf(form: RecipeForm): RecipeFields {
  const { name, description, tags, foods, rations = 0, duration } = form
  return { name, description, tags, ...mediaOf(form), preparation: preparationOf(foods, rations, duration) }
}
