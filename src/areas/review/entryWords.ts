/*
 * Finds the wording for an entry of the review queue by its kind. wordFor gets the kind, looks up
 * the text key in a table, and lets verticalText turn that key into the text to show. A gap at
 * either step gives an empty string, so callers can pass the result on without a check.
 */
import { kindOfEntry, type ItemToValidate, type ReviewedKind } from '@/records/library'
import { verticalText } from '@/shell/words/verticals'

type Word = 'kind' | 'validateQuestion' | 'deleteWarning' | 'deleted'

/**
 * Record makes the compiler demand a row for every ReviewedKind, while Partial lets a row leave
 * words out. FilesForClients and Programs do that: without deleteWarning and deleted, wordFor
 * returns '' for both.
 */
const keys: Record<ReviewedKind, Partial<Record<Word, string>>> = {
  Exercises: {
    kind: 'library.activity.exercises.TITLE',
    validateQuestion: 'library.nutrition.valcontent.VALEXERCISE',
    deleteWarning: 'library.activity.exercises.NOTRETURN',
    deleted: 'library.activity.exercises.DELETEOK',
  },
  Workouts: {
    kind: 'clients.groups.WORKOUT',
    validateQuestion: 'library.nutrition.valcontent.VALIDATEWORKOUT',
    deleteWarning: 'library.activity.workouts.NOTRETURN',
    deleted: 'library.activity.workouts.DELETEOK',
  },
  VideoSessions: {
    kind: 'clients.groups.VIDEOSESS',
    validateQuestion: 'library.nutrition.valcontent.VALVIDEO',
    deleteWarning: 'library.activity.videosessions.NOTRETURN',
    deleted: 'library.activity.videosessions.DELETEOKVIDEO',
  },
  Recipes: {
    kind: 'library.nutrition.recipes.TITLE',
    validateQuestion: 'library.nutrition.valcontent.VALRECIPE',
    deleteWarning: 'library.nutrition.recipes.NOTRETURN',
    deleted: 'library.nutrition.recipes.DELETEOK',
  },
  Food: {
    kind: 'clients.clientside.nutrition.FOOD',
    validateQuestion: 'library.nutrition.valcontent.VALFOOD',
    deleteWarning: 'library.nutrition.food.NOTRETURN',
    deleted: 'library.nutrition.food.DELETEOK',
  },
  NutritionPlans: {
    kind: 'library.nutrition.nutritionplans.TITLE',
    validateQuestion: 'library.nutrition.valcontent.VALPLAN',
    deleteWarning: 'library.nutrition.nutritionplans.NOTRETURN',
    deleted: 'library.nutrition.nutritionplans.DELETEOK',
  },
  FilesForClients: {
    kind: 'clients.groups.DOCUMENT',
    validateQuestion: 'library.nutrition.valcontent.VALDOCUMENT',
  },
  Programs: {
    kind: 'clients.groups.PROGRAM',
    validateQuestion: 'library.nutrition.valcontent.VALPROGRAM',
  },
}

/** What the queue says about an entry, in the words of its kind; empty where that has none. */
export function wordFor(entry: ItemToValidate, word: Word): string {
  const kind = kindOfEntry(entry)
  // The kind is checked first because an entry may have none to index with. For Recipes and
  // 'deleted' the key is 'library.nutrition.recipes.DELETEOK'; for Programs it is undefined.
  const key = kind && keys[kind][word]
  // A missing key stops here and is never passed to verticalText.
  return key ? verticalText(key) : ''
}
