/*
 * Connects the recipe form to the shared library editor: it supplies the server calls, the wording
 * and the fields to save, and reports viewing and saving to tracking. New recipes pass a check for
 * a free name before they are sent, while the other calls go straight to the server. The view is
 * reported once, when the editor is set up.
 */
import type { Ref } from 'vue'
import { useRoute } from 'vue-router'
import { useLibraryEditor } from '@/areas/library'
import { refuse } from '@/records'
import type { Recipe, RecipeFields } from '@/records/nutrition'
import { t } from '@/shell/language'
import { apiOf, caller, qvCall } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { TRACKING_EVENTS } from '../tracking'
import { fieldsOf, type RecipeForm } from './form'

/**
 * Maps the name of the current route to the source reported with the view event. A route that
 * isn't listed is reported as 'nutri_plan'.
 */
const sources: Record<string, string> = {
  libraryRecipes: 'library_nutrition_recipes',
  clientNutrition: 'nutritional_plan',
  clientPlanification: 'nutritional_plan',
}

interface Opened {
  stored: Readonly<Ref<Recipe | undefined>>
  readOnly: boolean
}

/** Saves, validates and deletes a recipe, and reports these actions for tracking. */
export function useRecipeEditor({ stored, readOnly }: Opened, form: RecipeForm, done: () => void) {
  // Fixed at setup: a recipe that was new when opened is still reported as 'new' when saved, even
  // if `stored` has been filled by then.
  const type = stored.value ? 'edited' : 'new'

  const editor = useLibraryEditor<RecipeFields>({
    // Passed as a function, so the editor gets the current value of the ref and not the one from
    // setup.
    item: () => stored.value,
    readOnly,
    // Builds the fields from the form at the time of the call, so later edits are included.
    fields: () => fieldsOf(form),
    calls: {
      // Only the two calls that create a recipe check the name. On an update, the lookup could
      // find the recipe itself and refuse an unchanged name.
      add: async (fields) => qvCall('addRecipePrivate', await withFreeName(fields)),
      addToValidate: async (fields) => qvCall('addRecipeToValidate', await withFreeName(fields)),
      ...apiOf({
        update: 'updateRecipe',
        returnValidation: 'updateRecipeReturnValidation',
        updateToValidate: 'updateRecipeToValidate',
        validate: 'validateRecipe',
        remove: 'removeRecipe',
      }),
    },
    words: {
      createdTitle: t('modals.viewrecipe.NEWRECIPE'),
      created: t('modals.viewrecipe.CREATERECIPE'),
      updated: t('modals.viewrecipe.UPDATERECIPE'),
      sentToReview: t('modals.viewrecipe.VALRECIPE'),
      validateQuestion: t('library.nutrition.valcontent.VALRECIPE'),
      deleteWarning: t('library.nutrition.recipes.NOTRETURN'),
      deleted: t('library.nutrition.recipes.DELETEOK'),
    },
    saved: () =>
      analyticsTrack(TRACKING_EVENTS.recipe.PRO_CORE_RECIPE_CREATE_SAVE, {
        ...described(fieldsOf(form)),
        type,
      }),
    done,
  })

  // useRoute relies on injection, so this has to run synchronously while the component is being
  // set up. A recipe that can't be edited is reported as 'preview', whatever `type` says.
  analyticsTrack(TRACKING_EVENTS.recipe.PRO_CORE_RECIPE_VIEW, {
    source: sources[String(useRoute().name)] ?? 'nutri_plan',
    type: editor.editable ? type : 'preview',
  })
  return editor
}

/**
 * Passes the fields through unchanged if this professional has no recipe of that name, and refuses
 * with 'name-taken' otherwise. The caller must have a professional, or reading its id throws.
 */
async function withFreeName(fields: RecipeFields): Promise<RecipeFields> {
  const namesake = await qvCall('getRecipeByName', { name: fields.name, profId: caller().professional!._id })
  return namesake ? refuse('name-taken') : fields
}

/**
 * Flattens the fields into the properties of the tracking event. For video and images, false alone
 * means there is none. The tags become one string: 'vegan' and 'quick' give "vegan, quick".
 */
function described({ name, url, images, tags, description, preparation }: RecipeFields) {
  const { rations, duration, macros } = preparation
  return {
    recipe_name: name,
    video_link: url !== false,
    image_upload: images !== false,
    tags: tags.join(', '),
    portions: rations,
    prep_time: duration,
    instruction: description,
    calories: macros.currentEnergy,
    protein: macros.currentProtein,
    carbs: macros.currentCarbs,
    fat: macros.currentFat,
    fiber: macros.currentFiber,
  }
}
