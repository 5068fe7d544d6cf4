/**
 * Holds the shape of a result and the few functions that time work and word the outcome.
 * Benchmarks either take a median of their own times or hand two rivals to `compared`.
 */
export interface Row {
  name: string
  result: string
}

/** `start` prepares a run outside the measured time. The fastest run counts, since it was disturbed least. */
function fastest(start: () => () => void, runs = 7): number {
  const times: number[] = []
  for (let i = 0; i < runs; i++) {
    const work = start()
    // Only there if Node runs with its garbage collector exposed; otherwise this does nothing.
    globalThis.gc?.()
    const from = performance.now()
    work()
    times.push(performance.now() - from)
  }
  return Math.min(...times)
}

export async function timed(work: () => Promise<unknown>): Promise<number> {
  const from = performance.now()
  await work()
  return performance.now() - from
}

export function median(times: number[]): number {
  // Nine times give the fifth. An even number gives the upper of the two in the middle.
  return times.toSorted((a, b) => a - b)[times.length >> 1]!
}

export function compared(name: string, ours: () => () => void, theirs: () => () => void): Row {
  const [mine, other] = [fastest(ours), fastest(theirs)]
  // Above 1 the first side is faster: 20 ms against 50 ms gives 2.5.
  const times = (other / mine).toFixed(1)
  return { name, result: `${shown(mine)}, @tanstack/db ${shown(other)}: ${times} times as fast` }
}

export function shown(milliseconds: number): string {
  return `${milliseconds < 10 ? milliseconds.toFixed(1) : Math.round(milliseconds)} ms`
}
