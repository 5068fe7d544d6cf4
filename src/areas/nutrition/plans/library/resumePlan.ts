/*
 * Ties the plan drafts, their resume question and the library's plan opener together, so that a
 * plan left unsaved can be offered again and continued in the editor.
 */
import { offerUnsavedItem } from '@/areas/library'
import { planDrafts } from '../destination'
import { openLibraryPlan, resumeQuestion } from '../openPlan'

export const offerUnsavedPlan = () =>
  offerUnsavedItem(planDrafts, {
    kind: 'NutritionPlans',
    question: resumeQuestion,
    open: openLibraryPlan,
  })
