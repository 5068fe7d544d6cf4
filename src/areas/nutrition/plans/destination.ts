import { submitLibraryItem } from '@/areas/library'
import type { NutritionPlan, PlanContent } from '@/records/nutrition'
import { defineDrafts, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { apiOf } from '@/shell/live'

/**
 * Where a plan is stored. Drafts are kept by this and not by the plan's `_id`, which a client's or program's copy
 * shares with the original.
 */
export interface PlanPlace {
  to: 'library' | 'client' | 'program'
  /** The id of the plan or task; undefined for a new one. */
  id?: string
  /** Whatever else distinguishes the place: the client, the program, the day. */
  within?: Record<string, string | number>
}

/** Given to the plan editor by its caller: where the plan comes from, and how it is saved. */
export interface PlanDestination {
  place: PlanPlace
  /** The library plan or the review queue's entry that is edited. It decides who may save, delete and validate. */
  item?: NutritionPlan
  /** The plan can't be saved, whatever the user's rights. */
  readOnly?: boolean
  /**
   * Returns the plan as it is stored now. Needed if it is not in the library and somebody else can change it while it
   * is edited.
   */
  current?(): PlanContent | undefined
  /**
   * Saves the plan and shows that it is done. The editor then closes. If this throws, it stays open with all that was
   * entered. `item` is the library's current version.
   */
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

/** Saves to the library. `opened` is a library plan or an entry of the review queue; leave it out for a new plan. */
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
