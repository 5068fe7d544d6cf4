/*
 * Builds the platform's recipes from the written dishes, one for each dish and language, with an
 * id made from both.
 */
import { ofPlatform } from '@/records/library'
import { editionId, type Recipe } from '@/records/nutrition'
import { languages, wordsIn } from '@/texts'
import { breakfasts } from './breakfasts'
import { preparationIn, tagNames } from './dish'
import { mains } from './mains'

export function catalogueRecipes(): Recipe[] {
  // Breakfasts and mains share one set of ids: with the same id in both, the main would replace
  // the breakfast.
  return Object.entries({ ...breakfasts, ...mains }).flatMap(([id, dish]) =>
    languages.map((language): Recipe => {
      // The first text is the name; the steps become numbered lines, "1. …" and "2. …".
      const [name, ...steps] = wordsIn(language, dish)
      return {
        ...ofPlatform,
        _id: editionId(id, language),
        language,
        name,
        description: steps.map((step, place) => `${place + 1}. ${step}`).join('\n'),
        tags: dish.tags.map((tag) => wordsIn(language, tagNames[tag])),
        url: false,
        images: false,
        thumbnailUrl: `/img/recipes/${id}.svg`,
        preparation: preparationIn(dish, language),
      }
    }),
  )
}
