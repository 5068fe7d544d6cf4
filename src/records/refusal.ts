/** A call that was not carried out. People read the `reason`; code tells refusals apart by it. */
export class Refusal extends Error {
  constructor(readonly reason: string) {
    super(reason)
    this.name = 'Refusal'
  }
}

export function refuse(reason: string): never {
  throw new Refusal(reason)
}
