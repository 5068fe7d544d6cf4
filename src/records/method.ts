import type { Collections } from './collections'
import type { Methods } from './contract'
import type { Caller } from './people/rights'

/** What a method works with. It runs on the backend for real; a shared one also at once in the browser. */
export interface MethodContext extends Caller {
  store: Collections
  now: Date
  /** The same ids on both sides; never a secret. */
  newId(): string
  /** True in the browser, where only what the screen shows needs to happen. */
  simulated: boolean
}

type Run<M extends keyof Methods> = (
  context: MethodContext,
  ...args: Parameters<Methods[M]>
) => ReturnType<Methods[M]>

/** Methods that both sides run; each is a plain function over the store that refuses what the caller may not do. */
export type SharedMethods = { [M in keyof Methods]?: Run<M> }
