import { callerOf, createCollections, Refusal, refuse, type Collections } from '@/records'
import {
  receivedArgs,
  seedOf,
  Store,
  type Answer,
  type CallMessage,
  type Commit,
  type Written,
} from '@/store'
import type { Settings } from '@backend/settings'
import { Answers } from './answers'
import { bounds } from './connections/bounds'
import { Clock, hourMs } from './clock'
import type { Context, Origin, WaitingContext } from './context'
import type { Entries, Entry } from './entries'
import { failureOf, isDiskFull } from './failure'
import { createBackendRecords, type BackendRecords } from './backendRecords'
import { Jobs } from './jobs'
import { mailUntil } from './mails'
import { RecordVersions } from './recordVersions'
import { Held } from './connections/held'
import { Peer, type PageSocket } from './connections/peer'
import type { Publish } from './connections/view'
import { Room } from './room'
import { addedBy, Usage } from './usage'
import { BlockingTimes } from './blockingTimes'

/** Stores the records so that they survive a restart. */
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
  /** Called when a mail or a dispatch has been queued and stored. */
  mailed(): void
  settings: Settings
}

/**
 * Wait this long before closing connections whose login has ended: a page that logged out by itself sends a new hello
 * by then.
 */
const dismissAfterMs = 500

/** How often the backend looks for jobs that are due. */
const tickMs = 1000

/** In each turn, messages of pages are handled for about this long, and then updates are sent for as long. */
const turnMs = 10
/** When calls have changed this many characters, they are written to disk, which takes about as long. */
const turnLetters = 1_000_000

/** When there is no room for more records, a call may add as much as a date or a tick, as `addedBy` counts it. */
const leastAdded = 200

/** Stands for the backend itself, when it works without a page that has called. */
const itself: Origin = { connectionId: '', address: '', language: 'en' }

/** A transaction that waits for the disk. */
interface Unsaved {
  undo(): void
  /** Called after the write, with the reason if the disk has not taken the changes. */
  settle(reason?: string): void
}

/** A call that is being carried out. If the page sends it again meanwhile, it gets the same answer. */
interface UnderWay {
  userId: string
  replies: ((outcome: Omit<Answer, 'id'>) => void)[]
}

/**
 * Runs methods as transactions and publications as live views. Calls that arrive together are written to disk
 * together, and no page learns of a change before it is there.
 */
export class Service {
  readonly store = new Store()
  readonly records: Collections
  readonly hidden: BackendRecords
  readonly clock: Clock
  readonly settings: Settings
  readonly versions = new RecordVersions()
  readonly watch = new BlockingTimes()
  readonly held = new Held()
  /** True when the data folder held nothing yet. */
  readonly isNew: boolean
  private readonly entries: Map<string, Entry>
  private readonly jobs: Jobs
  private readonly peers = new Set<Peer>()
  private readonly speaking = new Set<Peer>()
  private readonly stirred = new Set<Peer>()
  private readonly answers: Answers
  private readonly usage = new Usage()
  private readonly room: Room
  private readonly underWay = new Map<string, UnderWay>()
  private commits: Commit[] = []
  private unsaved: Unsaved[] = []
  private unsavedCharacters = 0
  private turning: ReturnType<typeof setImmediate> | undefined
  private dismissing: ReturnType<typeof setTimeout> | undefined
  private ticking: ReturnType<typeof setInterval> | undefined
  private hasMailed = false
  /** The last failure that was logged; undefined while the disk takes changes. */
  private diskFailure: string | undefined
  /** What the present transaction has asked to run if it fails. */
  private evenIfRefused: ((context: Context) => void)[] = []
  private hour = 0
  isMovingClock = false

  constructor(private readonly options: ServiceOptions) {
    this.records = createCollections(this.store)
    this.hidden = createBackendRecords(this.store)
    this.answers = new Answers(this.hidden, () => this.clock.machineTime())
    this.clock = new Clock(this.hidden.ClockMoves)
    this.settings = options.settings
    this.room = new Room(options.settings.dataDir)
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

  /**
   * Brings the platform's records up to date, fills a new data folder, and runs the jobs that have fallen due
   * meanwhile.
   */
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
      // Otherwise the log would say only when a call is refused that there is no room.
      this.room.look()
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

  /**
   * Resolves when the jobs that fall due by this have run. A backend that has not started yet runs them when it does.
   */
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

  /** Closes connections whose login was ended or locked elsewhere: the pages connect again, and learn of it. */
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

  /**
   * Runs the backend's own work (seeding, commands, the clock). It is stored like a call; the promise resolves when
   * it is on disk.
   */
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
      willStore: (characters) => {
        if (this.room.isShort) refuse('disk-full')
        this.usage.store({ user: this.records.Users.get(userId), ...origin }, characters)
      },
      evenIfRefused: (work) => void this.evenIfRefused.push(work),
      refuseIfChangedSince: (record) =>
        this.versions.refuseIfChangedSince(record, heard, origin.connectionId),
      rootUrl: this.settings.rootUrl,
      mail: (mail) => {
        // Made-up people have addresses of this domain, for which no mail server exists.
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

  /**
   * If `work` throws, this throws too and nothing is changed. Otherwise `settle` is called after the write to disk,
   * with a reason if that has failed.
   */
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

  /** Carries out a call once, however often the page sends it. `send` is called when the changes are on disk. */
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
      evenIfLocked,
    } = this.entries.get(name)?.call ?? refuse('unknown-method')
    if (this.isLocked(userId) && !evenIfLocked) refuse('account-locked')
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
      this.store.checkNew = this.usage.checkWhileAdding(context)
      const { result, changes } = this.store.attempt(() => {
        try {
          return this.watch.during(name, () => run(context, values, prepared))
        } finally {
          this.store.checkNew = undefined
        }
      })
      rounds = this.jobs.roundsAmong(changes)
      if (changes.length > 0) {
        this.refuseWithoutRoom(changes)
        const characters = addedBy(changes)
        this.unsavedCharacters += characters
        this.usage.store(context, characters)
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

  /** What the backend keeps for itself, such as logins, is small and still has room. */
  private refuseWithoutRoom(changes: Written[]): void {
    if (!this.room.isShort) return
    const own = new Set<unknown>(Object.values(this.hidden))
    if (addedBy(changes.filter(({ collection }) => !own.has(collection))) > leastAdded) refuse('disk-full')
  }

  /** Deletes old answers, and what was used of daily limits whose day is over. */
  tidy(): void {
    const { DailyUses } = this.hidden
    this.transaction(
      () => {
        this.answers.tidy()
        for (const { _id } of DailyUses.find({ until: { $lt: this.clock.now() } })) DailyUses.remove(_id)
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

  /** The page has sent something that waits to be handled. */
  speaks(peer: Peer): void {
    this.speaking.add(peer)
    this.soon()
  }

  /** There may be something new to send to the page. */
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
    // Pages that have not been sent everything get it when they connect again.
    clearImmediate(this.turning)
    this.room.close()
    this.options.keeper.close()
  }

  private soon(): void {
    this.turning ??= setImmediate(() => this.turn())
  }

  /** Handles messages of some pages, writes the changes to disk, and then sends some pages what is new. */
  private turn(): void {
    this.turning = undefined
    this.serve(this.speaking, 'hearing a page', (peer, end) =>
      peer.hear(() => performance.now() < end && this.unsavedCharacters < turnLetters),
    )
    if (this.flush()) this.serve(this.stirred, 'telling a page', (peer, end) => peer.deliver(end))
  }

  /**
   * Pages whose account has taken the least time lately come first. One that waits for an answer is put ahead by
   * `turnMs`. An account that has taken more than that is served alone, so that nobody's answer waits for it.
   */
  private serve(peers: Set<Peer>, kind: string, work: (peer: Peer, end: number) => boolean): void {
    const end = performance.now() + turnMs
    const order = Array.from(peers, (peer) => ({
      peer,
      rank: this.usage.recent(peer.account) + (peer.isAwaited ? 0 : turnMs),
    }))
    order.sort((one, other) => one.rank - other.rank)
    for (const { peer } of order) {
      const { account } = peer
      if (account !== order[0]!.peer.account && this.usage.recent(account) > turnMs) break
      peers.delete(peer)
      const isDone = this.usage.timed(account, () => this.watch.during(kind, () => work(peer, end)))
      if (!isDone) peers.add(peer)
      if (performance.now() > end) break
    }
    if (peers.size > 0) this.soon()
  }

  /**
   * Writes the changes to disk, then answers the callers. Returns false if that has changed records again: these are
   * written in the next turn.
   */
  private flush(): boolean {
    const { commits, unsaved } = this
    this.commits = []
    this.unsaved = []
    this.unsavedCharacters = 0
    let reason: string | undefined
    try {
      if (commits.length > 0) {
        this.options.keeper.save(commits)
        if (this.diskFailure) console.warn('The disk takes changes again.')
        this.diskFailure = undefined
      }
    } catch (error) {
      reason = isDiskFull(error) ? 'disk-full' : 'not-stored'
      // A failure is logged once: due jobs try again every second, and the log may lie on the same disk.
      if (this.diskFailure !== String(error)) {
        const why = reason === 'disk-full' ? 'The disk is full' : error
        console.error('Writing to disk fails; the calls are undone.', why)
      }
      this.diskFailure = String(error)
      this.store.atomic(() => unsaved.toReversed().forEach(({ undo }) => undo()))
      // Undoing has made commits too. They needn't be saved, since the disk never had the changes.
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
