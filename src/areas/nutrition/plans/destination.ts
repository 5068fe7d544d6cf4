import { submitLibraryItem } from '@/areas/library'
import type { NutritionPlan, PlanContent } from '@/records/nutrition'
import { defineDrafts, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { apiOf } from '@/shell/live'

/** The copies of clients and programs share their plan's `_id`, so unsaved work is told apart by where it goes. */
export interface PlanPlace {
  to: 'library' | 'client' | 'program'
  /** Of the plan or task; none for a new one. */
  id?: string
  /** Whatever else tells them apart: the client, the program, the day. */
  within?: Record<string, string | number>
}

/** What the editor's opener says about where the plan goes. */
export interface PlanDestination {
  place: PlanPlace
  /** The library's plan or the queue's entry that is being changed. It decides who may save, delete and validate. */
  item?: NutritionPlan
  /** Only to be looked at, whatever its reader's rights. */
  readOnly?: boolean
  /** As it is stored now, where that is not the library and somebody else may change it meanwhile. */
  current?(): PlanContent | undefined
  /** Says how it went. The editor closes when this is done; it stays, with all that was entered, on a refusal. Gets the item as it stands then. */
  store(plan: PlanContent, item?: NutritionPlan): Promise<void>
}

export const planDrafts = defineDrafts<PlanContent, PlanPlace>('autoSaveNutriPlan')

export const planCalls = apiOf({
  add: 'addNutritionPlanPrivate',
  addToValidate: 'addNutritionPlanToValidate',
  update: 'updateNutritionPlan',
  returnValidation: 'updateNutritionPlanReturnValidation',
  updateToValidate: 'updateNutritionPlanToValidate',
  validate: 'validateNutritionPlan',
  remove: 'removeNutritionPlan',
})

/** For a plan of the library, an entry of the queue, or nothing yet. */
export function libraryDestination(opened?: NutritionPlan): PlanDestination {
  return {
    place: { to: 'library', ...(opened && { id: opened._id }) },
    item: opened,
    async store(plan, item) {
      const { way } = await submitLibraryItem(planCalls, { ...item, ...plan }, item)
      const isSent = way === 'addToValidate' || way === 'returnValidation'
      const saved = item ? t('modals.newplan.EDITOK') : t('library.nutrition.nutritionplans.CREATEPLAN')
      showDone(
        t('rovorizovide.PERFECT'),
        isSent ? t('library.nutrition.nutritionplans.SENT_TO_REVIEW') : saved,
      )
    },
  }
}
