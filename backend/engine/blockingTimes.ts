/** Measures how long each kind of work blocks the backend: while it lasts, nobody else is answered. */
export class BlockingTimes {
  /** The longest of each kind, in milliseconds. */
  readonly longest = new Map<string, number>()

  during<T>(kind: string, work: () => T): T {
    const begun = performance.now()
    try {
      return work()
    } finally {
      const took = performance.now() - begun
      if (took > (this.longest.get(kind) ?? 0)) this.longest.set(kind, took)
    }
  }
}
