import {
  fromJson,
  toJson,
  type SubscribeMessage,
  type CallMessage,
  type HelloMessage,
  type Update,
} from '@/store'
import { languageOf } from '@/texts'
import { keepWithin, OutOfBounds } from './bounds'
import type { Origin } from '../context'
import type { Service } from '../service'
import { isLocal } from './gate'
import { View } from './view'

/** The way to a connected page. */
export interface PageSocket {
  connectionId: string
  address: string
  /** May return steps, after the last of which the update is sent: a large one takes long to write. */
  send(update: Update): Iterator<void> | void
  /** Breaks the connection, so that the page makes a new one. */
  disconnect(): void
}

/** What a connection takes in memory beside its subscriptions, in bytes. */
const connectionWeight = 50_000

/** One connected page. */
export class Peer {
  userId: string | undefined
  unpacks = false
  /** How many of its calls wait for something slow. */
  preparing = 0
  readonly origin: Origin
  private view: View
  /** Messages of the page that have not been handled yet: first the calls that came with its hello, then the rest. */
  private greeted: string[] = []
  private readonly said = new Set<() => void>()
  private waitingCharacters = 0
  private sending: Iterator<void> | void = undefined
  /** To whom the memory for this connection is counted, and how much was counted. */
  private holder: string
  private held = 0

  constructor(
    private readonly service: Service,
    private readonly socket: PageSocket,
  ) {
    this.origin = { connectionId: socket.connectionId, address: socket.address, language: 'en' }
    this.holder = this.findHolder()
    this.view = this.createView()
  }

  private createView(): View {
    const { records, clock, settings } = this.service
    return new View(records, clock, settings, this.userId, this.origin, () =>
      this.service.scheduleUpdate(this),
    )
  }

  /** The account to which the time for this page is counted; the network address if nobody is signed in. */
  get account(): string {
    return this.userId ?? this.socket.address
  }

  /**
   * Visitors share what one account may hold with all others of their network address, and so do accounts that nobody
   * has confirmed, since anybody can open hundreds. Those of this machine don't: a proxy may hide whole towns behind it.
   */
  private findHolder(): string {
    const { userId, socket } = this
    const isShared = !userId || this.service.records.Users.get(userId)?.unconfirmed
    if (isShared && !isLocal(socket.address)) return socket.address
    return userId ?? socket.connectionId
  }

  /** To be called when the subscriptions or the waiting messages have changed. */
  private countHeld(now = connectionWeight + this.view.weight + this.waitingCharacters): void {
    const by = now - this.held
    this.held = now
    this.service.held.change(this.holder, by)
  }

  /** Handles a message of so many characters when it is this connection's turn. */
  receive(characters: number, handle: () => void): void {
    const weight = characters + 100
    keepWithin('unhandledCharacters', this.waitingCharacters + weight)
    this.countWaiting(weight)
    this.later(() => {
      this.countWaiting(-weight)
      handle()
    })
  }

  private countWaiting(weight: number): void {
    this.waitingCharacters += weight
    this.countHeld()
  }

  /** Does the work when it is this connection's turn. */
  later(work: () => void): void {
    this.said.add(work)
    this.service.speaks(this)
  }

  /** Handles waiting messages of the page, at least one. Returns false if some are left. */
  hear(mayGoOn: () => boolean): boolean {
    do {
      const call = this.greeted.shift()
      const [work] = call ? [() => this.call(fromJson(call) as CallMessage)] : this.said
      if (!work) return true
      this.said.delete(work)
      this.guarded(work)
    } while (mayGoOn())
    return this.greeted.length + this.said.size === 0
  }

  /** An error in the work for one connection ends that connection, and no other. */
  guarded(work: () => void): void {
    try {
      work()
    } catch (error) {
      const why = error instanceof OutOfBounds ? error.message : error
      console.error(`A connection from ${this.socket.address} is ended:`, why)
      this.disconnect()
    }
  }

  /** Starts afresh: somebody else may have signed in on the page, who sees other records. */
  hello({ number, token, language, unpacks, subscriptions, calls }: HelloMessage): void {
    this.view.close()
    this.countHeld(0)
    this.sending = undefined
    this.unpacks = unpacks === true
    const userId = this.service.userOfToken(token)
    this.userId = userId
    this.holder = this.findHolder()
    this.origin.token = userId === undefined ? undefined : token
    this.setLanguage(language)
    this.view = this.createView()
    this.view.greet({ number, userId, connectionId: this.socket.connectionId })
    if (userId !== undefined) {
      // Every page gets the account of the person who is signed in: roles and language hold in every window.
      this.view.subscribe({ id: 0, name: 'account', args: [] }, () => [
        { from: 'Users', where: { _id: userId } },
      ])
    }
    this.countHeld()
    for (const asked of subscriptions) this.subscribe(asked)
    this.greeted = calls.map(toJson)
    this.service.speaks(this)
  }

  setLanguage(language: string): void {
    const spoken = languageOf(language) ?? 'en'
    if (spoken === this.origin.language) return
    this.origin.language = spoken
    this.view.runAllAgain()
  }

  subscribe(asked: SubscribeMessage): void {
    this.view.subscribe(asked, this.service.publication(asked.name, this.userId))
    this.countHeld()
  }

  unsubscribe(id: number): void {
    this.view.unsubscribe(id)
    this.countHeld()
  }

  call(call: CallMessage): void {
    const { view } = this
    // After a new hello the page sends its unanswered calls again, so answers for the old view are dropped.
    this.service.call(this, call, (answer) => view === this.view && view.answer(answer))
  }

  timeHasPassed(): void {
    this.view.runAllAgain()
  }

  /** The page waits for something that it has asked for, and not only for news. */
  get isAwaited(): boolean {
    return this.view.isAwaited
  }

  /** Sends the page what is new. Returns false if that takes longer than until `end`: it goes on in another turn. */
  deliver(end = Infinity): boolean {
    let isDone = true
    this.guarded(() => {
      isDone = this.goOnSending(end) && this.view.runOutdated(end)
      if (!isDone) return
      const update = this.view.take()
      if (update) this.sending = this.socket.send({ ...update, latest: this.service.versions.latest })
      isDone = this.goOnSending(end)
    })
    return isDone
  }

  private goOnSending(end: number): boolean {
    while (this.sending && !this.sending.next().done) if (performance.now() > end) return false
    this.sending = undefined
    return true
  }

  disconnect(): void {
    this.socket.disconnect()
  }

  close(): void {
    this.view.close()
    this.countHeld(0)
  }
}
