import { escaped } from '@/records'
import { freshPlan, randomMealId, type NutritionPlan, type PlanContent } from '@/records/nutrition'
import { openDialog, openWithDraft, type ResumeQuestion } from '@/shell/kit'
import { t } from '@/shell/language'
import { libraryDestination, planDrafts, type PlanDestination } from './destination'

export const resumeQuestion = ({ name }: PlanContent): ResumeQuestion => ({
  title: t('library.nutrition.nutritionplans.NOTSAVE'),
  text: t(
    'library.nutrition.nutritionplans.CONTINUE',
    escaped(name.trim() || t('library.nutrition.nutritionplans.UNNAMED')),
  ),
})

/**
 * Opens the editor on a plan, or on a new one. Unsaved changes for the same destination are restored. True if the
 * plan was saved.
 */
export function openPlanEditor(destination: PlanDestination, plan?: PlanContent): Promise<boolean> {
  const opened = plan ?? freshPlan(randomMealId())
  return openWithDraft({
    drafts: planDrafts,
    destination: destination.place,
    question: resumeQuestion,
    open: () =>
      openDialog(() => import('./editor/newNutritionModal.vue'), { destination, opened, isEdit: !!plan }),
  })
}

/** Opens a plan of the library or of the review queue or, without one, a new plan. */
export const openLibraryPlan = (plan?: NutritionPlan) => openPlanEditor(libraryDestination(plan), plan)
