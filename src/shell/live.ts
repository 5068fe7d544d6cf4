import { computed, getCurrentInstance, onScopeDispose, shallowRef, watch, type ComputedRef } from 'vue'
import { Connection, Replica, type Subscription } from '@/realtime'
import {
  callerOf,
  collectionNames,
  createCollections,
  hasRole,
  isStaff,
  updatePreviewImage,
  updateUserLanguage,
  wireName,
  type Account,
  type Caller,
  type CollectionName,
  type MethodContext,
  type MethodName,
  type MethodWithSecret,
  type Methods,
  type PublicationName,
  type Publications,
  type Records,
  type SharedMethods,
} from '@/records'
import { seedOf, Store, type CallMessage, type Doc } from '@/store'
import { withUserAction } from './acts/acts'
import { clockAheadMs, now } from './clock'
import { log } from './log'

/** The application's live data. The replicas hold the records that the backend sends; remote methods change them. */

const store = new Store()
const collections = createCollections(store)

/**
 * The methods whose arguments hold a password or key. Their calls are never stored on the device. The compiler
 * reports a method that is missing here.
 */
const withSecret: Record<MethodWithSecret, true> = {
  accountOfLink: true,
  'accounts.user.create': true,
  addEmailClient: true,
  changePassword: true,
  confirmAddress: true,
  confirmsOwnAddress: true,
  clientPasswordCheck: true,
  insertActiveCampaign: true,
  loginWithQuelvoByToken: true,
  logout: true,
  renewConfirmation: true,
  resetPassword: true,
  stripeConnectAccount: true,
  updateEmail: true,
  userSignup: true,
}
const secrets = new Set(Object.keys(withSecret))

export const connection = new Connection({ store, simulate, secrets })
watch(connection.clockAheadMs, (ms) => (clockAheadMs.value = ms), { flush: 'sync' })

export const replicas = Object.fromEntries(
  collectionNames.map((name) => [name, new Replica(collections[name] as never)]),
) as unknown as { [Name in CollectionName]: Replica<Records[Name]> }

export const { Users, Clients, Professionals, appEvents } = replicas

/** The signed-in account; `undefined` if nobody is signed in. Reactive. */
export function currentUser(): Account | undefined {
  const id = connection.userId.value
  return id === undefined ? undefined : Users.get(id)
}

/** The signed-in person, in the form that the functions for rights in `records` expect. */
export function caller(): Caller {
  return callerOf(replicas, connection.userId.value)
}

export const isProfessional = () => hasRole(currentUser(), 'professional')
export const isCollaborator = () => hasRole(currentUser(), 'collaborator')
export const isClient = () => hasRole(currentUser(), 'client')
export const isProfessionalOrCollaborator = () => isStaff(currentUser())

/**
 * A record for the component that edits it. When the backend no longer sends the record, the last known state
 * remains.
 *
 *     const client = lastKnown(() => Clients.get(props.client._id), props.client)
 */
export const lastKnown = <T>(read: () => T | null | undefined, opened: T): ComputedRef<T> =>
  computed<T>((before) => read() ?? before ?? opened)

const slowMs = 5000

/**
 * Calls a remote method. Rejects with a `reason` when the backend refuses, or at once when there is no connection. A
 * call that has been sent waits for its answer, however long the connection is lost.
 */
export async function qvCall<M extends MethodName>(
  method: M,
  ...args: Parameters<Methods[M]>
): Promise<ReturnType<Methods[M]>> {
  const start = performance.now()
  const elapsed = () => Math.round(performance.now() - start)
  log(`⏳ fetching ${method} method...`)
  try {
    const result = await withUserAction((act) => connection.call(method, args, act))
    log(`✅ fetching ${method} succeeded (${elapsed()})!`)
    return result as ReturnType<Methods[M]>
  } catch (error) {
    log(`❌ fetching ${method} method failed!`)
    throw error
  } finally {
    if (elapsed() > slowMs)
      console.warn('<Quelvo>', 'Method response time (threshold exceeded)', `${method} => ${elapsed()} ms`)
  }
}

/**
 * Makes an object of functions that call remote methods: `apiOf({ getListTags: 'tags.list' })` has the function
 * `getListTags`, with the signature of the method `tags.list`.
 */
export function apiOf<const Names extends Record<string, MethodName>>(names: Names) {
  const operations = Object.entries(names).map(([operation, method]) => [
    operation,
    (...args: unknown[]) => qvCall(method, ...(args as never)),
  ])
  return Object.fromEntries(operations) as {
    [Operation in keyof Names]: (
      ...args: Parameters<Methods[Names[Operation]]>
    ) => Promise<ReturnType<Methods[Names[Operation]]>>
  }
}

export function qvCallAndLog<M extends MethodName>(method: M, ...args: Parameters<Methods[M]>): void {
  qvCall(method, ...args).then(console.log, console.error)
}

export function subscribe<P extends PublicationName>(
  name: P,
  ...args: Parameters<Publications[P]>
): Subscription {
  if (import.meta.env.DEV) {
    const component = getCurrentInstance()?.type.__name ?? ''
    console.log(`%cSubscribing to ${name}  in  ${component}`, 'color: #5c6ccf')
    if (isAlreadySubscribed(name)) console.log(`%cAlready subscribed to: ${name} 👀`, 'color: orange')
  }
  return connection.subscribe(name, args)
}

/**
 * The current subscriptions by the name of their publication. If a publication has several, the last one is given.
 */
export const groupSubscriptionsByName = () => connection.subscriptionsByName()
export const isAlreadySubscribed = (name: string) => name in groupSubscriptionsByName()

export type Wanted<P extends PublicationName> = [P, ...Parameters<Publications[P]>]

export interface LiveSubscription<Answer = unknown> {
  /** True once there is something to show, also while newer data are being loaded. */
  ready: ComputedRef<boolean>
  /** True while the data shown are not yet those last asked for. */
  loading: ComputedRef<boolean>
  error: ComputedRef<string | undefined>
  /** A count that the publication sends besides its records; 0 until it arrives. */
  count(name: string): number
  /** The records of a paged publication, in the backend's order. */
  page<Name extends CollectionName>(name: Name): Records[Name][]
  /** The answer of a publication that sends a value instead of records. */
  answer: ComputedRef<Answer | undefined>
  /** Subscribes again, after a failure. */
  refresh(): void
}

/**
 * Subscribes for as long as the component lives, and again when the result of `wanted` changes. The old data stay on
 * screen until the new ones are complete, and an older answer never replaces a newer one.
 */
export function useSubscription<P extends PublicationName>(
  wanted: () => Wanted<P> | undefined,
): LiveSubscription<ReturnType<Publications[P]>> {
  const asked = shallowRef<Subscription>()
  const shown = shallowRef<Subscription>()

  watch(() => JSON.stringify(wanted()), ask, { immediate: true })
  watch(
    // Data that were subscribed to a moment ago may still be here, and are then shown at once.
    () => (asked.value?.state.ready || asked.value?.state.error !== undefined ? asked.value : undefined),
    (arrived) => arrived && show(arrived),
    { immediate: true, flush: 'sync' },
  )
  onScopeDispose(() => {
    asked.value?.stop()
    shown.value?.stop()
  })

  function ask(): void {
    const next = wanted()
    if (asked.value !== shown.value) asked.value?.stop()
    asked.value = next && subscribe(...next)
    if (!next) show(undefined)
  }

  function show(next: Subscription | undefined): void {
    if (shown.value === next) return
    shown.value?.stop()
    shown.value = next
  }

  return {
    ready: computed(() => shown.value?.state.ready ?? false),
    loading: computed(() => asked.value !== shown.value),
    error: computed(() => shown.value?.state.error),
    count: (name) => shown.value?.state.counts?.[name] ?? 0,
    page(name) {
      const ids = shown.value?.state.pages?.[wireName(name)] ?? []
      const found = new Map<string, Doc>(
        replicas[name].find({ _id: { $in: ids } }).map((doc) => [doc._id, doc]),
      )
      return ids.map((id) => found.get(id)).filter((doc) => doc !== undefined) as never
    },
    answer: computed(() => shown.value?.state.answer as never),
    refresh: ask,
  }
}

const sharedMethods: SharedMethods = { updatePreviewImage, updateUserLanguage }

/**
 * Registers methods that also run in the browser, so that their changes are visible before the backend answers. An
 * area does this in the module that calls them.
 */
export function showAtOnce(methods: SharedMethods): void {
  Object.assign(sharedMethods, methods)
}

function simulate({ id, name, args }: CallMessage): void {
  const run = sharedMethods[name as MethodName] as
    ((context: MethodContext, ...args: unknown[]) => unknown) | undefined
  const context: MethodContext = {
    ...callerOf(collections, connection.userId.value),
    store: collections,
    now: now(),
    newId: () => store.newId(),
    simulated: true,
  }
  store.withIdsOf(seedOf(connection.userId.value, id), () => run?.(context, ...args))
}
