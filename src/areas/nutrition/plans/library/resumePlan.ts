import { offerUnsavedItem } from '@/areas/library'
import { escaped } from '@/records'
import type { PlanContent } from '@/records/nutrition'
import { t } from '@/shell/language'
import { planDrafts } from '../destination'
import { openLibraryPlan } from '../openPlan'

export const resumeQuestion = ({ name }: PlanContent) => ({
  title: t('library.nutrition.nutritionplans.NOTSAVE'),
  text: t(
    'library.nutrition.nutritionplans.CONTINUE',
    escaped(name.trim() || t('library.nutrition.nutritionplans.UNNAMED')),
  ),
})

export const offerUnsavedPlan = () =>
  offerUnsavedItem(planDrafts, {
    kind: 'NutritionPlans',
    question: resumeQuestion,
    open: openLibraryPlan,
  })
