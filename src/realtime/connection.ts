import { io, type Socket } from 'socket.io-client'
import { ref, shallowReactive, shallowRef } from 'vue'
import {
  checkSendable,
  fromJson,
  largestMessage,
  randomId,
  Refusal,
  refuse,
  toJson,
  type Asked,
  type Called,
  type Hello,
  type Plain,
  type RecordChange,
  type Store,
  type SubscriptionState,
  type Update,
} from '@/store'

interface Pending extends Called {
  resolve(result: unknown): void
  reject(error: Refusal): void
  /** Takes the simulated change off the replicas again. */
  undo?: () => void
}

interface Shared extends Asked {
  users: number
  state: SubscriptionState
  leaving?: ReturnType<typeof setTimeout>
}

/** A page that is left and opened again soon finds its data still there. */
const lingerMs = 30_000
/** How long an unanswered call outlives a broken connection before its caller is told. */
const patienceMs = 20_000
/** In letters, each of which may take some bytes on its way. */
const longestCall = largestMessage / 4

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
  readonly clockAheadMs = shallowRef(0)
  connectionId = ''
  /** Proves who we are; all windows of a browser share it. */
  token = storedToken()

  private readonly socket: Socket
  private readonly store: Store
  private readonly simulate: ConnectionOptions['simulate']
  private readonly pending = new Map<string, Pending>()
  private readonly subscriptions = new Map<string, Shared>()
  private subscribed = 0
  private greetings = 0
  /** The greeting to which the backend has answered last. */
  private answered = 0
  private welcomed: (() => void)[] = []
  private language = ''
  private patience: ReturnType<typeof setTimeout> | undefined

  constructor({ url, store, simulate }: ConnectionOptions) {
    this.store = store
    this.simulate = simulate
    this.socket = io(url ?? '', {
      autoConnect: false,
      // Polling is for the few networks that let nothing else through.
      transports: ['websocket', 'polling'],
      tryAllTransports: true,
      reconnectionDelay: 300,
      reconnectionDelayMax: 3000,
    })
    this.socket.on('connect', () => void this.greet())
    this.socket.on('disconnect', () => this.broken())
    this.socket.on('update', (update: string) => this.receive(fromJson(update) as Update))
  }

  open(language: string): void {
    this.language = language
    this.socket.connect()
    if (typeof window === 'undefined') return
    // Nothing else notices at once that the device has no network.
    window.addEventListener('offline', () => this.socket.disconnect())
    window.addEventListener('online', () => this.socket.connect())
    // Signed in or out in another window of this browser.
    window.addEventListener('storage', ({ key }) => {
      if (key !== tokenKey && key !== null) return
      this.token = storedToken()
      if (!this.token) this.forget()
      if (this.socket.connected) void this.greet()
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
    this.send('language', language)
  }

  /** True when the backend accepts the token. */
  async login(token: string): Promise<boolean> {
    if (!this.socket.connected) refuse('no-connection')
    this.keepToken(token)
    await this.greet()
    return this.userId.value !== undefined
  }

  /** This device forgets the login at once; the backend does when it can be told. */
  logout(): void {
    const { token } = this
    this.keepToken(undefined)
    this.forget()
    if (!this.socket.connected) return
    if (token) this.call('logout', [token]).catch(() => {})
    void this.greet()
  }

  private keepToken(token: string | undefined): void {
    this.token = token
    storeToken(token)
  }

  async call(name: string, args: unknown[]): Promise<unknown> {
    checkSendable(args)
    const called: Called = { id: randomId(), name, args }
    if (toJson(called).length > longestCall) refuse('too-large')
    if (!this.socket.connected) refuse('no-connection')
    return new Promise((resolve, reject) => {
      const call: Pending = { ...called, resolve, reject }
      this.rehearse(call)
      this.pending.set(call.id, call)
      this.send('call', called)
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
      this.send('subscribe', { id, name, args })
    } else if (shared.state.error !== undefined) {
      // What has failed is asked again, for all who share it.
      this.send('unsubscribe', shared.id)
      shared.id = ++this.subscribed
      Object.assign(shared.state, { id: shared.id, ready: false, error: undefined })
      this.send('subscribe', { id: shared.id, name, args })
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

  /** Those that somebody uses, by publication; of several to one, the last. */
  subscriptionsByName(): Record<string, { args: unknown[]; ready: boolean }> {
    const live = [...this.subscriptions.values()].filter((shared) => shared.users > 0)
    return Object.fromEntries(live.map(({ name, args, state }) => [name, { args, ready: state.ready }]))
  }

  private leave(key: string, shared: Shared): void {
    clearTimeout(shared.leaving)
    this.subscriptions.delete(key)
    this.send('unsubscribe', shared.id)
  }

  /** Without a connection nothing is sent, nor later: the next greeting says all that matters. */
  private send(event: string, message: unknown): void {
    if (this.socket.connected) this.socket.emit(event, toJson(message))
  }

  private greet(): Promise<void> {
    // What nobody looks at any more is not worth asking for again.
    for (const [key, shared] of this.subscriptions) if (shared.users === 0) this.leave(key, shared)
    const hello: Hello = {
      number: ++this.greetings,
      token: this.token,
      language: this.language,
      subscriptions: Array.from(this.subscriptions.values(), ({ id, name, args }) => ({ id, name, args })),
      calls: Array.from(this.pending.values(), ({ id, name, args }) => ({ id, name, args })),
    }
    this.send('hello', hello)
    return new Promise((resolve) => this.welcomed.push(resolve))
  }

  private broken(): void {
    this.connected.value = false
    this.patience ??= setTimeout(() => {
      this.patience = undefined
      this.giveUp('no-connection')
    }, patienceMs)
  }

  private giveUp(reason: string): void {
    const lost = [...this.pending.values()]
    this.store.atomic(() => this.takeBack())
    this.pending.clear()
    for (const call of lost) call.reject(new Refusal(reason))
  }

  /**
   * Simulated changes come off, the backend's go on, and what is still unanswered is simulated again on top: all in one
   * step, so that no screen ever shows a state in between.
   */
  private receive({ welcome, clockAheadMs, records, subscriptions, answers }: Update): void {
    if (welcome) this.answered = welcome.number
    // What comes between a greeting and its answer still belongs to the one before.
    if (this.answered !== this.greetings) return
    if (welcome || clockAheadMs) this.clockAheadMs.value = clockAheadMs ?? 0
    const calls = answers.map(({ id }) => this.pending.get(id))
    this.store.atomic(() => {
      this.takeBack()
      if (welcome) this.dropAllBut(records)
      for (const change of records) this.apply(change, welcome !== undefined)
      for (const { id } of answers) this.pending.delete(id)
      for (const call of this.pending.values()) this.rehearse(call)
    })
    const blank = { error: undefined, answer: undefined, pages: undefined, counts: undefined }
    for (const { id, state } of this.subscriptions.values()) {
      const next = subscriptions.find((one) => one.id === id)
      if (next) Object.assign(state, { ...blank, ...next })
    }
    if (welcome) this.enter(welcome)
    for (const [i, { result, error }] of answers.entries()) {
      if (error) calls[i]?.reject(new Refusal(error.reason, error.details))
      else calls[i]?.resolve(result)
    }
  }

  private enter({ userId, connectionId }: NonNullable<Update['welcome']>): void {
    clearTimeout(this.patience)
    this.patience = undefined
    if (this.token && !userId) this.keepToken(undefined)
    this.connectionId = connectionId
    this.userId.value = userId
    this.connected.value = true
    this.settled.value = true
    for (const resolve of this.welcomed.splice(0)) resolve()
  }

  private rehearse(call: Pending): void {
    const { simulate } = this
    if (!simulate) return
    try {
      call.undo = this.store.attempt(() => simulate(call)).undo
    } catch {
      // The backend will say why; until then the screen stays as it is.
    }
  }

  /** Takes simulated changes off, the last one first. */
  private takeBack(): void {
    for (const call of [...this.pending.values()].reverse()) {
      call.undo?.()
      call.undo = undefined
    }
  }

  private apply([name, id, set, unset = []]: RecordChange, isWhole: boolean): void {
    const collection = this.store.collections.get(name)
    if (!collection) return
    if (!set) return this.store.write(collection, id, undefined)
    const next: Plain & { _id: string } = { ...(isWhole ? undefined : collection.get(id)), ...set, _id: id }
    for (const field of unset) delete next[field]
    this.store.write(collection, id, next)
  }

  private dropAllBut(records: RecordChange[]): void {
    const staying = new Set(records.map(([name, id]) => `${name} ${id}`))
    for (const collection of this.store.collections.values()) {
      for (const { _id } of collection.all()) {
        if (!staying.has(`${collection.name} ${_id}`)) this.store.write(collection, _id, undefined)
      }
    }
  }

  private forget(): void {
    this.giveUp('signed-out')
    this.store.atomic(() => this.dropAllBut([]))
    this.userId.value = undefined
  }
}

export interface Subscription {
  /** Reactive: ready, error, the pages in their order and the counts. */
  state: SubscriptionState
  stop(): void
}

const tokenKey = 'login-token'

/** Where nothing can be stored, a login lasts as long as the page. */
function storedToken(): string | undefined {
  try {
    return localStorage.getItem(tokenKey) ?? undefined
  } catch {
    return undefined
  }
}

function storeToken(token: string | undefined): void {
  try {
    if (token) localStorage.setItem(tokenKey, token)
    else localStorage.removeItem(tokenKey)
  } catch {
    // See above.
  }
}
