type Work = () => Promise<void>

/**
 * Runs pieces of work one after the other. People take turns, so that somebody with much work doesn't hold up the
 * others, and so do networks, since one person can have many accounts.
 */
export class Turns {
  /** The waiting work, by network and then by person. The first entry is the next to run. */
  private readonly waiting = new Map<string, Map<string, Work[]>>()
  private isBusy = false

  take<T>(who: string, work: () => Promise<T>, network = ''): Promise<T> {
    return new Promise((resolve, reject) => {
      const there = this.waiting.get(network) ?? new Map<string, Work[]>()
      there.set(who, [...(there.get(who) ?? []), () => work().then(resolve, reject)])
      this.waiting.set(network, there)
      if (!this.isBusy) void this.goOn()
    })
  }

  private async goOn(): Promise<void> {
    this.isBusy = true
    for (const [network, there] of this.waiting) {
      const [who, [work, ...others]] = there.entries().next().value!
      there.delete(who)
      if (others.length > 0) there.set(who, others)
      this.waiting.delete(network)
      if (there.size > 0) this.waiting.set(network, there)
      await work!()
    }
    this.isBusy = false
  }
}
