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
import type { UserAction } from './storedCalls'
import { saidByStartPage, transports } from './openedLine'
import { canUnpack, unpacked } from './unpacked'

interface Shared extends SubscribeMessage {
  users: number
  state: SubscriptionState
  leaving?: ReturnType<typeof setTimeout>
}

/**
 * A subscription ends this long after its last user has left. A page that is opened again by then still has its data.
 */
const lingerMs = 30_000

export interface ConnectionOptions extends CallOptions {
  /** The address of the backend. Without it, that of the page is used. */
  url?: string
}

/**
 * The page's only connection to the backend. It brings records into the store, restores subscriptions and the login
 * after the connection was lost, and has each call carried out exactly once.
 */
export class Connection {
  /** False while the backend cannot be reached. */
  readonly connected = ref(false)
  /** True once the backend has said for the first time who is signed in. */
  readonly settled = ref(false)
  readonly userId = shallowRef<string>()
  /** True if the backend no longer accepts the login, although nobody has logged out here. */
  readonly loginEnded = ref(false)
  readonly clockAheadMs = shallowRef(0)
  connectionId = ''
  /** The number of the newest change that this page has received (`Update.latest`). */
  seenVersion = 0
  /** Proves to the backend who is signed in. All windows of a browser share it. */
  token = storedToken()
  readonly calls: Calls

  private readonly socket: Socket
  private readonly store: Store
  /** The ids of records that this page had and that were removed. */
  private readonly gone = new Set<string>()
  private readonly subscriptions = new Map<string, Shared>()
  private subscribed = 0
  private lastHello = 0
  /** The token, language and subscriptions that the last hello contained. */
  private lastHelloText = ''
  /** The number of the hello that the backend has answered last. */
  private answeredHello = 0
  private waitingForWelcome: (() => void)[] = []
  private language = ''
  /** Resolves when the newest update and all before it are unpacked, so that they are applied in order. */
  private unpacking = Promise.resolve('')

  constructor({ url, ...options }: ConnectionOptions) {
    this.store = options.store
    this.socket = io(url ?? '', {
      autoConnect: false,
      transports: typeof window === 'undefined' ? ['websocket', 'polling'] : transports,
      tryAllTransports: true,
      reconnectionDelay: 300,
      reconnectionDelayMax: 3000,
      // The hello is sent with the request to connect. Sending it afterwards would cost another round trip.
      auth: (send) => send(this.startPageHasSentHello() ? {} : { hello: toJson(this.newHello()) }),
    })
    // While the page was connecting, somebody may have logged out or opened another page: then a new hello is sent.
    this.socket.on('connect', () => toJson(this.about()) !== this.lastHelloText && void this.sendHello())
    this.socket.on('disconnect', () => {
      this.connected.value = false
      // After a sleep, the library keeps messages for the next connection. An old hello would follow the new one there.
      this.socket.sendBuffer = []
    })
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
    // Without these events it would take a while to notice that the device has no network.
    window.addEventListener('offline', () => this.socket.disconnect())
    window.addEventListener('online', () => this.socket.connect())
    // Somebody has logged in or out in another window of this browser.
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

  /** Tries to connect at once instead of waiting for the next automatic try. */
  reconnect(): void {
    if (!this.socket.connected) this.socket.disconnect().connect()
  }

  setLanguage(language: string): void {
    this.language = language
    this.send('language', language)
  }

  /** Resolves to true if the backend accepts the token. */
  async login(token: string): Promise<boolean> {
    if (!this.socket.connected) refuse('no-connection')
    this.keepToken(token)
    await this.sendHello()
    return this.userId.value !== undefined
  }

  /** The page forgets the login at once. The backend is told only if there is a connection. */
  logout(): void {
    const { token } = this
    this.keepToken(undefined)
    this.forget()
    if (!this.socket.connected) return
    // First, since the backend closes connections that still speak for a login that has ended.
    void this.sendHello()
    if (token) this.call('logout', [token]).catch(() => {})
  }

  private keepToken(token: string | undefined): void {
    this.token = token
    storeToken(token)
  }

  /**
   * Rejects if the backend refuses the call, and at once if there is no connection, unless the action may wait for
   * one (`act.to`). An action that a person has started (`act`) outlives the page. If the person repeats it before it
   * is answered, both share one call.
   */
  call(name: string, args: unknown[], act?: UserAction): Promise<unknown> {
    return this.calls.make(name, args, act)
  }

  /** Equal subscriptions are shared. A subscription ends some time after its last user has stopped it. */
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
      // A failed subscription is started again, for everybody who shares it.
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

  /**
   * The subscriptions in use, by the name of their publication. If one publication has several, only the last is
   * included.
   */
  subscriptionsByName(): Record<string, { args: unknown[]; ready: boolean }> {
    const live = [...this.subscriptions.values()].filter((shared) => shared.users > 0)
    return Object.fromEntries(live.map(({ name, args, state }) => [name, { args, ready: state.ready }]))
  }

  private leave(key: string, shared: Shared): void {
    clearTimeout(shared.leaving)
    this.subscriptions.delete(key)
    this.send('unsubscribe', shared.id)
  }

  /**
   * Without a connection the message is dropped for good: what still matters is sent with the next hello, or after
   * it.
   */
  private send(event: string, message: unknown): void {
    if (this.socket.connected) this.socket.emit(event, toJson(message))
  }

  private sendHello(): Promise<void> {
    this.send('hello', this.newHello())
    return new Promise((resolve) => this.waitingForWelcome.push(resolve))
  }

  private newHello(): HelloMessage {
    // Subscriptions without users end now instead of being started again.
    for (const [key, shared] of this.subscriptions) if (shared.users === 0) this.leave(key, shared)
    const about = this.about()
    this.lastHelloText = toJson(about)
    this.calls.helloSent()
    // Calls are sent one by one after the welcome, because together they might be too large for one message.
    return { number: ++this.lastHello, ...about, unpacks: canUnpack, calls: [] }
  }

  /**
   * True if the inline script of the start page has sent our hello. If the token, language or subscriptions differ by
   * now, the `connect` handler sends another.
   */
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

  /**
   * Applies updates in the order in which they came, although unpacking takes time. An update is dropped if its
   * connection was closed meanwhile.
   */
  private async arrive(update: string | ArrayBuffer): Promise<void> {
    const { id } = this.socket
    const text = typeof update === 'string' ? update : unpacked(update)
    this.unpacking = Promise.all([text, this.unpacking]).then(([own]) => own)
    const json = await this.unpacking
    if (this.socket.id === id) this.receive(fromJson(json) as Update)
  }

  /**
   * Undoes the simulated changes, applies those of the backend, and simulates the calls that are still unanswered
   * again. All of this is one step, so that no screen ever shows a state in between.
   */
  private receive({ welcome, latest, clockAheadMs, records, subscriptions, answers }: Update): void {
    if (welcome) this.answeredHello = welcome.number
    // What comes between a hello and its answer still belongs to the hello before, so it is dropped.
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

/** If the browser's storage is forbidden, a login lasts as long as the page. */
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
    // As in `storedToken`, the login then lasts as long as the page.
  }
}
