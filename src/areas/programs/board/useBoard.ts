import { inject, provide, type InjectionKey, type Ref } from 'vue'
import type { ProgramBody } from '@/records/programs'

/** What the components for weeks and days and the task dialogs share. */
export interface Board {
  /** Distinguishes the unsaved workouts and plans of this program from those of others. */
  programId: string
  editable: boolean
  body: Readonly<Ref<ProgramBody>>
  /** Applies one of the board's functions: `board.apply(copyWeek, 2)`. */
  apply<Args extends unknown[]>(
    change: (body: ProgramBody, ...args: Args) => ProgramBody,
    ...args: Args
  ): void
}

const boardKey: InjectionKey<Board> = Symbol()

export const useBoard = () => inject(boardKey)!

export function provideBoard(body: Ref<ProgramBody>, about: Pick<Board, 'programId' | 'editable'>): Board {
  const board: Board = {
    ...about,
    body,
    apply: (change, ...args) => (body.value = change(body.value, ...args)),
  }
  provide(boardKey, board)
  return board
}
