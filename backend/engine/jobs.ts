import { setImmediate } from 'node:timers/promises'
import { Refusal } from '@/records'
import { same, type Written } from '@/store'
import { dayMs, hourMs, minuteMs } from './clock'
import type { Context } from './context'
import type { Entries, Entry, Job } from './entries'
import { tellFailure } from './failure'
import type { StoredJob } from './backendRecords'
import type { Service } from './service'
import { addedBy } from './usage'

const periodMs = { hour: hourMs, day: dayMs }

/** How long a job waits after each failure. After the last one it stays on disk as failed. */
const pausesMs = [minuteMs, 10 * minuteMs, hourMs, 6 * hourMs, dayMs]

/**
 * Due jobs run together in one transaction for about this long, or until they have written this many characters. Then
 * calls get their turn.
 */
const longestTurn = { ms: 10, characters: 1_000_000 }

/** Runs scheduled work. A job is deleted in the transaction that carries it out, so it is done only once. */
export class Jobs {
  private readonly names = new Map<Entry, string>()
  private running = Promise.resolve()
  private readonly awaited = new Set<{ ids: string[]; tell: () => void }>()
  private waking: ReturnType<typeof setTimeout> | undefined
  private stopped = false
  /**
   * Jobs that were scheduled while the clock is doubted. They run all the same, because somebody has just asked for
   * them.
   */
  private readonly askedFor = new Set<string>()
  /** Set while a reminder (a job with `skipIfLateByMs`) runs: its mails are not sent after this time. */
  mailsExpireAt: Date | undefined

  constructor(
    private readonly service: Service,
    private readonly entries: Entries,
  ) {
    for (const [name, entry] of Object.entries(entries)) {
      if (entry.job) this.names.set(entry.job.implementsJob ?? entry, name)
    }
  }

  private get stored() {
    return this.service.hidden.Jobs
  }

  /** What a transaction that takes place at `now` can do with jobs. */
  at(now: Date): Pick<Context, 'schedule' | 'cancel' | 'isScheduled'> {
    return {
      schedule: (job, key, at, ...args) => {
        if (Number.isNaN(at.getTime())) throw new Error(`${this.nameOf(job)} is scheduled for no time.`)
        this.put(this.nameOf(job), key, at > now ? at : now, args)
        if (this.service.clock.isDoubted()) this.askedFor.add(idOf(this.nameOf(job), key))
        if (job.job?.rightAfterCall) this.waking ??= setTimeout(() => this.wake())
      },
      cancel: (job, key) => this.stored.remove(idOf(this.nameOf(job), key)),
      isScheduled: (job, key, ...args) => {
        const stored = this.stored.get(idOf(this.nameOf(job), key))
        return stored?.state === 'waiting' && (args.length === 0 || same(stored.args, args))
      },
    }
  }

  private nameOf(job: Job<never>): string {
    const name = this.names.get(job)
    if (!name) throw new Error("A job has to be listed among its area's entries.")
    return name
  }

  private put(name: string, key: string, at: Date, args: unknown[]): void {
    const _id = idOf(name, key)
    this.stored.remove(_id)
    this.stored.insert({ _id, name, args, at, state: 'waiting', failures: 0 })
  }

  /**
   * Schedules the next run of each recurring job that has none. A run that is planned too late is moved: a wrong
   * clock may have put it off for weeks.
   */
  planRecurring(now: Date): void {
    if (this.service.clock.isDoubted()) return
    for (const [{ job }, name] of this.names) {
      if (!job?.every) continue
      const next = new Date((Math.floor(now.getTime() / periodMs[job.every]) + 1) * periodMs[job.every])
      const planned = this.stored.get(idOf(name, ''))
      if (planned?.state !== 'waiting' || planned.at > next) this.put(name, '', next, [])
    }
  }

  /** When the backend last ran, accurate to an hour: the latest run of a recurring job. */
  lastRun(): Date | undefined {
    const turns = [...this.names].flatMap(([{ job }, name]) => {
      const next = job?.every && this.stored.get(idOf(name, ''))
      return next ? next.at.getTime() - periodMs[job.every!] : []
    })
    return turns.length > 0 ? new Date(Math.max(...turns)) : undefined
  }

  /** Settles when nothing is due any more. */
  runDue(): Promise<void> {
    return (this.running = this.running.then(() => this.catchUp()).catch(tellFailure))
  }

  /** The ids of the jobs among these records that have to run before the call that has scheduled them is answered. */
  roundsAmong(changes: Written[]): string[] {
    return changes.flatMap(({ collection, id, place }) => {
      if (collection.name !== this.stored.name || !place.doc) return []
      return this.entries[(place.doc as StoredJob).name]?.job?.beforeAnswer ? [id] : []
    })
  }

  /** Calls `tell` when these jobs are done and stored. It doesn't wait for one that has failed and is tried again. */
  whenDone(ids: string[], tell: () => void): void {
    if (ids.length === 0) return tell()
    this.awaited.add({ ids, tell })
  }

  private tellWhoWaits(): void {
    for (const one of this.awaited) {
      if (one.ids.some((id) => this.stored.get(id)?.failures === 0)) continue
      this.awaited.delete(one)
      one.tell()
    }
  }

  private wake(): void {
    this.waking = undefined
    void this.runDue()
  }

  stop(): void {
    clearTimeout(this.waking)
    this.stopped = true
  }

  private async catchUp(): Promise<void> {
    while (this.next()) {
      // Whoever has called meanwhile is heard and answered in between.
      await setImmediate()
      await setImmediate()
      await this.service.run(() => {
        const end = performance.now() + longestTurn.ms
        let characters = 0
        const mayGoOn = () => performance.now() < end && characters < longestTurn.characters
        for (let due = this.next(); due; due = mayGoOn() ? this.next() : undefined)
          characters += this.run(due)
      })
      this.tellWhoWaits()
    }
  }

  private next(): StoredJob | undefined {
    if (this.stopped) return undefined
    const allowed = this.service.clock.isDoubted() ? { _id: { $in: [...this.askedFor] } } : {}
    const first = this.stored.findOne({ state: 'waiting', ...allowed }, { sort: { at: 1 } })
    return first && first.at <= this.service.clock.now() ? first : undefined
  }

  /** Returns how many characters the job has added to the records. */
  private run(due: StoredJob): number {
    return addedBy(this.service.store.attempt(() => this.carryOut(due)).changes)
  }

  private carryOut(due: StoredJob): void {
    const { _id, name, args, at } = due
    const job = this.entries[name]?.job
    this.stored.remove(_id)
    const until = job?.skipIfLateByMs === undefined ? undefined : new Date(at.getTime() + job.skipIfLateByMs)
    // When the clock is moved forward by the command, everything happens as if in time, so nothing is late.
    if (until && !this.service.isMovingClock && until < this.service.clock.now())
      return this.planRecurring(at)
    this.mailsExpireAt = until
    try {
      this.service.store.atomic(() => {
        if (!job) throw new Error('There is no such job.')
        // `willStore` refuses when the disk is nearly full. A job that was refused would not be tried again.
        const context = { ...this.service.contextOf(undefined, at), willStore() {} }
        const done = this.service.watch.during(name, () => job.run(context, args))
        const again = this.stored.get(_id)
        if (again && again.at <= at) throw new Error('It has scheduled itself for no later time.')
        return done
      })
    } catch (error) {
      console.error(`The job "${_id}" failed:`, error)
      // A refusal would be the same next time, and a recurring job has its next turn anyway.
      if (!(error instanceof Refusal) && !job?.every) this.tryLater(due)
    }
    this.mailsExpireAt = undefined
    if (job?.every) this.planRecurring(at)
  }

  private tryLater(due: StoredJob): void {
    const pause = pausesMs[due.failures]
    this.stored.insert({
      ...due,
      failures: due.failures + 1,
      ...(pause ? { at: new Date(this.service.clock.now().getTime() + pause) } : { state: 'failed' }),
    })
  }
}

const idOf = (name: string, key: string) => `${name} ${key}`.trim()
