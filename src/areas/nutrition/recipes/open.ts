import type { Recipe } from '@/records/nutrition'
import { openDialog } from '@/shell/kit'

const editor = () => import('./editor/viewRecipeModal.vue')

/** Opens a recipe of the library or of the review queue or, without one, a new recipe. */
export function openRecipe(recipe?: Recipe) {
  return openDialog(editor, { recipe })
}

/** Opens a recipe for reading only, as from a plan. */
export function viewRecipe(recipe: Recipe) {
  return openDialog(editor, { recipe, readOnly: true })
}

/**
 * Lets the user choose a recipe, and returns it scaled to the chosen number of portions. Recipes that are already
 * `present` in the meal can't be chosen again.
 */
export function openRecipePicker({ present }: { present: string[] }): Promise<Recipe | undefined> {
  return openDialog(() => import('./picker/selectRecipesModal.vue'), { present })
}
