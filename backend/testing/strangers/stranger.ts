import {
  callerOf,
  grantedBy,
  mayUseClient,
  teamAround,
  teamOf,
  type Caller,
  type Client,
  type Readers,
} from '@/records'
import { withValue, type Doc } from '@/store'
import { projectionOf } from '@backend/engine'
import { isPerson, wordsIn, type Held, type Holdings } from './holdings'
import { openRecords, type Place } from './onPurpose'
import { covered, type Covered } from './rights'

/** A person who runs entries, and the records that are closed to him. */
export class Stranger {
  readonly caller: Caller
  readonly team: string | undefined
  private readonly selves: Held[]
  private readonly closed: Covered[]
  private readonly secrets = new Map<string, Held[]>()
  private readonly seenWords = new Map<Held, Set<string>>()

  constructor(
    readonly name: string,
    readonly userId: string | undefined,
    private readonly holdings: Holdings,
    records: Readers,
  ) {
    this.caller = callerOf(records, userId)
    this.team = teamAround(this.caller)
    this.selves = holdings.peopleOf(userId)
    const leader = records.Professionals.get(teamOf(this.caller))
    const rights = this.caller.professional ? (Object.keys(covered) as (keyof typeof covered)[]) : []
    this.closed = rights
      .filter((right) => !grantedBy(right)(this.caller, leader))
      .flatMap((right) => covered[right])
  }

  isInTeamOf({ teams }: Held): boolean {
    return this.team !== undefined && teams.has(this.team)
  }

  /** Whether this person may read and change a record, as far as this test is concerned. */
  owns(held: Held): boolean {
    if (this.selves.some((self) => held.people.has(self))) return true
    if (held.client) return mayUseClient(this.caller, held.client.doc as Doc as Client)
    const { professional } = this.caller
    if (!professional || !this.isInTeamOf(held)) return false
    const isTeams = openRecords.some((row) => row.in === held.place && row.to === 'staff' && !row.fields)
    return professional._id === this.team || isTeams || !isPersonal(held)
  }

  /** The fields for which this person has no right, with "" for the whole record. */
  closedTo(to: Covered['to'], place: Place, doc?: Doc): string[] {
    const rows = this.closed.filter(
      (row) => row.to === to && row.in === place && !(row.ofColleagues && this.isNamedIn(doc)),
    )
    return rows.flatMap(({ fields = [''] }) => fields)
  }

  /** The part of a record that this person may read, or undefined. */
  seenOf(held: Held): Doc | undefined {
    const closed =
      this.selves.includes(held) || held.doc._id === this.userId
        ? []
        : this.closedTo('read', held.place, held.doc)
    if (closed.includes('')) return undefined
    const seen = this.openOf(held)
    return seen && closed.reduce((doc, path) => withValue(doc, path, undefined), seen)
  }

  private openOf(held: Held): Doc | undefined {
    if (held.isHidden) return undefined
    const isInTeam = this.isInTeamOf(held)
    if (held.teams.size === 0 || this.owns(held) || (isInTeam && !isPersonal(held))) return held.doc
    const as = isInTeam && (this.caller.professional ? 'staff' : 'clients')
    const rows = openRecords.filter((row) => row.in === held.place && (row.to === 'world' || row.to === as))
    return rows.length > 0 ? projectionOf(rows.map(({ fields }) => fields))(held.doc) : undefined
  }

  /** The records that hold a word, if this person can't have read it anywhere. Empty if he can. */
  keepersOf(word: string): Held[] {
    const holders = this.holdings.byWord.get(word)
    if (!holders) return []
    if (!this.secrets.has(word))
      this.secrets.set(word, holders.some((held) => this.reads(held, word)) ? [] : holders)
    return this.secrets.get(word)!
  }

  private reads(held: Held, word: string): boolean {
    const seen = this.seenOf(held)
    if (!seen || seen === held.doc) return seen !== undefined
    if (!this.seenWords.has(held)) this.seenWords.set(held, wordsIn(seen))
    return this.seenWords.get(held)!.has(word)
  }

  isNamedIn(doc: Doc | undefined): boolean {
    const words = wordsIn(doc)
    return this.selves.some((self) => words.has(self.doc._id) || words.has(this.userId!))
  }
}

/** Whether a record is about one person, who may have no account yet, such as somebody invited. */
export function isPersonal(held: Held): boolean {
  return (
    held.client !== undefined ||
    held.isHidden ||
    isPerson(held) ||
    'email' in held.doc ||
    'emails' in held.doc
  )
}
