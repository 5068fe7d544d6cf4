/*
 * Opens the viewer or editor that fits a task and brings the result back to the board. Workouts
 * and nutrition plans are saved through `replace`, which can run repeatedly while their editor is
 * open and reads the board anew each time. The other editable kinds use a dialog that gives one
 * result, which `edit` works into the program's body with `editPart`. The task's place is noted on
 * opening, so that a task deleted in the meantime can be put back.
 */
import { openPlanEditor } from '@/areas/nutrition'
import { viewWorkout } from '@/areas/training'
import { refuse } from '@/records'
import type { PlanContent } from '@/records/nutrition'
import {
  addTask,
  daysOf,
  isEndTask,
  planIdOf,
  plannedOn,
  replaceTask,
  tasksOf,
  weekIdsOf,
  type PlannedTask,
  type TaskDraft,
} from '@/records/programs'
import { now } from '@/shell/clock'
import { callWhileLoading, editPart, openDialog, toast, toastFailure } from '@/shell/kit'
import { t } from '@/shell/language'
import type { Board } from '../board/useBoard'
import { wordsOfClash } from '../clashWords'
import { writeWorkout } from './writeWorkout'

/** False for body checks, which have nothing but a title. */
export const hasContent = ({ type }: PlannedTask) => type !== 'bodyStats' && type !== 'bodyPhoto'

/** Opens a task of a program's board for editing or, if the board is read-only, for reading. */
export function openTask(board: Board, task: PlannedTask): unknown {
  // A read-only board still opens the dialogs, which receive `readOnly`; only the workout has a
  // separate viewer.
  const readOnly = !board.editable
  const place = { id: task.id, within: { programId: board.programId } }

  /** The task as it is on the board now, including what colleagues have saved. */
  const current = () =>
    tasksOf(board.body.value).find((one): one is PlannedTask => !isEndTask(one) && one.id === task.id)

  // The week is remembered by its id, since its position can change while the editor is open.
  // `day` counts from 0: a task on day 10 has 9, and floor(9 / 7) = 1 is the second week.
  const before = board.body.value
  const day = daysOf(before).findIndex((one) => plannedOn(one).some(({ id }) => id === task.id))
  const weekId = weekIdsOf(before)[Math.floor(day / 7)]!

  /**
   * Replaces the task. If it was deleted meanwhile, it returns to its day. Only for editors that merge colleagues'
   * changes of the task themselves.
   */
  function replace(changed: TaskDraft): void {
    // `current()` is asked at each save, not just on opening, because a colleague may delete the
    // task between two saves.
    if (current()) return void board.apply(replaceTask, task.id, changed, now())
    const week = weekIdsOf(board.body.value).indexOf(weekId)
    // If the week is gone as well, there is no day to return to. Going on with -1 would give a day
    // number below 1.
    if (week === -1) refuse('not-found')
    // Day numbers count from 1. A task from day 10 has `day` 9, so if its week is now the third,
    // with index 2, it returns to 7 * 2 + 2 + 1 = 17. Passing the old id lets `current()` find the
    // task again at the next save.
    board.apply(addTask, 7 * week + (day % 7) + 1, changed, now(), task.id)
  }

  // Takes the promise of a dialog that is already open, so awaiting it again gives the same answer
  // and never opens a second dialog. A dialog closed without a result yields undefined, and the
  // board stays as it is.
  async function edit(opened: Promise<TaskDraft | undefined>) {
    const edited = await editPart(
      () => board.body.value,
      async (body) => {
        const changed = await opened
        return changed && replaceTask(body, task.id, changed, now())
      },
      wordsOfClash,
    )
    // `edited` is already a complete body, so the function given to `apply` ignores its argument.
    if (edited) board.apply(() => edited)
  }

  // A plan changed for this task is opened directly; otherwise the library's plan is fetched, and
  // a message appears if it no longer exists.
  async function openPlan(planned: PlannedTask<'nutrition'>) {
    const _id = planIdOf(planned)!
    const plan = planned.nutritionPlan ?? (await callWhileLoading('getNutriPlanById', _id))
    if (!plan) return toast(t('programs.board.PLAN_GONE'), 'danger')
    // Saving puts a copy of the plan into the task under the library plan's id. From then on
    // `titleOfTask` shows the task's own title instead of the plan's current name in the library.
    const store = async (own: PlanContent) =>
      replace({ type: 'nutrition', title: own.name, nutritionPlanId: _id, nutritionPlan: { ...own, _id } })
    // Undefined as long as the task still uses the library's plan, and also if the task has been
    // deleted.
    const ownPlan = () => {
      const latest = current()
      return latest?.type === 'nutrition' ? latest.nutritionPlan : undefined
    }
    await openPlanEditor({ place: { to: 'program', ...place }, readOnly, current: ownPlan, store }, plan)
  }

  switch (task.type) {
    case 'workout':
      if (readOnly) return viewWorkout(task.workout)
      // The last argument lets the editor read the workout as it is on the board now, next to the
      // one it was opened with.
      return writeWorkout(place, task.workout, replace, () => {
        const latest = current()
        return latest?.type === 'workout' ? latest.workout : undefined
      })
    case 'nutrition':
      // Fetching the plan can fail, and the failure is shown here as a message, so callers needn't
      // handle it.
      return openPlan(task).catch(toastFailure)
    case 'cardio':
      return edit(openDialog(() => import('./editCardioModal.vue'), { task, readOnly }))
    case 'videoSession':
      return edit(openDialog(() => import('./editVideoSessionModal.vue'), { task, readOnly }))
    case 'liveSession':
      return edit(openDialog(() => import('./editSessionModal.vue'), { task, readOnly }))
    case 'programMsg':
      return edit(openDialog(() => import('./editMsgModal.vue'), { task, readOnly }))
    case 'programForm':
      return edit(openDialog(() => import('./editFormEventModal.vue'), { task, readOnly }))
    // These are the two types for which `hasContent` is false, so the two places have to agree.
    case 'bodyStats':
    case 'bodyPhoto':
      return undefined
    default:
      // Fails to compile if a type of task is added without a case above.
      return task satisfies never
  }
}
