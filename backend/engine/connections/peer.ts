import { toJson, type SubscribeMessage, type CallMessage, type HelloMessage, type Update } from '@/store'
import { languageOf } from '@/texts'
import { keepWithin, OutOfBounds } from './bounds'
import type { Origin } from '../context'
import type { Service } from '../service'
import { View } from './view'

/** The way to a connected page. */
export interface PageSocket {
  connectionId: string
  address: string
  send(update: Update): void
  /** Breaks the connection, so that the page makes a new one. */
  disconnect(): void
}

/** One connected page. */
export class Peer {
  userId: string | undefined
  unpacks = false
  /** How many of its calls wait for something slow. */
  preparing = 0
  readonly origin: Origin
  private view: View
  /** What the page has said and nobody has heard yet: first what its greeting has brought, then the rest. */
  private greeted: CallMessage[] = []
  private readonly said = new Set<() => void>()
  private lettersSaid = 0

  constructor(
    private readonly service: Service,
    private readonly socket: PageSocket,
  ) {
    this.origin = { connectionId: socket.connectionId, address: socket.address, language: 'en' }
    this.view = this.createView()
  }

  private createView(): View {
    const { records, clock, settings } = this.service
    return new View(records, clock, settings, this.userId, this.origin, () =>
      this.service.scheduleUpdate(this),
    )
  }

  /** Whose time its work takes. */
  get account(): string {
    return this.userId ?? this.socket.address
  }

  /** Is done when it is this connection's turn. */
  later(work: () => void, letters = 0): void {
    const weight = letters + 100
    keepWithin('lettersUnheard', (this.lettersSaid += weight))
    this.said.add(() => {
      this.lettersSaid -= weight
      work()
    })
    this.service.speaks(this)
  }

  /** Does some of what the page has said, at least one thing; false while there is more. */
  hear(mayGoOn: () => boolean): boolean {
    do {
      const call = this.greeted.shift()
      const [work] = call ? [() => this.call(call)] : this.said
      if (!work) return true
      this.said.delete(work)
      this.guarded(work)
    } while (mayGoOn())
    return this.greeted.length + this.said.size === 0
  }

  /** Whatever goes wrong with one connection ends it alone. */
  guarded(work: () => void): void {
    try {
      work()
    } catch (error) {
      const why = error instanceof OutOfBounds ? error.message : error
      console.error(`A connection from ${this.socket.address} is ended:`, why)
      this.disconnect()
    }
  }

  /** Starts afresh: who is asking may have changed, and with him everything he sees. */
  hello({ number, token, language, unpacks, subscriptions, calls }: HelloMessage): void {
    keepWithin('subscriptions', subscriptions.length)
    this.view.close()
    this.unpacks = unpacks === true
    const userId = this.service.userOfToken(token)
    this.userId = userId
    this.origin.token = userId === undefined ? undefined : token
    this.setLanguage(language)
    this.view = this.createView()
    this.view.greet({ number, userId, connectionId: this.socket.connectionId })
    if (userId !== undefined) {
      // His own account always shows: roles and language follow him into every window.
      this.view.subscribe({ id: 0, name: 'account', args: [] }, () => [
        { from: 'Users', where: { _id: userId } },
      ])
    }
    for (const asked of subscriptions) this.subscribe(asked)
    this.greeted = calls
    this.service.speaks(this)
  }

  setLanguage(language: string): void {
    const spoken = languageOf(language) ?? 'en'
    if (spoken === this.origin.language) return
    this.origin.language = spoken
    this.view.runAllAgain()
  }

  subscribe(asked: SubscribeMessage): void {
    keepWithin('subscriptions', this.view.size + 1)
    keepWithin('subscriptionLetters', toJson(asked).length)
    this.view.subscribe(asked, this.service.publication(asked.name, this.userId))
  }

  unsubscribe(id: number): void {
    this.view.unsubscribe(id)
  }

  call(call: CallMessage): void {
    const { view } = this
    // After a new greeting the page asks again for what is unanswered.
    this.service.call(this, call, (answer) => view === this.view && view.answer(answer))
  }

  timeHasPassed(): void {
    this.view.runAllAgain()
  }

  /** Somebody has asked, and does not only follow what is new. */
  get isAwaited(): boolean {
    return this.view.isAwaited
  }

  /** False when working out what is new takes longer than until then: it goes on in another turn. */
  deliver(end = Infinity): boolean {
    let isDone = true
    this.guarded(() => {
      isDone = this.view.runOutdated(end)
      if (!isDone) return
      const update = this.view.take()
      if (update) this.socket.send({ ...update, latest: this.service.versions.latest })
    })
    return isDone
  }

  disconnect(): void {
    this.socket.disconnect()
  }

  close(): void {
    this.view.close()
  }
}
