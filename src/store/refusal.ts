/** Says why a call was not carried out. Code compares the `reason`; people read the text `errors.<reason>`. */
export class Refusal extends Error {
  constructor(
    readonly reason: string,
    /** Values that the text for people contains, such as a time to wait or a name. */
    readonly details?: Record<string, unknown>,
  ) {
    super(reason)
    this.name = 'Refusal'
  }
}

export function refuse(reason: string, details?: Record<string, unknown>): never {
  throw new Refusal(reason, details)
}
