/*
 * Defines what the fields of a recipe must look like and builds the methods that change recipes
 * from that shape. `libraryMethods` supplies these methods, which are only given their public
 * names here. The search by name is the one written out, as it decides how much of a colleague's
 * recipe the caller learns.
 */
import { refuse } from '@/records'
import { maySeeItem } from '@/records/library'
import { convertMacroToNumber } from '@/records/nutrition'
import { leaderOfStaff, photosOrNone, staff } from '@backend/access'
import { libraryMethods } from '@backend/areas/library/libraryMethods'
import { libraryOf } from '@backend/areas/library/libraryOf'
import { is, query } from '@backend/engine'
import { figure, foodEntryShape } from '../foods/shapes'

const total = is.transformed(figure, convertMacroToNumber)

/**
 * Zero rations pass `is.number(0)` but are falsy, so `||` refuses them. A duration needs its
 * colon, with up to two digits on each side: `00:20` and `1:5` pass, an empty text doesn't.
 */
const preparation = is.object({
  rations: is.transformed(is.number(0), (rations) => rations || refuse('invalid-argument')),
  duration: is.transformed(is.text(5), (time) =>
    /^\d{0,2}:\d{0,2}$/.test(time) ? time : refuse('invalid-argument'),
  ),
  foodList: is.list(foodEntryShape, 200),
  macros: is.object({
    currentEnergy: total,
    currentFat: total,
    currentCarbs: total,
    currentProtein: total,
    currentFiber: total,
  }),
})

const usual = libraryMethods(
  libraryOf('Recipes'),
  is.object({
    name: is.filled(200),
    description: is.text(10_000),
    url: is.either([is.exactly(false), is.trimmed()]),
    images: photosOrNone('recipePhoto'),
    tags: is.transformed(is.list(is.filled(60), 50), (tags) => [
      ...new Set(tags.map((tag) => tag.toLowerCase())),
    ]),
    preparation,
  }),
)

export const editing = {
  /**
   * Finds a recipe of the team by its name, ignoring capitals. If the caller may not see a colleague's recipe, the
   * answer holds only its name.
   */
  getRecipeByName: query({
    who: staff,
    args: [is.object({ name: is.text(200), profId: is.ignored() })],
    // The team comes from the context, never from `profId`. ` RICE ` finds `Rice`, but a removed
    // recipe or one of the catalogue isn't found, and the answer is then undefined.
    run(context, { name }) {
      const wanted = name.trim().toLowerCase()
      const own = context.store.Recipes.find({ team: context.team, removed: false })
      const recipe = own.find((one) => one.name.toLowerCase() === wanted)
      return recipe && !maySeeItem(context, recipe, leaderOfStaff(context)) ? { name: recipe.name } : recipe
    },
  }),

  addRecipePrivate: usual.add,
  updateRecipe: usual.update,
  removeRecipe: usual.remove,
  addRecipeToValidate: usual.addToValidate,
  updateRecipeReturnValidation: usual.returnValidation,
  updateRecipeToValidate: usual.updateToValidate,
  validateRecipe: usual.validate,
}
