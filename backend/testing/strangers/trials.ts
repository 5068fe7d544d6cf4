import { Refusal } from '@/records'
import type { Entry } from '@backend/engine/entries'
import { readArgs } from '@backend/engine/shapes'
import type { Asking, Outcome, Spy } from './asking'
import { Several, slotsOf, type Draft, type Slot } from './drafts'
import { eachValue, type Held, type Holdings } from './holdings'
import type { Place } from './onPurpose'
import type { Stranger } from './stranger'

/** The collection and field in which an entry looks up a value that it was sent. */
type Lookup = `${Place} ${string}`

interface Values {
  own: string[]
  foreign: string[]
}

/** Values for texts that must have a certain form. */
const forms = [
  'zq@zq.test',
  'https://zq.test/',
  'zq-zq-zq-zq',
  'es',
  '10:00',
  '#123456',
  'Europe/Madrid',
  'eur',
  '+34600000000',
]

/** An entry may search or store a text without looking it up: every text is tried as each of these. */
const anyText: Lookup[] = ['Clients _id', 'Professionals _id', 'Clients personalData.email']

const malformed = [null, 7, 'zq', true, [[]], { zq: {} }, { $ne: null }]

/** The values from the records that one person can send: his own, and those of others. */
export class Supply {
  private readonly known = new Map<Lookup, Values>()

  constructor(
    private readonly stranger: Stranger,
    private readonly holdings: Holdings,
  ) {}

  at(lookup: Lookup): Values {
    if (!this.known.has(lookup)) this.known.set(lookup, this.gather(lookup))
    return this.known.get(lookup)!
  }

  /**
   * Collects values. Of other people's records, one of each sort is enough: by team, by type, and by whether it is
   * about a client.
   */
  private gather(lookup: Lookup): Values {
    const [place, path] = lookup.split(' ') as [Place, string]
    const own = new Set<string>()
    const foreign = new Map<string, string>()
    for (const held of this.holdings.byPlace.get(place) ?? []) {
      const isOwn = this.stranger.owns(held)
      if (isOwn ? own.size >= 30 : foreign.size >= 8 || foreign.has(sortOf(held))) continue
      eachValue(held.doc, (value, at) => {
        if (at !== path || typeof value !== 'string') return
        if (isOwn) own.add(value)
        else foreign.set(sortOf(held), value)
      })
    }
    return { own: [...own], foreign: [...new Set(foreign.values())] }
  }
}

function sortOf({ teams, client, doc }: Held): string {
  return [
    ...teams,
    client !== undefined,
    teams.has(doc._id),
    doc.type,
    (doc.meta as Held['doc'])?.type,
  ].join()
}

/**
 * Tests one entry as one person. First it finds arguments that are accepted, and watches where the entry looks up
 * each text. Then it sends the values that other people's records hold in exactly those fields.
 */
export class Trials {
  private readonly usual = new Map<Slot, unknown>()
  private readonly lookups = new Map<Slot, Set<Lookup>>()
  private readonly tried = new Map<Slot, Set<string>>()

  constructor(
    private readonly entry: Entry,
    private readonly stranger: Stranger,
    private readonly supply: Supply,
    private readonly asking: Asking,
    private readonly attempt: (args: unknown[], spy?: Spy) => Promise<Outcome>,
  ) {}

  async withForeignValues(drafts: Draft[]): Promise<void> {
    for (const draft of drafts) {
      const texts = slotsOf(draft).filter(({ isText }) => isText)
      await this.explore(draft, texts)
      const keys = new Map<Slot, unknown>()
      for (const slot of texts) {
        const [first] = this.foreignFor(slot, [...this.lookupsOf(slot)])
        if (first) keys.set(slot, first)
        await this.attack(draft, slot, first)
      }
      if (keys.size > 1) await this.attempt(this.filled(draft, keys))
    }
  }

  /**
   * Sends invalid and extreme values. Shapes are the same for everybody, so this runs for one person whom `who`
   * accepts.
   */
  async withOddValues(drafts: Draft[]): Promise<void> {
    const done = new Set<Slot>()
    for (const draft of drafts) {
      for (const slot of slotsOf(draft).filter((one) => !done.has(one))) {
        done.add(slot)
        for (const value of [...slot.values.slice(1), null, { zq: [] }])
          await this.attempt(this.filled(draft, new Map([[slot, value]])))
      }
    }
  }

  async withMalformedArguments(): Promise<void> {
    if (this.entry.args.length === 0) return
    for (const value of malformed) await this.attempt(this.entry.args.map(() => value))
  }

  /** Each value once; the likeliest in every form of the arguments, since a check may stand in one branch only. */
  private async attack(draft: Draft, slot: Slot, likeliest: string | undefined): Promise<void> {
    const tried = this.tried.get(slot) ?? new Set()
    this.tried.set(slot, tried)
    const lookups = [...this.lookupsOf(slot)]
    const values = [
      ...this.foreignFor(slot, lookups),
      ...(slot.collection ? [] : anyText.flatMap((lookup) => this.supply.at(lookup).foreign.slice(0, 1))),
    ]
    for (const value of values) {
      const isNew = !tried.has(value)
      if (!isNew && value !== likeliest) continue
      tried.add(value)
      const alone = this.filled(draft, new Map([[slot, value]]))
      await this.attempt(alone)
      if (!isNew || lookups.length === 0) continue
      const mixed = this.filled(draft, new Map([[slot, new Several([this.usualOf(slot), value])]]))
      if (JSON.stringify(mixed).length > JSON.stringify(alone).length) await this.attempt(mixed)
    }
  }

  private foreignFor(slot: Slot, lookups: Lookup[]): string[] {
    return lookups
      .flatMap((lookup) => this.supply.at(lookup).foreign)
      .filter((value) => value !== this.usualOf(slot))
  }

  /** A text that the entry has looked for in vain is replaced by one of the stranger's own, so that it goes on. */
  private async explore(draft: Draft, texts: Slot[]): Promise<void> {
    const found: [Slot, Lookup][] = []
    const spy: Spy = (place, wanted) =>
      eachValue(wanted, (value, at) => {
        const lookup: Lookup = `${place} ${at.replace(/\.?\$\w+/g, '').replace(/^\./, '')}`
        const text = value instanceof RegExp ? value.source : value
        for (const slot of texts) {
          if (text !== this.usualOf(slot) || this.lookupsOf(slot).has(lookup)) continue
          // The body has got a checked record; where it takes its id from there is not the caller's doing.
          if (slot.collection) continue
          this.lookupsOf(slot).add(lookup)
          found.push([slot, lookup])
        }
      })
    let { isAnswered } = await this.attempt(this.filled(draft), spy)
    for (const [slot, lookup] of found) {
      const before = this.usualOf(slot)
      const own = this.supply.at(lookup).own.find((value) => this.fits(slot, value))
      if (own === undefined || before !== slot.values[0]) continue
      this.usual.set(slot, own)
      const outcome = await this.attempt(this.filled(draft), spy)
      if (isAnswered && !outcome.isAnswered) this.usual.set(slot, before)
      else ({ isAnswered } = outcome)
    }
  }

  private filled(draft: Draft, given?: Map<Slot, unknown>): unknown[] {
    return draft((slot) => (given?.has(slot) ? given.get(slot) : this.usualOf(slot))) as unknown[]
  }

  private lookupsOf(slot: Slot): Set<Lookup> {
    if (!this.lookups.has(slot))
      this.lookups.set(slot, new Set(slot.collection && [`${slot.collection} _id` as const]))
    return this.lookups.get(slot)!
  }

  private usualOf(slot: Slot): unknown {
    if (!this.usual.has(slot)) {
      const { collection, isText, name, values } = slot
      const offered = collection
        ? [...this.supply.at(`${collection} _id`).own, ...this.supply.at(`${collection} _id`).foreign]
        : [...(/mail/i.test(name) ? forms.slice(0, 1) : []), values[0], ...forms]
      this.usual.set(slot, (isText && offered.find((value) => this.fits(slot, value))) || values[0])
    }
    return this.usual.get(slot)
  }

  private fits({ shape }: Slot, value: unknown): boolean {
    try {
      readArgs([shape], [value], this.asking.contextOf(this.stranger))
      return true
    } catch (error) {
      // Any other error is for the trial to find.
      return !(error instanceof Refusal)
    }
  }
}
