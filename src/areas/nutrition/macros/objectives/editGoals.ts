import type { PlanContent } from '@/records/nutrition'
import { openDialog } from '@/shell/kit'

/** Brings the plan with its new objectives; nothing when the dialog is cancelled. */
export const editGoals = (plan: PlanContent) => openDialog(() => import('./editGoalsModal.vue'), { plan })
