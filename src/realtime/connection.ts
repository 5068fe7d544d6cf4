import { io, type Socket } from 'socket.io-client'
import { ref, shallowReactive, shallowRef } from 'vue'
import {
  checkSendable,
  fromJson,
  refuse,
  toJson,
  type SubscribeMessage,
  type CallMessage,
  type HelloMessage,
  type Plain,
  type RecordChange,
  type Store,
  type SubscriptionState,
  type Update,
} from '@/store'
import { Calls, type CallOptions } from './calls'
import type { UserAction } from './outbox'
import { saidByStartPage, transports } from './openedLine'
import { canUnpack, unpacked } from './unpacked'

interface Shared extends SubscribeMessage {
  users: number
  state: SubscriptionState
  leaving?: ReturnType<typeof setTimeout>
}

/** A page that is left and opened again soon finds its data still there. */
const lingerMs = 30_000

export interface ConnectionOptions extends CallOptions {
  /** Where the backend listens; the page's own address unless given. */
  url?: string
}

/**
 * The one line to the backend. It brings records into the store, keeps subscriptions and the login alive across
 * breaks, and has each call done exactly once.
 */
export class Connection {
  /** False while the backend cannot be reached. */
  readonly connected = ref(false)
  /** True once the backend has said who we are, for the first time. */
  readonly settled = ref(false)
  readonly userId = shallowRef<string>()
  /** True when nobody has logged out here, but the backend takes the login no more. */
  readonly loginEnded = ref(false)
  readonly clockAheadMs = shallowRef(0)
  connectionId = ''
  /** The newest change that has arrived here. */
  seenVersion = 0
  /** Proves who we are; all windows of a browser share it. */
  token = storedToken()
  readonly calls: Calls

  private readonly socket: Socket
  private readonly store: Store
  /** The ids of records that were here, and are no more. */
  private readonly gone = new Set<string>()
  private readonly subscriptions = new Map<string, Shared>()
  private subscribed = 0
  private lastHello = 0
  /** All that the last greeting has said about this page. */
  private lastHelloText = ''
  /** The greeting to which the backend has answered last. */
  private answeredHello = 0
  private waitingForWelcome: (() => void)[] = []
  private language = ''
  /** The update that has come last, once it and all before it are unpacked. */
  private unpacking = Promise.resolve('')

  constructor({ url, ...options }: ConnectionOptions) {
    this.store = options.store
    this.socket = io(url ?? '', {
      autoConnect: false,
      transports: typeof window === 'undefined' ? ['websocket', 'polling'] : transports,
      tryAllTransports: true,
      reconnectionDelay: 300,
      reconnectionDelayMax: 3000,
      // To greet only once it is connected would cost another way there and back.
      auth: (send) => send(this.startPageHasSentHello() ? {} : { hello: toJson(this.newHello()) }),
    })
    // On the way somebody may have signed out, or gone to another page.
    this.socket.on('connect', () => toJson(this.about()) !== this.lastHelloText && void this.sendHello())
    this.socket.on('disconnect', () => (this.connected.value = false))
    this.socket.on('update', (update: string | ArrayBuffer) => void this.arrive(update))
    const isOpen = () => this.socket.connected
    const isCertain = () => isOpen() && this.answeredHello === this.lastHello
    const send = (call: CallMessage) => this.send('call', call)
    const namesGone = (args: unknown[]) => {
      const sent = JSON.stringify(args)
      return [...this.gone].some((id) => sent.includes(`"${id}"`))
    }
    this.calls = new Calls(
      { userId: this.userId, isOpen, isCertain, send, mentionsRemovedRecord: namesGone },
      options,
    )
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
      if (this.socket.connected) void this.sendHello()
    })
  }

  close(): void {
    this.socket.disconnect()
  }

  /** Tries at once instead of waiting for the next turn. */
  reconnect(): void {
    if (!this.socket.connected) this.socket.disconnect().connect()
  }

  setLanguage(language: string): void {
    this.language = language
    this.send('language', language)
  }

  /** True when the backend accepts the token. */
  async login(token: string): Promise<boolean> {
    if (!this.socket.connected) refuse('no-connection')
    this.keepToken(token)
    await this.sendHello()
    return this.userId.value !== undefined
  }

  /** This device forgets the login at once; the backend does when it can be told. */
  logout(): void {
    const { token } = this
    this.keepToken(undefined)
    this.forget()
    if (!this.socket.connected) return
    if (token) this.call('logout', [token]).catch(() => {})
    void this.sendHello()
  }

  private keepToken(token: string | undefined): void {
    this.token = token
    storeToken(token)
  }

  /**
   * Rejected when the backend refuses, or at once when nothing has left the device. What somebody has set off (`act`)
   * outlives the page, and is the same call if he sets it off again before it is answered.
   */
  call(name: string, args: unknown[], act?: UserAction): Promise<unknown> {
    return this.calls.make(name, args, act)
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

  private sendHello(): Promise<void> {
    this.send('hello', this.newHello())
    return new Promise((resolve) => this.waitingForWelcome.push(resolve))
  }

  private newHello(): HelloMessage {
    // What nobody looks at any more is not worth asking for again.
    for (const [key, shared] of this.subscriptions) if (shared.users === 0) this.leave(key, shared)
    const about = this.about()
    this.lastHelloText = toJson(about)
    this.calls.helloSent()
    // Calls follow one by one, once it is certain who asks: together they might be too large.
    return { number: ++this.lastHello, ...about, unpacks: canUnpack, calls: [] }
  }

  /** By the start page. If that isn't what we would say now, another greeting follows. */
  private startPageHasSentHello(): boolean {
    const said = saidByStartPage()
    if (said === undefined) return false
    this.lastHello++
    this.lastHelloText = said
    return true
  }

  private about(): Pick<HelloMessage, 'token' | 'language' | 'subscriptions'> {
    return {
      token: this.token,
      language: this.language,
      subscriptions: Array.from(this.subscriptions.values(), ({ id, name, args }) => ({ id, name, args })),
    }
  }

  /** Unpacking takes a moment, in which nothing may overtake, and the line may have gone. */
  private async arrive(update: string | ArrayBuffer): Promise<void> {
    const { id } = this.socket
    const text = typeof update === 'string' ? update : unpacked(update)
    this.unpacking = Promise.all([text, this.unpacking]).then(([own]) => own)
    const json = await this.unpacking
    if (this.socket.id === id) this.receive(fromJson(json) as Update)
  }

  /**
   * Simulated changes come off, the backend's go on, and what is still unanswered is simulated again on top: all in one
   * step, so that no screen ever shows a state in between.
   */
  private receive({ welcome, latest, clockAheadMs, records, subscriptions, answers }: Update): void {
    if (welcome) this.answeredHello = welcome.number
    // What comes between a greeting and its answer still belongs to the one before.
    if (this.answeredHello !== this.lastHello) return
    this.seenVersion = latest
    if (welcome || clockAheadMs) this.clockAheadMs.value = clockAheadMs ?? 0
    let settle!: () => void
    this.store.atomic(() => {
      this.calls.undoSimulations()
      if (welcome) this.dropAllBut(records)
      for (const change of records) this.apply(change, welcome !== undefined)
      settle = this.calls.takeAnswers(answers)
      this.calls.simulateAll()
    })
    const blank = { error: undefined, answer: undefined, pages: undefined, counts: undefined }
    for (const { id, state } of this.subscriptions.values()) {
      const next = subscriptions.find((one) => one.id === id)
      if (next) Object.assign(state, { ...blank, ...next })
    }
    if (welcome) this.enter(welcome)
    settle()
  }

  private enter({ userId, connectionId }: NonNullable<Update['welcome']>): void {
    if (this.token) this.loginEnded.value = !userId
    if (this.loginEnded.value) this.keepToken(undefined)
    this.connectionId = connectionId
    this.userId.value = userId
    this.connected.value = true
    this.settled.value = true
    this.calls.welcomeReceived()
    for (const resolve of this.waitingForWelcome.splice(0)) resolve()
  }

  private apply([name, id, set, unset = []]: RecordChange, isWhole: boolean): void {
    const collection = this.store.collections.get(name)
    if (!collection) return
    if (!set) {
      this.gone.add(id)
      return this.store.write(collection, id, undefined)
    }
    this.gone.delete(id)
    const next: Plain & { _id: string } = { ...(isWhole ? undefined : collection.get(id)), ...set, _id: id }
    for (const field of unset) delete next[field]
    this.store.write(collection, id, next)
  }

  private dropAllBut(records: RecordChange[]): void {
    const staying = new Set(records.map(([name, id]) => `${name} ${id}`))
    for (const collection of this.store.collections.values()) {
      for (const { _id } of collection.all()) {
        if (staying.has(`${collection.name} ${_id}`)) continue
        this.gone.add(_id)
        this.store.write(collection, _id, undefined)
      }
    }
  }

  private forget(): void {
    this.store.atomic(() => {
      this.calls.undoSimulations()
      this.dropAllBut([])
    })
    this.gone.clear()
    this.userId.value = undefined
    this.calls.rejectQuestions()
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
