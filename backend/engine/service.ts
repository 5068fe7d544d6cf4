import { callerOf, createCollections, Refusal, refuse, type Collections } from '@/records'
import { receivedArgs, seedOf, Store, type Answer, type CallMessage, type Commit } from '@/store'
import type { Settings } from '@backend/settings'
import { Answers } from './answers'
import { bounds } from './connections/bounds'
import { Clock, hourMs } from './clock'
import type { Context, Origin, WaitingContext } from './context'
import type { Entries, Entry } from './entries'
import { isDiskFull } from './disk/opening'
import { failureOf } from './failure'
import { createHidden, type BackendRecords } from './hidden'
import { Jobs } from './jobs'
import { mailUntil } from './mails'
import { RecordVersions } from './news'
import { Peer, type PageSocket } from './connections/peer'
import type { Publish } from './connections/view'
import { addedBy, Usage } from './usage'
import { BlockingTimes } from './watch'

/** Where the service keeps what must survive. */
export interface Keeper {
  load(store: Store): boolean
  save(commits: Commit[]): void
  close(): void
}

export interface ServiceOptions {
  entries: Entries
  keeper: Keeper
  /** The account that a login token stands for. */
  accountOfToken(hidden: BackendRecords, token: string, now: Date): string | undefined
  /** A mail or a dispatch has been queued and stored. */
  mailed(): void
  settings: Settings
}

/** Time enough for a page that has ended its login itself to greet anew. */
const dismissAfterMs = 500

/** How often the backend looks for jobs that are due. */
const tickMs = 1000

/** For so long pages are heard, and for so long they are told what is new, before others have their turn. */
const turnMs = 10
/** So much is written to disk at once, which takes about as long. */
const turnLetters = 1_000_000

/** Who asks when the backend works on its own account. */
const itself: Origin = { connectionId: '', address: '', language: 'en' }

/** A transaction that waits for the disk. */
interface Unsaved {
  undo(): void
  /** Hears why the disk has not taken it, or nothing. */
  settle(reason?: string): void
}

/** A call that is being carried out; whoever asks again meanwhile gets the same answer. */
interface UnderWay {
  userId: string
  replies: ((outcome: Omit<Answer, 'id'>) => void)[]
}

/**
 * Runs methods as transactions and publications as live views. Calls that arrive together are written to disk together;
 * nobody hears of a change before it is there.
 */
export class Service {
  readonly store = new Store()
  readonly records: Collections
  readonly hidden: BackendRecords
  readonly clock: Clock
  readonly settings: Settings
  readonly versions = new RecordVersions()
  readonly watch = new BlockingTimes()
  /** True when the data folder held nothing yet. */
  readonly isNew: boolean
  private readonly entries: Map<string, Entry>
  private readonly jobs: Jobs
  private readonly peers = new Set<Peer>()
  private readonly speaking = new Set<Peer>()
  private readonly stirred = new Set<Peer>()
  private readonly answers: Answers
  private readonly usage = new Usage()
  private readonly underWay = new Map<string, UnderWay>()
  private commits: Commit[] = []
  private unsaved: Unsaved[] = []
  private unsavedLetters = 0
  private turning: ReturnType<typeof setImmediate> | undefined
  private dismissing: ReturnType<typeof setTimeout> | undefined
  private ticking: ReturnType<typeof setInterval> | undefined
  private hasMailed = false
  /** As the log has told it; nothing while the disk takes changes. */
  private diskFailure: string | undefined
  /** What the transaction under way leaves behind if it is refused. */
  private evenIfRefused: ((context: Context) => void)[] = []
  private hour = 0
  isMovingClock = false

  constructor(private readonly options: ServiceOptions) {
    this.records = createCollections(this.store)
    this.hidden = createHidden(this.store)
    this.answers = new Answers(this.hidden, () => this.clock.machineTime())
    this.clock = new Clock(this.hidden.ClockMoves)
    this.settings = options.settings
    this.jobs = new Jobs(this, options.entries)
    this.isNew = !options.keeper.load(this.store)
    this.entries = new Map(Object.entries(options.entries))
    this.store.onCommit((commits) => {
      this.versions.note(commits)
      this.commits.push(...commits)
      this.soon()
      if (commits.some(({ collection }) => collection.name === this.hidden.Logins.name)) {
        this.dismissing ??= setTimeout(() => this.dismissEnded(), dismissAfterMs)
      }
    })
  }

  /** Brings the platform's records up to date, fills a new data folder, and does what has fallen due meanwhile. */
  async start(fill?: (context: Context) => void): Promise<void> {
    const lastRun = this.jobs.lastRun()
    if (lastRun && !this.settings.isPrivate) this.clock.compareWith(lastRun)
    await this.run((context) => {
      for (const { atStart } of this.entries.values()) atStart?.(context)
      if (this.isNew) fill?.(context)
      this.jobs.planRecurring(context.now)
    })
    await this.jobs.runDue()
    this.hour = this.hourNow()
    this.ticking = setInterval(() => {
      void this.jobs.runDue()
      if (this.hour === this.hourNow()) return
      // A page that stays open over night must not go on showing yesterday.
      this.timeHasPassed()
      this.run(({ now }) => this.jobs.planRecurring(now)).catch(console.error)
    }, tickMs).unref()
  }

  private hourNow(): number {
    return Math.floor(this.clock.now().getTime() / hourMs)
  }

  /** Settles when all has happened that falls due meanwhile; a backend that has not started does that when it does. */
  async moveClock(ms: number): Promise<void> {
    this.isMovingClock = true
    try {
      await this.run(() => this.clock.move(ms))
      if (this.ticking) await this.jobs.runDue()
    } finally {
      this.isMovingClock = false
    }
    this.timeHasPassed()
  }

  private timeHasPassed(): void {
    this.hour = this.hourNow()
    this.dismissEnded()
    for (const peer of this.peers) peer.timeHasPassed()
  }

  connect(line: PageSocket): Peer {
    const peer = new Peer(this, line)
    this.peers.add(peer)
    return peer
  }

  /** A login that was ended or locked elsewhere ends on open pages too: connecting anew, they learn of it. */
  private dismissEnded(): void {
    clearTimeout(this.dismissing)
    this.dismissing = undefined
    for (const peer of this.peers) {
      if (peer.userId !== this.userOfToken(peer.origin.token) || this.isLocked(peer.userId)) peer.disconnect()
    }
  }

  disconnect(peer: Peer): void {
    this.peers.delete(peer)
    this.speaking.delete(peer)
    this.stirred.delete(peer)
    peer.close()
  }

  /** Work of the backend's own (seeding, commands, the clock): stored like a call, and awaited until it is. */
  run<T>(work: (context: Context) => T): Promise<T> {
    return new Promise((resolve, reject) => {
      this.transaction(
        () => work(this.contextOf(undefined)),
        (result, reason) => (reason ? reject(new Refusal(reason)) : resolve(result)),
      )
    })
  }

  /** For work inside a transaction, in the name of an account or of nobody. */
  contextOf(userId: string | undefined, now = this.clock.now(), origin = itself, heard = Infinity): Context {
    return {
      ...this.waitingContext(userId, origin),
      ...this.jobs.at(now),
      now,
      clockTime: this.isMovingClock ? now : this.clock.now(),
      store: this.records,
      newId: () => this.store.newId(),
      simulated: false,
      willStore: (letters) => this.usage.store({ user: this.records.Users.get(userId), ...origin }, letters),
      evenIfRefused: (work) => void this.evenIfRefused.push(work),
      refuseIfChangedSince: (record) =>
        this.versions.refuseIfChangedSince(record, heard, origin.connectionId),
      rootUrl: this.settings.rootUrl,
      mail: (mail) => {
        // The domain of made-up people, which no server answers for.
        if (mail.to.endsWith('.invalid')) return
        const { until = this.jobs.mailsExpireAt ?? mailUntil(this.clock.now()) } = mail
        this.hidden.Mails.insert({ ...mail, until, createdAt: now })
        this.hasMailed = true
      },
      dispatch: (dispatch) => {
        this.hidden.Dispatches.insert({ ...dispatch, createdAt: now })
        this.hasMailed = true
      },
    }
  }

  private waitingContext(userId: string | undefined, origin: Origin): WaitingContext {
    return {
      ...callerOf(this.records, userId),
      store: this.records,
      backendOnly: this.hidden,
      settings: this.settings,
      now: this.clock.now(),
      ...origin,
    }
  }

  /** Throws when the work does, with nothing changed; otherwise `settle` hears whether the disk has taken it. */
  private transaction<T>(work: () => T, settle: (result: T, reason?: string) => void): void {
    this.evenIfRefused = []
    const { result, undo } = this.attempt(work)
    this.unsaved.push({ undo, settle: (reason) => settle(result, reason) })
    this.soon()
  }

  private attempt<T>(work: () => T) {
    try {
      return this.store.attempt(work)
    } catch (error) {
      for (const left of this.evenIfRefused) this.run(left).catch(console.error)
      throw error
    }
  }

  /** Carries a call out once, however often it is asked; `reply` is called when its changes are on disk. */
  call(peer: Peer, call: CallMessage, send: (answer: Answer) => void): void {
    const { id, name, age } = call
    const userId = peer.userId ?? ''
    const reply: UnderWay['replies'][0] = (outcome) =>
      send({ id, ...outcome, ...(age !== undefined && { changed: !!this.answers.get(id) }) })
    const running = this.underWay.get(id)
    const kept = this.answers.get(id)
    const owner = (running ?? kept)?.userId ?? userId
    if (owner !== userId) return reply({ error: { reason: 'not-allowed' } })
    if (running) return void running.replies.push(reply)
    if (kept) return reply({ result: kept.result })
    if (this.answers.hasForgotten(call, userId)) return reply({ error: { reason: 'outcome-unknown' } })
    const replies = [reply]
    this.underWay.set(id, { userId, replies })
    const answer = (outcome: Omit<Answer, 'id'>) => {
      this.underWay.delete(id)
      for (const reply of replies) reply(outcome)
    }
    this.carryOut(peer, call, answer).catch((error: unknown) => answer({ error: failureOf(name, error) }))
  }

  private async carryOut(
    peer: Peer,
    { id, name, args, heard }: CallMessage,
    answer: (outcome: Omit<Answer, 'id'>) => void,
  ): Promise<void> {
    const { userId, origin } = peer
    const values = receivedArgs(args)
    const {
      prepare,
      run,
      secret = false,
      evenLocked,
    } = this.entries.get(name)?.call ?? refuse('unknown-method')
    if (this.isLocked(userId) && !evenLocked) refuse('account-locked')
    let prepared: unknown
    if (prepare) {
      if (peer.preparing >= bounds.preparing) refuse('too-large')
      peer.preparing++
      try {
        prepared = await this.watch.during(name, () => prepare(this.waitingContext(userId, origin), values))
      } finally {
        peer.preparing--
      }
    }
    let rounds: string[] = []
    const work = () => {
      const context = this.contextOf(userId, this.clock.now(), origin, heard)
      const { result, changes } = this.store.attempt(() =>
        this.watch.during(name, () => run(context, values, prepared)),
      )
      rounds = this.jobs.roundsAmong(changes)
      if (changes.length > 0) {
        const letters = addedBy(changes)
        this.unsavedLetters += letters
        this.usage.store(context, letters)
        this.answers.keep(id, userId ?? '', result, secret)
      }
      return result
    }
    const perform = () =>
      this.versions.ofConnection(origin.connectionId, () =>
        this.transaction(
          () => this.store.withIdsOf(seedOf(userId, id), work),
          (result, reason) =>
            reason ? answer({ error: { reason } }) : this.jobs.whenDone(rounds, () => answer({ result })),
        ),
      )
    if (!prepare) return perform()
    await new Promise<void>((resolve, reject) =>
      peer.later(() => {
        try {
          resolve(perform())
        } catch (error) {
          reject(error as Error)
        }
      }),
    )
  }

  /** Forgets the answers that nobody waits for any more, and the rations of days gone by. */
  tidy(): void {
    const { Rations } = this.hidden
    this.transaction(
      () => {
        this.answers.tidy()
        for (const { _id } of Rations.find({ until: { $lt: this.clock.now() } })) Rations.remove(_id)
      },
      () => {},
    )
  }

  isLocked(userId: string | undefined): boolean {
    return userId !== undefined && this.hidden.Logins.get(userId)?.valid === false
  }

  userOfToken(token: unknown): string | undefined {
    return typeof token === 'string'
      ? this.options.accountOfToken(this.hidden, token, this.clock.now())
      : undefined
  }

  publication(name: string, userId: string | undefined): Publish {
    if (this.isLocked(userId)) return () => refuse('account-locked')
    return this.entries.get(name)?.follow ?? (() => refuse('unknown-publication'))
  }

  /** A page has said something. */
  speaks(peer: Peer): void {
    this.speaking.add(peer)
    this.soon()
  }

  /** There may be something to tell a page. */
  scheduleUpdate(peer: Peer): void {
    this.stirred.add(peer)
    this.soon()
  }

  close(): void {
    this.jobs.stop()
    clearInterval(this.ticking)
    clearTimeout(this.dismissing)
    clearImmediate(this.turning)
    this.flush()
    // Who has not had his turn hears it all when he connects again.
    clearImmediate(this.turning)
    this.options.keeper.close()
  }

  private soon(): void {
    this.turning ??= setImmediate(() => this.turn())
  }

  /** Some pages are heard, then the disk has what they have changed, then some are told what is new. */
  private turn(): void {
    this.turning = undefined
    this.serve(this.speaking, 'hearing a page', (peer, end) =>
      peer.hear(() => performance.now() < end && this.unsavedLetters < turnLetters),
    )
    if (this.flush()) this.serve(this.stirred, 'telling a page', (peer, end) => peer.deliver(end))
  }

  /** First those whose account has taken least time lately; whoever waits for an answer comes a turn earlier. */
  private serve(peers: Set<Peer>, kind: string, work: (peer: Peer, end: number) => boolean): void {
    const end = performance.now() + turnMs
    const order = Array.from(peers, (peer) => ({
      peer,
      rank: this.usage.recent(peer.account) + (peer.isAwaited ? 0 : turnMs),
    }))
    for (const { peer } of order.sort((one, other) => one.rank - other.rank)) {
      peers.delete(peer)
      const isDone = this.usage.timed(peer.account, () => this.watch.during(kind, () => work(peer, end)))
      if (!isDone) peers.add(peer)
      if (performance.now() > end) break
    }
    if (peers.size > 0) this.soon()
  }

  /** First the disk, then whoever has called. False when settling has changed something, which waits for the next turn. */
  private flush(): boolean {
    const { commits, unsaved } = this
    this.commits = []
    this.unsaved = []
    this.unsavedLetters = 0
    let reason: string | undefined
    try {
      if (commits.length > 0) {
        this.options.keeper.save(commits)
        if (this.diskFailure) console.warn('The disk takes changes again.')
        this.diskFailure = undefined
      }
    } catch (error) {
      reason = isDiskFull(error) ? 'disk-full' : 'not-stored'
      // Jobs that are due ask every second, and the log may lie on the same disk.
      if (this.diskFailure !== String(error)) {
        const why = reason === 'disk-full' ? 'The disk is full' : error
        console.error('Writing to disk fails; the calls are undone.', why)
      }
      this.diskFailure = String(error)
      this.store.atomic(() => unsaved.toReversed().forEach(({ undo }) => undo()))
      // The disk never had them, so there is nothing to take back there.
      this.commits = []
    }
    for (const { settle } of unsaved) settle(reason)
    if (!reason && this.hasMailed) {
      this.hasMailed = false
      this.options.mailed()
    }
    return this.commits.length === 0
  }
}
