import type { Act } from '@/realtime'

interface Running {
  act?: Act
  unanswered: number
  isWaiting: boolean
}

const running = new Set<Running>()

/**
 * Runs what somebody has set off. The calls that it makes bear its name, and outlive the page (`Connection.call`). What a
 * screen asks by itself is no act.
 */
export async function asAct<T>(act: Act | undefined, work: () => T): Promise<Awaited<T>> {
  const mine: Running = { act, unanswered: 0, isWaiting: false }
  running.add(mine)
  try {
    return await work()
  } finally {
    running.delete(mine)
  }
}

/**
 * Makes a call in the name of the act that it belongs to. Whoever waits for an answer asks nothing else meanwhile, so
 * what a screen asks of its own accord is not mistaken for it.
 */
export async function inNameOfAct<T>(call: (act?: Act) => Promise<T>): Promise<T> {
  const mine = [...running].findLast(({ isWaiting }) => !isWaiting)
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
