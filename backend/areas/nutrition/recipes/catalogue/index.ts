import { ofPlatform } from '@/records/library'
import { editionId, type Recipe } from '@/records/nutrition'
import { languages } from '@/texts'
import { breakfasts } from './breakfasts'
import { preparationIn, tagNames } from './dish'
import { mains } from './mains'

export function catalogueRecipes(): Recipe[] {
  return Object.entries({ ...breakfasts, ...mains }).flatMap(([id, dish]) =>
    languages.map((language): Recipe => {
      const [name, ...steps] = dish[language]
      return {
        ...ofPlatform,
        _id: editionId(id, language),
        language,
        name,
        description: steps.map((step, place) => `${place + 1}. ${step}`).join('\n'),
        tags: dish.tags.map((tag) => tagNames[tag][language]),
        url: false,
        images: false,
        thumbnailUrl: `/img/recipes/${id}.svg`,
        preparation: preparationIn(dish, language),
      }
    }),
  )
}
