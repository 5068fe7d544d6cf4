/** A call that was not carried out. People read the `reason`; code tells refusals apart by it. */
export class Refusal extends Error {
  constructor(
    readonly reason: string,
    /** What the text for people needs besides: a time to wait, a name. */
    readonly details?: Record<string, unknown>,
  ) {
    super(reason)
    this.name = 'Refusal'
  }
}

export function refuse(reason: string, details?: Record<string, unknown>): never {
  throw new Refusal(reason, details)
}
