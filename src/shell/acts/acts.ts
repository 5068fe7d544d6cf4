import type { UserAction } from '@/realtime'
import { openPath } from '@/shell/pages/notFound'

interface Running {
  act?: UserAction
  unanswered: number
  isWaiting: boolean
  /** The page on which the action was started, or to which it has led since. */
  page: string
}

const running = new Set<Running>()

/** The newest action that is not waiting for the backend: a call made right now must come from it. */
const currentlyRunning = () => [...running].findLast(({ isWaiting }) => !isWaiting)

/** Whether the user has gone to another page since starting the action that is running. */
export function hasLeftPage(): boolean {
  const mine = currentlyRunning()
  return mine !== undefined && mine.page !== openPath.value
}

/** The running action itself has opened the current page, so the user doesn't count as having left. */
export function noteNavigation(): void {
  const mine = currentlyRunning()
  if (mine) mine.page = openPath.value
}

/**
 * Runs the work that a user has started. Its calls carry the action's name and outlive the page (`Connection.call`).
 * For what a screen asks by itself, `act` is `undefined`.
 */
export async function asUserAction<T>(act: UserAction | undefined, work: () => T): Promise<Awaited<T>> {
  const mine: Running = { act, unanswered: 0, isWaiting: false, page: openPath.value }
  running.add(mine)
  try {
    return await work()
  } finally {
    running.delete(mine)
  }
}

/**
 * Makes a call and attaches the running action to it, if there is one. Calls that a screen makes by itself get none.
 */
export async function withUserAction<T>(call: (act?: UserAction) => Promise<T>): Promise<T> {
  const mine = currentlyRunning()
  if (!mine) return call()
  mine.unanswered++
  // The action counts as waiting only after this tick, because it may make several calls at once.
  setTimeout(() => (mine.isWaiting = mine.unanswered > 0))
  try {
    return await call(mine.act)
  } finally {
    mine.isWaiting = --mine.unanswered > 0
  }
}
