import { openPlanEditor } from '@/areas/nutrition'
import { viewWorkout } from '@/areas/training'
import type { PlanContent } from '@/records/nutrition'
import { planIdOf, replaceTask, type PlannedTask, type TaskDraft } from '@/records/programs'
import { now } from '@/shell/clock'
import { callWhileLoading, openDialog, toast, toastFailure } from '@/shell/kit'
import { t } from '@/shell/language'
import type { Board } from '../board/useBoard'
import { writeWorkout } from './writeWorkout'

/** A body check is all said by its title. */
export const hasContent = ({ type }: PlannedTask) => type !== 'bodyStats' && type !== 'bodyPhoto'

/** To change it, or on a board that cannot be changed to look at it. */
export function openTask(board: Board, task: PlannedTask): unknown {
  const readOnly = !board.editable
  const place = { id: task.id, within: { programId: board.programId } }
  const replace = (changed: TaskDraft | undefined) =>
    void (changed && board.apply(replaceTask, task.id, changed, now()))

  async function openPlan(planned: PlannedTask<'nutrition'>) {
    const _id = planIdOf(planned)!
    const plan = planned.nutritionPlan ?? (await callWhileLoading('getNutriPlanById', _id))
    if (!plan) return toast(t('programs.board.PLAN_GONE'), 'danger')
    const store = async (own: PlanContent) =>
      replace({ type: 'nutrition', title: own.name, nutritionPlanId: _id, nutritionPlan: { ...own, _id } })
    await openPlanEditor({ place: { to: 'program', ...place }, readOnly, store }, plan)
  }

  switch (task.type) {
    case 'workout':
      return readOnly ? viewWorkout(task.workout) : writeWorkout(place, task.workout, replace)
    case 'nutrition':
      return openPlan(task).catch(toastFailure)
    case 'cardio':
      return openDialog(() => import('./editCardioModal.vue'), { task, readOnly }).then(replace)
    case 'videoSession':
      return openDialog(() => import('./editVideoSessionModal.vue'), { task, readOnly }).then(replace)
    case 'liveSession':
      return openDialog(() => import('./editSessionModal.vue'), { task, readOnly }).then(replace)
    case 'programMsg':
      return openDialog(() => import('./editMsgModal.vue'), { task, readOnly }).then(replace)
    case 'programForm':
      return openDialog(() => import('./editFormEventModal.vue'), { task, readOnly }).then(replace)
    case 'bodyStats':
    case 'bodyPhoto':
      return undefined
    default:
      return task satisfies never
  }
}
