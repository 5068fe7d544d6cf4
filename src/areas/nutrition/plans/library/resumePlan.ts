import { offerUnsavedItem } from '@/areas/library'
import { escaped } from '@/records'
import type { PlanContent } from '@/records/nutrition'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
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
    question: resumeQuestion,
    async load(id) {
      const plan = await qvCall('getNutriPlanById', id)
      return plan?.removed ? null : plan
    },
    open: openLibraryPlan,
  })
