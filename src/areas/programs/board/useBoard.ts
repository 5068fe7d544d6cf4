import { inject, provide, type InjectionKey, type Ref } from 'vue'
import { areTooMany, countTasks, PROGRAM_LIMITS, type ProgramBody } from '@/records/programs'
import { toast } from '@/shell/kit'
import { t } from '@/shell/language'

/** What the components for weeks and days and the task dialogs share. */
export interface Board {
  /** Distinguishes the unsaved workouts and plans of this program from those of others. */
  programId: string
  editable: boolean
  body: Readonly<Ref<ProgramBody>>
  /**
   * Applies one of the board's functions: `board.apply(copyWeek, 2)`. If the program would get too many tasks, a message
   * says so, nothing changes, and this returns false.
   */
  apply<Args extends unknown[]>(
    change: (body: ProgramBody, ...args: Args) => ProgramBody,
    ...args: Args
  ): boolean
  /** Whether another task fits. If not, a message says so. */
  hasRoom(): boolean
}

const boardKey: InjectionKey<Board> = Symbol()

export const useBoard = () => inject(boardKey)!

export function provideBoard(body: Ref<ProgramBody>, about: Pick<Board, 'programId' | 'editable'>): Board {
  function fits(tasks: number): boolean {
    if (!areTooMany(tasks, countTasks(body.value))) return true
    toast(t('errors.too-many-tasks', { most: PROGRAM_LIMITS.tasks }), 'danger')
    return false
  }

  const board: Board = {
    ...about,
    body,
    apply(change, ...args) {
      const changed = change(body.value, ...args)
      if (!fits(countTasks(changed))) return false
      body.value = changed
      return true
    },
    hasRoom: () => fits(countTasks(body.value) + 1),
  }
  provide(boardKey, board)
  return board
}
