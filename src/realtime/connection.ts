import { io, type Socket } from 'socket.io-client'
import * as parser from 'socket.io-msgpack-parser'
import { ref, shallowReactive, shallowRef } from 'vue'
import {
  checkSendable,
  NotSendable,
  randomId,
  type Called,
  type Hello,
  type Plain,
  type RecordChange,
  type Store,
  type SubscriptionState,
  type Update,
} from '@/store'

/** Why a call failed; `reason` is written for code, and translated where people read it. */
export class CallError extends Error {
  constructor(
    readonly reason: string,
    readonly details?: Plain,
  ) {
    super(reason)
    this.name = 'CallError'
  }
}

interface Pending extends Called {
  resolve(result: unknown): void
  reject(error: CallError): void
  /** Takes the simulated change off the replicas again. */
  undo?: () => void
}

interface Shared {
  id: number
  name: string
  args: unknown[]
  users: number
  state: SubscriptionState
  leaving?: ReturnType<typeof setTimeout>
}

/** A page that is left and opened again soon finds its data still there. */
const lingerMs = 30_000
/** How long an unanswered call outlives a broken connection before its caller is told. */
const patienceMs = 20_000
const tokenKey = 'login-token'
const storage = typeof localStorage === 'undefined' ? undefined : localStorage

export interface ConnectionOptions {
  /** Where the backend listens; the page's own address unless given. */
  url?: string
  store: Store
  /** Carries a call out on the replicas, as the backend will; throws when it would refuse. */
  simulate?: (call: Called) => void
}

/**
 * The one line to the backend. It brings records into the store, keeps subscriptions and the login alive across
 * breaks, and asks each call exactly once.
 */
export class Connection {
  /** False while the backend cannot be reached. */
  readonly connected = ref(false)
  /** True once the backend has said who we are, for the first time. */
  readonly settled = ref(false)
  readonly userId = shallowRef<string>()
  connectionId = ''

  private readonly socket: Socket
  private readonly store: Store
  private readonly simulate: ConnectionOptions['simulate']
  private readonly pending = new Map<string, Pending>()
  private readonly subscriptions = new Map<string, Shared>()
  private readonly byId = new Map<number, Shared>()
  private readonly welcomed = new Map<number, () => void>()
  private greetings = 0
  private subscribed = 0
  private language = ''
  /** Where there is no storage, the login lasts as long as the page. */
  private heldToken: string | undefined
  private patience: ReturnType<typeof setTimeout> | undefined

  constructor({ url, store, simulate }: ConnectionOptions) {
    this.store = store
    this.simulate = simulate
    this.socket = io(url ?? '', {
      parser,
      autoConnect: false,
      // Polling is for the few networks that let nothing else through.
      transports: ['websocket', 'polling'],
      tryAllTransports: true,
      reconnectionDelay: 300,
      reconnectionDelayMax: 3000,
    })
    this.socket.on('connect', () => void this.greet())
    this.socket.on('disconnect', () => this.broken())
    this.socket.on('update', (update: Update) => this.receive(update))
  }

  open(language: string): void {
    this.language = language
    this.socket.connect()
    if (typeof window === 'undefined') return
    // Nothing else notices at once that the device has no network.
    window.addEventListener('offline', () => this.socket.disconnect())
    window.addEventListener('online', () => this.socket.connect())
    // Signed in or out in another window of this browser.
    window.addEventListener('storage', (event) => {
      if (event.key === tokenKey && this.socket.connected) void this.greet()
    })
  }

  close(): void {
    this.socket.disconnect()
  }

  /** Tries at once instead of waiting for the next turn. */
  reconnect(): void {
    if (!this.socket.connected) this.socket.disconnect().connect()
  }

  speak(language: string): void {
    this.language = language
    if (this.socket.connected) this.socket.emit('language', language)
  }

  /** True when the backend accepts the token. */
  async login(token: string): Promise<boolean> {
    if (!this.socket.connected) throw new CallError('no-connection')
    this.keepToken(token)
    await this.greet()
    return this.userId.value !== undefined
  }

  async logout(): Promise<void> {
    const token = this.token
    // The backend forgets the login when it can be told; this device forgets it in any case.
    if (token && this.socket.connected) await this.call('logout', [token]).catch(() => undefined)
    this.keepToken(undefined)
    for (const call of this.pending.values()) call.reject(new CallError('signed-out'))
    this.pending.clear()
    if (this.socket.connected) await this.greet()
    else this.forget()
  }

  get token(): string | undefined {
    return storage?.getItem(tokenKey) ?? this.heldToken
  }

  private keepToken(token: string | undefined): void {
    this.heldToken = token
    if (token) storage?.setItem(tokenKey, token)
    else storage?.removeItem(tokenKey)
  }

  async call(name: string, args: unknown[]): Promise<unknown> {
    try {
      checkSendable(args)
    } catch (error) {
      throw new CallError(error instanceof NotSendable ? error.reason : 'invalid-argument')
    }
    if (!this.socket.connected) throw new CallError('no-connection')
    return new Promise((resolve, reject) => {
      const call: Pending = { id: randomId(), name, args, resolve, reject }
      this.pending.set(call.id, call)
      this.store.atomic(() => this.rehearse(call))
      this.socket.emit('call', { id: call.id, name, args } satisfies Called)
    })
  }

  /** Equal subscriptions are one; it ends some time after the last user has left. */
  subscribe(name: string, args: unknown[] = []): Subscription {
    checkSendable(args)
    const key = JSON.stringify([name, args])
    let shared = this.subscriptions.get(key)
    if (!shared) {
      const id = ++this.subscribed
      shared = { id, name, args, users: 0, state: shallowReactive({ id, ready: false }) }
      this.subscriptions.set(key, shared)
      this.byId.set(id, shared)
      if (this.socket.connected) this.socket.emit('subscribe', { id, name, args })
    }
    const joined = shared
    clearTimeout(joined.leaving)
    joined.users++
    let left = false
    return {
      state: joined.state,
      stop: () => {
        if (left) return
        left = true
        if (--joined.users === 0) joined.leaving = setTimeout(() => this.leave(key, joined), lingerMs)
      },
    }
  }

  isSubscribed(name: string): boolean {
    return [...this.subscriptions.values()].some((shared) => shared.name === name && shared.users > 0)
  }

  /** Live subscriptions by publication name; of several to one, the last. */
  subscriptionsByName(): Record<string, { args: unknown[]; ready: boolean }> {
    const live = [...this.subscriptions.values()].filter((shared) => shared.users > 0)
    return Object.fromEntries(live.map(({ name, args, state }) => [name, { args, ready: state.ready }]))
  }

  private leave(key: string, shared: Shared): void {
    this.subscriptions.delete(key)
    this.byId.delete(shared.id)
    if (this.socket.connected) this.socket.emit('unsubscribe', shared.id)
  }

  private greet(): Promise<void> {
    clearTimeout(this.patience)
    // What nobody looks at any more is not worth asking for again.
    for (const [key, shared] of this.subscriptions) {
      if (shared.users > 0) continue
      clearTimeout(shared.leaving)
      this.subscriptions.delete(key)
      this.byId.delete(shared.id)
    }
    const number = ++this.greetings
    const plain = ({ id, name, args }: Called | Shared) => ({ id, name, args })
    const hello: Hello = {
      number,
      token: this.token,
      language: this.language,
      subscriptions: Array.from(this.subscriptions.values(), plain) as Hello['subscriptions'],
      calls: Array.from(this.pending.values(), plain) as Hello['calls'],
    }
    return new Promise((resolve) => {
      this.welcomed.set(number, resolve)
      this.socket.emit('hello', hello)
    })
  }

  private broken(): void {
    this.connected.value = false
    clearTimeout(this.patience)
    this.patience = setTimeout(() => {
      const lost = [...this.pending.values()]
      this.pending.clear()
      this.store.atomic(() => lost.reverse().forEach((call) => call.undo?.()))
      for (const call of lost) call.reject(new CallError('no-connection'))
    }, patienceMs)
  }

  /**
   * Simulated changes come off, the backend's go on, and what is still unanswered is simulated again on top: all in one
   * step, so that no screen ever shows a state in between.
   */
  private receive({ welcome, records, subscriptions, answers }: Update): void {
    if (welcome && welcome.number !== this.greetings) return
    this.store.atomic(() => {
      for (const call of [...this.pending.values()].reverse()) call.undo?.()
      if (welcome) this.dropAllBut(records)
      for (const change of records) this.apply(change)
      for (const { id } of answers) {
        const call = this.pending.get(id)
        if (call) call.undo = undefined
      }
      const answered = new Set(answers.map(({ id }) => id))
      for (const call of this.pending.values()) if (!answered.has(call.id)) this.rehearse(call)
    })
    for (const state of subscriptions) {
      const shared = this.byId.get(state.id)
      if (shared) Object.assign(shared.state, { error: undefined, answer: undefined }, state)
    }
    if (welcome) this.enter(welcome)
    for (const { id, result, error } of answers) {
      const call = this.pending.get(id)
      this.pending.delete(id)
      if (error) call?.reject(new CallError(error.reason, error.details))
      else call?.resolve(result)
    }
  }

  private enter(welcome: NonNullable<Update['welcome']>): void {
    this.connectionId = welcome.connectionId
    this.userId.value = welcome.userId
    if (!welcome.userId) this.keepToken(undefined)
    this.connected.value = true
    this.settled.value = true
    for (const [number, resolve] of this.welcomed) {
      if (number > welcome.number) continue
      this.welcomed.delete(number)
      resolve()
    }
  }

  private rehearse(call: Pending): void {
    call.undo = undefined
    if (!this.simulate) return
    try {
      call.undo = this.store.attempt(() => this.simulate!(call))
    } catch {
      // The backend will say why; until then the screen stays as it is.
    }
  }

  private apply([name, id, set, unset = []]: RecordChange): void {
    const collection = this.store.collections.get(name)
    if (!collection) return
    if (!set) return this.store.write(collection, id, undefined)
    const next: Plain & { _id: string } = { ...collection.get(id), ...set, _id: id }
    for (const field of unset) delete next[field]
    this.store.write(collection, id, next)
  }

  private dropAllBut(records: RecordChange[]): void {
    const staying = new Set(records.map(([name, id]) => `${name} ${id}`))
    for (const collection of this.store.collections.values()) {
      for (const { _id } of collection.all()) {
        if (!staying.has(`${collection.name} ${_id}`)) this.store.write(collection, _id, undefined)
        // The record arrives whole; a field it has lost must not stay.
        else this.store.write(collection, _id, { _id })
      }
    }
  }

  private forget(): void {
    this.store.atomic(() => this.dropAllBut([]))
    this.userId.value = undefined
  }
}

export interface Subscription {
  /** Reactive: ready, error, the pages in their order and the counts. */
  state: SubscriptionState
  stop(): void
}
