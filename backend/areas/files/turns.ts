type Work = () => Promise<void>

/**
 * One piece of work after the other; whoever has much to do lets the others have theirs in between. So does each network:
 * one person can have many accounts.
 */
export class Turns {
  /** By network, and there by who it is for. Whoever stands first is next. */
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
