/** One piece of work after the other; whoever has much to do lets the others have theirs in between. */
export class Turns {
  /** Whoever stands first is next. */
  private readonly waiting = new Map<string, (() => Promise<void>)[]>()
  private isBusy = false

  take<T>(who: string, work: () => Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      const own = this.waiting.get(who) ?? []
      this.waiting.set(who, [...own, () => work().then(resolve, reject)])
      if (!this.isBusy) void this.goOn()
    })
  }

  private async goOn(): Promise<void> {
    this.isBusy = true
    for (const [who, [work, ...others]] of this.waiting) {
      this.waiting.delete(who)
      if (others.length > 0) this.waiting.set(who, others)
      await work!()
    }
    this.isBusy = false
  }
}
