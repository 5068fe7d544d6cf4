import type { entries } from '@backend/areas'
import type { IsSecret } from '@backend/engine/shapes'
import type { MethodsOf, PublicationsOf } from '@backend/engine/entries'

/**
 * All calls that the backend declares. Only types are imported from there: the compiler finds a call that nobody
 * answers and an argument that does not fit, and the browser loads none of the backend's code.
 */
export type Methods = MethodsOf<typeof entries>

/**
 * What a screen can subscribe to. The result is `void` for a publication that sends records, which are then found in
 * the browser's collections.
 */
export type Publications = PublicationsOf<typeof entries>

export type MethodName = keyof Methods
export type PublicationName = keyof Publications

/** Methods with a secret among their arguments, or among an argument's fields. */
export type MethodWithSecret = {
  [M in MethodName]: true extends SecretsAmong<Parameters<Methods[M]>> ? M : never
}[MethodName]

type SecretsAmong<Args extends unknown[]> = { [Place in keyof Args]: HoldsSecret<Args[Place]> }[number]

type HoldsSecret<T> = T extends string ? IsSecret<T> : { [Field in keyof T]-?: IsSecret<T[Field]> }[keyof T]

/** One argument of a method, for screens that put it together before they call. */
export type ArgumentOf<M extends MethodName, Place extends number = 0> = NonNullable<
  Parameters<Methods[M]>[Place]
>

export type AnswerOf<M extends MethodName> = ReturnType<Methods[M]>

/** The same for a publication. */
export type FollowedBy<P extends PublicationName, Place extends number = 0> = NonNullable<
  Parameters<Publications[P]>[Place]
>
