import type { Professional } from '../../people'

/** Which of the platform's recipes a professional's clients see: all or none, but for the `recipes` named. */
export interface CatalogueVisibility {
  show?: boolean
  recipes: string[]
}

type Leader = Pick<Professional, 'quelvoRecipes'> | undefined

/** The catalogue has each dish once for every language, and what is hidden is hidden in all of them. */
export const editionId = (dish: string, language: string) => `${dish}--${language}`
const dishOf = (id: string) => id.split('--')[0]!

/** The id of the recipe in this language. A team's own recipes are written in one language only. */
export const recipeInLanguage = (id: string, language: string) =>
  id.includes('--') ? editionId(dishOf(id), language) : id

export function isCatalogueShown(leader: Leader): boolean {
  return !leader?.quelvoRecipes || leader.quelvoRecipes.show === true
}

export function isHiddenFromClients(leader: Leader, recipeId: string): boolean {
  const { show, recipes = [] } = leader?.quelvoRecipes ?? {}
  if (recipes.length === 0) return !isCatalogueShown(leader)
  return show === recipes.some((id) => dishOf(id) === dishOf(recipeId))
}

/** The setting that shows this recipe if it was hidden, or hides it if it was shown, and changes no other. */
export function withRecipeTurned(leader: Leader, recipeId: string): Required<CatalogueVisibility> {
  const { recipes = [] } = leader?.quelvoRecipes ?? {}
  const others = recipes.filter((id) => dishOf(id) !== dishOf(recipeId))
  return {
    show: isCatalogueShown(leader),
    recipes: others.length < recipes.length ? others : [...recipes, recipeId],
  }
}
