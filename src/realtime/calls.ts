import { shallowReactive, type ShallowRef } from 'vue'
import { checkSendable, longestCall, randomId, Refusal, refuse, toJson } from '@/store'
import type { Answer, CallMessage, Store } from '@/store'
import { StoredCalls, type UserAction, type UnansweredCall } from './outbox'

interface Pending extends UnansweredCall {
  answer: Promise<unknown>
  resolve(result: unknown): void
  reject(error: Refusal): void
  /** False when that was before the last greeting, so that the answer did not find its way. */
  isAsked?: boolean
  /** The page that has waited for it is gone. */
  isOrphan?: boolean
  /** It had to be asked again: whoever set it off may have turned to something else. */
  isLate?: boolean
  /** There was no line when it was set off. */
  hasWaited?: boolean
  /** Takes the simulated change off the replicas again. */
  undo?: () => void
}

/** What became of something that nobody may be waiting for any more. */
export interface LateAnswer {
  act: UserAction
  error?: Refusal
  result?: unknown
}

/** What calls need of the line. */
export interface CallTransport {
  isOpen(): boolean
  /** Open, and the backend has said who we are. */
  isCertain(): boolean
  readonly userId: Readonly<ShallowRef<string | undefined>>
  send(call: CallMessage): void
  /** Whether arguments name a record that lay here and has been taken away. */
  mentionsRemovedRecord(args: unknown[]): boolean
}

export interface CallOptions {
  store: Store
  /** Carries a call out on the replicas, as the backend will; throws when it would refuse. */
  simulate?: (call: CallMessage) => void
  /** Calls whose arguments hold a password or a key: those never lie on the device. */
  secrets?: ReadonlySet<string>
}

/** Nobody finds his way back to a button in less. */
const retryAfterMs = 1000

/** The calls that have no answer yet. One that has left the device is asked again until it has. */
export class Calls {
  readonly late = shallowReactive<LateAnswer[]>([])
  private readonly pending = new Map<string, Pending>()
  private readonly userCalls = shallowReactive(new Set<Pending>())
  private readonly storedCalls = new StoredCalls()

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
    const call = this.add({ id: randomId(), name, args, act, userId, sentAt: Date.now() })
    if (act && userId && !this.options.secrets?.has(name)) this.storedCalls.keep(call)
    this.send(call)
    return call.answer
  }

  /** What the signed-in person has set off, the oldest first. */
  unanswered(): UnansweredCall[] {
    return [...this.userCalls].filter((call) => this.isOurs(call))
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

  /** The last act of that name, if it says the same and has waited long enough to be set off again. */
  private doubted(name: string, args: string): Pending | undefined {
    const last = [...this.userCalls].findLast((call) => call.name === name && this.isOurs(call))
    return last && Date.now() - last.sentAt > retryAfterMs && toJson(last.args) === args ? last : undefined
  }

  /** What one person has set off is kept from the next who signs in here. */
  private isOurs({ act, userId }: UnansweredCall): boolean {
    return !act || userId === undefined || userId === this.transport.userId.value
  }

  /** Until the line is certain it waits, behind those that were made before it. */
  private send(call: Pending): void {
    call.hasWaited ||= !this.transport.isOpen()
    if (!this.transport.isCertain()) return
    const { id, name, args, act, sentAt, isAsked, isOrphan } = call
    call.isLate = isOrphan || isAsked === false
    call.isAsked = true
    const { heard } = act ?? {}
    this.transport.send({ id, name, args, heard, ...(call.isLate && { age: Date.now() - sentAt }) })
  }

  /** From here on the backend answers somebody else. */
  helloSent(): void {
    for (const call of this.pending.values()) call.isAsked &&= false
  }

  /** It is certain now who is asking. */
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

  /** Removes those that are answered. Their callers hear of it when the answer's records are in place. */
  takeAnswers(answers: Answer[]): () => void {
    const calls = answers.map(({ id }) => {
      const call = this.pending.get(id)
      this.pending.delete(id)
      return call
    })
    return () => calls.forEach((call, place) => call && this.settle(call, answers[place]!))
  }

  private settle(call: Pending, { result, error, changed }: Answer): void {
    const { act, isLate, isOrphan } = call
    const refusal = error && new Refusal(this.whyRefused(call, error.reason), error.details)
    if (this.userCalls.delete(call)) this.storedCalls.forget(call)
    // Whoever waits for it says himself why it was refused.
    if (act && isLate && (refusal ? isOrphan : changed)) this.late.push({ act, error: refusal, result })
    if (refusal) call.reject(refusal)
    else call.resolve(result)
  }

  /**
   * The backend refuses the deleted and the foreign alike, so that nobody can try out ids. Who has had a record may know
   * the difference, and what somebody set off a while ago was allowed then.
   */
  private whyRefused({ args, act, hasWaited, isLate }: Pending, reason: string): string {
    if (reason !== 'not-allowed') return reason
    const wasAllowed = (act && (hasWaited || isLate)) || this.transport.mentionsRemovedRecord(args)
    return wasAllowed ? 'gone-meanwhile' : reason
  }

  /** Nobody is signed in any more. What somebody has set off waits until he is back. */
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
      // The backend will say why; until then the screen stays as it is.
    }
  }

  /** Takes simulated changes off, the last one first. */
  undoSimulations(): void {
    for (const call of [...this.pending.values()].reverse()) {
      call.undo?.()
      call.undo = undefined
    }
  }
}
