import type { UserAction } from '@/realtime'
import { openPath } from '@/shell/pages/notFound'

interface Running {
  act?: UserAction
  unanswered: number
  isWaiting: boolean
  /** The page on which it was set off, or to which it has led. */
  page: string
}

const running = new Set<Running>()

/** Whoever waits for an answer does nothing else meanwhile. */
const currentlyRunning = () => [...running].findLast(({ isWaiting }) => !isWaiting)

/** Whether the person has gone on to another page since he has set off what is being done. */
export function hasLeftPage(): boolean {
  const mine = currentlyRunning()
  return mine !== undefined && mine.page !== openPath.value
}

/** What is being done has led on to the page that is open now. */
export function noteNavigation(): void {
  const mine = currentlyRunning()
  if (mine) mine.page = openPath.value
}

/**
 * Runs what somebody has set off. The calls that it makes bear its name, and outlive the page (`Connection.call`). What a
 * screen asks by itself is no act.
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
 * Makes a call in the name of the act that it belongs to, for which what a screen asks of its own accord is not
 * mistaken.
 */
export async function withUserAction<T>(call: (act?: UserAction) => Promise<T>): Promise<T> {
  const mine = currentlyRunning()
  if (!mine) return call()
  mine.unanswered++
  // It may ask several things in one breath.
  setTimeout(() => (mine.isWaiting = mine.unanswered > 0))
  try {
    return await call(mine.act)
  } finally {
    mine.isWaiting = --mine.unanswered > 0
  }
}
