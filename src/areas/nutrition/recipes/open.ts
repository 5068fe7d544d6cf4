import type { Recipe } from '@/records/nutrition'
import { openDialog } from '@/shell/kit'

const editor = () => import('./editor/viewRecipeModal.vue')

/** A recipe of the library or of the review queue; without one, a new one is made. */
export function openRecipe(recipe?: Recipe) {
  return openDialog(editor, { recipe })
}

/** Only to be read, as from a plan. */
export function viewRecipe(recipe: Recipe) {
  return openDialog(editor, { recipe, readOnly: true })
}

/** Brings the chosen recipe, scaled to the chosen rations. Those that are `present` in the meal cannot be chosen again. */
export function openRecipePicker({ present }: { present: string[] }): Promise<Recipe | undefined> {
  return openDialog(() => import('./picker/selectRecipesModal.vue'), { present })
}
