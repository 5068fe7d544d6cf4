import type { Doc } from '@/store'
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
  /**
   * Refuses the call if somebody else has changed the record and the caller's page hasn't received that yet: its form
   * would overwrite the change.
   */
  refuseIfChangedSince?(record: Doc): void
}

/**
 * Bodies of methods that both sides run: the backend after checking caller and arguments, the browser at once and
 * unchecked, with what it sends.
 */
export type SharedMethods = {
  [M in keyof Methods]?: (context: MethodContext, ...args: Parameters<Methods[M]>) => unknown
}
