import { shallowReactive, type ShallowRef } from 'vue'
import { checkSendable, longestCall, randomId, Refusal, refuse, toJson } from '@/store'
import type { Answer, CallMessage, Store } from '@/store'
import { StoredCalls, storedCallsOf, type UserAction, type UnansweredCall } from './storedCalls'

interface Pending extends UnansweredCall {
  answer: Promise<unknown>
  resolve(result: unknown): void
  reject(error: Refusal): void
  /**
   * Undefined: the call was never sent. True: it was sent since the last hello. False: it was sent before that, so
   * its answer may be lost and it has to be sent again.
   */
  isAsked?: boolean
  /** The page that made the call is gone. This one has found it in the browser's storage. */
  isOrphan?: boolean
  /** The call had to be sent again, so the person who started it may be doing something else by now. */
  isLate?: boolean
  /** There was no connection when the call was made. */
  hasWaited?: boolean
  /** Undoes the simulated change of the page's records. */
  undo?: () => void
}

/** The outcome of an action for which nobody may be waiting any more. */
export interface LateAnswer {
  /** The method that was called. */
  name: string
  act: UserAction
  error?: Refusal
  result?: unknown
}

/** What `Calls` needs of the connection. */
export interface CallTransport {
  isOpen(): boolean
  /**
   * True if the connection is open and the backend has answered the newest hello, so that it is certain who is signed
   * in.
   */
  isCertain(): boolean
  readonly userId: Readonly<ShallowRef<string | undefined>>
  send(call: CallMessage): void
  /** True if the arguments contain the id of a record that this page had and that was removed. */
  mentionsRemovedRecord(args: unknown[]): boolean
}

export interface CallOptions {
  store: Store
  /** Carries out a call on the page's own records, as the backend will. Throws if the backend would refuse it. */
  simulate?: (call: CallMessage) => void
  /** The names of calls whose arguments contain a password or a key. They are never stored on the device. */
  secrets?: ReadonlySet<string>
}

/**
 * The same action again after more than this time is a retry by somebody who doubts that the first one worked: it
 * gets the answer of the first one. Sooner than that, two equal calls are meant as two.
 */
const retryAfterMs = 1000

/**
 * The calls that have no answer yet. One that was sent is sent again after each new hello, until its answer comes.
 */
export class Calls {
  readonly late = shallowReactive<LateAnswer[]>([])
  private readonly pending = new Map<string, Pending>()
  private readonly userCalls = shallowReactive(new Set<Pending>())
  private readonly storedCalls = new StoredCalls()
  private lastSentAt = 0

  constructor(
    private readonly transport: CallTransport,
    private readonly options: CallOptions,
  ) {}

  async make(name: string, args: unknown[], act?: UserAction): Promise<unknown> {
    checkSendable(args)
    const json = toJson(args)
    if (json.length > longestCall) refuse('too-large')
    const sameUnansweredCall = act && !act.to && this.doubted(name, json)
    if (sameUnansweredCall) return sameUnansweredCall.answer
    if (!this.transport.isOpen() && !act?.to) refuse('no-connection')
    const userId = this.transport.userId.value
    const waiting = !this.transport.isOpen() && { isUnsent: true }
    const call = this.add({ id: randomId(), name, args, act, userId, sentAt: this.newSentAt(), ...waiting })
    this.keep(call)
    this.send(call)
    return call.answer
  }

  /** Calls of the same millisecond get different times, so that their order is known after the page was closed. */
  private newSentAt(): number {
    return (this.lastSentAt = Math.max(Date.now(), this.lastSentAt + 1))
  }

  private keep(call: Pending): void {
    const { name, act, userId } = call
    if (act && userId && !this.options.secrets?.has(name)) this.storedCalls.keep(call)
  }

  /** The unanswered calls that the signed-in person has started, the oldest first. */
  unanswered(): UnansweredCall[] {
    return [...this.userCalls].filter((call) => this.isOurs(call))
  }

  /**
   * Whether a call with this `UserAction.to` is unanswered. It may belong to another window, or still be waiting for
   * this one to take it over.
   */
  isUnanswered(to: string): boolean {
    const calls = [...this.unanswered(), ...storedCallsOf(this.transport.userId.value ?? '')]
    return calls.some(({ act }) => act?.to === to)
  }

  private add(call: UnansweredCall): Pending {
    let settling!: Pick<Pending, 'resolve' | 'reject'>
    const answer = new Promise((resolve, reject) => (settling = { resolve, reject }))
    const pending: Pending = { ...call, ...settling, answer }
    this.simulate(pending)
    this.pending.set(call.id, pending)
    if (call.act) this.userCalls.add(pending)
    return pending
  }

  /**
   * The unanswered call that is now being repeated: the newest one of that name that a person has started, if it has
   * the same arguments and is older than `retryAfterMs`.
   */
  private doubted(name: string, args: string): Pending | undefined {
    const last = [...this.userCalls].findLast((call) => call.name === name && this.isOurs(call))
    return last && Date.now() - last.sentAt > retryAfterMs && toJson(last.args) === args ? last : undefined
  }

  /** False for what another person has started, who was signed in here before: it is neither sent nor shown now. */
  private isOurs({ act, userId }: UnansweredCall): boolean {
    return !act || userId === undefined || userId === this.transport.userId.value
  }

  /**
   * Sends the call if it is certain who is signed in. Otherwise it waits for `welcomeReceived`, which sends all
   * waiting calls in the order in which they were made.
   */
  private send(call: Pending): void {
    call.hasWaited ||= !this.transport.isOpen()
    if (!this.transport.isCertain()) return
    if (call.isUnsent) {
      // Stored before the call is sent: a later page that took it for unsent might have it carried out again. A browser
      // that is killed may forget the last minute. The backend still refuses a message that it has, because the ids of
      // new records follow from the id of the call.
      delete call.isUnsent
      call.sentAt = this.newSentAt()
      this.keep(call)
    }
    const { id, name, args, act, sentAt, isAsked, isOrphan } = call
    call.isLate = isOrphan || isAsked === false
    call.isAsked = true
    const { heard } = act ?? {}
    this.transport.send({ id, name, args, heard, ...(call.isLate && { age: Date.now() - sentAt }) })
  }

  /** A new hello is being sent. Answers to earlier calls may be lost, so these are sent again after the welcome. */
  helloSent(): void {
    for (const call of this.pending.values()) call.isAsked &&= false
  }

  /** The backend has answered the hello, so it is certain who is signed in: all waiting calls are sent. */
  welcomeReceived(): void {
    for (const call of this.pending.values()) if (!call.isAsked && this.isOurs(call)) this.send(call)
    const userId = this.transport.userId.value
    if (userId) this.storedCalls.takeOver(userId, (call) => this.adopt(call))
  }

  private adopt(sent: UnansweredCall): void {
    const call = this.add(sent)
    call.isOrphan = true
    call.answer.catch(() => {})
    if (this.isOurs(call)) this.send(call)
  }

  /**
   * Removes the answered calls. The returned function gives their callers the answers: call it when the records that
   * came with the answers are in place.
   */
  takeAnswers(answers: Answer[]): () => void {
    const calls = answers.map(({ id }) => {
      const call = this.pending.get(id)
      this.pending.delete(id)
      return call
    })
    return () => calls.forEach((call, place) => call && this.settle(call, answers[place]!))
  }

  private settle(call: Pending, { result, error, changed }: Answer): void {
    const { name, act, isLate, isOrphan } = call
    const refusal = error && new Refusal(this.whyRefused(call, error.reason), error.details)
    if (this.userCalls.delete(call)) this.storedCalls.forget(call)
    // A late success is reported if it has changed something. A refusal is reported only if the page that made the
    // call is gone: otherwise that page shows it.
    const isNews = refusal ? isOrphan : changed
    if (act && isLate && isNews) this.late.push({ name, act, error: refusal, result })
    if (refusal) call.reject(refusal)
    else call.resolve(result)
  }

  /**
   * The backend gives the same reason for a deleted record and for one that the caller may not see, so that nobody
   * can find out which ids exist. Two cases are told as "gone meanwhile" instead: the page had the record before, or
   * a person started the action a while ago, when it was still allowed.
   */
  private whyRefused({ args, act, hasWaited, isLate }: Pending, reason: string): string {
    if (reason !== 'not-allowed') return reason
    const wasAllowed = (act && (hasWaited || isLate)) || this.transport.mentionsRemovedRecord(args)
    return wasAllowed ? 'gone-meanwhile' : reason
  }

  /**
   * Called when nobody is signed in any more. Actions that a person has started wait until that person is back; all
   * other calls are rejected.
   */
  rejectQuestions(): void {
    for (const { id, act, reject } of [...this.pending.values()]) {
      if (act) continue
      this.pending.delete(id)
      reject(new Refusal('signed-out'))
    }
  }

  simulateAll(): void {
    for (const call of this.pending.values()) this.simulate(call)
  }

  private simulate(call: Pending): void {
    const { store, simulate } = this.options
    if (!simulate || !this.isOurs(call)) return
    try {
      call.undo = store.attempt(() => simulate(call)).undo
    } catch {
      // The backend's answer will say why. Until then the screen stays as it is.
    }
  }

  /** Undoes the simulated changes, the last one first. */
  undoSimulations(): void {
    for (const call of [...this.pending.values()].reverse()) {
      call.undo?.()
      call.undo = undefined
    }
  }
}
